/*
 * Drives three developer tools of the gallery without a window and checks what they leave behind:
 * reports on disk, cells on a page and pictures in a folder. Each test has its own HeadlessGame
 * and turns its frames by hand, because the tools' scripts need frames to get on with their work.
 * The loading test runs on small bundles built on the spot, while the other two open their gallery
 * entry by name.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Gallery.Tests;

public sealed class DeveloperToolTests
{
    [Fact]
    public void TheLoadingTestMeasuresEachAssetOutOfItsBundlesAndClosesThem()
    {
        using HeadlessGame game = new();
        string bundles = Path.Combine(game.Platform.Directories.Temporary, "bundles");
        // Shark takes Fin in as a template, so loading it draws on a second asset as well. The two
        // scenes are there for the scene report.
        BundleBuilder.Build(
            new MemoryContent
            {
                ["parts/Fin.prefab"] = "name: Fin",
                ["things/Shark.prefab"] = "name: Shark\nchildren: [ { template: parts/Fin } ]",
                ["texts/Note.txt"] = "Hello",
                ["scenes/Raid.vantor"] = "objects: []",
                ["scenes/Quiet.vantor"] = "objects: []",
            },
            bundles);
        LoadingTest test = new SceneObject("Test").AddScript<LoadingTest>(script => script.BundleDirectory = bundles);
        game.Frame();

        test.CheckPrefabState();
        Finish();
        JArray report = JArray.Parse(File.ReadAllText(Path.Combine(game.Platform.Directories.Persistent, "PrefabMemoryState.json")));
        // The report may hold further rows; only these three have to be among them.
        Assert.Superset(
            new HashSet<string?> { "parts/Fin.prefab", "things/Shark.prefab", "texts/Note.txt" }, report.Select(row => (string?)row["Key"]).ToHashSet());
        // The assets were found only through the bundles, so a name that is still known would mean
        // that a bundle was left open.
        Assert.False(game.Engine.Assets.Exists("parts/Fin.prefab"));

        test.CheckSceneState();
        Finish();
        report = JArray.Parse(File.ReadAllText(Path.Combine(game.Platform.Directories.Persistent, "SceneMemoryState.json")));
        // Sorted here, so the order of the rows in the report doesn't matter.
        Assert.Equal(["scenes/Quiet.vantor", "scenes/Raid.vantor"], report.Select(static row => (string?)row["Key"]).Order());
        // Both scenes are in the report, yet just one message about loading may be in the log.
        Assert.Equal("loadScene scenes/Quiet.vantor", Assert.Single(game.Entries, static e => e.Message.StartsWith("loadScene")).Message);

        // The name has to be typed in lower case: this one finds the asset, while the spelling of
        // the file below finds nothing. The failed search also takes away what was loaded before
        // and leaves the one warning of the whole test.
        test.OnEndEdit("shark.prefab");
        Finish();
        Assert.Contains(game.Engine.Objects.Roots, static root => root.Name == "Loaded");
        test.OnEndEdit("Shark.prefab");
        Finish();
        Assert.DoesNotContain(game.Engine.Objects.Roots, static root => root.Name == "Loaded");
        Assert.Equal("no asset to load,can't find Shark.prefab", Assert.Single(game.Entries, static e => e.Level >= LogLevel.Warning).Message);

        // Reports and objects may be looked at only after this, since the tool works across
        // frames.
        void Finish()
        {
            while (test.IsBusy)
            {
                game.Frame();
            }
        }
    }

    [Fact]
    public void TheGridTestFiltersItsCellsAndShowsTheModelOfTheOneThatWasClickedLast()
    {
        using HeadlessGame game = new();
        GalleryCatalog.Find("developer-grid")!.Open(game.Engine);
        game.Frame();
        TestUI page = TestUI.GetInstance()!;
        Assert.Equal("4000/4000", page.m_countText.Text);
        DragonItem[] cells = [.. page.m_gridView.SceneObject.GetScriptsInTree<DragonItem>()];
        // Three clicks on two cells must leave a single effect, and it belongs to the cell that
        // was clicked last.
        cells[0].CreateClickEffect();
        cells[2].CreateClickEffect();
        cells[2].CreateClickEffect();
        game.Frame();
        Assert.Same(cells[2].SceneObject, Assert.Single(page.m_gridView.SceneObject.GetScriptsInTree<DragonClickItem>()).SceneObject.Parent);
        Assert.Equal([false, false, false, true], page.m_FishShow.m_MeshAnimators.Select(static model => model.SceneObject.Active));

        // The filter leaves 1000 of the 4000 entries and also removes the click effect.
        page.OnFilterChanged(4);
        game.Frame();
        Assert.Equal("1000/4000", page.m_countText.Text);
        Assert.All(page.m_gridView.SceneObject.GetScriptsInTree<DragonItem>(), static cell => Assert.Equal(4, cell.Shown!.type));
        Assert.Empty(page.m_gridView.SceneObject.GetScriptsInTree<DragonClickItem>());
    }

    [Fact]
    public void ALockedPortraitIsAnOutlineWithTheStarsOfThePresentTableAndNoBadge()
    {
        using HeadlessGame game = new();
        GalleryCatalog.Find("developer-portraits")!.Open(game.Engine);
        game.Frame();
        ProtraitSceneManager scene = game.Engine.Objects.FindScript<ProtraitSceneManager>()!;
        scene.CaptureSharkPicture(isBaby: true, "Swell_Shark");
        Assert.Equal(0, At("i__Swell_Shark_Baby.png", 231, 301).A);

        JObject table = JObject.Parse(File.ReadAllText(scene.BreedFile));
        // The table changes while the scene is open, so the next capture has to read the file
        // again to know of the five stars.
        table.SelectTokens("$..[?(@.mesh_id == 'Swell_Shark')]").First()["star"] = 5;
        File.WriteAllText(scene.BreedFile, table.ToString());
        scene.CaptureSharkPicture(isBaby: false, "Swell_Shark");
        // One picture comes from the capture of the baby, and two from that of the adult: the
        // plain one and the locked one.
        Assert.Equal(3, Directory.GetFiles(scene.m_PathRoot).Length);
        // This point lies on the badge: opaque in the plain picture, empty in the locked one.
        Assert.Equal(255, At("i__Swell_Shark.png", 46, 46).A);
        Assert.Equal(0, At("i__lock_Swell_Shark.png", 46, 46).A);
        Assert.Equal(255, At("i__lock_Swell_Shark.png", 231, 301).A);
        // A point inside the figure, which the locked picture fills with one flat color.
        Assert.Equal(scene.m_LockedIconColor, At("i__lock_Swell_Shark.png", 150, 165));
        Assert.NotEqual(scene.m_LockedIconColor, At("i__Swell_Shark.png", 150, 165));

        // Reads one pixel straight from the PNG. The 41 bytes are the signature (8), the header
        // chunk (25) and the length and type of the first data chunk (8). The filters aren't
        // undone, so the result is the true color only in rows with filter 0.
        Color32 At(string file, int x, int y)
        {
            // The rows follow the file's head of 41 bytes; each begins with the number of its filter.
            const int Row = 1 + (271 * 4);
            using ZLibStream packed = new(new MemoryStream(File.ReadAllBytes(Path.Combine(scene.m_PathRoot, file))[41..]), CompressionMode.Decompress);
            byte[] rows = new byte[344 * Row];
            packed.ReadExactly(rows);
            // With x and y both 46, the pixel starts at 46 * 1085 + 1 + 184 = 50095.
            return MemoryMarshal.Read<Color32>(rows.AsSpan((y * Row) + 1 + (x * 4)));
        }
    }
}
