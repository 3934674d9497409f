/*
 * Checks how archives are unpacked and how files are copied and moved, on real files in a
 * temporary folder that goes away after each test. The zip test steps through the routines by hand
 * and waits for the threaded operation, while the test of packed bundles posts its work to a
 * headless game and turns frames until the task is done.
 */
using System.IO.Compression;
using SharpCompress.Writers.SevenZip;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.Downloads;

public sealed class UnpackingTests : IDisposable
{
    private readonly string shipped = Directory.CreateTempSubdirectory("shipped").FullName;

    public void Dispose() => Directory.Delete(shipped, recursive: true);

    [Fact]
    public void AZipIsUnpackedFileByFileOrOnAnotherThread()
    {
        string[] names = ["a.txt", "deep/b.txt"];
        Array.ForEach(names, name => FileManager.WriteAllText(Path.Combine(shipped, "in", name), name));
        string zip = Path.Combine(shipped, "all.zip");
        ZipManager.Create(zip, Path.Combine(shipped, "in"), CompressionLevel.Fastest, names);
        // An archive opened for update is written when it is disposed, so this block has to end
        // before the zip is read again.
        using (ZipArchive archive = ZipFile.Open(zip, ZipArchiveMode.Update))
        {
            archive.CreateEntry("empty/");
        }

        IEnumerator<Wait?>[] routines =
            [ZipManager.Extract(zip, Path.Combine(shipped, "slow")), ZipManager.Extract(File.ReadAllBytes(zip), Path.Combine(shipped, "bytes"))];
        foreach ((IEnumerator<Wait?> routine, string folder) in routines.Zip(["slow", "bytes"]))
        {
            using (routine)
            {
                // One step unpacks one of the two files and then yields. Disposing the routine
                // here leaves the "slow" folder half filled.
                Assert.True(routine.MoveNext());
                Assert.Single(FileManager.GetFileRecursively(Path.Combine(shipped, folder)));
            }
        }

        // Unpacks into the half-filled folder, so a.txt is already there and must not stop it.
        ZipExtractAsyncOperation operation = new(File.ReadAllBytes(zip), Path.Combine(shipped, "slow"));
        operation.Process();
        Assert.True(SpinWait.SpinUntil(() => operation.isDone, TimeSpan.FromSeconds(20)));
        Assert.Equal((1, "deep/b.txt"), (operation.process, FileManager.ReadAllText(Path.Combine(shipped, "slow", "deep", "b.txt"))));
        Assert.True(Directory.Exists(Path.Combine(shipped, "slow", "empty")));
        Assert.Null(operation.Failure);

        ZipExtractAsyncOperation damaged = new([1, 2, 3], shipped);
        damaged.Process();
        // A failure has to set isDone too, or whoever polls it would wait forever. The exception
        // is kept in Failure and not thrown at the caller.
        Assert.True(SpinWait.SpinUntil(() => damaged.isDone, TimeSpan.FromSeconds(20)));
        Assert.IsType<InvalidDataException>(damaged.Failure);
    }

    [Fact]
    public void CopyingAndMovingReplaceTheTargetButNeverLoseTheOnlyCopy()
    {
        string At(string name) => Path.Combine(shipped, name);
        FileManager.WriteAllText(At("a/deep/x"), "12345");
        FileManager.WriteAllText(At("b/old"), "old");
        // Source and target are one file spelled in two ways. Deleting the target first would
        // destroy the only copy.
        FileManager.MoveFile(At("a/deep/x"), At("a/deep/../deep/x"));
        // A missing source must leave the existing target alone.
        FileManager.CopyFile(At("missing"), At("a/deep/x"));
        FileManager.MoveDirectory(At("a"), At("a/"));
        FileManager.CopyDirectory(At("a"), At("b"));
        // The parent folder c does not exist yet and has to be made by the move.
        FileManager.MoveDirectory(At("b"), At("c/d"));
        Assert.Equal(["a/deep/x", "c/d/deep/x"], FileManager.GetFileRecursively(shipped).Select(file => Utility.GetRelativePath(file, shipped)).Order());
        // Two copies of the five bytes in x; b/old went when a was copied over b.
        Assert.Equal(10, FileManager.GetFolderSize(shipped));

        // A read-only file must not keep the folder from being emptied.
        File.SetAttributes(At("a/deep/x"), FileAttributes.ReadOnly);
        FileManager.ClearDirectory(At("a"));
        FileManager.ClearDirectory(At("missing"));
        Assert.Empty(Directory.GetFileSystemEntries(At("a")));
        Assert.False(Directory.Exists(At("missing")));
    }

    [Theory]
    [InlineData("reef/a.b", true)]
    [InlineData("../a.b", false)]
    public async Task PackedBundlesAreUnpackedOnceAVersion(string name, bool isGood)
    {
        string folder = Path.Combine(shipped, AssetBundleConst.PreinstallFolder);
        Directory.CreateDirectory(folder);
        await File.WriteAllTextAsync(Path.Combine(folder, UnZipPreinstallAsset.ListName), """{ "list": [ "all.7z" ] }""");
        using (FileStream file = File.Create(Path.Combine(folder, "all.7z")))
        using (SevenZipWriter writer = new(file, new SevenZipWriterOptions()))
        {
            writer.Write(name, new MemoryStream([1, 2, 3]), null);
        }

        using HeadlessPlatform usual = new();
        using HeadlessGame game = new(platform: new HeadlessPlatform { Directories = usual.Directories with { Shipped = shipped } });
        game.Engine.Assets.AddSource(new MemoryContent { [AppConfig.ConfigPath] = """{ "MainVersion": "1.0", "_LzmaCompressionOption": 1 }""" });
        UnZipPreinstallAsset unpacking = game.Engine.Part<UnZipPreinstallAsset>();
        Task? work = null;
        game.Engine.Work.Post(() => work = unpacking.PreparePreinsallAssetsAsync());
        game.Frames(3);
        // The task is done in both cases, but the entry that climbs out of the folder makes it
        // fail.
        Assert.Equal((true, isGood), (work!.IsCompleted, work.IsCompletedSuccessfully));
        Assert.Equal(isGood, File.Exists(Path.Combine(unpacking.PreinstallPath, name)));
        // After a failure no folder may be left that could pass for a finished one.
        Assert.Equal(isGood, Directory.Exists(unpacking.PreinstallPath));

        await File.WriteAllTextAsync(Path.Combine(folder, UnZipPreinstallAsset.ListName), """{ "list": [] }""");
        game.Engine.Work.Post(() => work = unpacking.PreparePreinsallAssetsAsync());
        game.Frames(3);
        // The list is empty now, yet the unpacked file stays, because the second call belongs to
        // the same version.
        Assert.Equal(isGood, File.Exists(Path.Combine(unpacking.PreinstallPath, name)));
    }
}
