using Vantor;

namespace ZOLT.UI;

/// <summary>The player's name, how loud the game is, and the way out.</summary>
public sealed class AppSettingPanel : PopupUIPanel
{
    public Slider? music { get; set; }

    public Slider? sounds { get; set; }

    public PressWidget? leave { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        Bind(music!, "Music");
        Bind(sounds!, "Sounds");
        leave.AddButtonClickEvent(() => QuitDialog.Open(PageManager!));
    }

    private void Bind(Slider slider, string name)
    {
        slider.Value = SoundLevels.Get(Engine, name);
        slider.Changed += level => SoundLevels.Set(Engine, name, level);
    }
}
