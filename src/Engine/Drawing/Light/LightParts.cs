namespace Vantor;

[Flags]
public enum LightParts
{
    None = 0,
    Sun = 1,
    Lamps = 2,

    /// <summary>The darkness of creases.</summary>
    Shadows = 4,

    /// <summary>The net of light that the waves throw on everything.</summary>
    Caustics = 8,

    Lights = Sun | Lamps,
}
