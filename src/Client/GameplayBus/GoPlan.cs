using Vantor;

namespace ZOLT;

/// <summary>Where a go button leads, for places that are drawn only when the player gets there.</summary>
/// <remarks>Building targets last until a page opens, trial targets until the trial world takes them.</remarks>
public sealed class GoPlan
{
    private readonly List<TargetBuildingDTO> targetBuildings = [];
    private readonly List<string> sectionIDs = [];

    public GoPlan(GameEngine _)
    {
    }

    /// <summary>The plan of the running game.</summary>
    public static GoPlan Instance => GameEngine.Current.Part<GoPlan>();

    public static bool IsGoToScheduleGoToTrialActive => Instance.sectionIDs.Count > 0;

    /// <param name="buildingType">The kind of building that is to show its hint.</param>
    /// <param name="buildingID">The one of that kind; null for any.</param>
    public static void ScheduleGoToBuilding(BuildingType buildingType, string? buildingID) =>
        Instance.targetBuildings.Add(new TargetBuildingDTO(buildingType, buildingID));

    public static void ClearGoToBuilding() => Instance.targetBuildings.Clear();

    /// <param name="buildingType">The kind of building that asks.</param>
    /// <param name="buildingID">The building that asks; null asks for the kind alone.</param>
    public static bool IsGoToBuildingHintActive(BuildingType buildingType, string? buildingID = null) =>
        Instance.targetBuildings.Exists(target => target.HintBuildingType == buildingType
            && (buildingID is null || target.HintBuildingID is null || target.HintBuildingID == buildingID));

    /// <summary>A globe that shows already turns at once; any other does when the player gets there.</summary>
    public static void ScheduleGoToTrial(string? sectionID)
    {
        if (!string.IsNullOrEmpty(sectionID))
        {
            Instance.sectionIDs.Add(sectionID);
            AppFacade.Instance.SendMessageCommand(NotiConst.TRIAL_QUEST_GO_TO_SECTION);
        }
    }

    public static void ClearGoToTrial() => Instance.sectionIDs.Clear();

    public static string? GetScheduleSectionID() => Instance.sectionIDs.FirstOrDefault();
}

public sealed record TargetBuildingDTO(BuildingType HintBuildingType, string? HintBuildingID);
