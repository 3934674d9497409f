using SharpCompress.Writers.SevenZip;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.Downloads;

public sealed class UnpackingTests : IDisposable
{
    private readonly string shipped = Directory.CreateTempSubdirectory("shipped").FullName;

    public void Dispose() => Directory.Delete(shipped, recursive: true);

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
        Assert.Equal((true, isGood), (work!.IsCompleted, work.IsCompletedSuccessfully));
        Assert.Equal(isGood, File.Exists(Path.Combine(unpacking.PreinstallPath, name)));
        Assert.Equal(isGood, Directory.Exists(unpacking.PreinstallPath));

        await File.WriteAllTextAsync(Path.Combine(folder, UnZipPreinstallAsset.ListName), """{ "list": [] }""");
        game.Engine.Work.Post(() => work = unpacking.PreparePreinsallAssetsAsync());
        game.Frames(3);
        Assert.Equal(isGood, File.Exists(Path.Combine(unpacking.PreinstallPath, name)));
    }
}
