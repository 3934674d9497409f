/*
 * Puts up the rock of the party and the ship, in two scripts that work apart. PartyRock meshes a
 * solid from a distance function, sets plants on it, has it lit and shows the result.
 * PartyShipModel copies a finished template and can darken it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The pillar of rock behind the village on which the party ship has run aground. Its top is at the origin.</summary>
public sealed class PartyRock : Script
{
    private const float Radius = 2.7f;
    private const float Height = 6.5f;

    /// <summary>
    /// Made at first use and then shared by all rocks.
    /// </summary>
    private static readonly Lazy<PartyScenery> Scenery = new(Make);

    protected override void OnCreated() => Engine.Work.Run(this, static () => Scenery.Value, scenery => scenery.ShowUnder(SceneObject));

    private static PartyScenery Make()
    {
        BuildingSketch sketch = new();
        ShapePen pen = sketch.Body;
        Bounds space = new(new Vector3(-Radius - 1, -Height, -3), new Vector3(Radius + 1, 1.5f, 3));
        pen.Add(new SolidMesher(DistanceTo, 0.25f).Mesh(space, Paint));
        PlantNursery nursery = new();
        // The fixed seed gives the same plants each time.
        Random chance = new(2);
        foreach ((PlantKind kind, int color, float x, float z, float size) in (ReadOnlySpan<(PlantKind, int, float, float, float)>)
            [(PlantKind.Antlers, 0, 2.1f, 0.6f, 0.7f), (PlantKind.Cushion, 2, 1.1f, 1.2f, 0.4f), (PlantKind.Grass, 0, -0.6f, 1.3f, 0.5f),
                (PlantKind.Pipes, 3, -2.1f, 0.7f, 0.55f)])
        {
            using ShapePen.Moved _ = pen.At(x, -0.05f, z, size: size);
            pen.Add(nursery.Take(kind, color, chance));
        }

        return PartyScenery.Light(sketch, space);
    }

    /// <summary>A table on a waist that widens again towards its foot.</summary>
    private static float DistanceTo(Vector3 place)
    {
        // The radius is 2.7 at the top, 45 % of that or about 1.2 at the waist below -2.2, and 90
        // % or about 2.4 at the foot, where both steps have reached 1.
        float radius = Radius * (1 - (0.55f * Blend.Step(-0.2f, -2.2f, place.Y)) + (0.45f * Blend.Step(-2.5f, -Height, place.Y)));
        float stones = (0.7f * Math.Clamp(SolidNoise.Boulders(place * 0.8f).Item1, 0, 0.5f)) + (0.25f * SolidNoise.Soft(place));
        // Scaling z by 1.6 makes the pillar shallower than it is wide. The common part with
        // everything below y 0 gives it a flat top with a softened edge.
        return Melt.Common(((new Vector2(place.X, place.Z * 1.6f).Length() - radius) * 0.6f) - stones + 0.1f, place.Y, 0.4f);
    }

    private static (Vector3 Color, SurfaceFinish Finish) Paint(Vector3 place, Vector3 normal)
    {
        // Sand needs both a face that looks up and a place near the top: below -0.5 there is none,
        // however flat the rock.
        float sand = Blend.Step(0.6f, 0.8f, normal.Y) * Blend.Step(-0.5f, -0.2f, place.Y);
        Vector3 rock = Tone.Mix(Tone.Hex("4c4a98"), Tone.Hex("6a56a4"), Blend.Step(-0.25f, 0.25f, SolidNoise.Soft(place * 0.5f)));
        return (Tone.Mix(rock, Tone.Hex("d0a468"), sand), new SurfaceFinish(sand > 0.4f ? SurfaceKind.Plain : SurfaceKind.Rock, 0.12f));
    }
}

/// <summary>The party ship on its rock.</summary>
public sealed class PartyShipModel : Script
{
    /// <summary>Its visual id.</summary>
    public const string Look = "Partyship_Lv01";

    /// <summary>Dark and without lamps, as it lies before the player may throw parties.</summary>
    public bool IsAsleep { get; set; }

    /// <summary>
    /// IsAsleep is read only here, so it must be set before the script starts.
    /// </summary>
    protected override void OnStart()
    {
        SceneObject ship = Engine.Assets.Load<Template>(VillageArtMaker.Buildings + Look)!.Copy(SceneObject);
        ship.Transform.LocalAngles = new Vector3(0, 180, 0);
        foreach (Renderer renderer in IsAsleep ? ship.GetScriptsInTree<Renderer>() : [])
        {
            renderer.Overrides.SetVector("veil", new Vector4(ClosedWater.Deep, 0.7f));
            // Meshes stay visible under the veil; other kinds of renderers are switched off.
            renderer.Enabled = renderer is MeshRenderer;
        }
    }
}
