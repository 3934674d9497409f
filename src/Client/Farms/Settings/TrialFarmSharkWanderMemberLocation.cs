using System.Numerics;

namespace ZOLT;

/// <summary>A place for a shark.</summary>
[Authored]
public sealed class TrialFarmSharkWanderMemberLocation
{
    public Vector3 Place;

    /// <summary>Degrees by which it shows the player its face.</summary>
    public float Turn = 18;

    /// <summary>From nose to tail.</summary>
    public float Length = 2;
}
