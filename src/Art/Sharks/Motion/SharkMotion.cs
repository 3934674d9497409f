using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Keeps a shark alive: tail beat, banking in turns, fins that steer, blinking.</summary>
/// <remarks>
/// Clips do not turn the joints; they change the numbers below, and the body follows. So every clip fits every species,
/// and one movement flows into the next.
/// </remarks>
public sealed class SharkMotion : Script
{
    private const float LongestTurn = 200;

    /// <summary>Seconds after a blow for which the body hangs in the jaws, at which it is thrown farthest, and at which it is back.</summary>
    private const float FlinchHold = 0.07f;
    private const float FlinchPeak = 0.2f;
    private const float FlinchEnd = 0.55f;

    /// <summary>So much of the way to its prey an attacker turns; it slides the rest, and keeps showing its side.</summary>
    private const float AimShare = 0.55f;

    /// <summary>Degrees by which a shark bends towards the way that it only wants to take yet.</summary>
    private const float SteeringBend = 16;
    private const float SteeringArch = 8;

    private static readonly string[] Classes = ["Tank", "Fighter", "Assassin"];

    private readonly Transform?[] joints = new Transform?[SkinnedMeshRenderer.MaxJoints];
    private readonly Vector3[] angles = new Vector3[SkinnedMeshRenderer.MaxJoints];
    private SceneRandom chance = new();
    private Transform? trunk;
    private Animator? animator;
    private Vector3 lastForward;
    private float beat;
    private float turning;
    private float rising;
    private float nextBlink;
    private float blink = 1;
    private Vector3 blow;
    private float pain;
    private float sinceBlow = FlinchEnd;

    /// <summary>Hears the moments at which the jaws snap shut, for sounds and sparks.</summary>
    public event Action? Bitten;

    /// <summary>Hears roars.</summary>
    public event Action? Roared;

    /// <summary>Hears each bite of a meal: how much of it is gone, from 0 to 1.</summary>
    public event Action<float>? Eaten;

    public SharkRecipe? Recipe { get; set; }

    /// <summary>Tail beats, as a share of the species' own pace.</summary>
    public float Pace { get; set; } = 1;

    /// <inheritdoc cref="SharkStance.Swing"/>
    public float Swing { get; set; } = 1;

    /// <inheritdoc cref="SharkStance.Bend"/>
    public float Bend { get; set; }

    /// <inheritdoc cref="SharkStance.Arch"/>
    public float Arch { get; set; }

    /// <inheritdoc cref="SharkStance.Gape"/>
    public float Gape { get; set; }

    /// <inheritdoc cref="SharkStance.Lids"/>
    public float Lids { get; set; }

    /// <inheritdoc cref="SharkStance.Fins"/>
    public float Fins { get; set; }

    /// <inheritdoc cref="SharkStance.Steer"/>
    public float Steer { get; set; }

    /// <inheritdoc cref="SharkStance.LookUp"/>
    public float LookUp { get; set; }

    /// <summary>How much the body leans into the turns that its object makes; 0 for models that pages turn around.</summary>
    public float Banking { get; set; } = 1;

    /// <summary>How far an attack has come: at 1 the jaws are at the prey, below 0 the body draws back.</summary>
    public float Thrust { get; set; }

    /// <summary>Where attacks lead, in the model's own space; null is straight ahead.</summary>
    [NotAuthored]
    public Vector3? Prey { get; set; }

    /// <summary>Throws the body aside, bent and with eyes shut; it finds back by itself.</summary>
    /// <param name="push">How far and where, in the model's own space.</param>
    /// <param name="hurts">How much the body shows it, 0 to 1.</param>
    public void Flinch(Vector3 push, float hurts = 1) => (blow, pain, sinceBlow) = (push, hurts, 0);

    /// <summary>Forgets the last blow.</summary>
    public void Rest() => sinceBlow = FlinchEnd;

    /// <summary>Called by clips.</summary>
    public void OnBite() => Bitten?.Invoke();

    /// <inheritdoc cref="OnBite"/>
    public void OnRoar() => Roared?.Invoke();

    /// <inheritdoc cref="OnBite"/>
    /// <param name="progress">Such as "1/3".</param>
    public void OnFeedingBite(string progress)
    {
        string[] parts = progress.Split('/');
        Eaten?.Invoke(int.Parse(parts[0]) / float.Parse(parts[1]));
    }

    protected override void OnEnabled()
    {
        // The controller begins anew whenever the model was hidden.
        if (Recipe.Alive())
        {
            SceneObject.GetScript<Animator>()?.Set("Class", Array.IndexOf(Classes, Recipe.Class) + 1);
        }
    }

    protected override void OnCreated()
    {
        trunk = SceneObject.FindChild("ROOT")?.Transform;
        animator = SceneObject.GetScript<Animator>();
        if (SceneObject.GetScriptInTree<SkinnedMeshRenderer>() is { } skin)
        {
            for (int i = 0; i < Math.Min(joints.Length, skin.Joints.Count); i++)
            {
                joints[i] = skin.Joints[i];
            }
        }

        // Neighbours must not beat in step.
        chance = new SceneRandom(SceneObject.Engine.Time.FrameCount + (SceneObject.SiblingIndex * 7919));
        beat = chance.Range(0, MathF.Tau);
        nextBlink = chance.Range(1f, 5f);
        lastForward = Transform.Forward;
        Pose();
    }

    protected override void OnLateUpdate()
    {
        // Whoever stops the animator takes the body over.
        if (animator is { Enabled: false })
        {
            return;
        }

        float seconds = animator is { UsesRealTime: true } ? Engine.Time.RealFrameTime : Engine.Time.FrameTime;
        if (seconds > 0)
        {
            FollowTurns(seconds);
            Blink(seconds);

            // Slow motion holds a blow, but who is frozen must still be seen to suffer it.
            sinceBlow += seconds * Math.Clamp(animator?.Speed ?? 1, 0.3f, 1);
            beat = (beat + (MathF.Tau * (Recipe?.Swim.Pace ?? 1) * Pace * seconds)) % MathF.Tau;
        }

        Pose();
    }

    private void FollowTurns(float seconds)
    {
        Vector3 forward = Transform.Forward;
        float aside = Vector3.Dot(forward, Vector3.Cross(Vector3.UnitY, lastForward)) * 180 / MathF.PI / seconds;
        float up = (MathF.Asin(Math.Clamp(forward.Y, -1, 1)) - MathF.Asin(Math.Clamp(lastForward.Y, -1, 1))) * 180 / MathF.PI / seconds;
        lastForward = forward;

        // Faster than any shark turns: it was put somewhere else.
        bool isPlaced = MathF.Abs(aside) > LongestTurn || MathF.Abs(up) > LongestTurn;
        float share = 1 - MathF.Exp(-seconds * 4);
        turning += ((isPlaced ? 0 : aside) - turning) * share;
        rising += ((isPlaced ? 0 : up) - rising) * share;
    }

    private void Blink(float seconds)
    {
        nextBlink -= seconds;
        if (nextBlink <= 0)
        {
            (nextBlink, blink) = (chance.Range(2f, 6f), 0);
        }

        blink = MathF.Min(1, blink + (seconds * 4.5f));
    }

    private void Pose()
    {
        if (!Recipe.Alive())
        {
            return;
        }

        float turn = turning * Banking;
        float hurt = pain * Blend.Step(0, FlinchHold, sinceBlow) * Blend.Step(FlinchEnd, FlinchPeak, sinceBlow);
        float away = MathF.CopySign(hurt, blow.X);
        SharkStance stance = new()
        {
            Beat = beat,
            Swing = Swing * (1 + (MathF.Abs(turn) * 0.004f)),
            Bend = Bend + Math.Clamp(turn * 0.8f, -70, 70) + (SteeringBend * SteeringOf(AnimalSteering.Aside)) + (45 * away),
            Arch = Arch + Math.Clamp(rising * Banking * 0.5f, -30, 30) + (SteeringArch * SteeringOf(AnimalSteering.Up)) + MathF.CopySign(24 * hurt, blow.Y),
            Gape = float.Lerp(Gape, 0.9f, hurt * (1 - Math.Clamp(Thrust, 0, 1))),
            Lids = MathF.Max(MathF.Max(Lids, hurt), MathF.Sin(blink * MathF.PI)),
            Fins = Fins + (30 * hurt),
            Steer = Steer + Math.Clamp(turn * 0.3f, -25, 25),
            LookUp = LookUp,
            Lean = Math.Clamp(turn * 0.2f, -14, 14),
        };
        SharkBearing.Solve(Recipe, stance, angles);
        for (int i = 0; i < joints.Length; i++)
        {
            if (joints[i] is { } joint)
            {
                joint.LocalRotation = Angles.ToRotation(angles[i]);
            }
        }

        if (trunk is not null)
        {
            (Vector3 way, Quaternion aim) = Thrust == 0 && hurt == 0 ? (Vector3.Zero, Quaternion.Identity) : Fight(Recipe.Front);
            trunk.LocalPosition = way;
            trunk.LocalRotation = aim * Angles.ToRotation(0, 0, Math.Clamp(-turn * 0.55f, -38, 38) - (22 * away));
        }
    }

    private float SteeringOf(string direction) => animator?.GetFloat(direction) ?? 0;

    /// <summary>Where attacks and blows carry the body, and how they turn it.</summary>
    private (Vector3 Way, Quaternion Aim) Fight(float front)
    {
        Vector3 nose = new(0, 0, front);
        Vector3 prey = Prey ?? new Vector3(0, 0, front + DuelMoves.LungeAhead);
        Vector3 aimed = Vector3.Normalize(Vector3.Lerp(Vector3.UnitZ, Vector3.Normalize(prey), AimShare)) * front;
        Vector3 thrown = blow * (pain * Blend.Step(FlinchHold, FlinchPeak, sinceBlow) * Blend.Step(FlinchEnd, FlinchPeak, sinceBlow));
        Vector3 heading = Vector3.Lerp(nose, aimed, Math.Clamp(MathF.Abs(Thrust) * 1.5f, 0, 1)) + (thrown with { Z = 0 });

        // However far the prey is, drawing back takes little room.
        Vector3 lunge = Thrust >= 0 ? prey - aimed : Blend.Towards(Vector3.Zero, prey - aimed, DuelMoves.Lunge);
        return ((lunge * Thrust) + thrown, Angles.FromTo(Vector3.UnitZ, Vector3.Normalize(heading)));
    }
}
