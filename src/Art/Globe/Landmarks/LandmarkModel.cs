using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>An island with its land mark, drawn and lit: it stands on the x-y plane of its object, with its front towards y.</summary>
/// <remarks>So it stands upright on a globe when its object looks away from the middle and has south above.</remarks>
internal sealed record LandmarkModel(MeshData Mesh, IReadOnlyList<BakedLamp> Halos)
{
    /// <summary>Islands are drawn about five units wide; on the globe they are so many times as large.</summary>
    private const float Size = 0.78f;

    private static readonly Vector3 TowardsSun = new(-0.45f, 0.85f, 0.25f);

    private static readonly Dictionary<string, Look> Looks = new(StringComparer.Ordinal)
    {
        ["PebbleCove"] = new(ShoreLandmarks.PebbleCove, "dbb274", "6a56a4", 2, 3),
        ["KelpArch"] = new(ShoreLandmarks.KelpArch, "b9c27a", "4c4a98", 3, 1),
        ["SunkenLighthouse"] = new(ShoreLandmarks.SunkenLighthouse, "e2bd84", "5a6aa8", 1, 3),
        ["CoralTheatre"] = new(ShoreLandmarks.CoralTheatre, "e8b09a", "7a4a98", 0, 2),
        ["WhaleboneHall"] = new(DeepLandmarks.WhaleboneHall, "cbb49a", "5a5288", 4, 5),
        ["SmokingChimneys"] = new(DeepLandmarks.SmokingChimneys, "7a6280", "3a3260", 1, 5),
        ["LostGalleon"] = new(DeepLandmarks.LostGalleon, "dbb274", "4a5898", 2, 0),
        ["CrystalGrotto"] = new(DeepLandmarks.CrystalGrotto, "8f82d0", "463a90", 4, 0),
        ["FrozenGate"] = new(FarLandmarks.FrozenGate, "eefaff", "6a9cd0", 3, 4),
        ["VolcanoRim"] = new(FarLandmarks.VolcanoRim, "5e4a62", "35284e", 1, 5),
        ["TempleOfTides"] = new(FarLandmarks.TempleOfTides, "e6cf9a", "5a78b0", 2, 3),
        ["GreatTrench"] = new(FarLandmarks.GreatTrench, "3a3468", "241f4a", 4, 4),
    };

    private static readonly ConcurrentDictionary<string, Lazy<LandmarkModel>> Known = new(StringComparer.Ordinal);

    public static IEnumerable<string> Names => Looks.Keys;

    /// <summary>Drawn when first asked for, on any thread.</summary>
    public static LandmarkModel Of(string name) => Known.GetOrAdd(name, static key => new Lazy<LandmarkModel>(() => Make(Looks[key]))).Value;

    /// <summary>Draws a land mark without its island, for scenes that have a ground of their own.</summary>
    public static void Draw(string name, ShapePen pen) => Looks[name].Draw(pen);

    private static LandmarkModel Make(Look look)
    {
        ShapePen pen = new(9);
        Island(pen, look);
        using (pen.At(0, 0.1f, 0))
        {
            look.Draw(pen);
        }

        MeshData seen = pen.Done();
        LightBaker baker = new(new Bounds(new Vector3(-3.2f, -0.7f, -3.2f), new Vector3(3.2f, 4.6f, 3.2f)), TowardsSun, 0.14f) { OcclusionReach = 1.8f };
        baker.Lamps.AddRange(pen.Lamps.Select(static lamp => new BakedLamp(lamp.Position, lamp.Color, lamp.Reach)));
        baker.AddCaster(seen);
        baker.Bake(seen);

        Matrix4x4 toObject = new Matrix4x4(
            1, 0, 0, 0,
            0, 0, 1, 0,
            0, 1, 0, 0,
            0, 0, 0, 1) * Matrix4x4.CreateScale(Size);
        MeshData mesh = new();
        mesh.Append(seen, toObject);
        return new LandmarkModel(mesh, [.. pen.Lamps.Where(static lamp => lamp.Halo > 0).Select(lamp =>
            new BakedLamp(Vector3.Transform(lamp.Position, toObject), lamp.Color, lamp.Reach * lamp.Halo * Size))]);
    }

    /// <summary>Rock under a sandy top, with plants along the edge.</summary>
    private static void Island(ShapePen pen, Look look)
    {
        Vector3 sand = Tone.Hex(look.Ground) * 0.84f;
        Vector3 rock = Tone.Hex(look.Rock);
        using (pen.With(gloss: 0.1f))
        {
            pen.Turned(
                [new(2.5f, -0.9f), new(2.62f, -0.35f), new(2.5f, -0.06f), new(2.36f, 0.08f), new(2.05f, 0.14f), new(1.6f, 0.15f), new(1.1f, 0.16f),
                    new(0.5f, 0.165f), new(0, 0.17f)],
                40, i => i switch { 0 => rock * 0.7f, 1 => rock, 2 => rock * 1.25f, 3 => Tone.Mix(rock, sand, 0.7f), _ => sand * (i % 2 == 0 ? 1 : 0.93f) },
                (angle, share) => share > 0.9f ? 1 : 1 + (0.09f * MathF.Sin((angle * 3) + look.First))
                    + (0.24f * SolidNoise.Soft(new Vector3(MathF.Sin(angle) * 1.7f, look.Second, MathF.Cos(angle) * 1.7f))));
        }

        PlantNursery nursery = new();
        Random chance = new(look.First + (look.Second * 7));
        for (int i = 0; i < 13; i++)
        {
            float angle = (i * 2.4f) + (chance.NextSingle() * 0.5f);
            PlantKind kind = i % 3 == 0 ? PlantKind.Grass : (PlantKind)chance.Next((int)PlantKind.Grass);
            using (pen.At(MathF.Sin(angle) * 2.02f, 0.05f, MathF.Cos(angle) * 2.02f, turnY: chance.Next(360), size: 0.38f + (0.3f * chance.NextSingle())))
            {
                pen.Add(nursery.Take(kind, i % 2 == 0 ? look.First : look.Second, chance));
            }
        }
    }

    /// <param name="Ground">Colour of its top.</param>
    /// <param name="First">Number of the colour of half of its plants.</param>
    /// <param name="Second">Number of the other half's.</param>
    private sealed record Look(Action<ShapePen> Draw, string Ground, string Rock, int First, int Second);
}
