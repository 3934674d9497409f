using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Tutorial;

namespace ZOLT;

/// <summary>Points at the building on which it stands while the player's record, or a go button, asks for it.</summary>
public sealed class TutorialBuildingHintView : TutorialHint
{
    private const string Pointer = "village/effects/PointHere";

    /// <summary>Gives the building's record, once it is known.</summary>
    [NotAuthored]
    public Func<BuildingData?> Building { get; set; } = static () => null;

    protected override bool IsWanted(TutorialStatusProxy tutorial) => Building() is { } building
        && (GoPlan.IsGoToBuildingHintActive((BuildingType)building.Type, building.Id)
            || tutorial.IsBuildingHintActive((BuildingType)building.Type)
            || tutorial.IsBuildingHintActive(building.ConfigId));

    protected override SceneObject? MakeHint() => Engine.Assets.Load<Template>(Pointer)?.Copy(SceneObject);
}

/// <summary>Shows a hint on an element of a page while the player's record asks for it. A hint on a button goes when that is pressed.</summary>
public sealed class TutorialUIHintView : TutorialHint
{
    /// <summary>The name under which lessons know the element.</summary>
    public string UI { get; set; } = "";

    protected override bool IsWanted(TutorialStatusProxy tutorial) => tutorial.IsUIHintActive(UI);

    protected override void OnStart()
    {
        base.OnStart();
        if (SceneObject.GetScript<PressWidget>() is { } button)
        {
            button.Clicked += Forget;
        }
    }

    private void Forget()
    {
        if (DataManager.PlayerData?.GetTutorialStatus().IsUIHintActive(UI) == true
            && GameActionManager!.TryRunAction(new TutorialUIHint { mode = TutorialUIHint.eMode.REMOVE, ui = UI }))
        {
            SyncTutorialBuildingHint();
        }
    }
}

/// <summary>Hides elements of a page while a lesson asks for that. Who plays without lessons sees them all.</summary>
public sealed class TutorialHideUIView : TutorialHint
{
    public string UI { get; set; } = "";

    /// <summary>Players of this level have seen everything.</summary>
    public int DisableInLevel { get; set; } = 60;

    protected override bool IsWanted(TutorialStatusProxy tutorial) =>
        !tutorial.IsTutorialActive() || !tutorial.IsUIHintActive(UI) || DataManager.PlayerStatus?.Level >= DisableInLevel;
}

/// <summary>Keeps an object in step with the tutorial's record, once a second.</summary>
public abstract class TutorialHint : Base
{
    private const float Period = 1;

    /// <summary>What is shown and hidden.</summary>
    public SceneObject? TutorialHintAsset { get; set; }

    protected override void OnStart()
    {
        SyncTutorialBuildingHint();
        StartTimer(nameof(SyncTutorialBuildingHint), Period, SyncTutorialBuildingHint, Period);
    }

    protected abstract bool IsWanted(TutorialStatusProxy tutorial);

    /// <summary>Makes what is shown, where nothing stands ready.</summary>
    protected virtual SceneObject? MakeHint() => null;

    protected void SyncTutorialBuildingHint()
    {
        if (DataManager.PlayerData?.GetTutorialStatus() is not { } tutorial)
        {
            return;
        }

        bool isWanted = IsWanted(tutorial);
        TutorialHintAsset ??= isWanted ? MakeHint() : null;
        if (TutorialHintAsset.Alive())
        {
            TutorialHintAsset.Active = isWanted;
        }
    }
}
