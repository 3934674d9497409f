namespace Vantor;

/// <summary>The ways to draw a surface.</summary>
public static class Shaders
{
    /// <summary>Scenery: baked light, painted grain, caustics, depth fog.</summary>
    public const string Scenery = "scenery";

    /// <summary>Large animals: painted skin, wet gloss, a rim of light.</summary>
    public const string Skin = "skin";

    /// <summary>Shoals of small fish, each swimming its own round; see <see cref="Shoal"/>.</summary>
    public const string Shoal = "shoal";

    /// <summary>The open water behind everything.</summary>
    public const string Water = "water";

    /// <summary>The water of a globe: beaches, surf and shallows follow from the way to the shore, in its picture or its vertices' alpha.</summary>
    public const string Sea = "sea";

    /// <summary>The open sea seen from above; "island" says where surf breaks and how far from there.</summary>
    public const string Waves = "waves";

    /// <summary>The sky over that sea, with its clouds and the sun.</summary>
    public const string Sky = "sky";

    /// <summary>A picture in its own colours, shining through by its alpha: signs, shadows, painted backgrounds.</summary>
    public const string Picture = "picture";

    /// <summary>Little pictures that always face the camera and add light: bubbles, motes, halos.</summary>
    public const string Sparkle = "sparkle";

    /// <summary>After-images of bodies: they add the light of their "tint", most of it along the outline.</summary>
    public const string Ghost = "ghost";

    internal static int QueueOf(string shader) => shader switch
    {
        Water => DrawingQueue.Water,
        Picture or Sparkle or Ghost => DrawingQueue.Transparent,
        _ => DrawingQueue.Opaque,
    };
}
