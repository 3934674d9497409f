namespace Vantor;

/// <summary>What a mixer does to one group of sounds.</summary>
[Authored]
public sealed record GroupMix
{
    public float Volume { get; init; } = 1;

    /// <summary>0 clear to 1 as if heard through a wall of water.</summary>
    public float Muffle { get; init; }
}
