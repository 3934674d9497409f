using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What of an island is shown.</summary>
public enum IslandPart
{
    /// <summary>All of it, bent to lie in its sea on a globe.</summary>
    Whole,

    /// <summary>The same without its sight.</summary>
    Ground,

    /// <summary>Only the sight, with its foot at the object's place.</summary>
    Sight,

    /// <summary>Flat, on a beach of its own, for places without a globe.</summary>
    Alone,
}

/// <summary>An island, drawn and lit as one so that its pieces shade each other.</summary>
internal sealed class IslandModel
{
    private static readonly Vector3 TowardsSun = new(-0.55f, 0.85f, 0.2f);

    private static readonly ConcurrentDictionary<IslandSight, Lazy<IslandModel>> Known = new();

    private readonly ShapePen mainland;
    private readonly ShapePen offshore;
    private readonly ShapePen beach;
    private readonly ShapePen sight;

    private IslandModel(IslandSight name)
    {
        int seed = (int)name + 1;
        IslandLook look = IslandLook.Of(name);
        IslandSketch sketch = new(new IslandPlan(seed), look, seed);
        mainland = sketch.Mainland();
        offshore = sketch.Offshore();
        beach = sketch.Beach();
        sight = new ShapePen(9);
        using (sight.At(0, IslandPlan.Height - 0.03f, 0, size: look.Size))
        {
            look.Draw(sight);
        }

        ShapePen[] pens = [mainland, offshore, sight];
        LightBaker baker = new(new Bounds(new Vector3(-4, -0.4f, -4), new Vector3(4, 5, 4)), TowardsSun, 0.09f) { OcclusionReach = 1 };
        baker.Lamps.AddRange(pens.SelectMany(static pen => pen.Lamps).Select(static lamp => lamp.Light));
        Array.ForEach(pens, pen => baker.AddCaster(pen.Done()));
        Array.ForEach(pens, pen => baker.Bake(pen.Mesh));
        beach.Done();
    }

    /// <summary>Drawn when first asked for, on any thread.</summary>
    public static IslandModel Of(IslandSight sight) => Known.GetOrAdd(sight, static key => new Lazy<IslandModel>(() => new IslandModel(key))).Value;

    /// <summary>Stands as <see cref="GlobeShape"/> says.</summary>
    public MeshData MeshOf(IslandPart part)
    {
        MeshData mesh = new();
        foreach (MeshData piece in PensOf(part).Select(pen => part == IslandPart.Alone ? GlobeShape.Laid(pen.Mesh) : GlobeShape.Bent(pen.Mesh)))
        {
            mesh.Append(piece, Matrix4x4.CreateTranslation(Shift(part)));
        }

        return mesh;
    }

    public IEnumerable<BakedLamp> HalosOf(IslandPart part) =>
        from lamp in PensOf(part).SelectMany(static pen => pen.Lamps)
        where lamp.Halo > 0
        let place = new Vector3(lamp.Position.X, lamp.Position.Z, lamp.Position.Y)
        select new BakedLamp((part == IslandPart.Alone ? place : GlobeShape.Bent(place)) + Shift(part), lamp.Color, lamp.Reach * lamp.Halo * 0.7f);

    private static Vector3 Shift(IslandPart part) => new(0, 0, part == IslandPart.Sight ? -IslandPlan.Height : 0);

    private ShapePen[] PensOf(IslandPart part) => part switch
    {
        IslandPart.Whole => [sight, mainland, offshore],
        IslandPart.Ground => [mainland, offshore],
        IslandPart.Sight => [sight],
        _ => [sight, mainland, beach],
    };
}
