using Vantor;

namespace ZOLT;

/// <summary>Answers a tap on a sea animal, and on the bubble above it.</summary>
public abstract class SeaAnimalTouch : Base
{
    public abstract void OnClick(TouchEventData data);

    protected override void OnStart() => SceneObject.AddScript<TouchEventListener>(listener => listener.onClick += OnClick);
}
