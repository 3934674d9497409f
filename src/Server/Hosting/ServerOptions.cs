namespace ZOLT.Server;

/// <summary>How a server is started.</summary>
public sealed record ServerOptions
{
    /// <summary>Where the database and the keys are kept; made at the first start.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The authored data: changed tables, live events, shop, mails.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content", "server");

    /// <summary>Tables that are loaded already, for many servers with new data folders in one process; they replace those of the content.</summary>
    public ServerTables? Tables { get; init; }

    /// <summary>Whether all servers of this process that say so load the tables of the content only once.</summary>
    public bool SharesTables { get; init; }

    /// <summary>Addresses to listen on, separated by semicolons; port 0 takes a free one.</summary>
    public string Urls { get; init; } = "http://127.0.0.1:0";

    /// <summary>The clients are development builds: their cheats are run, and nobody asks what their pages would offer.</summary>
    /// <remarks>A change counts from the next action on.</remarks>
    public bool IsDevelopment { get; set; }

    /// <summary>The server is one player's own: an unknown device is that player, who has lost the device's id.</summary>
    public bool HasOnePlayer { get; init; }

    /// <summary>Hears warnings and errors in place of the console.</summary>
    public Action<LogLevel, string, Exception?>? Log { get; init; }

    /// <summary>Hears of every replayed action; for a server with one player.</summary>
    public DriftWatch? DriftWatch { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public ServerChance Chance { get; init; } = new();

    /// <summary>The keys to use instead of those in the data folder.</summary>
    public ServerKeys? Keys { get; init; }
}
