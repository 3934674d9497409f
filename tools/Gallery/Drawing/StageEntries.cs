/*
 * Sets up a stage with a shell, a round base and small lamps, before which a subclass places its
 * shark. Open sets the subclass's Light, adds the camera, builds and bakes the stage as one mesh,
 * calls AddShark and then adds halos, motes and bubbles. The lamps that AddStage returns serve
 * twice, for the bake and for the halos, so the two stay in step.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>One large shark before a shell, close enough to judge its skin.</summary>
public abstract class StageEntry : GalleryEntry
{
    protected abstract LightSetting Light { get; }

    /// <summary>Puts whoever is to be looked at before the shell.</summary>
    protected abstract void AddShark(GameEngine engine);

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = Light;
        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(0, -0.15f, -9.6f);
        eye.AddScript<Camera>(camera => camera.FieldOfView = 45);

        ShapeBuilder shapes = new();
        List<BakedLamp> lamps = AddStage(shapes);
        // The bounds come from the finished mesh, so AddStage must have run by now.
        LightBaker baker = new(shapes.Mesh.ComputeBounds(), Light.TowardsSun, 0.14f) { OcclusionReach = 2 };
        baker.Lamps.AddRange(lamps);
        baker.AddCaster(shapes.Mesh);
        baker.Bake(shapes.Mesh);
        new SceneObject("Stage").AddScript<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(shapes.Mesh), new Material(Shaders.Reef)));

        // The shark comes after the bake, so it is neither lit by it nor casts a shadow into it.
        AddShark(engine);
        Material sparkle = new(Shaders.Sparkle);
        SceneObject ambience = new("Ambience");
        ambience.AddScript<LampHalos>(halos => halos.SharedMaterial = sparkle).Lamps.AddRange(lamps);
        ambience.AddScript<Motes>(motes => (motes.SharedMaterial, motes.Count, motes.Space) = (sparkle, 70, new Vector3(9, 9, 9)));
        ambience.AddScript<Bubbles>(bubbles => (bubbles.SharedMaterial, bubbles.Size) = (sparkle, 0.08f))
            .Springs.AddRange([new Vector3(-1.9f, -2.6f, -1), new Vector3(1.95f, -2.6f, -1)]);
    }

    private static List<BakedLamp> AddStage(ShapeBuilder shapes)
    {
        shapes.Color = Color32.FromHex("7a66cc");
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 0.35f);
        // Normals point away from a place far behind the shell, so they face the camera at
        // negative z.
        shapes.Sheet(110, 12, ShellPlace, new Vector3(0, 0, 60), (place, _) =>
        {
            // Runs from 0 at the shell's foot, y = -2.9, to 1 at y = 3.1; higher parts keep the
            // light colour.
            float height = Math.Clamp((place.Y + 2.9f) / 6, 0, 1);
            Vector3 color = Vector3.Lerp(Color32.FromHex("2a2f8c").ToVector3(), Color32.FromHex("7a66cc").ToVector3(), height);
            return (Color32.FromVector(color), new SurfaceFinish(SurfaceKind.Plain, 0.35f));
        });

        shapes.Placement = Matrix4x4.CreateTranslation(0, -2.8f, 0.1f);
        shapes.Color = Color32.FromHex("6a5fae");
        shapes.Turned([new(2.1f, -0.6f), new(2.12f, -0.2f), new(1.95f, -0.1f), new(1.8f, -0.1f), new(1.78f, 0.08f), new(1.6f, 0.12f), new(0, 0.13f)], 48);
        shapes.Color = Color32.FromHex("e0a63c");
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 0.9f);
        shapes.Turned([new(1.42f, 0.12f), new(1.4f, 0.17f), new(1.3f, 0.17f), new(1.28f, 0.12f)], 48);

        // The ground's function gives final places, so the base's offset must be cleared first.
        shapes.Placement = Matrix4x4.Identity;
        shapes.Sheet(
            30, 20, (u, v) => new Vector3((u - 0.5f) * 16, -3.3f + (0.3f * TilingNoise.Soft(new Vector2(u, v), 6, 2)), (v * 10) - 4),
            new Vector3(0, -50, 0), (_, _) => (Color32.FromHex("a98f92"), new SurfaceFinish(SurfaceKind.Plain, 0.1f)));

        List<BakedLamp> lamps = [];
        for (int i = 0; i < 9; i++)
        {
            // Nine lamps stand in an arc around angle pi, the side nearest the camera, 1.44
            // radians to either side. At y = -2.83 a ball of radius 0.07 rests on the base's ledge
            // at -2.9.
            float angle = ((i - 4) * 0.36f) + MathF.PI;
            Vector3 place = new(MathF.Sin(angle) * 1.96f, -2.83f, 0.1f + (MathF.Cos(angle) * 1.96f));
            shapes.Placement = Matrix4x4.CreateTranslation(place);
            shapes.Color = Color32.FromHex("f4f0ff");
            shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 1, Glow: 0.5f);
            shapes.Ball(0.07f, 10);
            lamps.Add(new BakedLamp(place + new Vector3(0, 0.05f, -0.1f), new Vector3(0.55f, 0.9f, 1.3f), 0.6f));
        }

        return lamps;
    }

    /// <summary>Ribs spread from the foot of the shell to its wavy edge.</summary>
    private static Vector3 ShellPlace(float u, float v)
    {
        float angle = (u - 0.5f) * 2.65f;
        // Eleven waves over the width; the sheet's 110 columns give each wave ten. Fewer columns
        // would make the ribs coarse.
        float rib = MathF.Cos(u * 11 * MathF.Tau);
        float length = v * (6.2f + (0.25f * rib));
        // At v = 0 all columns meet in one place at depth 3.9. The square bends the rim forward to
        // about 2.6.
        float depth = 3.9f - (1.3f * v * v) + (0.16f * rib * v);
        return new Vector3(MathF.Sin(angle) * length, -2.9f + (MathF.Cos(angle) * length), depth);
    }
}
