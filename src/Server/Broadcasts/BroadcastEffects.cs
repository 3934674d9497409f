/*
 * Answers a client's poll with the stored broadcasts sent after its lastUpdateTimestamp, in the
 * order of their insertion, followed by those of the computer players for the span up to the
 * turn's time.
 */
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

internal sealed class PullBroadcastMessagesEffect : ActionEffect<PullBroadcastMessages>
{
    protected override object Run(ActionTurn turn, PullBroadcastMessages action) => new PullBroadcastMessagesResponse
    {
        Msgs =
        [
            .. turn.Services.Database.Query(
                "SELECT message FROM broadcast WHERE time > $1 ORDER BY number",
                row => SerializableDataLibrary.Instance.SerializeFromJsonString<BroadcastMessageDTO>(row.GetString(0))!,
                action.lastUpdateTimestamp),
            .. turn.Services.ComputerPlayers.GetBroadcasts(action.lastUpdateTimestamp, turn.Time),
        ],
    };
}
