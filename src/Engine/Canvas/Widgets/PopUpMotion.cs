namespace Vantor;

/// <summary>How pages come and go.</summary>
public enum PageMotion
{
    /// <summary>Grows, swings a little, rests.</summary>
    PopUp,

    /// <summary>Rises and fades in.</summary>
    Rise,
}

/// <summary>Lets a page come when it is enabled, and go when asked to. Moves in real time, by scale, place and alpha.</summary>
public sealed class PopUpMotion : Script
{
    private const double PopTime = .26;
    private const double RiseTime = .22;
    private const double CloseTime = .14;
    private const float RiseHeight = 60;

    private double start;
    private double closing = double.PositiveInfinity;
    private Action? gone;
    private CanvasGroup? group;

    public PageMotion Kind { get; set; }

    /// <summary>Lets the page go; it takes no touches from now on.</summary>
    public void Close(Action? whenGone = null)
    {
        gone = whenGone;
        closing = Engine.Time.RealNow;
        if (group is not null)
        {
            group.TakesTouches = false;
        }
    }

    protected override void OnEnabled()
    {
        group = SceneObject.GetScript<CanvasGroup>() ?? SceneObject.AddScript<CanvasGroup>();
        group.TakesTouches = true;
        start = Engine.Time.RealNow;
        closing = double.PositiveInfinity;
        Move();
    }

    protected override void OnLateUpdate() => Move();

    private void Move()
    {
        double now = Engine.Time.RealNow;
        float come = (float)Math.Clamp((now - start) / (Kind == PageMotion.PopUp ? PopTime : RiseTime), 0, 1);
        float go = (float)Math.Clamp((now - closing) / CloseTime, 0, 1);
        group!.Alpha = MathF.Min(1, come * 2) * (1 - go);
        if (Kind == PageMotion.PopUp)
        {
            // Two thirds of the time to just beyond the full size, the rest to settle.
            float scale = come < .65f
                ? float.Lerp(.86f, 1.03f, Easing.CubicOut.At(come / .65f))
                : float.Lerp(1.03f, 1, Easing.QuadInOut.At((come - .65f) / .35f));
            scale *= 1 - (.08f * go);
            Transform.LocalScale = new(scale, scale, 1);
        }
        else
        {
            float low = -RiseHeight * ((1 - Easing.CubicOut.At(come)) + go);
            SceneObject.GetScript<Placement>()?.SlideTo(new(0, low));
        }

        if (go >= 1)
        {
            closing = double.PositiveInfinity;
            Action? tell = gone;
            gone = null;
            tell?.Invoke();
        }
    }
}
