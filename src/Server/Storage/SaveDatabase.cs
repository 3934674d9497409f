using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using Microsoft.Data.Sqlite;

namespace ZOLT.Server;

/// <summary>The database of a save on which no server runs: whether it can be played on, and a copy of it.</summary>
internal static class SaveDatabase
{
    private const int SmallestPage = 512;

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
                : HasTable(database, "clan") && Ask(database, "SELECT id FROM clan WHERE NOT json_valid(json)") is { } clan ? $"{clan} can't be read"
                : HasTable(database, "record") ? FindDamagedRecord(database)
                : null;
        }
        catch (SqliteException fault) when (!StorageFaults.IsOfTheDisk(fault))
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

    /// <summary>Makes a copy that is one file, also while it is read.</summary>
    public static void Copy(string path, string copy)
    {
        using SqliteConnection source = Open(path, SqliteOpenMode.ReadOnly);
        using SqliteConnection target = Open(copy, SqliteOpenMode.ReadWriteCreate);
        source.BackupDatabase(target);
        Ask(target, "PRAGMA journal_mode = DELETE");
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
