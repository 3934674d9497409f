using System.Numerics;

namespace ZOLT.Art;

/// <summary>
/// A round stone house whose roof is a pen for one kind of food. The pen gives the outline, the levels add lanterns, pennants,
/// more fish and at last a golden crown.
/// </summary>
/// <param name="Wall">Main colour.</param>
/// <param name="Pen">Draws the pen on the roof, at the pen's place, for a level.</param>
internal sealed record FishFarm(Vector3 Wall, Vector3 Trim, Func<float, AnimalSketch> Food, Action<BuildingSketch, FishFarm, int> Pen)
{
    private const float RoofHeight = 1.05f;

    public void Draw(BuildingSketch sketch, int level)
    {
        ShapePen pen = sketch.Body;
        float size = 0.84f + (0.04f * level);
        using ShapePen.Moved _ = pen.At(Vector3.Zero, size: size);
        Vector3 trim = level >= 4 ? Palette.Brass : Trim;
        using (pen.With(gloss: 0.2f))
        {
            pen.Turned([new(1.62f, -0.1f), new(1.62f, 0.12f), new(1.5f, 0.17f), new(0, 0.18f)], 20, _ => Palette.PaleStone);
            int first = pen.Mesh.Positions.Count;
            pen.Turned([new(1.38f, 0.12f), new(1.44f, 0.5f), new(1.36f, RoofHeight)], 20, _ => Wall);
            pen.StripeStaves(first, 20, 1.08f, 0.9f);
            pen.Turned([new(1.36f, RoofHeight - 0.08f), new(1.58f, RoofHeight - 0.02f), new(1.6f, RoofHeight + 0.12f), new(1.45f, RoofHeight + 0.16f),
                new(0, RoofHeight + 0.1f)], 24, i => i < 4 ? trim : Tone.Hex("2a7a8c"));
        }

        using (pen.At(0, 0.17f, 1.36f))
        {
            pen.StoneArch(0.62f, 0.78f, 0.15f, 0.3f, Palette.Cream, 7);
            using (pen.At(0, 0, 0.1f))
            {
                pen.LitArch(0.62f, 0.78f, Tone.Hex("ff9a48"), Tone.Hex("fff0b8"));
            }
        }

        pen.Light(new Vector3(0, 0.7f, 1.95f), Palette.WarmLight, 1.3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(Vector3.Zero, turnY: side * 42))
            using (pen.At(0, 0.62f, 1.44f))
            {
                pen.RoundWindow(0.17f, Palette.WarmLight, cross: true, reach: 0.7f);
            }

            if (level >= 2)
            {
                using (pen.At(side * 1.5f, 0, 1.05f))
                {
                    pen.Post(1.5f, 0.05f, Palette.DarkWood);
                    using (pen.At(0, 1.68f, 0))
                    {
                        pen.Lantern(0.34f, Palette.WarmLight, 1.2f);
                    }
                }
            }
        }

        if (level >= 3)
        {
            pen.Pennants(new Vector3(-1.5f, 1.46f, 1.1f), new Vector3(1.5f, 1.46f, 1.1f), 0.2f, 10, [Wall, Palette.Cream, Trim], 0.2f);
        }

        using (pen.At(0, RoofHeight + 0.1f, 0))
        {
            Pen(sketch, this, level);
        }
    }

    /// <summary>Fish that swim around the middle of the roof for ever.</summary>
    public void AddSwimmers(BuildingSketch sketch, int count, float radius, float height, float size)
    {
        ShapePen ring = sketch.Part("Fish", PartMotion.Spin, Vector3.Transform(new Vector3(0, height, 0), sketch.Body.Place));
        for (int i = 0; i < count; i++)
        {
            using (ring.At(Vector3.Zero, turnY: i * 360f / count))
            using (ring.At(radius, i % 2 * 0.28f, 0, size: size))
            {
                ring.Add(Food(0.45f).Pen.Done());
            }
        }
    }

    /// <summary>One animal above the roof, as large as a statue.</summary>
    public void AddStatue(BuildingSketch sketch, Vector3 place, float size, float turnX = 0, float turnY = 0)
    {
        float scale = MathF.Cbrt(sketch.Body.Place.GetDeterminant());
        ShapePen statue = sketch.Part("Statue", PartMotion.Bob, Vector3.Transform(place, sketch.Body.Place));
        using (statue.At(Vector3.Zero, turnX: turnX, turnY: turnY, size: size * scale))
        {
            statue.Add(Food(0.75f).Pen.Done());
        }
    }
}
