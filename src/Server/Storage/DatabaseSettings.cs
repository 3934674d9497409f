namespace ZOLT.Server;

/// <summary>Facts that a server keeps about itself.</summary>
internal static class DatabaseSettings
{
    /// <summary>Counts how often a kind of content has changed on this server.</summary>
    public static async Task<long> RevisionOfAsync(this ServerDatabase database, string kind, string digest)
    {
        string? last = database.Read(kind);
        long revision = last is null ? 0 : long.Parse(last.Split(' ')[0]);
        if (last != $"{revision} {digest}")
        {
            revision++;
            await database.WriteAsync(kind, $"{revision} {digest}");
        }

        return revision;
    }

    /// <summary>The Monday, in Unix seconds, of the week in which the server was started first. All events begin with it.</summary>
    /// <remarks>
    /// A clock that is wrong, now or then, may put all events into the future or the past. They begin with this week until the next
    /// start, and the stored day stays, since the clock may be set right.
    /// </remarks>
    public static async Task<long> FirstMondayAsync(this ServerDatabase database, long now)
    {
        const string name = "first day";
        long monday = Weeks.BeginOf(Weeks.NumberOf(now));
        if (database.Read(name) is not { } known)
        {
            await database.WriteAsync(name, monday.ToString());
            return monday;
        }

        long first = long.Parse(known);
        return first <= now && now < ActivityText.EndOf(first) ? first : monday;
    }

    private static string? Read(this ServerDatabase database, string name) =>
        database.Query("SELECT value FROM setting WHERE name = $1", row => row.GetString(0), name).SingleOrDefault();

    private static Task WriteAsync(this ServerDatabase database, string name, string value) =>
        database.CommitAsync([new("INSERT OR REPLACE INTO setting VALUES ($1, $2)", name, value)]);
}
