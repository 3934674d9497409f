using System.Globalization;

namespace ZOLT.Server;

/// <summary>Looks after the database of one player's own server while that server does not run: checks it, copies it, puts a copy back.</summary>
/// <remarks>It reads every record, which is too much for a server with many players. It deletes nothing but old copies.</remarks>
public sealed class SaveKeeper(string dataFolder, TimeProvider clock)
{
    private const int CopiesToKeep = 5;
    private const string TimeForm = "yyyy-MM-dd HH.mm.ss";

    private readonly string save = Path.Combine(dataFolder, ServerDatabase.FileName);
    private readonly string copies = Path.Combine(dataFolder, "copies");

    /// <summary>Where saves go that are of no use any more.</summary>
    public string DamagedFolder { get; } = Path.Combine(dataFolder, "damaged");

    public bool HasCopies => Copies.Count > 0;

    /// <summary>The newest first. Their numbers say which that is: the clock may have been wrong.</summary>
    public IReadOnlyList<SaveCopy> Copies => !Directory.Exists(copies) ? [] :
    [
        .. Directory.GetFiles(copies, "*.db").Select(ReadName).OfType<SaveCopy>().OrderByDescending(static copy => copy.Number),
    ];

    /// <summary>What is wrong with the save, in words for the log; null when it is sound or the player is new.</summary>
    public string? FindDamage() =>
        (File.Exists(save) ? SaveDatabase.FindDamage(save) : null) ?? (HasCopies && !SaveDatabase.HasPlayer(save) ? "it holds no village any more" : null);

    /// <inheritdoc cref="LocalServer.FindObstacleAsync"/>
    public Task<string?> FindObstacleAsync(ServerOptions options) => LocalServer.FindObstacleAsync(options, File.Exists(save) ? save : null);

    /// <inheritdoc cref="FindDamage()"/>
    public static string? FindDamage(SaveCopy copy) => SaveDatabase.FindDamage(copy.Path);

    /// <summary>Copies a save that holds a village, unless that has been done today.</summary>
    public void CopyOnceADay()
    {
        if (Copies.FirstOrDefault()?.Made.Date != clock.GetLocalNow().Date)
        {
            Copy();
        }
    }

    /// <summary>Copies a save that holds a village, in place of an earlier copy of the day. Only a sound copy pushes out others.</summary>
    public void Copy()
    {
        DateTime now = clock.GetLocalNow().DateTime;
        IReadOnlyList<SaveCopy> older = Copies;
        if (!SaveDatabase.HasPlayer(save))
        {
            return;
        }

        string draft = Path.Combine(Directory.CreateDirectory(copies).FullName, "draft");
        File.Delete(draft);
        SaveDatabase.Copy(save, draft);
        if (SaveDatabase.FindDamage(draft) is null)
        {
            SaveDatabase.Seal(draft);
            int number = (older.FirstOrDefault()?.Number ?? 0) + 1;
            File.Move(draft, Path.Combine(copies, $"{number} {now.ToString(TimeForm)}.db"));
            ILookup<bool, SaveCopy> byDay = older.ToLookup(copy => copy.Made.Date == now.Date);
            byDay[true].Concat(byDay[false].Skip(CopiesToKeep - 1)).ToList().ForEach(static copy => File.Delete(copy.Path));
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
}

/// <summary>An earlier state of the save.</summary>
/// <param name="Path">Its file.</param>
/// <param name="Number">Counts the copies of the folder.</param>
/// <param name="Made">Local time.</param>
public sealed record SaveCopy(string Path, int Number, DateTime Made);
