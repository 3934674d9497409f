using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>Where the parts of a shark lie in its painted picture: the body above, eight smaller fields below.</summary>
internal static class SkinLayout
{
    /// <summary>Below 1 gives the head more room than the tail.</summary>
    private const float Crowding = 0.72f;

    private const float Border = 0.06f;

    /// <summary>An unpainted spot for parts that bring their own colour.</summary>
    public static Vector2 White => Field(SkinField.Mouth, 0.02f, 0.5f);

    public static Vector2 Tooth(float way) => Field(SkinField.Mouth, 0.25f, 0.1f + (0.8f * way));

    /// <summary>Inside the mouth: 0 is bright gum, 1 the dark throat.</summary>
    public static Vector2 Flesh(float depth) => Field(SkinField.Mouth, 0.55f + (0.43f * depth), 0.5f);

    public static Vector2 Body(float station, float angle) =>
        new(0.002f + (MathF.Pow(Math.Clamp(station, 0, 1), Crowding) * 0.996f), 0.005f + (0.49f * angle / MathF.PI));

    public static float StationAt(float u) => MathF.Pow(Math.Clamp((u - 0.002f) / 0.996f, 0, 1), 1 / Crowding);

    public static float AngleAt(float v) => Math.Clamp((v - 0.005f) / 0.49f, 0, 1) * MathF.PI;

    /// <param name="across">0 at a fin's leading edge, 1 at its rear.</param>
    /// <param name="along">0 at its root, 1 at its tip.</param>
    public static Vector2 Field(SkinField field, float across, float along) => new(
        ((int)field % 4 + Border + ((1 - (2 * Border)) * across)) * 0.25f,
        0.5f + ((((int)field / 4) + Border + ((1 - (2 * Border)) * along)) * 0.25f));

    /// <summary>The field at a place of the lower half, and the place within it.</summary>
    public static (SkinField Field, float Across, float Along) FieldAt(float u, float v)
    {
        int column = Math.Min(3, (int)(u * 4));
        int row = v < 0.75f ? 0 : 1;
        return ((SkinField)((row * 4) + column), Within((u * 4) - column), Within(((v - 0.5f) * 4) - row));

        static float Within(float place) => Math.Clamp((place - Border) / (1 - (2 * Border)), 0, 1);
    }
}

internal enum SkinField
{
    Dorsal,
    SecondDorsal,
    Pectoral,
    Pelvic,
    TailUpper,
    TailLower,
    Eye,
    Mouth,
}
