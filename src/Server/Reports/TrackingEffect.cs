/*
 * Stores a tracking record that a client sends as an action, without the fields that could open a
 * profile or session, and trims the table to the latest numbers.
 */
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Tessel;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>Keeps what players' games tell about themselves. The latest records are in the table "tracking".</summary>
internal sealed class TrackingEffect : ActionEffect<Track>
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS tracking (number INTEGER PRIMARY KEY AUTOINCREMENT, time INTEGER NOT NULL, profile_id TEXT NOT NULL, name TEXT NOT NULL, content TEXT NOT NULL);";

    private const int RecordsToKeep = 20_000;
    private const int LongestRecord = 8000;

    public override bool RunsAlone => false;

    protected override object? Run(ActionTurn turn, Track action)
    {
        // A record without a tracker, name or content is passed over silently; the action still
        // counts as run.
        if (action.Tracker is { TrackerName: { Length: > 0 } name, Content: { } content }
            && SerializableDataLibrary.Instance.SerializeToJsonObject(content, out JObject? record))
        {
            Array.ForEach(ExceptionReports.Secrets, secret => record!.Remove(secret));
            string text = record!.ToString(Formatting.None);
            // A text of more than 8000 letters is replaced by an empty object, so the row still
            // shows who sent what and when.
            turn.Write(
                "INSERT INTO tracking (time, profile_id, name, content) VALUES ($1, $2, $3, $4)",
                turn.Services.Now, turn.Player.ProfileId, name, text.Length <= LongestRecord ? text : "{}");
            // Comes after the insert so that the new row counts: with 20005 as the highest number,
            // rows up to 5 go.
            turn.Write("DELETE FROM tracking WHERE number <= (SELECT MAX(number) FROM tracking) - $1", RecordsToKeep);
        }

        return null;
    }
}
