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
    /// <remarks>A clock that was wrong then would leave the server without events: if they lie in the future or are over, they begin anew.</remarks>
    public static async Task<long> FirstMondayAsync(this ServerDatabase database, long now)
    {
        const string name = "first day";
        if (database.Read(name) is { } known && long.Parse(known) is var first && first <= now && now < ActivityText.EndOf(first))
        {
            return first;
        }

        long monday = Weeks.BeginOf(Weeks.NumberOf(now));
        await database.WriteAsync(name, monday.ToString());
        return monday;
    }

    private static string? Read(this ServerDatabase database, string name) =>
        database.Query("SELECT value FROM setting WHERE name = $1", row => row.GetString(0), name).SingleOrDefault();

    private static Task WriteAsync(this ServerDatabase database, string name, string value) =>
        database.CommitAsync([new("INSERT OR REPLACE INTO setting VALUES ($1, $2)", name, value)]);
}
