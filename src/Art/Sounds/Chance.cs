namespace ZOLT.Art.Sounds;

/// <summary>Numbers that look thrown and are the same on every machine.</summary>
public sealed class Chance(int seed)
{
    private uint state = ((uint)seed * 747796405) + 2891336453;

    public float Between(float low, float high)
    {
        state = (state * 1664525) + 1013904223;
        uint mixed = (state ^ (state >> 15)) * 2246822519;
        return low + ((high - low) * ((mixed >> 8) / 16777216f));
    }
}
