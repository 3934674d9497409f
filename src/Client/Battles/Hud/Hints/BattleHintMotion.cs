using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a hint comes, stays and goes. It follows the battle's time: fast in a fast battle, still in a pause.</summary>
public sealed class BattleHintMotion : Script
{
    private const float FadeSeconds = 0.2f;

    private float age;
    private Vector3 home;
    private CanvasGroup? group;

    /// <summary>Seconds until it is gone.</summary>
    public float LifeTime { get; set; } = 1;

    /// <summary>Where it comes from, seen from its place; y up.</summary>
    public Vector2 From { get; set; }

    /// <summary>Where it goes while it fades.</summary>
    public Vector2 To { get; set; }

    /// <summary>How large it is in its first moment.</summary>
    public float Spring { get; set; } = 1;

    public float ComeSeconds { get; set; } = 0.15f;

    /// <summary>How large it still is at its end: it makes room for the next ones.</summary>
    public float Remains { get; set; } = 1;

    /// <summary>It drifts towards its end all the time instead of resting.</summary>
    public bool Drifts { get; set; }

    /// <summary>It covers words: it fades only when it is almost gone.</summary>
    public bool Covers { get; set; }

    protected override void OnStart()
    {
        group = SceneObject.GetScript<CanvasGroup>() ?? SceneObject.AddScript<CanvasGroup>();
        SceneObject.GetScript<Placement>()!.Settled();
        home = Transform.LocalPosition;
        Move();
    }

    protected override void OnLateUpdate()
    {
        age += Engine.Time.FrameTime;
        Move();
    }

    private void Move()
    {
        float come = Math.Clamp(age / ComeSeconds, 0, 1);
        float go = Math.Clamp((age - LifeTime + FadeSeconds) / FadeSeconds, 0, 1);
        float drift = Drifts ? Easing.QuadOut.At(Math.Clamp(age / LifeTime, 0, 1)) : go * go;
        float zoom = float.Lerp(Spring, 1, Easing.CubicOut.At(come)) * float.Lerp(1, Remains, Math.Clamp((age - ComeSeconds) / (LifeTime - ComeSeconds), 0, 1));
        group!.Alpha = Covers ? MathF.Min(1, 3 * (1 - go)) : MathF.Min(1, come * 2) * (1 - go);
        Transform.LocalScale = new(zoom, zoom, 1);
        Transform.LocalPosition = home + new Vector3((From * (1 - Easing.CubicOut.At(come))) + (To * drift), 0);
    }
}
