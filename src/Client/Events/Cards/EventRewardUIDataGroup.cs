/*
 * Finds which reward a card shows and which template draws it. BaseEventView picks the entry for
 * the event's type and asks its Get for the reward, then PrefabOf gives the path pattern for the
 * card's view type.
 */
using static ZOLT.BaseEventView;

namespace ZOLT;

/// <summary>The rewards on the cards of events, and their templates. {0} in a path is the name of a reward's type.</summary>
public sealed class EventRewardUIDataGroup : DataAsset
{
    public string RecommendRewardPrefab { get; set; } = "";

    public string RecommendSummaryRewardPrefab { get; set; } = "";

    public string NoneRecommendRewardPrefab { get; set; } = "";

    public List<EventRewardUIDataByType> EventRewards { get; set; } = [];

    /// <summary>
    /// A view type without a case throws, so a new value of eRewardViewType needs its own pattern
    /// here.
    /// </summary>
    public string PrefabOf(eRewardViewType view) => view switch
    {
        eRewardViewType.RECOMMEND_DETAIL => RecommendRewardPrefab,
        eRewardViewType.RECOMMEND_SUMMARY => RecommendSummaryRewardPrefab,
        eRewardViewType.SIMPLE => NoneRecommendRewardPrefab,
        _ => throw new ArgumentOutOfRangeException(nameof(view)),
    };
}

[Authored]
public sealed class EventRewardUIDataByType
{
    public BaseEventType EventType { get; set; }

    public EventRewardUIData? GlobalRewardData { get; set; }

    /// <summary>Single events that show something else.</summary>
    public List<EventRewardUIDataById> OverrideRewardData { get; set; } = [];

    /// <summary>
    /// An override without a Reward falls back to GlobalRewardData, just like an id that is not
    /// listed. The result is null when that is missing too.
    /// </summary>
    public EventRewardUIData? Get(string eventId) => OverrideRewardData.Find(one => one.EventId == eventId)?.Reward ?? GlobalRewardData;
}

[Authored]
public sealed class EventRewardUIDataById
{
    public string EventId { get; set; } = "";

    public EventRewardUIData? Reward { get; set; }
}
