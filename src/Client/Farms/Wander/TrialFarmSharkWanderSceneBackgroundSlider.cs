using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Lets a land pass by behind the sharks, round and round. What is near passes faster, since it is really there.</summary>
public sealed class TrialFarmSharkWanderSceneBackgroundSlider : Script
{
    private const float Whole = FarmSliceView.Width * FarmSliceView.Count;

    private readonly List<FarmSliceView> parts = [];
    private FarmGround? shown;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 0.5f;

    /// <summary>Where the first slice begins.</summary>
    public Vector3 ImageSlideOffset { get; set; } = new(-FarmSliceView.Width / 2, 0, 0);

    /// <summary>How far the land has moved, from minus its length to 0. A visit begins shortly before the land mark.</summary>
    public float SlideMoveX { get; private set; } = -FarmSliceView.Width * 0.8f;

    /// <param name="distantWater">The colour out of which the land comes.</param>
    public void Load(FarmGround ground, Vector3 distantWater)
    {
        if (ground == shown)
        {
            return;
        }

        shown = ground;

        // The last part is the first one again: it takes its place when the land begins anew.
        for (int i = 0; i <= FarmSliceView.Count; i++)
        {
            if (i == parts.Count)
            {
                SceneObject part = new($"SliderPart_{i}", SceneObject);
                part.Transform.LocalPosition = new Vector3(i * FarmSliceView.Width, 0, 0);
                parts.Add(part.AddScript<FarmSliceView>());
            }

            parts[i].Show(ground, i, distantWater);
        }
    }

    protected override void OnUpdate()
    {
        SlideMoveX -= Speed * Engine.Time.FrameTime;
        SlideMoveX += SlideMoveX < -Whole ? Whole : 0;
        Transform.LocalPosition = ImageSlideOffset + new Vector3(SlideMoveX, 0, 0);
    }
}
