/*
 * Sets the light and the camera, takes or builds the ground, and then fills the scene with shoals,
 * sharks, lamp halos, motes and bubbles. Build is the way in and calls the other methods in turn.
 * Sharks and shoals move by a SwimRound each, with a middle that ReefGround.WallAt helps to keep
 * in front of the wall.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>Puts a simple village, its animals and a camera into an engine.</summary>
internal static class ReefScene
{
    private static readonly (string Back, string Flank, string Belly)[] Skins =
    [
        ("14485f", "3fa8ab", "fff4dc"), ("7b5a3a", "c39a5f", "fdf5e2"), ("28406e", "4a74a8", "f3f3ea"),
        ("3a2c6e", "7a62b8", "f5effa"), ("2b3340", "5b6b78", "d9d6c8"),
    ];

    private static readonly string[] FishColors = ["ffb62e", "ff6f4a", "7fe3ff", "ffe873", "ff8fc0"];

    /// <param name="ground">The reef itself when it was built before, which takes a while; see <see cref="SimpleVillage.Build"/>.</param>
    public static void Build(
        GameEngine engine, LightSetting light, float cell, int sharks, int shoalSize = 11, (MeshData Mesh, List<BakedLamp> Lamps)? ground = null)
    {
        engine.Part<DrawingWorld>().Light = light;
        // Comes before the ground, which is built for the direction this camera looks in. When a
        // ground is handed in, nothing is built and cell has no effect.
        Camera camera = AddCamera();
        (MeshData reef, List<BakedLamp> lamps) = ground ?? SimpleVillage.Build(cell, light.TowardsSun, camera.Transform.Forward);
        Show("Reef", reef, Shaders.Reef);
        Show("Shoals", ShoalMesh.Build(SmallFish(), Shoals(9, shoalSize)), Shaders.Shoal);
        AddSharks(sharks);

        Material sparkle = new(Shaders.Sparkle);
        SceneObject ambience = new("Ambience");
        ambience.AddScript<LampHalos>(halos =>
        {
            halos.SharedMaterial = sparkle;
            halos.Reach = 20;
            // Moves each halo a quarter unit towards the camera, so that it stands in front of its
            // lamp.
            halos.Lamps.AddRange(lamps.Select(lamp => lamp with { Position = lamp.Position - new Vector3(0, 0, 0.25f) }));
        });
        ambience.AddScript<Motes>(motes => (motes.SharedMaterial, motes.Reach) = (sparkle, 20));
        ambience.AddScript<Bubbles>(bubbles =>
        {
            (bubbles.SharedMaterial, bubbles.Reach) = (sparkle, 20);
            bubbles.Springs.AddRange(
                [new(-4.5f, -8, -7), new(-1, -6, -6), new(3.8f, -4, -5), new(0.5f, 0, -5), new(-3, 2, -4), new(4.6f, 3, -3.5f), new(-4.8f, -2, -5)]);
        });
    }

    /// <summary>
    /// Looks down at the target by 11 degrees from 33.4 units away, which puts the camera at about
    /// y = 6.8 and z = -33.8.
    /// </summary>
    private static Camera AddCamera()
    {
        const float distance = 33.4f;
        const float down = 11;
        SceneObject eye = new("Camera");
        Vector3 target = new(0, 0.45f, -1);
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(down));
        eye.Transform.Position = target + (new Vector3(0, sin, -cos) * distance);
        eye.Transform.LookAt(target);
        return eye.AddScript<Camera>(camera => camera.FieldOfView = 40);
    }

    private static void Show(string name, MeshData mesh, string shader) => new SceneObject(name).AddScript<MeshRenderer>(renderer =>
    {
        renderer.Mesh = new Mesh(mesh, name);
        renderer.SharedMaterial = new Material(shader, name);
    });

    /// <summary>
    /// Spreads the sharks by index: with six, y goes 9.5, 6.1, 2.7 and on down to -7.5, while x
    /// jumps about within -2.5 to 2.4 and neighbours swim opposite ways. They share one material
    /// and five bodies.
    /// </summary>
    private static void AddSharks(int count)
    {
        Material skin = new(Shaders.Skin);
        Mesh[] bodies = [.. Skins.Select(colors => new Mesh(LoftedFish.Build(colors.Back, colors.Flank, colors.Belly)))];
        for (int i = 0; i < count; i++)
        {
            // The lower limit of 1 is for a single shark, where 0 / 0 would make y NaN.
            float y = 9.5f - (i * 17f / Math.Max(count - 1, 1));
            Vector3 middle = new(((i * 37) % 50 / 10f) - 2.5f, y, ReefGround.WallAt(0, y) - 5.5f);
            float speed = (i % 2 == 0 ? 1 : -1) * (0.14f + (0.02f * (i % 3)));
            SwimmingShark.Put(bodies[i % bodies.Length], skin, 2 + (i % 4 * 0.5f), new SwimRound(middle, 3, i * 1.7f, speed));
        }
    }

    /// <summary>
    /// The fixed seed repeats the same shoals each time. The order of the draws matters: one draw
    /// more or less changes everything that is drawn after it.
    /// </summary>
    private static IEnumerable<ShoalMember> Shoals(int shoals, int members)
    {
        Random random = new(9);
        for (int shoal = 0; shoal < shoals; shoal++)
        {
            float y = Between(-9, 9);
            Vector3 middle = new(Between(-5, 5), y, ReefGround.WallAt(0, y) - 5.2f);
            float radius = Between(1.2f, 2.4f);
            // The last factor is -1 or 1 and decides which way the shoal swims.
            float speed = Between(0.22f, 0.37f) * (random.Next(2) * 2 - 1);
            float phase = Between(0, 6);
            for (int i = 0; i < members; i++)
            {
                Vector3 offset = new(Between(-0.25f, 0.25f), Between(-0.55f, 0.55f), Between(-0.6f, 0.6f));
                // The phase grows by 0.11 from fish to fish, plus a little chance, which draws the
                // shoal out along its round.
                SwimRound round = new(middle + offset, radius, phase + (i * 0.11f) + Between(0, 0.15f), speed);
                yield return new ShoalMember(round, Between(0.28f, 0.4f), Color32.FromHex(FishColors[shoal % FishColors.Length]));
            }
        }

        float Between(float least, float most) => least + ((most - least) * random.NextSingle());
    }

    /// <summary>A fish of a few dozen triangles, one unit long.</summary>
    private static MeshData SmallFish()
    {
        ShapeBuilder shapes = new();
        shapes.Sheet(6, 5, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // Max is needed at v = 1: the sine of the rounded pi falls just below 0 there, and a
            // broken power of that is NaN. The body is thickest near v = 0.4.
            float thickness = MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(v, 0.75f))), 0.8f);
            return new Vector3(sin * thickness * 0.1f, cos * thickness * 0.25f, 0.45f - (v * 0.8f));
        }, Vector3.Zero, (place, _) =>
            (place.Z is > 0.02f and < 0.14f ? Color32.White : Color32.FromVector(new Vector3(0.8f + place.Y)), new SurfaceFinish(SurfaceKind.Coral, 0.6f)));
        shapes.Color = new Color32(230, 230, 230);
        shapes.Finish = new SurfaceFinish(SurfaceKind.Coral, 0.3f);
        // The tail ends at z = -0.55; with the nose at 0.45 that makes the one unit of length.
        shapes.Foil((new(0, 0.03f, -0.3f), new(0, -0.03f, -0.3f)), (new(0, 0.22f, -0.55f), new(0, -0.22f, -0.55f)), 0.01f, null, 1);
        return shapes.Mesh;
    }
}
