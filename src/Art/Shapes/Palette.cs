/*
 * Holds the colours that the drawing code takes by name, so a change here recolours each place
 * that uses one. Surfaces are given as hex tones, lights as plain vectors.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Materials and lights that all buildings and the reef share.</summary>
internal static class Palette
{
    public static readonly Vector3 Wood = Tone.Hex("8a5434");
    public static readonly Vector3 DarkWood = Tone.Hex("5e3626");
    public static readonly Vector3 LightWood = Tone.Hex("b57a48");
    public static readonly Vector3 Brass = Tone.Hex("e0a63c");
    public static readonly Vector3 Stone = Tone.Hex("8f8aa8");
    public static readonly Vector3 PaleStone = Tone.Hex("b9b0c6");
    public static readonly Vector3 Bone = Tone.Hex("f4e8cf");
    public static readonly Vector3 Cream = Tone.Hex("fbeed3");
    public static readonly Vector3 Red = Tone.Hex("ec4b50");
    public static readonly Vector3 Gold = Tone.Hex("ffd45a");
    public static readonly Vector3 Rose = Tone.Hex("ff6f7d");
    public static readonly Vector3 Teal = Tone.Hex("46b0a4");
    public static readonly Vector3 Rope = Tone.Hex("e8cf95");
    public static readonly Vector3 Cable = Tone.Hex("3a2a30");

    /// <summary>
    /// Lights may exceed 1, as they are strengths. Lamps divides them by 1.5 or 1.6 before it tints
    /// a glowing body with them; a component far above 1.6 would push that tint above 1 as well.
    /// </summary>
    public static readonly Vector3 WarmLight = new(1.5f, 0.82f, 0.32f);
    public static readonly Vector3 PinkLight = new(1.5f, 0.45f, 0.95f);
    public static readonly Vector3 TealLight = new(0.25f, 1.25f, 1.15f);
    public static readonly Vector3 RedLight = new(1.6f, 0.42f, 0.18f);
    public static readonly Vector3 VioletLight = new(0.75f, 0.5f, 1.6f);
}
