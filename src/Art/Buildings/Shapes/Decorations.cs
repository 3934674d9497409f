namespace ZOLT.Art;

/// <summary>What the player plants on single cells of the sand.</summary>
internal static class Decorations
{
    public static void FireCoral(ShapePen pen)
    {
        Foot(pen);
        foreach ((float lean, float size) in (ReadOnlySpan<(float, float)>)[(26, 0.8f), (0, 1.1f), (-24, 0.85f)])
        {
            using (pen.At(lean / -160, 0.08f, MathF.Abs(lean) / 200, turnY: lean * 4, turnZ: lean, size: size))
            using (pen.With(glow: 0.25f))
            {
                pen.Antlers(Tone.Hex("e8402a"), Tone.Hex("ffb05a"));
            }
        }
    }

    public static void Anemones(ShapePen pen)
    {
        Foot(pen);
        using (pen.At(-0.15f, 0.12f, -0.1f))
        {
            pen.Anemone(0.75f, Tone.Hex("8a2f96"), Tone.Hex("ffb3e8"), 13);
        }

        using (pen.At(0.28f, 0.05f, 0.25f))
        {
            pen.Anemone(0.45f, Tone.Hex("14797a"), Tone.Hex("b8f5d0"));
        }
    }

    public static void SeaWeed(ShapePen pen)
    {
        Foot(pen);
        foreach ((float x, float height) in (ReadOnlySpan<(float, float)>)[(-0.22f, 1.3f), (0.05f, 1.9f), (0.28f, 1)])
        {
            using (pen.At(x, 0.05f, x * 0.5f))
            {
                pen.TallWeed(Tone.Hex("1f7a4a"), Tone.Hex("a6ee58"), height);
            }
        }
    }

    private static void Foot(ShapePen pen)
    {
        using (pen.Stretched(1, 0.45f, 0.9f))
        {
            pen.Boulder(0.42f, Palette.PaleStone);
        }
    }
}
