/*
 * Checks DownloadManager against a local server that breaks, stalls or falsifies its answers as
 * told. NewFile describes a file with its true checksum and size and a callback that records every
 * state and retries after an error; Fetch hands it over, and Run lets frames pass until the
 * manager is idle. Tests then compare the bytes on disk, the offsets that the server was asked
 * for, and the recorded states. Troubles are used up one a request, so they are prepared before
 * the download starts.
 */
using System.IO.Compression;
using System.IO.Hashing;
using Vantor;
using ZOLT.OTA;
using static ZOLT.Client.Tests.Downloads.UnreliableFiles;

namespace ZOLT.Client.Tests.Downloads;

public sealed class DownloadManagerTests : IDisposable
{
    /// <summary>
    /// The bytes change with their position, so a part written at the wrong offset shows: byte 16
    /// is 256 &gt;&gt; 7 = 2. From 46,341 on the square leaves the range of int and wraps, which
    /// does no harm to a fixed pattern.
    /// </summary>
    private static readonly byte[] Content = [.. Enumerable.Range(0, 300_000).Select(static i => (byte)(i * i >> 7))];

    private readonly HeadlessGame game = new();
    private readonly UnreliableFiles server = new();
    private readonly DownloadManager downloads;
    /// <summary>
    /// Holds every state reported, progress included, and not just final ones. Tests look at the
    /// last or filter out Downloading.
    /// </summary>
    private readonly List<DownloadState> ends = [];

    public DownloadManagerTests()
    {
        downloads = game.Engine.Part<DownloadManager>();
        // All names that NewFile makes are fetched from this one address; only the place on disk
        // differs.
        server.Files["/reef.b"] = Content;
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    /// <summary>Whatever goes wrong, the file is here whole in the end; what had arrived is not fetched twice.</summary>
    [Theory]
    [InlineData(new[] { Trouble.None }, new long[] { 0 })]
    [InlineData(new[] { Trouble.Cut }, new long[] { 0, 150_000 })]
    [InlineData(new[] { Trouble.Cut, Trouble.Cut }, new long[] { 0, 150_000, 225_000 })]
    [InlineData(new[] { Trouble.Silent }, new long[] { 0, 150_000 })]
    [InlineData(new[] { Trouble.Corrupt }, new long[] { 0, 0 })]
    [InlineData(new[] { Trouble.Cut, Trouble.Corrupt }, new long[] { 0, 150_000, 0 })]
    [InlineData(new[] { Trouble.Cut, Trouble.WholeFile }, new long[] { 0, 150_000 })]
    [InlineData(new[] { Trouble.Cut, Trouble.NoRange }, new long[] { 0, 150_000, 0 })]
    [InlineData(new[] { Trouble.ShortLength }, new long[] { 0, 150_000 })]
    [InlineData(new[] { Trouble.LongLength }, new long[] { 0 })]
    [InlineData(new[] { Trouble.Endless }, new long[] { 0, 0 })]
    [InlineData(new[] { Trouble.ServerError, Trouble.ServerError }, new long[] { 0, 0, 0 })]
    public void AFileArrivesWhole(Trouble[] troubles, long[] froms)
    {
        // A connection that brings nothing for this long is given up, which is how the Silent case
        // gets its second request.
        downloads.Silence = TimeSpan.FromSeconds(3);
        server.Prepare(troubles);
        string path = Path.Combine(downloads.ContentPath, "bundles", "reef.b");
        // Looks at the disk at each error, before the retry: the final name must hold the whole
        // file or not exist at all.
        Fetch("bundles/reef.b", () =>
        {
            Assert.True(!File.Exists(path) || File.ReadAllBytes(path).SequenceEqual(Content), "There is half a file.");
        });
        Assert.Equal(Content, File.ReadAllBytes(path));
        // A cut passes half of what is left: 150,000 bytes, then 75,000 more, so the third request
        // begins at 225,000. After wrong bytes nothing is kept and the next request begins at 0.
        Assert.Equal(froms, server.Requests.Select(static r => r.From));
        // Nothing else may be left in the folder, such as a part of the file under another name.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Theory]
    [InlineData("../outside.b")]
    [InlineData("/tmp/outside.b")]
    [InlineData("bundles/../../outside.b")]
    [InlineData("..\\outside.b")]
    public void NoNameLeadsOutOfTheFolder(string name)
    {
        // Made without NewFile, whose callback would retry the refused name again and again, so
        // that the manager would never be idle.
        downloads.CreateDownloadRequest(new DownloadFileData($"{server.Url}/reef.b", "reef", name, report => ends.Add(report.state)));
        game.Frames(3);
        Assert.Equal(DownloadState.Error, ends[^1]);
        // The name is refused before the server is asked at all.
        Assert.Empty(server.Requests);
        Assert.True(downloads.IsIdle);
    }

    [Theory]
    [InlineData("inside/a.b", true)]
    [InlineData("../a.b", false)]
    public void AnArchiveIsUnpackedOnlyWithinItsFolder(string name, bool isGood)
    {
        using MemoryStream archive = new();
        using (ZipArchive zip = new(archive, ZipArchiveMode.Create, leaveOpen: true))
        {
            // The first entry must be closed before the second is opened, since an archive being
            // created allows only one open entry. Its directory is written when the archive is
            // disposed, before the bytes are taken.
            using (Stream first = zip.CreateEntry("first.b").Open())
            {
                first.Write([1]);
            }

            using Stream second = zip.CreateEntry(name).Open();
            second.Write([2]);
        }

        server.Files["/pack.zip"] = archive.ToArray();
        downloads.CreateDownloadRequest(new DownloadFileData($"{server.Url}/pack.zip", "pack", "bundles/pack.zip", report => ends.Add(report.state)));
        Run();
        Assert.Equal(isGood ? DownloadState.End : DownloadState.Error, ends[^1]);
        // The search begins at the persistent folder, so a file unpacked one folder too high is
        // found as well. One bad name spoils the whole archive: "first.b" must not be left either.
        string[] files = Directory.GetFiles(game.Platform.Directories.Persistent, "*.*", SearchOption.AllDirectories);
        Assert.Equal(isGood ? ["a.b", "first.b"] : [], files.Select(Path.GetFileName).Where(static f => f!.EndsWith(".b", StringComparison.Ordinal)).Order());
    }

    /// <summary>The same text, once with its length in the header and once without.</summary>
    [Theory]
    [InlineData("XQAAgAD//////////wA5GWzMILfBH7jwA6kUpZZ9uQ5LCmpD//6R2AA=")]
    [InlineData("XQAAgADQBwAAAAAAAAA5GWzMILfBH7jwA6kUpZZ9uQ5LCmpD//6R2AA=")]
    public void APackedFileIsUnpackedBeforeItCounts(string packed)
    {
        server.Files["/reef.b"] = Convert.FromBase64String(packed);
        downloads.CreateDownloadRequest(
            new DownloadFileData($"{server.Url}/reef.b", "reef", "reef.b", report => ends.Add(report.state)) { isCompressed = true });
        Run();
        Assert.Equal(DownloadState.End, ends[^1]);
        // End is reported only after unpacking, so the file already holds the 400 × 5 = 2000
        // characters and not the packed bytes.
        Assert.Equal(string.Concat(Enumerable.Repeat("reef ", 400)), File.ReadAllText(Path.Combine(downloads.ContentPath, "reef.b")));
    }

    [Fact]
    public void HeldFilesGoOnFromWhereTheyStood()
    {
        server.Prepare(Trouble.Silent);
        DownloadFileData file = NewFile("reef.b");
        downloads.CreateDownloadRequest(file);
        game.Engine.Step();
        // One step has sent the request; the first half now arrives in real time, with no frame
        // run meanwhile.
        Assert.True(SpinWait.SpinUntil(() => downloads.DownloadedBytes >= 150_000, TimeSpan.FromSeconds(20)));
        downloads.SuspendDownload();
        game.Frames(30);
        // How many progress reports come depends on timing, so they are left out. Thirty frames on
        // hold must bring no new request.
        Assert.Equal([DownloadState.DownloadStart, DownloadState.Suspended], ends.Where(static state => state != DownloadState.Downloading));
        Assert.Single(server.Requests);

        Assert.True(downloads.ResumeDownload());
        Run();
        // The half that had arrived before the hold is kept, and the second request asks from byte
        // 150,000.
        Assert.Equal([0, 150_000], server.Requests.Select(static r => r.From));
        Assert.Equal(DownloadState.End, ends[^1]);
    }

    [Theory]
    [InlineData(DeviceLevel.Low, 5)]
    [InlineData(DeviceLevel.Mid, 8)]
    [InlineData(DeviceLevel.High, 10)]
    public void TwoFilesComeAtATimeAndMoreWhileThePlayerWaits(DeviceLevel level, int most)
    {
        game.Engine.Part<QualityManager>().SetLevel(level);
        // All twelve fall silent, so that no file ends and makes room for another.
        server.Prepare([.. Enumerable.Repeat(Trouble.Silent, 12)]);
        for (int i = 0; i < 12; i++)
        {
            downloads.CreateDownloadRequest(NewFile($"reef{i}.b"));
        }

        // The numbers are totals since the beginning. On a low device two files start, then three
        // more make five; going back to the background starts none and stops none, so it stays
        // five.
        foreach ((DownloadManager.Mode mode, int started) in new[]
            { (DownloadManager.Mode.Background, 2), (DownloadManager.Mode.Foreground, most), (DownloadManager.Mode.Background, most) })
        {
            downloads.StartDownload(mode);
            game.Engine.Step();
            Assert.Equal(Enumerable.Repeat(DownloadState.DownloadStart, started), ends.Where(static state => state != DownloadState.Downloading));
        }

        downloads.SuspendDownload();
        game.Frame();
    }

    [Fact]
    public void LeftoversInAFilesWayAreRemoved()
    {
        // Two obstacles: a folder with contents where a file must go, and a read-only file where a
        // folder must go.
        Directory.CreateDirectory(Path.Combine(downloads.ContentPath, "folder.b", "inside"));
        File.WriteAllText(Path.Combine(downloads.ContentPath, "bundles"), "");
        new FileInfo(Path.Combine(downloads.ContentPath, "bundles")).IsReadOnly = true;
        foreach (string name in (string[])["bundles/deep/reef.b", "folder.b"])
        {
            // Any reported error fails the test, so the way must be cleared at the first attempt
            // and not by a retry.
            Fetch(name, static () => Assert.Fail());
            Assert.Equal(Content, File.ReadAllBytes(Path.Combine(downloads.ContentPath, name)));
        }
    }

    private void Fetch(string name, Action onFailure)
    {
        downloads.CreateDownloadRequest(NewFile(name, onFailure));
        Run();
    }

    /// <summary>
    /// The check given by the caller runs before the retry, while the disk still is as the error
    /// left it. Retrying without limit is what lets Run wait for idleness as the sign of success.
    /// </summary>
    private DownloadFileData NewFile(string name, Action? onFailure = null) => new($"{server.Url}/reef.b", "reef", name, report =>
    {
        ends.Add(report.state);
        if (report.state == DownloadState.Error)
        {
            onFailure?.Invoke();
            downloads.RetryDownloadRequest(report.fileData);
        }
    })
    {
        targetCrc = $"{Crc32.HashToUInt32(Content):x8}",
        targetSize = Content.Length,
    };

    private void Run()
    {
        // Idleness is tested before the first frame, so the request must already have been made.
        // The limit of 3000 frames turns an endless retry into a failed test.
        for (int i = 0; !downloads.IsIdle; i++)
        {
            Assert.True(i < 3000, "It never came to that.");
            game.Frame();
        }
    }
}
