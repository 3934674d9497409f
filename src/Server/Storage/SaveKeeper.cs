using System.Globalization;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using Microsoft.Data.Sqlite;

namespace ZOLT.Server;

/// <summary>Looks after the database of one player's own server while that server does not run: checks it, copies it, puts a copy back.</summary>
/// <remarks>It reads every record, which is too much for a server with many players. It deletes nothing but old copies.</remarks>
public sealed class SaveKeeper(string dataFolder, TimeProvider clock)
{
    private const int CopiesToKeep = 5;
    private const int SmallestPage = 512;
    private const string TimeForm = "yyyy-MM-dd HH.mm.ss";

    private readonly string save = Path.Combine(dataFolder, ServerDatabase.FileName);
    private readonly string copies = Path.Combine(dataFolder, "copies");

    /// <summary>Where saves go that are of no use any more.</summary>
    public string DamagedFolder { get; } = Path.Combine(dataFolder, "damaged");

    public bool HasCopies => Copies.Count > 0;

    /// <summary>The newest first. Their numbers say which that is: the clock may have been wrong.</summary>
    private List<SaveCopy> Copies => !Directory.Exists(copies) ? [] :
    [
        .. Directory.GetFiles(copies, "*.db").Select(ReadName).OfType<SaveCopy>().OrderByDescending(static copy => copy.Number),
    ];

    /// <summary>What is wrong with the save, in words for the log; null when it is sound or the player is new.</summary>
    public string? FindDamage() =>
        (File.Exists(save) ? FindDamage(save) : null) ?? (HasCopies && !HasPlayer() ? "it holds no village any more" : null);

    public SaveCopy? FindLastGoodCopy() => Copies.Find(static copy => FindDamage(copy.Path) is null);

    /// <summary>Copies a save that holds a village, unless that has been done today. Only a sound copy pushes out an older one.</summary>
    public void CopyOnceADay()
    {
        DateTime now = clock.GetLocalNow().DateTime;
        List<SaveCopy> older = Copies;
        if (older.FirstOrDefault()?.Made.Date == now.Date || !HasPlayer())
        {
            return;
        }

        string draft = Path.Combine(Directory.CreateDirectory(copies).FullName, "draft");
        File.Delete(draft);
        using (SqliteConnection source = Open(save, SqliteOpenMode.ReadOnly), target = Open(draft, SqliteOpenMode.ReadWriteCreate))
        {
            source.BackupDatabase(target);

            // So the copy is one file, also while it is read.
            Ask(target, "PRAGMA journal_mode = DELETE");
        }

        if (FindDamage(draft) is null)
        {
            int number = (older.FirstOrDefault()?.Number ?? 0) + 1;
            File.Move(draft, Path.Combine(copies, $"{number} {now.ToString(TimeForm)}.db"));
            older.Skip(CopiesToKeep - 1).ToList().ForEach(static copy => File.Delete(copy.Path));
        }
    }

    /// <summary>Sets the save aside and puts a copy in its place.</summary>
    /// <param name="copy">Null begins anew; then the copies, of which none is good, are set aside too.</param>
    public void Replace(SaveCopy? copy)
    {
        // Copied first: on a full disk everything stays as it is.
        string draft = save + ".new";
        if (copy is not null)
        {
            File.Copy(copy.Path, draft, overwrite: true);
        }

        int number = Directory.CreateDirectory(DamagedFolder).GetDirectories().Length + 1;
        string time = clock.GetLocalNow().ToString(TimeForm);
        string aside = Directory.CreateDirectory(Path.Combine(DamagedFolder, $"{number} {time}")).FullName;
        foreach (string file in ((string[])[save + "-shm", save + "-wal", save]).Where(File.Exists))
        {
            File.Move(file, Path.Combine(aside, Path.GetFileName(file)));
        }

        if (copy is not null)
        {
            File.Move(draft, save);
        }
        else if (Directory.Exists(copies))
        {
            Directory.Move(copies, Path.Combine(aside, Path.GetFileName(copies)));
        }
    }

    private static SaveCopy? ReadName(string path) =>
        Path.GetFileNameWithoutExtension(path).Split(' ', 2) is [var first, var rest]
        && int.TryParse(first, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
        && DateTime.TryParseExact(rest, TimeForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime made)
            ? new(path, number, made)
            : null;

    private static string? FindDamage(string path)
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

    private bool HasPlayer()
    {
        if (!File.Exists(save))
        {
            return false;
        }

        using SqliteConnection database = Open(save, SqliteOpenMode.ReadOnly);
        return HasTable(database, "record") && Ask(database, "SELECT 1 FROM record LIMIT 1") is not null;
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

/// <summary>An earlier state of the save.</summary>
/// <param name="Path">Its file.</param>
/// <param name="Number">Counts the copies of the folder.</param>
/// <param name="Made">Local time.</param>
public sealed record SaveCopy(string Path, int Number, DateTime Made);
