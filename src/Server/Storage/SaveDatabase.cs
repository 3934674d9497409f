using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;
using Microsoft.Data.Sqlite;

namespace ZOLT.Server;

/// <summary>The database of a save on which no server runs: whether it can be played on, and a copy of it.</summary>
internal static class SaveDatabase
{
    private const int SmallestPage = 512;

    /// <summary>By table a question whose answer names what no server would have written.</summary>
    private static readonly Dictionary<string, string> Questions = new()
    {
        ["clan"] = "SELECT 'the clan ' || id FROM clan WHERE CASE WHEN json_valid(json) THEN json_extract(json, '$.Id') IS NOT id ELSE 1 END",
        ["backend_session"] = "SELECT 'a chat of chosen players' FROM backend_session WHERE NOT json_valid(json)",
        ["chat"] = "SELECT 'a line of a chat' FROM chat WHERE NOT json_valid(data)",
        ["journal"] = "SELECT 'the journal' FROM journal WHERE NOT json_valid(actions)",
        ["session_start"] = """
            SELECT 'the last login' FROM session_start s WHERE NOT json_valid(profile) OR EXISTS (
                SELECT 1 FROM json_each(s.profile, '$.game_data') login
                WHERE NOT EXISTS (SELECT 1 FROM record r WHERE r.profile_id = s.profile_id AND r.key = login.key))
            """,
        ["record"] = $"""
            SELECT 'the records of a player' FROM record r WHERE 2 <> (
                SELECT COUNT(*) FROM record o WHERE o.profile_id = r.profile_id AND o.key IN ('{PlayerState.AccountKey}', '{PlayerState.SessionKey}'))
            """,
        ["device"] = """
            SELECT 'the way to the village' WHERE EXISTS (SELECT 1 FROM record) AND (
                NOT EXISTS (SELECT 1 FROM device) OR EXISTS (
                    SELECT 1 FROM device d WHERE NOT EXISTS (SELECT 1 FROM record r WHERE r.profile_id = d.profile_id)
                    AND NOT EXISTS (SELECT 1 FROM binding b WHERE b.profile_id = d.profile_id)
                    AND NOT EXISTS (SELECT 1 FROM setting s WHERE s.name = d.profile_id)))
            """,
    };

    /// <summary>Where texts lie that are read as records, beside those of the players.</summary>
    private static readonly (string Table, string Column, Type Type)[] Texts =
    [
        ("live_event_set", "events", typeof(LiveEventsResponseDTO)),
        ("message", "message", typeof(PlayerMessage)),
        ("broadcast", "message", typeof(BroadcastMessageDTO)),
    ];

    /// <summary>What is wrong with a save, in words for the log; null when it is sound.</summary>
    public static string? FindDamage(string path)
    {
        // SQLite would take a nearly empty file for a new database, and throw its log away.
        if (new FileInfo(path).Length < SmallestPage)
        {
            return "the file is empty";
        }

        try
        {
            using SqliteConnection database = Open(path, SqliteOpenMode.ReadOnly);
            return Ask(database, "PRAGMA integrity_check(1)") is not "ok" and var finding ? $"{finding}"
                : !HasTable(database, "record") ? null
                : SaveSeal.IsWhole(database) switch
                {
                    true => null,
                    false => "it is not as its last play has left it",
                    null => FindDamagedRecord(database) ?? FindDamagedText(database) ?? Questions
                        .Where(question => HasTable(database, question.Key))
                        .Select(question => Ask(database, question.Value) is { } damaged ? $"{damaged} can't be read" : null)
                        .FirstOrDefault(static damage => damage is not null),
                };
        }
        catch (Exception fault) when (!StorageFaults.IsOfTheDisk(fault))
        {
            return fault.Message;
        }
    }

    /// <summary>Whether somebody has played on a save; there may be no file.</summary>
    public static bool HasPlayer(string path)
    {
        if (!File.Exists(path))
        {
            return false;
        }

        using SqliteConnection database = Open(path, SqliteOpenMode.ReadOnly);
        return HasTable(database, "record") && Ask(database, "SELECT 1 FROM record LIMIT 1") is not null;
    }

    /// <summary>Makes a copy that is one file, also while it is read. Nothing vouches for it yet.</summary>
    public static void Copy(string path, string copy)
    {
        using SqliteConnection source = Open(path, SqliteOpenMode.ReadOnly);
        using SqliteConnection target = Open(copy, SqliteOpenMode.ReadWriteCreate);
        source.BackupDatabase(target);
        Ask(target, "PRAGMA journal_mode = DELETE");
        if (HasTable(target, "setting"))
        {
            Ask(target, SaveSeal.Break);
        }
    }

    /// <summary>Lets the next start know of any change from now on.</summary>
    public static void Seal(string path)
    {
        using SqliteConnection database = Open(path, SqliteOpenMode.ReadWrite);
        SaveSeal.Put(database);
    }

    private static string? FindDamagedText(SqliteConnection database)
    {
        foreach ((string table, string column, Type type) in Texts.Where(text => HasTable(database, text.Table)))
        {
            using SqliteCommand command = new($"SELECT {column} FROM {table} WHERE {column} IS NOT NULL", database);
            using SqliteDataReader rows = command.ExecuteReader();
            while (rows.Read())
            {
                if (!IsReadable(rows.GetString(0), type))
                {
                    return $"a text of the table '{table}' can't be read";
                }
            }
        }

        return null;
    }

    private static string? FindDamagedRecord(SqliteConnection database)
    {
        ZOLTPlayerDataFactory.Install();
        PlayerDataFactory factory = PlayerDataFactory.Instance!;
        Dictionary<string, Type> classes = factory.GetProxyTypes().ToDictionary(key => key, key => factory.CreateProxy(key).GetGameData()!.GetType());
        (classes[PlayerState.AccountKey], classes[PlayerState.SessionKey]) = (typeof(PlayerAccount), typeof(SessionRecord));
        using SqliteCommand command = new("SELECT key, json FROM record", database);
        using SqliteDataReader rows = command.ExecuteReader();
        while (rows.Read())
        {
            if (classes.TryGetValue(rows.GetString(0), out Type? type) && !IsReadable(rows.GetString(1), type))
            {
                return $"the record '{rows.GetString(0)}' can't be read";
            }
        }

        return null;
    }

    private static bool IsReadable(string text, Type type)
    {
        try
        {
            // As the server reads it: the text says which class it is.
            Type declared = type.IsSubclassOf(typeof(GameData)) ? typeof(GameData) : type;
            SerializableDataLibrary.Instance.SerializeFromJsonString(text, declared, out SerializableDataBase? record);
            return type.IsInstanceOfType(record);
        }
        catch (SerializableDataException)
        {
            return false;
        }
    }

    private static bool HasTable(SqliteConnection database, string name) =>
        Ask(database, $"SELECT 1 FROM sqlite_master WHERE name = '{name}'") is not null;

    private static object? Ask(SqliteConnection database, string sql)
    {
        using SqliteCommand command = new(sql, database);
        return command.ExecuteScalar();
    }

    private static SqliteConnection Open(string path, SqliteOpenMode mode)
    {
        SqliteConnection connection = new(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }
}
