using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Where the village's camera may look: a plane before the reef wall that grows with the open terraces.</summary>
/// <remarks>
/// Its collider is the hard border. Well inside lies the part where the view may rest; how large that is depends on how much
/// of the reef the camera sees at once.
/// </remarks>
public sealed class VillageCameraArea : Script
{
    private const float Margin = 3.5f * ReefPlan.CellSize;
    private const float HalfWidth = 6.8f * ReefPlan.CellSize;
    private const float Above = 7f * ReefPlan.CellSize;

    /// <summary>How much higher than at its start the view may rest: up there lies the party ship.</summary>
    private const float Lookout = 5.5f * ReefPlan.CellSize;

    /// <summary>Under the floor of the next terrace: so much that the menu at the foot leaves it free.</summary>
    private const float Below = 6.4f * ReefPlan.CellSize;

    private const float Thickness = 1;

    /// <summary>The wall's front at height 0; it comes nearer with each cell downwards.</summary>
    private const float Depth = -1.6f * ReefPlan.CellSize;

    private BoxCollider area = null!;
    private int openAreas = -1;

    /// <summary>Knows which terraces are open.</summary>
    public VillageReef? Reef { get; set; }

    private int OpenAreas => Reef.Alive() ? Reef.OpenAreas : 1;

    private float Lowest => FloorOf(OpenAreas + 1) - Below;

    /// <summary>The point of the plane at a height.</summary>
    public static Vector3 PointAt(float height) => new(0, height, (ReefPlan.Lean * height) + Depth);

    /// <summary>The height at which the terrace that was opened last lies in the middle of the view.</summary>
    public float StartHeight(Vector2 visibleHalf)
    {
        (float low, float high) = Heights(visibleHalf);
        return Math.Clamp(FloorOf(OpenAreas) + (ReefArea.Rows * ReefPlan.CellSize / 2f), low, high);
    }

    /// <summary>How far a point lies outside of where the view may rest: to the right and upwards, in world units.</summary>
    /// <param name="visibleHalf">Half the width and height that the camera sees there.</param>
    public Vector2 Overshoot(Vector3 point, Vector2 visibleHalf)
    {
        float aside = MathF.Max(0, HalfWidth - visibleHalf.X);
        (float low, float high) = Heights(visibleHalf);
        return new Vector2(point.X - Math.Clamp(point.X, -aside, aside), point.Y - Math.Clamp(point.Y, low, high + Lookout));
    }

    protected override void OnCreated()
    {
        SceneObject.Tag = FollowModelCamera.CameraCollisionTag;
        area = SceneObject.AddScript<BoxCollider>();
        Transform.Rotation = Angles.ToRotation(float.RadiansToDegrees(MathF.Atan(ReefPlan.Lean)), 0, 0);
        Fit();
    }

    protected override void OnUpdate()
    {
        if (Reef.Alive() && Reef.OpenAreas != openAreas)
        {
            Fit();
        }
    }

    private static float FloorOf(int area) => ReefPlan.Area(Math.Clamp(area, 1, ReefPlan.Areas.Count)).FirstRow * ReefPlan.CellSize;

    private (float Low, float High) Heights(Vector2 visibleHalf)
    {
        float high = Above - visibleHalf.Y;
        return (MathF.Min(high, Lowest + visibleHalf.Y), high);
    }

    private void Fit()
    {
        openAreas = OpenAreas;
        float high = Above + Lookout + Margin;
        float low = Lowest - Margin;
        Transform.Position = PointAt((high + low) / 2);
        area.Center = new Vector3(0, 0, Thickness / 2);
        area.Size = new Vector3((HalfWidth + Margin) * 2, (high - low) * MathF.Sqrt(1 + (ReefPlan.Lean * ReefPlan.Lean)), Thickness);
    }
}
