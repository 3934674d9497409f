/*
 * Draws gallery entries in a real window of 180 by 320 and judges them by single pixels. Most
 * tests open an entry, step the engine, render and read the picture back, where null stands for
 * the window and a texture for a camera's own target. Pixels are given as x and y, with y growing
 * downwards. The checks compare colors or allow a range instead of asking for exact values.
 */
using Vantor;
using Vantor.Desktop;

namespace ZOLT.Gallery.Tests;

public sealed class DrawnEntryTests
{
    [WindowTheory]
    [MemberData(nameof(HeadlessEntryTests.Names), MemberType = typeof(HeadlessEntryTests))]
    public void AnEntryIsDrawnWithoutFailures(string name) =>
        Assert.True(Draw(name).Pixels.Distinct().Take(50).Count() == 50, "It shows next to nothing.");

    [WindowFact]
    public void TheBoxStandsUprightInTheSun()
    {
        Picture picture = Draw("lit-box");
        // A point near the upper edge against one near the lower edge.
        Assert.True(Brightness(picture[90, 4]) > Brightness(picture[90, 315]) + 100, "Water is brighter above.");
        Assert.True(picture[60, 170].R > picture[60, 170].B, "The box is brown.");
        Assert.True(Brightness(picture[60, 170]) > Brightness(picture[152, 170]), "The sun stands to the left.");
    }

    /// <summary>As pages need it: a thing by itself, to be laid over whatever is behind.</summary>
    [WindowFact]
    public void ACameraCanDrawAThingWithoutItsBackground()
    {
        using DesktopGame game = new("Portrait", "gallery-tests", 180, 320);
        GalleryCatalog.Find("lit-box")!.Open(game.Engine);
        Camera camera = game.Engine.Part<DrawingWorld>().Cameras[0];
        camera.Target = new RenderTexture(100, 100);
        camera.Clear = CameraClear.Color;
        // The default color has zero in all its parts, alpha included, so whatever the box doesn't
        // cover stays transparent.
        camera.Background = default;
        // The background has to stay clear with effects and without them.
        foreach (bool effects in (ReadOnlySpan<bool>)[true, false])
        {
            camera.Effects = effects;
            game.Engine.Step();
            Picture portrait = game.Renderer.Read(camera.Target);
            Assert.Equal(default, portrait[2, 2]);
            // Slightly less than full alpha is accepted for the box.
            Assert.InRange(portrait[50, 55].A, 250, 255);
            Assert.True(portrait[50, 55].R > 60);
        }
    }

    [WindowFact]
    public void OverridesTurnOneOfTwoThingsGreyThatShareAMaterial()
    {
        using DesktopGame game = new("Grey", "gallery-tests", 180, 320);
        GalleryCatalog.Find("lit-box")!.Open(game.Engine);
        MeshRenderer box = (MeshRenderer)game.Engine.Part<DrawingWorld>().Renderers[0];
        SceneObject copy = new("Grey box");
        // Raised by 2.2, the copy appears in the upper part of the picture, around y = 60, and the
        // first box stays around y = 190.
        copy.Transform.Position = new System.Numerics.Vector3(0, 2.2f, 0);
        // Mesh and material are the very same objects as the first box's, so a change to the
        // material would color both. The override belongs to this renderer alone.
        copy.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (box.Mesh, box.SharedMaterial))
            .Overrides.SetFloat("grey", 1);
        game.Engine.Step();
        game.Renderer.Render(game.Engine);
        Picture picture = game.Renderer.Read(null);
        Assert.True(picture[60, 190].R > picture[60, 190].B + 60, "The first box is brown.");
        // Grey means that red and blue nearly agree.
        Assert.InRange(picture[60, 60].R - picture[60, 60].B, -20, 20);
    }

    [WindowFact]
    public void AStillCameraShowsItsLastPictureButNoneFromLongAgo()
    {
        using DesktopGame game = new("Still", "gallery-tests", 180, 320);
        GalleryCatalog.Find("lit-box")!.Open(game.Engine);
        DrawingWorld world = game.Engine.Part<DrawingWorld>();
        Camera camera = world.Cameras[0];
        game.Engine.Step();
        // Switched off after the step, the box can be seen from here on only in a picture that
        // goes back to that step.
        world.Renderers[0].Enabled = false;
        camera.IsStill = true;
        Assert.True(ShowsBox());
        Assert.True(ShowsBox());

        // One render while covered is enough to give up the kept picture. The next one draws anew,
        // and by now the box is off.
        camera.Covered = true;
        game.Renderer.Render(game.Engine);
        camera.Covered = false;
        Assert.False(ShowsBox());

        bool ShowsBox()
        {
            game.Renderer.Render(game.Engine);
            Color32 middle = game.Renderer.Read(null)[60, 170];
            return middle.R > middle.B;
        }
    }

    private static int Brightness(Color32 color) => color.R + color.G + color.B;

    private static Picture Draw(string name)
    {
        using DesktopGame game = new(name, "gallery-tests", 180, 320);
        // Subscribed before the entry opens, so errors while opening count too.
        game.Engine.Log.Written += entry => Assert.True(entry.Level != LogLevel.Error, $"{name}: {entry.Message}");
        GalleryCatalog.Find(name)!.Open(game.Engine);
        game.Engine.Step();
        game.Renderer.Render(game.Engine);
        // Read before the game is disposed on return, so the callers can examine the pixels
        // without a window.
        return game.Renderer.Read(null);
    }
}
