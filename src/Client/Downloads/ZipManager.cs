using System.IO.Compression;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Packs files into zip archives and takes them out again.</summary>
public static class ZipManager
{
    /// <summary>Seconds that a routine leaves to the game between two files.</summary>
    private const float Rest = 0.1f;

    /// <param name="fileNameList">Names below the folder; the archive keeps them.</param>
    public static void Create(string zipPath, string basePath, CompressionLevel level, IEnumerable<string> fileNameList)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(zipPath))!);
        using FileStream file = File.Create(zipPath);
        using ZipArchive archive = new(file, ZipArchiveMode.Create);
        foreach (string name in fileNameList)
        {
            // The entry bears the time at which it was packed.
            using FileStream packed = File.OpenRead(Path.Combine(basePath, name));
            using Stream entry = archive.CreateEntry(name, level).Open();
            packed.CopyTo(entry);
        }
    }

    /// <summary>Unpacks everything at once; files that are there already are replaced.</summary>
    /// <exception cref="InvalidDataException">The archive is damaged, or a name leads out of the folder; then nothing is unpacked.</exception>
    public static void ExtractAtOnce(Stream srcZipStream, string destFolder, Action<float>? progress = null)
    {
        foreach (float done in ExtractEntries(srcZipStream, destFolder))
        {
            progress?.Invoke(done);
        }

        progress?.Invoke(1);
    }

    /// <summary>Unpacks as a routine that rests after each file, and closes the stream at its end.</summary>
    public static IEnumerator<Wait?> Extract(Stream srcZipStream, string destFolder) =>
        ExtractEntries(srcZipStream, destFolder).Select(static _ => (Wait?)Wait.Seconds(Rest)).GetEnumerator();

    /// <inheritdoc cref="Extract(Stream, string)"/>
    public static IEnumerator<Wait?> Extract(string srcZipFile, string destFolder) => Extract(File.OpenRead(srcZipFile), destFolder);

    /// <inheritdoc cref="Extract(Stream, string)"/>
    public static IEnumerator<Wait?> Extract(byte[] srcZipFile, string destFolder) => Extract(new MemoryStream(srcZipFile), destFolder);

    /// <inheritdoc cref="Extract(Stream, string, out byte[])"/>
    public static void Extract(byte[] srcZipFile, string fileName, out byte[]? file) => Extract(new MemoryStream(srcZipFile), fileName, out file);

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

    /// <summary>Writes one file a step and tells how much is done, 0 to 1.</summary>
    private static IEnumerable<float> ExtractEntries(Stream srcZipStream, string destFolder)
    {
        using ZipArchive archive = new(srcZipStream, ZipArchiveMode.Read);
        (ZipArchiveEntry Entry, string Target)[] files =
        [
            .. archive.Entries.Where(static e => !e.FullName.EndsWith('/')).Select(e => (e, OwnFolder.PathOf(destFolder, e.FullName))),
        ];
        string[] folders = [.. archive.Entries.Where(static e => e.FullName.EndsWith('/')).Select(e => OwnFolder.PathOf(destFolder, e.FullName[..^1]))];
        Array.ForEach([destFolder, .. folders], FileManager.CreateDirectory);
        for (int i = 0; i < files.Length; i++)
        {
            FileManager.DeleteFile(files[i].Target);
            FileManager.CreateFile(files[i].Target);
            files[i].Entry.ExtractToFile(files[i].Target, overwrite: true);
            yield return (i + 1f) / files.Length;
        }
    }
}

/// <summary>Unpacks an archive while the game goes on; a routine can wait for it.</summary>
public sealed class ZipExtractAsyncOperation : WaitCondition
{
    private readonly Func<Stream> open;
    private readonly string destFolder;
    private volatile float done;
    private Task? work;

    public ZipExtractAsyncOperation(string srcZipFile, string destFolder) => (open, this.destFolder) = (() => File.OpenRead(srcZipFile), destFolder);

    public ZipExtractAsyncOperation(byte[] srcZipFile, string destFolder) => (open, this.destFolder) = (() => new MemoryStream(srcZipFile), destFolder);

    /// <summary>How much is unpacked, 0 to 1.</summary>
    public float process => done;

    public bool isDone => work?.IsCompleted == true;

    /// <summary>Why it failed; null as long as it has not.</summary>
    public Exception? Failure => work?.Exception?.InnerException;

    public override bool KeepWaiting => !isDone;

    /// <summary>Begins.</summary>
    public void Process() => work ??= Task.Run(() =>
    {
        using Stream archive = open();
        ZipManager.ExtractAtOnce(archive, destFolder, share => done = share);
    });
}
