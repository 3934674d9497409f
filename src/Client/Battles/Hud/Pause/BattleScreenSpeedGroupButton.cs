using Vantor;

namespace ZOLT;

/// <summary>Lets developers put the buttons of speed away and fetch them back. For players it does nothing.</summary>
public sealed class BattleScreenSpeedGroupButton : Base
{
    public List<SceneObject> SpeedFactorButtons { get; } = [];

    protected override void OnStart()
    {
        if (Engine.Part<AppConfig>().Data.ClientDebugOn)
        {
            SceneObject.GetScript<ClickArea>()!.Clicked += () => SpeedFactorButtons.ForEach(static button => button.Active = !button.Active);
        }
    }
}
