using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Shows a battle ground. Worker threads draw it; it is there at once when it was shown before.</summary>
public sealed class BattleGround : Script
{
    /// <summary>Beyond it a ground would lie too large around its sharks.</summary>
    private const float Largest = 2.8f;

    private Vector3 size;

    public BattleGroundRecipe Recipe { get; set; } = null!;

    /// <summary>It grows with the window's width by height times this, so that its walls end beyond the edges of a wide picture.</summary>
    public float Spread { get; set; } = 0.85f;

    /// <summary>Columns of bubbles, beside what the ground itself lets rise.</summary>
    public List<Vector3> Springs { get; } = [];

    protected override void OnCreated()
    {
        size = Transform.LocalScale;
        Mesh mesh = new(new MeshData());
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shaders.Scenery)));
        Material sparkle = new(Shaders.Sparkle);
        LampHalos halos = SceneObject.AddScript<LampHalos>(script => (script.SharedMaterial, script.Reach) = (sparkle, 25));
        SceneObject.AddScript<Motes>(motes => (motes.SharedMaterial, motes.Count, motes.Space, motes.Reach) = (sparkle, 80, new Vector3(16, 18, 14), 25));
        SceneObject.AddScript<Bubbles>(
            bubbles => (bubbles.SharedMaterial, bubbles.Size, bubbles.Rise, bubbles.Reach) = (sparkle, 0.13f, 14, 25)).Springs.AddRange(Springs);

        Engine.Work.AfterPicture(() => Engine.Work.Await(this, Engine.Part<BattleGroundWorkshop>().Take(Recipe), made =>
        {
            mesh.Changed(made.Mesh);
            halos.Lamps.AddRange(made.Lamps);
        }));
    }

    protected override void OnUpdate() =>
        Transform.LocalScale = size * Math.Clamp(Spread * Engine.Platform.Window.Width / Engine.Platform.Window.Height, 1, Largest);
}

/// <summary>Draws battle grounds and keeps the last one, for players like to fight again.</summary>
internal sealed class BattleGroundWorkshop
{
    private (BattleGroundRecipe Recipe, Task<LitScenery> Work)? last;

    public BattleGroundWorkshop(GameEngine _)
    {
    }

    public Task<LitScenery> Take(BattleGroundRecipe recipe)
    {
        if (last?.Recipe != recipe)
        {
            last = (recipe, PatientThreads.Usual.StartNew(() => Draw(recipe)));
        }

        return last.Value.Work;
    }

    private static LitScenery Draw(BattleGroundRecipe recipe)
    {
        GroundSketch sketch = new(11);
        DrawSand(sketch.Pen, recipe);
        recipe.Parts.ForEach(part => part.Draw(sketch));
        MeshData seen = sketch.Pen.Done();
        LightBaker baker = new(new Bounds(new Vector3(-15, -0.6f, -16), new Vector3(15, 12, 7)), recipe.TowardsSun, 0.24f) { OcclusionReach = 2.4f };
        baker.Lamps.AddRange(sketch.Pen.Lamps.Select(static lamp => lamp.Light));
        baker.AddCaster(seen);
        baker.Bake(seen);
        return LitScenery.Of(seen, baker.Lamps, spread: 55, blockSize: 1.5f);
    }

    private static void DrawSand(ShapePen pen, BattleGroundRecipe recipe)
    {
        Vector3 near = recipe.Sand.ToVector3(), far = recipe.FarSand.ToVector3();
        using ShapePen.Finished _ = pen.With(gloss: 0.15f);
        pen.Sheet(46, 30, Place, (u, v) => Tone.Mix(near, far, Blend.Step(2, 10, Flat(Place(u, v)))));

        static Vector3 Place(float u, float v)
        {
            Vector3 at = new((u - 0.5f) * 34, 0, 8 - (v * 26));
            float ripples = 0.08f * MathF.Sin(Flat(at) * 3.2f) * Blend.Step(9, 6, Flat(at));
            return at with { Y = ripples + (0.14f * SolidNoise.Soft(at * 0.6f)) };
        }

        static float Flat(Vector3 at) => new Vector2(at.X, at.Z).Length();
    }
}
