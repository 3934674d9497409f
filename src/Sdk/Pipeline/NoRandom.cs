using Dorvane.BaseGame.Core.Random;

namespace Dorvane.ClientSDK;

/// <summary>Stands where nothing may be drawn: a single draw too many, and client and server drift apart.</summary>
internal sealed class NoRandom : IRandom
{
    public static readonly NoRandom Instance = new();

    public void SetSeed(long seed) => throw Refusal();

    public int Next() => throw Refusal();

    public int Next(int max) => throw Refusal();

    public int Next(int min, int max) => throw Refusal();

    public void Rescue(long state) => throw Refusal();

    public long GetState() => throw Refusal();

    private static InvalidOperationException Refusal() => new("Nothing may be drawn here: a check leaves the generator alone");
}
