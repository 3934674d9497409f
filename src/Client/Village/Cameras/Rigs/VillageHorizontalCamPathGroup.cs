using Vantor;

namespace ZOLT;

/// <summary>One of the rails that lie above each other round the reef; its object's height is the rail's.</summary>
public sealed class VillageHorizontalCamPathGroup : Script
{
    public PathMover CamPath { get; set; } = null!;

    /// <summary>What the path moves.</summary>
    public Transform CamAnchor { get; set; } = null!;
}
