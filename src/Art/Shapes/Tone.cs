using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Colours as three shares of 0 to 1, as on a screen, and what is done with them while shaping.</summary>
internal static class Tone
{
    public static Vector3 Hex(string color) => Color32.FromHex(color).ToVector3();

    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));
}
