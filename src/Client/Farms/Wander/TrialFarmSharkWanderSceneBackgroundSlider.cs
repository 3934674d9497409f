using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Lets a land pass by behind the sharks, round and round. What is near passes faster, since it is really there.</summary>
/// <remarks>A depth without ground shows an effect in its place. The old ground sinks into the water before the new one comes out of it.</remarks>
public sealed class TrialFarmSharkWanderSceneBackgroundSlider : Script
{
    private const float Whole = FarmSliceView.Width * FarmSliceView.Count;
    private const float FadeSeconds = 0.5f;

    /// <summary>Slices that a wide window shows beside the land at either end of its way.</summary>
    private const int Beyond = 2;

    private readonly List<FarmSliceView> parts = [];
    private SceneObject? vfx;
    private (FarmGround? Ground, Template? Effect, Vector3 Water) ordered;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 0.5f;

    /// <summary>Where the first slice begins.</summary>
    public Vector3 ImageSlideOffset { get; set; } = new(-FarmSliceView.Width / 2, 0, 0);

    /// <summary>How far the land has moved, from minus its length to 0. A visit begins shortly before the land mark.</summary>
    public float SlideMoveX { get; private set; } = -FarmSliceView.Width * 0.8f;

    /// <summary>The old ground is fading. Of the loads that come meanwhile the last one counts.</summary>
    public bool IsInitializing { get; private set; }

    /// <summary>The ground that passes by; null in open water.</summary>
    [NotAuthored]
    public FarmGround? Shown { get; private set; }

    /// <summary>The colour of the distant water.</summary>
    public Vector3 GetCurrentVFXBackgroundColor() => ordered.Water;

    /// <param name="effect">Shows only where there is no ground.</param>
    /// <param name="distantWater">The colour out of which the land comes.</param>
    public void Load(FarmGround? ground, Template? effect, Vector3 distantWater)
    {
        ordered = (ground, effect, distantWater);
        if (!IsInitializing && (ground is null || ground != Shown))
        {
            StartRoutine(Change());
        }
    }

    protected override void OnUpdate()
    {
        if (!IsInitializing)
        {
            SlideMoveX -= Speed * Engine.Time.FrameTime;
            SlideMoveX += SlideMoveX < -Whole ? Whole : 0;
            Transform.LocalPosition = ImageSlideOffset + new Vector3(SlideMoveX, 0, 0);
        }
    }

    private IEnumerator<Wait?> Change()
    {
        vfx.OrNull()?.Destroy();
        if (parts.Count > 0)
        {
            IsInitializing = true;
            yield return Wait.Over(FadeSeconds, Easing.Linear, share => parts.ForEach(part => part.Veil(ordered.Water, share)));
            parts.ForEach(static part => part.SceneObject.Destroy());
            parts.Clear();
            IsInitializing = false;
        }

        Shown = ordered.Ground;
        if (Shown is null)
        {
            // It stays before the camera while the slider goes round.
            vfx = ordered.Effect?.Copy(SceneObject.Parent);
        }
        else
        {
            parts.AddRange(FarmSliceView.Strip(SceneObject, Shown, ordered.Water, Beyond));
        }
    }
}
