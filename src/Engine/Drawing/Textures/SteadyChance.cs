namespace Vantor;

/// <summary>Numbers that look drawn by chance and yet are always the same: for decoration that keeps no state.</summary>
public static class SteadyChance
{
    /// <summary>An even number from 0 up to 1 that belongs to the three given ones.</summary>
    public static float At(int x, int y, int seed = 0)
    {
        uint bits = ((uint)x * 0x9E3779B1) ^ ((uint)y * 0x85EBCA77) ^ ((uint)seed * 0xC2B2AE3D);
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6D;
        bits = (bits ^ (bits >> 12)) * 0x297A2D39;
        bits ^= bits >> 15;
        return (bits >> 8) / 16777216f;
    }
}
