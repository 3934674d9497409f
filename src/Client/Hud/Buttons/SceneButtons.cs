using ZOLT.Client;

namespace ZOLT;

/// <summary>To the trials in the deep.</summary>
public sealed class HudButtonBattle : HudButtonBase
{
    protected override void OnStart() => Repeat(Check, 2);

    protected override void OnClick()
    {
        base.OnClick();
        AudioManager.Play("ZOLTUIArenaBattleOs");
        if (SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE && PutBuilding is { Editing: false })
        {
            SceneSwitchManager.SwitchToScene(SceneType.Trial);
        }
    }

    /// <summary>Calls when a family that is complete has its reward waiting there.</summary>
    private void Check()
    {
        SetIsNew(FamilyTreasure.IsAnyWaiting(DataManager.TrialFarm!.Lands.Select(static land => land.id)));
        CheckFeatureLocked();
    }
}

/// <summary>Lets the page over the trials' globe lead back to the village. Escape presses it too.</summary>
public sealed class HudButtonReef : HudButtonBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddScript<BackButton>();
    }

    protected override void OnClick()
    {
        base.OnClick();
        AudioManager.Play("ZOLTUISharkSelectOs");
    }
}
