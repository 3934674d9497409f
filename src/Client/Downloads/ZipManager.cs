using System.IO.Compression;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Packs files into zip archives and takes them out again.</summary>
public static class ZipManager
{
    /// <param name="fileNameList">Names below the folder; the archive keeps them.</param>
    public static void Create(string zipPath, string basePath, CompressionLevel level, IEnumerable<string> fileNameList)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(zipPath))!);
        using FileStream file = File.Create(zipPath);
        using ZipArchive archive = new(file, ZipArchiveMode.Create);
        foreach (string name in fileNameList)
        {
            archive.CreateEntryFromFile(Path.Combine(basePath, name), name, level);
        }
    }

    /// <summary>Unpacks everything; files that are there already are replaced.</summary>
    /// <param name="progress">Hears how much is done, 0 to 1.</param>
    /// <exception cref="InvalidDataException">The archive is damaged, or a name leads out of the folder; then nothing is unpacked.</exception>
    public static void Extract(Stream srcZipStream, string destFolder, Action<float>? progress = null)
    {
        using ZipArchive archive = new(srcZipStream, ZipArchiveMode.Read, leaveOpen: true);
        (ZipArchiveEntry Entry, string Target)[] files =
        [
            .. archive.Entries.Where(static e => !e.FullName.EndsWith('/')).Select(e => (e, OwnFolder.PathOf(destFolder, e.FullName))),
        ];
        Directory.CreateDirectory(destFolder);
        for (int i = 0; i < files.Length; i++)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(files[i].Target)!);
            files[i].Entry.ExtractToFile(files[i].Target, overwrite: true);
            progress?.Invoke((i + 1f) / files.Length);
        }
    }

    /// <param name="file">One file of an archive; null when it has none of that name.</param>
    public static void Extract(Stream srcZipStream, string fileName, out byte[]? file)
    {
        file = null;
        using ZipArchive archive = new(srcZipStream, ZipArchiveMode.Read, leaveOpen: true);
        if (archive.GetEntry(fileName) is { } entry)
        {
            using Stream from = entry.Open();
            using MemoryStream bytes = new();
            from.CopyTo(bytes);
            file = bytes.ToArray();
        }
    }
}

/// <summary>Unpacks an archive while the game goes on; a routine can wait for it.</summary>
public sealed class ZipExtractAsyncOperation(string srcZipFile, string destFolder) : WaitCondition
{
    private volatile float done;
    private Task? work;

    /// <summary>How much is unpacked, 0 to 1.</summary>
    public float process => done;

    public bool isDone => work?.IsCompleted == true;

    /// <summary>Why it failed; null as long as it has not.</summary>
    public Exception? Failure => work?.Exception?.InnerException;

    public override bool KeepWaiting => !isDone;

    /// <summary>Begins.</summary>
    public void Process() => work ??= Task.Run(() =>
    {
        using FileStream archive = File.OpenRead(srcZipFile);
        ZipManager.Extract(archive, destFolder, share => done = share);
    });
}
