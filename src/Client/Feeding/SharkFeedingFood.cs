using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>A fish of a school that has no leader: anchors tell it where to dart to, and which way to face at rest.</summary>
public sealed class SharkFeedingFood : FlockFish
{
    public Transform AssembleAnchor { get; set; } = null!;

    public Transform DashAnchor { get; set; } = null!;

    /// <summary>The school, itself included.</summary>
    public List<SharkFeedingFood> Foods { get; } = [];

    public override int GetFishCount() => Foods.Count;

    public override FlockFish GetFish(int index) => Foods[index];

    protected override Vector3 GetAttackTargetPosition() => DashAnchor.Position;

    protected override Vector3 GetLeaderTransDirect() => AssembleAnchor.Forward;
}
