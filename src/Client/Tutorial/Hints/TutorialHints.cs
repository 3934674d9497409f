using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows a hint on a building while the player's record, or a go button, asks for it.</summary>
public sealed class TutorialBuildingHintView : TutorialHint
{
    public BuildingType BuildingType { get; set; }

    public string BuildingConfigId { get; set; } = "";

    /// <summary>The building on which the hint stands; null for any of the kind.</summary>
    [NotAuthored]
    public string? BuildingId { get; set; }

    protected override bool IsWanted(TutorialStatusProxy tutorial) =>
        GoPlan.IsGoToBuildingHintActive(BuildingType, BuildingId)
        || tutorial.IsBuildingHintActive(BuildingType)
        || tutorial.IsBuildingHintActive(BuildingConfigId);
}

/// <summary>Shows a hint on an element of a page while the player's record asks for it.</summary>
public sealed class TutorialUIHintView : TutorialHint
{
    /// <summary>The name under which lessons know the element.</summary>
    public string UI { get; set; } = "";

    protected override bool IsWanted(TutorialStatusProxy tutorial) => tutorial.IsUIHintActive(UI);
}

/// <summary>Hides an element of a page while a lesson asks for that.</summary>
public sealed class TutorialHideUIView : TutorialHint
{
    public string UI { get; set; } = "";

    /// <summary>Players of this level have seen everything.</summary>
    public int DisableInLevel { get; set; } = 60;

    protected override bool IsWanted(TutorialStatusProxy tutorial) =>
        !tutorial.IsUIHintActive(UI) || DataManager.PlayerStatus?.Level >= DisableInLevel;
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

    private void SyncTutorialBuildingHint()
    {
        if (DataManager.PlayerData?.GetTutorialStatus() is { } tutorial && TutorialHintAsset.Alive())
        {
            TutorialHintAsset.Active = IsWanted(tutorial);
        }
    }
}
