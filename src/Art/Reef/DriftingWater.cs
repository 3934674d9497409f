/*
 * Sets up motes and bubbles on its own object once, then moves that object each frame to the
 * height the camera looks at. Only the height is followed: x stays at zero and z comes from the
 * reef's lean.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Keeps dust and rising bubbles around the place that the village's camera looks at.</summary>
public sealed class DriftingWater : Script
{
    private const float Width = 15 * ReefPlan.CellSize;

    /// <summary>How far bubbles and dust reach above the place that is looked at.</summary>
    private const float ReachAbove = 13 * ReefPlan.CellSize;

    /// <summary>Above it there is air.</summary>
    public float Surface { get; set; } = float.MaxValue;

    protected override void OnCreated()
    {
        Material sparkle = new(Shaders.Sparkle, "Drifting water");
        SceneObject.AddScript<Motes>(motes =>
        {
            (motes.SharedMaterial, motes.Reach) = (sparkle, 20 * ReefPlan.CellSize);
            (motes.Space, motes.Size) = (new Vector3(15, 24, 12) * ReefPlan.CellSize, 0.03f * ReefPlan.CellSize);
        });
        SceneObject.AddScript<Bubbles>(bubbles =>
        {
            (bubbles.SharedMaterial, bubbles.Reach) = (sparkle, 20 * ReefPlan.CellSize);
            (bubbles.Size, bubbles.Rise) = (0.085f * ReefPlan.CellSize, 8 * ReefPlan.CellSize);
            // The remainders scatter seven springs without random numbers, so they are the same on
            // each start. Spring 1, for example, gets 37/70 across and 53/90 up.
            for (int i = 0; i < 7; i++)
            {
                float x = ((i * 37 % 70 / 70f) - 0.46f) * Width * 0.8f;
                float y = ((i * 53 % 90 / 90f) - 0.7f) * 17 * ReefPlan.CellSize;
                bubbles.Springs.Add(new Vector3(x, y, (ReefPlan.Lean * y) - (4 * ReefPlan.CellSize)));
            }
        });
    }

    protected override void OnUpdate()
    {
        DrawingWorld world = Engine.Part<DrawingWorld>();
        // Without the village's camera the first one serves; with none at all the water stays
        // where it was.
        if ((world.FindCamera("VillageCamera") ?? world.Cameras.FirstOrDefault()) is { } camera)
        {
            Vector3 seen = camera.Transform.Position + (camera.Transform.Forward * VillageView.Distance);
            // Capped so that the reach above ends at the surface; with the default Surface the cap
            // has no effect.
            float height = MathF.Min(seen.Y, Surface - ReachAbove);
            Transform.Position = new Vector3(0, height, ReefPlan.Lean * height);
        }
    }
}
