using Vantor;

namespace ZOLT;

/// <summary>Gives the button on the same object a sound.</summary>
public sealed class ButtonSound : Base
{
    /// <summary>The sound's name.</summary>
    public string sound { get; set; } = "ZOLTSFXFXTouchOs";

    protected override void OnCreated() => SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() => AudioManager.Play(sound));
}
