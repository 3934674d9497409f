using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.GameAction.MapEvent;

/// <summary>Starts every story that the player's progress now allows.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class RefreshMapEvent : ReplayAction;

/// <summary>Puts the first event of a story on the globe, for a live event or else for a tournament.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CreateLiveStory : ReplayAction
{
    [ActionParameter("live_event_id")]
    public string? liveEventId;

    [ActionParameter("tournament_id")]
    public string? tournamentId;

    [ActionParameter("story_id")]
    public string? storyId;
}

/// <summary>Takes a finished or expired event off the globe, pays it and lets its story go on.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ContinueStoryLine : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}

/// <summary>Takes an event off the globe whose live event or tournament is over.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ExpireLiveStory : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}

/// <summary>Forgets the finished stories of live events that no longer exist.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CleanCompletedLiveStory : ReplayAction;

/// <summary>Sends sharks on an idle event.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StartMapIdleEvent : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;

    [ActionParameter("extra_data")]
    public IdleEventExtraData? data;

    [SerializableDataClass("IdleEventExtraData")]
    public sealed class IdleEventExtraData : SerializableDataBase
    {
        /// <summary>The uids of the sharks sent.</summary>
        [SerializableDataField("fishes")]
        public List<string> fishIds = [];
    }
}

/// <summary>Calls the sharks of an idle event back; the time that is left is paid for.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishMapIdleEvent : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}

/// <summary>Notes that the player has read the rules of an event.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ViewRule : ReplayAction
{
    [ActionParameter("event_instance_id")]
    public string? eventInstanceId;
}
