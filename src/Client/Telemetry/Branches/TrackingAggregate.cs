using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Says by which way the player came to what they do now. Actions that want to know ask when they are made.</summary>
/// <remarks>Everything is null while the player has come by no known way.</remarks>
public sealed class TrackingAggregate : View
{
    public const string BreedingStart = "breeding_start";
    public const string TrainingStart = "training_start";
    public const string ResourceCurrencyExchange = "resource_currency_exchange";

    private readonly Dictionary<string, TrackerBranch[]> trackers = [];
    private int turn;

    /// <summary>That of the running game; null before the player has entered it.</summary>
    public static TrackingAggregate? Instance => AppFacade.Instance.AppGameManager.GetScript<TrackingAggregate>();

    public string? GetTrackerBranchName(string trackerName) => Current(trackerName)?.Name;

    /// <summary>Why something is bought.</summary>
    public string? GetReason(string trackerName) => GetTrackerBranchName(trackerName);

    /// <summary>For what: a species, a building, a part of the reef.</summary>
    public string? GetReasonDetail(string trackerName) => Current(trackerName)?.Detail;

    public override void OnMessage(IMessage message)
    {
        turn++;
        string? about = Describe(message.Body);
        foreach (TrackerBranch way in trackers.Values.SelectMany(static ways => ways))
        {
            way.Hear(message.Name, about, turn);
        }
    }

    protected override void OnCreated()
    {
        TrackersContainer all = GlobalAssetbundleReference.GetInstance().Trackers.GetResrouce<TrackersContainer>()
            ?? throw new FileNotFoundException("The ways through the game are missing.");
        foreach ((string name, List<TrackerBranchData> ways) in all.Trackers)
        {
            trackers.Add(name, [.. ways.Select(static way => new TrackerBranch(way))]);
        }

        MessageList.AddRange(trackers.Values.SelectMany(static ways => ways).SelectMany(static way => way.Messages).Distinct());
        base.OnCreated();
    }

    /// <summary>Begins anew for a player who has just entered the game.</summary>
    public static void Begin(SceneObject host)
    {
        host.GetScript<TrackingAggregate>()?.Destroy();
        host.AddScript<TrackingAggregate>();
    }

    private static string? Describe(object? body) => body switch
    {
        MissingUIViewParam missing => missing.Reason,
        IUnitDisplayable unit => unit.Fightable.BreedId,
        UnlockNextFloorUIParam area => area.areaId.ToString(),
        string text => DataManager.Fishes?.Get(text)?.BreedId ?? text,
        _ => null,
    };

    private TrackerBranch? Current(string trackerName) =>
        trackers.GetValueOrDefault(trackerName, []).Where(static way => way.IsFinished).MinBy(static way => way.StartTurn);
}
