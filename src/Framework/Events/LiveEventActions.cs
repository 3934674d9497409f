using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.Essential.LiveEvents;

/// <summary>Asks for all events; the answer is a <see cref="LiveEventsResponseDTO"/>.</summary>
[Action(ActionChannel.Player)]
public sealed class PullLiveEvent : BaseAction
{
    [ActionParameter("hashes")]
    public Dictionary<string, string>? LiveEventConfigHashes { get; set; }
}

/// <summary>Asks for some events by id.</summary>
[Action(ActionChannel.Player)]
public sealed class PullLiveEventById : BaseAction
{
    [ActionParameter("ids")]
    public List<string>? Ids { get; set; }
}

/// <summary>Switches to another set of events, in order with the actions that were run under the old one.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ActiveLiveEventConfig : ReplayAction
{
    [ActionParameter("liveEventVersion")]
    public long LiveEventVersion { get; set; }
}
