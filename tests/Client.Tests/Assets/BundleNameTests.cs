/*
 * Pins down the rules by which asset paths are spelled, turned into names of bundles, shortened
 * for logs and cut off at a root folder.
 */
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.Assets;

public sealed class BundleNameTests
{
    [Theory]
    [InlineData(@"a\\b//c", "a/b/c")]
    [InlineData("x://host//a", "x://host/a")]
    [InlineData("x:///a", "x://a")]
    public void PathsHaveOneSpelling(string path, string formatted) => Assert.Equal(formatted, Utility.FormatPath(path));

    /// <summary>
    /// A Materials folder joins its parent's bundle if a model lies directly in that parent,
    /// whatever the case of its extension. Reef has one only further down, so its materials keep
    /// their own bundle.
    /// </summary>
    [Theory]
    [InlineData("Scenes/Village/", "scenes/village.b")]
    [InlineData("Scenes/Village/Part1", "scenes/lightmaps/village/part1.b")]
    [InlineData("Scenes/OldScenes/x", "scenes/oldscenes/x.b")]
    [InlineData("Ship/Materials", "ship.b")]
    [InlineData("Reef/Materials", "reef/materials.b")]
    public void AFolderNamesItsBundle(string folder, string name) =>
        Assert.Equal(name, AssetBundleHelper.GetBundleNameByBundlePath(folder, new MemoryContent { ["Ship/Hull.FBX"] = "", ["Reef/Deep/Rock.fbx"] = "" }));

    [Theory]
    [InlineData("a/b/c__x/d.b", "c__x/d.b")]
    [InlineData("a/b/d.b", "d.b")]
    [InlineData("__a/d.b", "__a/d.b")]
    public void LogsShortenPaths(string path, string shown) => Assert.Equal(shown, AssetBundleHelper.TrimAssetPath(path));

    [Fact]
    public void AHashCanBeTakenOffABundlesName()
    {
        // The name holds a double underscore of its own, which has to survive; a name without a
        // hash gives null.
        Assert.Equal("a__b/c.b", AssetBundleHelper.GetBundleNameWithoutHash(AssetBundleHelper.GetBundleNameWithHash("a__b/c.b", "12ab")));
        Assert.Null(AssetBundleHelper.GetBundleNameWithoutHash("a__b/c.b"));
    }

    /// <summary>
    /// "/ro" begins the path but ends within a folder's name, so it is no root.
    /// </summary>
    [Theory]
    [InlineData("/root/", "a/b.b")]
    [InlineData("/root", "a/b.b")]
    [InlineData("/ro", "")]
    public void OnlyWholeFoldersAreRoots(string root, string rest) => Assert.Equal(rest, Utility.GetRelativePath("/root/a/b.b", root));
}
