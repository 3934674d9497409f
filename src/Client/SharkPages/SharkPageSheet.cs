using Vantor;

namespace ZOLT;

/// <summary>The sheet of sand below a shark. It stands high and tells of the shark's strengths, or sinks to leave room for a meal.</summary>
public sealed class SharkPageSheet : Script
{
    private const float Pull = 11;
    private const float Nearly = 0.5f;

    private float height;

    public float HighHeight { get; set; } = 1098;

    public float LowHeight { get; set; } = 545;

    /// <summary>Shows only while the sheet stands high.</summary>
    public CanvasGroup Details { get; set; } = null!;

    /// <summary>Turns over with the sheet.</summary>
    public RoundButton Handle { get; set; } = null!;

    public bool IsHigh { get; set; } = true;

    protected override void OnStart()
    {
        height = IsHigh ? HighHeight : LowHeight;
        Handle.AddButtonClickEvent(() => IsHigh = !IsHigh);
        Apply();
    }

    protected override void OnUpdate()
    {
        float wanted = IsHigh ? HighHeight : LowHeight;
        height = MathF.Abs(height - wanted) < Nearly ? wanted : float.Lerp(height, wanted, 1 - MathF.Exp(-Pull * Engine.Time.RealFrameTime));
        Apply();
    }

    private void Apply()
    {
        Placement place = SceneObject.GetScript<Placement>()!;
        place.Height = height;
        float open = Blend.Part(LowHeight, HighHeight, height);
        Details.Alpha = Math.Clamp((open * 2) - 1, 0, 1);
        Details.SceneObject.Active = open > 0.5f;
        Handle.Icon = IsHigh ? "sign-down" : "sign-up";
        Engine.Part<StageWindow>().CoveredBelow = place.ScreenPoint(new(0.5f, 1)).Y / Engine.Platform.Window.Height;
    }
}
