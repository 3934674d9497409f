/*
 * Answers what clients ask about live events out of ServerLiveEvents, either the whole current set
 * or chosen events of it, and refuses a switch to a set that is not the current one.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.Server;

internal sealed class PullLiveEventEffect : ActionEffect<PullLiveEvent>
{
    protected override object Run(ActionTurn turn, PullLiveEvent action) => turn.Services.LiveEvents.Current;
}

internal sealed class PullLiveEventByIdEffect : ActionEffect<PullLiveEventById>
{
    protected override object Run(ActionTurn turn, PullLiveEventById action)
    {
        LiveEventsResponseDTO current = turn.Services.LiveEvents.Current;
        // The answer carries the version of the whole set, though it holds only the events asked
        // for. Missing ids count as an empty list.
        return new LiveEventsResponseDTO
        {
            Version = current.Version,
            Events = [.. turn.Services.LiveEvents.Get(current.Version).GetLiveEvents(action.Ids ?? [])],
        };
    }
}

/// <remarks>The switch itself happens where actions are replayed, so that it also happens when a world is built again.</remarks>
internal sealed class ActiveLiveEventConfigEffect : ActionEffect<ActiveLiveEventConfig>
{
    protected override void Check(ActionTurn turn, ActiveLiveEventConfig action)
    {
        // Earlier sets can still be read by version, but a switch to one of them is refused.
        if (action.LiveEventVersion != turn.Services.LiveEvents.Current.Version)
        {
            throw new BaseActionException((int)LiveEventExceptionCode.ActiveLiveEventRevInvalid, "There are no such live events");
        }
    }

    protected override object? Run(ActionTurn turn, ActiveLiveEventConfig action) => null;
}
