using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Floats down into the ring, waits for the shark, is shaken by its bites, and bursts.</summary>
public sealed class TrainingDoll : Script
{
    private const float SwellSeconds = 1.2f;
    private const float EffectSeconds = 2.5f;

    /// <summary>The most degrees by which a bite turns it in a step.</summary>
    private const int MostTurn = 25;

    private bool isUnderAttack;
    private Routine? shaking;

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
    public float PosMovLimit { get; set; } = 4;

    /// <summary>The most that a bite pushes it in a step.</summary>
    public float PosMoveStep { get; set; } = 0.1f;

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

    public void Bite()
    {
        Body.GetScript<TrainingBall>()?.ClearColor();
        Show(VFXBite);
        shaking?.Stop();
        shaking = StartRoutine(Shake());
    }

    /// <summary>Whatever happens to it, it bobs in the water.</summary>
    protected override void OnUpdate()
    {
        float time = (float)Engine.Time.Now;
        Body.Transform.LocalPosition = new Vector3(0, 0.06f * MathF.Sin(time * 1.7f), 0);
        Body.Transform.LocalRotation = Angles.ToRotation(0, 16 * MathF.Sin(time * 0.9f), 5 * MathF.Sin(time * 1.3f));
    }

    private IEnumerator<Wait?> Live(Vector3 from, Vector3 to, float duration, float lifetime)
    {
        State = eState.FLOATING;
        ArrivePosition = to;
        isUnderAttack = false;
        Transform.Position = from;
        Transform.Rotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        Body.Active = true;
        yield return Wait.Over(duration, Easing.Linear, share => Transform.Position = Vector3.Lerp(from, to, share));
        State = eState.WAITING;
        yield return Wait.Until(() => isUnderAttack);
        State = eState.SUFFERING;
        yield return Wait.Seconds(lifetime);
        State = eState.IDLE;
        yield return Wait.Over(SwellSeconds, Easing.BackIn, share => Transform.LocalScale = Vector3.One + (new Vector3(0.6f, 0.2f, 0.6f) * share));
        Show(VFXExplosion);
        Body.Active = false;
    }

    private IEnumerator<Wait?> Shake()
    {
        SceneRandom chance = Engine.Random;
        int turn = chance.Range(-MostTurn, MostTurn);
        Vector3 move = new(chance.Range(-PosMoveStep, PosMoveStep), chance.Range(-PosMoveStep, PosMoveStep), 0);
        for (float elapsed = 0; elapsed < chance.Range(0.2f, 1); elapsed += Engine.Time.FrameTime)
        {
            yield return Wait.FixedStep;
            Transform.LocalAngles += new Vector3(0, turn, turn / 2f);
            Transform.Position = ArrivePosition + Vector3.Clamp(Transform.Position + move - ArrivePosition, new(-PosMovLimit), new(PosMovLimit));
        }
    }

    private void Show(Template effect) => effect.CopyAt(SceneObject.Parent!, Transform.Position).Destroy(EffectSeconds);
}
