using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Where the middle of the village's picture may lie: a plane before the reef wall that grows with the open terraces.</summary>
public sealed class VillageCameraArea : Script
{
    /// <summary>Enough to bring the outermost buildings into the middle.</summary>
    private const float HalfWidth = 4.2f * ReefPlan.CellSize;

    /// <summary>Up there lies the party ship.</summary>
    private const float Highest = 5 * ReefPlan.CellSize;

    /// <summary>Under the floor of the next terrace.</summary>
    private const float Below = 0.5f * ReefPlan.CellSize;

    /// <summary>The first picture lies no higher: its top fifth is open water then.</summary>
    private const float HighestStart = -2.6f * ReefPlan.CellSize;

    /// <summary>Where open terraces are still empty, the first picture shows the lowest building so far below its middle.</summary>
    private const float BuildingBelowMiddle = 2.5f * ReefPlan.CellSize;

    private const float Thickness = 1;

    /// <summary>The wall's front at height 0; it comes nearer with each cell downwards.</summary>
    private const float Depth = -1.6f * ReefPlan.CellSize;

    private BoxCollider area = null!;
    private int openAreas = -1;

    /// <summary>Knows which terraces are open.</summary>
    public VillageReef? Reef { get; set; }

    /// <summary>The lowest row on which a building stands.</summary>
    public int LowestBuilding { get; set; }

    /// <summary>What the camera looks at first: the terraces opened last, and the next one just over the menu. Buildings come before empty sand.</summary>
    public Vector3 StartPoint => PointAt(MathF.Min(
        HighestStart, MathF.Max(NextFloor + VillageView.Below, (LowestBuilding * ReefPlan.CellSize) + BuildingBelowMiddle)));

    private int OpenAreas => Reef.Alive() ? Reef.OpenAreas : 1;

    private float NextFloor => ReefPlan.Area(Math.Clamp(OpenAreas + 1, 1, ReefPlan.Areas.Count)).FirstRow * ReefPlan.CellSize;

    /// <summary>The point of the plane at a height.</summary>
    public static Vector3 PointAt(float height) => new(0, height, (ReefPlan.Lean * height) + Depth);

    protected override void OnCreated()
    {
        SceneObject.Tag = FollowModelCamera.CameraCollisionTag;
        area = SceneObject.AddScript<BoxCollider>();
        Transform.Rotation = Angles.ToRotation(float.RadiansToDegrees(MathF.Atan(ReefPlan.Lean)), 0, 0);
        Fit();
    }

    protected override void OnUpdate()
    {
        if (OpenAreas != openAreas)
        {
            Fit();
        }
    }

    private void Fit()
    {
        openAreas = OpenAreas;
        float lowest = NextFloor - Below;
        Transform.Position = PointAt((Highest + lowest) / 2);
        area.Center = new Vector3(0, 0, Thickness / 2);
        area.Size = new Vector3(HalfWidth * 2, (Highest - lowest) * MathF.Sqrt(1 + (ReefPlan.Lean * ReefPlan.Lean)), Thickness);
    }
}
