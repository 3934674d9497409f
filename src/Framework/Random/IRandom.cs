namespace Dorvane.BaseGame.Core.Random;

/// <summary>The only source of chance in rules and battles: client and server draw the same numbers from it.</summary>
public interface IRandom
{
    void SetSeed(long seed);

    /// <summary>A number from 0 to 2147483647.</summary>
    int Next();

    /// <summary>A number from 0 to <paramref name="max"/> − 1.</summary>
    int Next(int max);

    /// <summary>A number from <paramref name="min"/> to <paramref name="max"/> − 1.</summary>
    int Next(int min, int max);

    /// <summary>Continues the sequence at a state that <see cref="GetState"/> gave.</summary>
    void Rescue(long state);

    long GetState();
}
