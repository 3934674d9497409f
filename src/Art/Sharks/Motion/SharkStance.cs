using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>One moment of a shark's movement, told in the few numbers that shape it.</summary>
public record struct SharkStance
{
    /// <summary>Where the tail's beat stands, in radians.</summary>
    public float Beat;

    /// <summary>How far the body swings; 1 is calm swimming.</summary>
    public float Swing;

    /// <summary>Curves the whole spine to the right, in degrees from nose to tail.</summary>
    public float Bend;

    /// <summary>Curves it upwards: head and tail rise.</summary>
    public float Arch;

    /// <summary>-1 shut, 0 at rest, 1 wide open.</summary>
    public float Gape;

    /// <summary>0 open, 1 closed.</summary>
    public float Lids;

    /// <summary>Degrees that the pectoral fins rise.</summary>
    public float Fins;

    /// <summary>Degrees that the right fin rises and the left one sinks, to steer or to wave.</summary>
    public float Steer;

    /// <summary>Degrees that the eyes look up.</summary>
    public float LookUp;

    /// <summary>Degrees that the dorsal fin leans to the right.</summary>
    public float Lean;
}

/// <summary>Turns a stance into the angles of all joints.</summary>
public static class SharkBearing
{
    /// <summary>Places of the spine's joints along the body, for the wave that runs through them.</summary>
    private static readonly (SharkJoint Joint, float Station)[] Rear =
    [
        (SharkJoint.Body2, 0.56f), (SharkJoint.Body3, 0.68f), (SharkJoint.Body4, 0.8f),
        (SharkJoint.Tail1, 0.92f), (SharkJoint.Tail2, 1.04f), (SharkJoint.Tail3, 1.2f),
    ];

    /// <param name="recipe">Tells how this species winds and how wide it opens its mouth.</param>
    /// <param name="into">Degrees for each <see cref="SharkJoint"/>; as long as a mesh may have joints.</param>
    public static void Solve(SharkRecipe recipe, in SharkStance stance, Span<Vector3> into)
    {
        into.Clear();
        if (recipe.Arms is not null)
        {
            SquidRig.Solve(stance, into);
            return;
        }

        float body = Wave(recipe.Swim, stance, 0.42f);
        SetWave(SharkJoint.Body, body, into);
        SetWave(SharkJoint.Head, Wave(recipe.Swim, stance, 0.14f) - body, into);
        float before = body;
        foreach ((SharkJoint joint, float station) in Rear)
        {
            float now = Wave(recipe.Swim, stance, station);
            SetWave(joint, now - before, into);
            before = now;
        }

        void SetWave(SharkJoint joint, float angle, Span<Vector3> angles) =>
            angles[(int)joint] = recipe.Swim.UpAndDown ? new Vector3(angle, 0, 0) : new Vector3(0, angle, 0);

        // The head turns into the curve, the rear follows it out.
        into[(int)SharkJoint.Head] += new Vector3(-stance.Arch * 0.3f, stance.Bend * 0.3f, 0);
        foreach (SharkJoint joint in (ReadOnlySpan<SharkJoint>)[SharkJoint.Body2, SharkJoint.Body3, SharkJoint.Body4, SharkJoint.Tail1])
        {
            into[(int)joint] += new Vector3(stance.Arch * 0.18f, -stance.Bend * 0.18f, 0);
        }

        float jaw = JawAngle(recipe.Mouth.Gape, stance.Gape);
        into[(int)SharkJoint.Jaw] = new Vector3(jaw, 0, 0);
        into[(int)SharkJoint.Snout] = new Vector3(-MathF.Min(jaw * 0.38f, 11), 0, 0);
        into[(int)SharkJoint.Tongue] = new Vector3(-jaw * 0.25f, 0, 0);
        into[(int)SharkJoint.RightLid] = new Vector3(0, 0, -62 * stance.Lids);
        into[(int)SharkJoint.LeftLid] = new Vector3(0, 0, 62 * stance.Lids);
        into[(int)SharkJoint.RightEye] = into[(int)SharkJoint.LeftEye] = new Vector3(0, 0, 0);
        into[(int)SharkJoint.RightEye].Z = stance.LookUp;
        into[(int)SharkJoint.LeftEye].Z = -stance.LookUp;
        into[(int)SharkJoint.DorsalFin] = new Vector3(0, 0, -stance.Lean);

        // Fins give way to the water: they trail a little behind the beat.
        float sway = 4 * stance.Swing * MathF.Sin(stance.Beat - 0.9f);
        float right = stance.Fins + stance.Steer + sway;
        float left = stance.Fins - stance.Steer - sway;
        into[(int)SharkJoint.RightFin] = new Vector3(0, 0, right * 0.6f);
        into[(int)SharkJoint.RightFinTip] = new Vector3(0, 0, right * 0.6f);
        into[(int)SharkJoint.LeftFin] = new Vector3(0, 0, -left * 0.6f);
        into[(int)SharkJoint.LeftFinTip] = new Vector3(0, 0, -left * 0.6f);
    }

    private static float JawAngle(float rest, float gape) => gape < 0
        ? rest * (1 + MathF.Max(gape, -1))
        : float.Lerp(rest, MathF.Max(rest * 1.7f, 36), gape);

    /// <summary>How far the body points aside at a station: a wave that runs back and grows on its way.</summary>
    private static float Wave(SwimForm swim, in SharkStance stance, float station)
    {
        float growth = float.Lerp(station * station, 0.25f + (0.6f * station), swim.Winding);
        float length = float.Lerp(4.2f, 7.5f, swim.Winding);
        return 19 * swim.Swing * stance.Swing * growth * MathF.Cos((station * length) - stance.Beat);
    }
}
