using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>What goes wrong in the players' games. The latest reports are kept in the table "report".</summary>
internal static class ExceptionReports
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS report (number INTEGER PRIMARY KEY AUTOINCREMENT, time INTEGER NOT NULL, report TEXT NOT NULL);";

    public const int MostBytes = 256 * 1024;

    private const int ReportsToKeep = 1000;

    /// <summary>These open a profile and a session; a fault can be found without them.</summary>
    internal static readonly string[] Secrets = ["deviceId", "sessionId", "session_id"];

    /// <returns>False when the text is no report.</returns>
    public static async Task<bool> StoreAsync(GameServices services, string text)
    {
        if (Parse(text)?["data"] is not JObject report)
        {
            return false;
        }

        Array.ForEach(Secrets, name => report.Remove(name));
        await services.Database.CommitAsync(
        [
            new("INSERT INTO report (time, report) VALUES ($1, $2)", services.Now, report.ToString(Formatting.None)),
            new("DELETE FROM report WHERE number <= (SELECT MAX(number) FROM report) - $1", ReportsToKeep),
        ]);
        return true;
    }

    private static JObject? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(text) as JObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
