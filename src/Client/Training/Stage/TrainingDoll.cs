using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Floats down into the ring, waits for the shark, is shaken by its bites, and bursts.</summary>
public sealed class TrainingDoll : Base
{
    private const float SwellSeconds = 0.5f;
    private const float EffectSeconds = 2.5f;

    /// <summary>The doll hangs on a spring: how hard it is pulled back, and how soon it calms down.</summary>
    private const float Stiffness = 40;
    private const float Damping = 4.5f;

    /// <summary>Degrees of swing for each unit that it is pushed aside.</summary>
    private const float Swing = 95;

    private Vector3 home;
    private Vector3 pushed;
    private Vector3 velocity;
    private bool isUnderAttack;

    public enum eState
    {
        IDLE,
        FLOATING,
        WAITING,
        SUFFERING,
    }

    /// <summary>What is seen of it; it is away between two rounds.</summary>
    public SceneObject Body { get; set; } = null!;

    public Template VFXBite { get; set; } = null!;

    public Template VFXExplosion { get; set; } = null!;

    /// <summary>How far bites push it from its place.</summary>
    public float PosMovLimit { get; set; } = 0.45f;

    /// <summary>The speed that a bite gives it.</summary>
    public float PosMoveStep { get; set; } = 3.2f;

    [NotAuthored]
    public eState State { get; private set; }

    [NotAuthored]
    public Vector3 ArrivePosition { get; private set; }

    /// <param name="from">Where it appears.</param>
    /// <param name="to">Where it waits.</param>
    /// <param name="duration">Seconds of the way.</param>
    /// <param name="lifetime">Seconds that it lasts once it is attacked.</param>
    public void Release(Vector3 from, Vector3 to, float duration, float lifetime)
    {
        StopRoutines();
        StartRoutine(Live(from, to, duration, lifetime));
    }

    public void Attack() => isUnderAttack |= State == eState.WAITING;

    /// <param name="from">Where the shark is.</param>
    public void Bite(Vector3 from)
    {
        if (State != eState.SUFFERING)
        {
            return;
        }

        Vector3 away = Vector3.Normalize(Transform.Position - from);
        velocity += (away + new Vector3(0, Engine.Random.Range(-0.4f, 0.4f), 0)) * PosMoveStep;
        Body.GetScript<TrainingBall>()?.ClearColor();
        AudioManager?.Play("ZOLT_UI_TrainingBubble_Rnd");
        Show(VFXBite);
    }

    protected override void OnUpdate()
    {
        // Small steps keep the spring calm when frames are long.
        const float longestStep = 0.02f;
        for (float left = Engine.Time.FrameTime; left > 0; left -= longestStep)
        {
            float seconds = MathF.Min(left, longestStep);
            velocity -= ((pushed * Stiffness) + (velocity * Damping)) * seconds;
            pushed = Vector3.Clamp(pushed + (velocity * seconds), new(-PosMovLimit), new(PosMovLimit));
        }

        float time = (float)Engine.Time.Now;
        Transform.Position = home + pushed + new Vector3(0, 0.06f * MathF.Sin(time * 1.7f), 0);
        Transform.Rotation = Angles.ToRotation(0, (16 * MathF.Sin(time * 0.9f)) + (pushed.Y * Swing * 2), (5 * MathF.Sin(time * 1.3f)) + (pushed.X * Swing));
    }

    private IEnumerator<Wait?> Live(Vector3 from, Vector3 to, float duration, float lifetime)
    {
        (State, ArrivePosition, isUnderAttack) = (eState.FLOATING, to, false);
        (home, Transform.Position, Transform.LocalScale, Body.Active) = (from, from, Vector3.One, true);
        yield return Wait.Over(duration, Easing.SineOut, share => home = Vector3.Lerp(from, to, share));
        State = eState.WAITING;
        yield return Wait.Until(() => isUnderAttack);
        State = eState.SUFFERING;
        yield return Wait.Seconds(lifetime);
        State = eState.IDLE;
        yield return Wait.Over(SwellSeconds, Easing.BackIn, share => Transform.LocalScale = Vector3.One + (new Vector3(0.6f, 0.2f, 0.6f) * share));
        AudioManager?.Play("ZOLT_UI_TrainingBubble_Rnd");
        Show(VFXExplosion);
        Body.Active = false;
    }

    private void Show(Template? effect) => effect?.Copy(SceneObject.Parent, Transform.Position, Quaternion.Identity).Destroy(EffectSeconds);
}
