/*
 * Tests asset bundles by writing a small one from memory to a temporary file before each test. The
 * tests open that file at once or over several frames, load assets by name and type, and check
 * what outlives closing. Damaged and missing files must give null and not an exception.
 */
using System.IO.Hashing;
using Dorvane.BaseGame;

namespace Vantor.Tests;

public sealed class BundleTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly string file;

    public BundleTests()
    {
        game.Engine.Assets.Types.Add(typeof(FishRecord).Assembly);
        var files = new MemoryContent
        {
            ["Fish/Bob.asset"] = "!FishRecord { Friend: ./Ann, Age: 3 }",
            ["Fish/All.assets"] = "Ann: !FishRecord { Age: 2 }",
            ["Fish/Bob.prefab"] = "name: Bob",
            ["Texts/en.txt"] = "Grüße",
        };
        file = Path.Combine(game.Platform.Directories.Temporary, "fish.bundle");
        Directory.CreateDirectory(game.Platform.Directories.Temporary);
        using FileStream stream = File.Create(file);
        // The stream closes when the constructor ends, so the file is complete before a test opens
        // it.
        AssetBundle.Write(stream, files, files.Paths);
    }

    private AssetLibrary Assets => game.Engine.Assets;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AssetsComeOutByNameAndTypeAndEndWithTheBundleOrOutliveIt()
    {
        AssetBundle bundle = Assets.OpenBundle(file, Crc32.HashToUInt32(File.ReadAllBytes(file)))!;
        FishRecord bob = bundle.Load<FishRecord>("Bob")!;
        Assert.Equal(2, bob.Friend!.Age);
        // Bob names both a record and a prefab, and the type asked for decides between them.
        Assert.NotNull(bundle.Load<Template>("Bob"));
        Assert.Null(bundle.Load<Template>("en.txt"));
        Assert.Equal("Grüße", bundle.Load<TextAsset>("en.txt")!.Text);

        bundle.Close(unloadAssets: false);
        Assert.True(bob.Alive());
        // Bob was loaded through the first opening, yet closing the second with unloadAssets ends
        // him too.
        Assets.OpenBundle(file)!.Close(unloadAssets: true);
        Assert.False(bob.Alive());
        Assert.False(Assets.Exists("Fish/Bob.asset"));
    }

    [Fact]
    public void ABundleOpensWhileTheGameGoesOn()
    {
        AssetBundle? opened = null;
        Assets.OpenBundleLater(file).Finished += b => opened = b;
        Loading<AssetBundle> missing = Assets.OpenBundleLater(file + "x");
        game.Frame();
        game.Frame();
        Assert.True(opened.Alive());
        Assert.True(missing is { IsDone: true, Result: null });
        Loading<FishRecord> fish = Assets.LoadLater<FishRecord>("Fish/Bob");
        // A later load is never done at once, even with the bundle already open; it takes a frame.
        Assert.False(fish.IsDone);
        game.Frame();
        Assert.Equal(3, fish.Result!.Age);
    }

    [Fact]
    public void ADamagedBundleIsAbsent()
    {
        Assert.Null(Assets.OpenBundle(file, checksum: 1));
        File.WriteAllText(file, "no bundle");
        Assert.Null(Assets.OpenBundle(file));
        // Each of the two failures is logged once: the wrong checksum and the unreadable content.
        Assert.Equal(2, game.Entries.Count);
    }
}
