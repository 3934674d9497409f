/*
 * Checks effects that are seen in the village scene: ghost images behind a swimmer, glowing balls,
 * outlined words, the light on the sea bed, collider patches and the placing of signs. Most tests
 * add a script to an object of the stage, let game time run, and read what the script left in
 * renderer overrides, shared drawing values or the object tree. The sign test is plain arithmetic
 * and needs no frames. Times are chosen a little longer than the effect under test, such as 1.1
 * seconds for a fade of 1.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class SceneEffectTests : IDisposable
{
    private readonly VillageStage stage = new();

    private List<GhostTrailer> Ghosts => stage.Game.Engine.Objects.FindScripts<GhostTrailer>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void GhostsStayWhereTheBodyWasFadeEachByItselfAndGo()
    {
        SceneObject body = Swimmer();
        GhostTrailEmitter.Trail(body, Color32.White, seconds: 5, fadeSeconds: 1);
        stage.Game.Frames(5);
        // The body has not moved yet, and a body at rest must leave no images.
        Assert.Empty(Ghosts);

        for (int i = 0; i < 3; i++)
        {
            body.Transform.Position += Vector3.UnitX;
            stage.Game.Frames(3);
        }

        // The jump exposes any image that still follows the body: its x would be beyond 500
        // instead of 1, 2 or 3.
        body.Transform.Position += new Vector3(500, 0, 0);
        stage.Game.Frame();
        Renderer[] images = [.. Ghosts.Select(static ghost => ghost.SceneObject.GetScript<Renderer>()!)];
        Assert.Equal([1, 2, 3], images.Select(static image => MathF.Round(image.WorldBounds.Center.X, 3)));
        // The W of the tint is its opacity. The oldest image must be fainter than the newest,
        // which a common fade for all would not give.
        Assert.True(images[0].Overrides.GetVector("tint").W < images[2].Overrides.GetVector("tint").W);

        // The trail was asked for 5 seconds, so the images vanish here by their own fade of 1
        // second and not because the trail ends.
        stage.Game.Run(1.1);
        Assert.Empty(Ghosts);
    }

    [Fact]
    public void ABallOfTheRingGlowsWhenItAppearsAndWheneverItIsTold()
    {
        MeshRenderer prop = new SceneObject().AddScript<MeshRenderer>();
        TrainingBall ball = prop.SceneObject.AddScript<TrainingBall>(static ball => ball.fadeSpeed = 1);
        float Glow() => prop.Overrides.GetVector("veil").W;
        // The first round sees the glow of the ball's appearance, the second the one that
        // ClearColor starts at the end of the first.
        for (int i = 0; i < 2; i++)
        {
            stage.Game.Frame();
            Assert.InRange(Glow(), 0.9f, 1);
            stage.Game.Run(1.1);
            Assert.Equal(0, Glow());
            ball.ClearColor();
        }
    }

    [Fact]
    public void WordsInTheSceneHaveAnOutlineAroundThemAndFollowTheirText()
    {
        Outline3dText words = new SceneObject().AddScript<Outline3dText>(text => (text.Text, text.m_outlineColor) = ("I", Rgba.Hex(0xFF0000)));
        stage.Game.Frame();
        var texture = (PictureTexture)words.SceneObject.GetScriptInTree<Renderer>()!.SharedMaterial!.Values.GetTexture("picture")!;
        Picture picture = texture.Picture;
        Color32[] across = [.. Enumerable.Range(0, picture.Width).Select(x => picture[x, picture.Height / 2])];
        Color32 red = new(255, 0, 0);
        Assert.True(across[0].A == 0 && across[^1].A == 0);
        // The first white pixel must lie at least 4 pixels after the first red and 4 before the
        // last. A missing colour gives index -1 and fails as well.
        Assert.InRange(Array.IndexOf(across, Color32.White), Array.IndexOf(across, red) + 4, Array.LastIndexOf(across, red) - 4);

        words.Text = "Island";
        stage.Game.Frame();
        // The texture is not fetched again, so the same object has to take the new picture; the
        // variable still holds the old one for comparison.
        Assert.True(texture.Width > 2 * picture.Width);
    }

    [Fact]
    public void TheLightOnTheSeaBedGoesThroughItsPicturesAgainAndAgain()
    {
        Texture[] frames = [.. Enumerable.Range(0, 3).Select(static _ => new PictureTexture(new Picture(1, 1)))];
        new SceneObject().AddScript<AnimationProjector>(light => light.m_Frames.AddRange(frames));
        NamedValues shared = stage.Game.Engine.Part<DrawingWorld>().Globals;
        List<int> seen = [];
        stage.Game.Frames(2);
        for (int i = 0; i < 7; i++)
        {
            stage.Game.Run(1.0 / 30);
            seen.Add(Array.IndexOf(frames, shared.GetTexture("_CausticTex")));
        }

        Assert.Equal([0, 1, 2], seen.Order().Distinct());
        // Any picture may come first, as only the order counts: after 2 follows (2 + 1) % 3 = 0. A
        // foreign texture would be recorded as -1 and fail above.
        Assert.All(seen.Zip(seen.Skip(1)), static step => Assert.Equal((step.First + 1) % 3, step.Second));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(10, true)]
    [InlineData(11, false)]
    public void APatchFindsItsOwnerWithinTenClimbsOrGoes(int climbs, bool isFound)
    {
        SceneObject owner = new("Owner") { Tag = "Shark" };
        // One part more than the climbs is created, because the first parent is reached without a
        // climb: 10 climbs mean 11 nested parts below the owner.
        SceneObject part = Enumerable.Range(0, climbs + 1).Aggregate(owner, static (parent, _) => new SceneObject("Part", parent));
        part.Transform.Position = new Vector3(0, 7, 0);
        part.AddScript<ColliderPatchToParent>(patch => patch.ParentTag = "Shark");
        stage.Game.Frames(3);
        Assert.Equal(isFound, !part.IsDead);
        Assert.Equal(isFound ? 7 : null, owner.GetScript<BoxCollider>()?.Center.Y);
    }

    /// <summary>
    /// A sign covers x - 100 to x + 100 and y - 70 to y + 170, and must stay within 100 to 900 and
    /// 200 to 1500. At y 1400 it ends at 1570 and moves up 70. At (450, 400) going right takes 50
    /// but going down 170, so right wins. At y 1800 it would need 470, more than the longest push,
    /// and gets no place.
    /// </summary>
    [Theory]
    [InlineData(500, 900, 500f, 900f)] // free
    [InlineData(900, 900, 800f, 900f)] // beside the buttons
    [InlineData(500, 1400, 500f, 1330f)] // above the quest's card
    [InlineData(450, 400, 500f, 400f)] // beside another sign
    [InlineData(200, 550, 200f, 570f)] // below it, where that is nearer
    [InlineData(500, 1800, null, null)] // too far from its terrace
    public void ASignMakesWayForTheMenuAndForOtherSigns(float x, float y, float? shownX, float? shownY)
    {
        Vector2? push = SignRoom.Find(new Area(x - 100, y - 70, 200, 240), new Area(100, 200, 800, 1300), [new Area(100, 300, 300, 200)], longestPush: 170);
        Assert.Equal((shownX, shownY), (x + push?.X, y + push?.Y));
    }

    private static SceneObject Swimmer()
    {
        SceneObject body = new("Swimmer");
        Mesh mesh = IconPictures.Square(2);
        // Every vertex hangs on joint 0 alone, which is the body itself, so the mesh moves with it
        // as a whole.
        mesh.Data.Joints.AddRange(mesh.Data.Positions.Select(static _ => JointWeights.Single(0)));
        body.AddScript<SkinnedMeshRenderer>(skin => skin.Mesh = mesh).Bind([body.Transform]);
        body.Transform.Position = new Vector3(0, 50, 0);
        return body;
    }
}
