/*
 * Lays out a squid's bones at rest and turns a stance into angles for them. Of builds the SharkRig
 * from the body's surface and the place of the right eye; Solve fills a caller's span, indexed by
 * joint number, with turns in degrees. Both take numbers and directions from the same small arm
 * and catcher methods, so a bone and its motion stay matched as long as those methods are the one
 * source.
 */
using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>
/// The joints of a squid. They bear the numbers of a shark's, so that eyes, fins, clips and motion serve both; arms take the
/// places of jaws and tail and those beyond.
/// </summary>
internal static class SquidRig
{
    public const int ArmCount = 8;

    /// <summary>
    /// Entry i is the tip of arm i, so the table needs ArmCount entries. Jaw and RightFinTip are
    /// arm tips here: skin weighted to them as on a shark would be dragged about by an arm, which
    /// is why BodyShell.JawShare and Fins.AddPaired ask whether the recipe has arms.
    /// </summary>
    private static readonly SharkJoint[] ArmTips =
        [SharkJoint.Jaw, SharkJoint.Tongue, SharkJoint.DorsalFin, SharkJoint.Body4, SharkJoint.Tail1, SharkJoint.Tail2, SharkJoint.Tail3,
            SharkJoint.RightFinTip];

    /// <summary>
    /// Arms 0 to 7 take joints 20 to 27. The range is not checked: 8 would give 28, the right
    /// catcher's root, whereas ArmTip throws for it.
    /// </summary>
    public static SharkJoint ArmRoot(int arm) => (SharkJoint)(20 + arm);

    public static SharkJoint ArmTip(int arm) => ArmTips[arm];

    /// <param name="side">0 right, 1 left.</param>
    public static SharkJoint CatcherRoot(int side) => (SharkJoint)(28 + side);

    /// <summary>
    /// The last joint is 31, the left tip, so the span given to Solve needs at least 32 places.
    /// </summary>
    public static SharkJoint CatcherTip(int side) => (SharkJoint)(30 + side);

    /// <summary>Across the body, to where an arm grows.</summary>
    public static Vector3 ArmOutward(int arm)
    {
        (float sin, float cos) = MathF.SinCos((arm + 0.5f) * MathF.Tau / ArmCount);
        // The angle runs from straight up towards +x. Arm 0 stands at 22.5 degrees, about (0.38,
        // 0.92, 0); the half step keeps arms off the middle plane, with four on either side.
        return new Vector3(sin, cos, 0);
    }

    public static Vector3 CatcherOutward(int side) => Vector3.Normalize(new Vector3(side == 0 ? 1 : -1, -0.45f, 0));

    /// <summary>
    /// Depth is Origin minus the station, so stations grow towards the rear. LeftFinTip is no fin
    /// here but the rear end of the body, at station 1.
    /// </summary>
    public static SharkRig Of(BodySurface surface, Vector3 eye)
    {
        const string Trunk = SharkRig.Trunk;
        List<SharkBone> bones =
        [
            new(SharkJoint.Body, Trunk, new Vector3(0, 0, BodySurface.Origin - 0.28f)),
            new(SharkJoint.Head, Trunk + "/Head", new Vector3(0, 0, BodySurface.Origin - 0.2f)),
            new(SharkJoint.Snout, Trunk + "/Head/Beak", new Vector3(0, 0, BodySurface.Origin)),
            new(SharkJoint.RightEye, Trunk + "/Head/Eyeball_R", eye),
            new(SharkJoint.RightLid, Trunk + "/Head/Lid_R", eye),
            new(SharkJoint.LeftEye, Trunk + "/Head/Eyeball_L", SharkRig.Mirrored(eye)),
            new(SharkJoint.LeftLid, Trunk + "/Head/Lid_L", SharkRig.Mirrored(eye)),
            new(SharkJoint.Body2, Trunk + "/Body02", new Vector3(0, 0, BodySurface.Origin - 0.34f)),
            new(SharkJoint.Body3, Trunk + "/Body02/Body03", new Vector3(0, 0, BodySurface.Origin - 0.64f)),
            new(SharkJoint.RightFin, Trunk + "/Body02/Body03/fin_R_01", surface.At(0.75f, MathF.PI / 2)),
            new(SharkJoint.LeftFin, Trunk + "/Body02/Body03/fin_L_01", SharkRig.Mirrored(surface.At(0.75f, MathF.PI / 2))),
            new(SharkJoint.LeftFinTip, Trunk + "/Body02/Body03/Tip", new Vector3(0, 0, BodySurface.Origin - 1)),
        ];
        for (int arm = 0; arm < ArmCount; arm++)
        {
            AddArm($"Arm_{arm + 1}", ArmRoot(arm), ArmTip(arm), ArmOutward(arm), 0.3f);
        }

        for (int side = 0; side < 2; side++)
        {
            AddArm(side == 0 ? "Catcher_R" : "Catcher_L", CatcherRoot(side), CatcherTip(side), CatcherOutward(side), 0.55f);
        }

        return new SharkRig(bones, [SharkJoint.Head, SharkJoint.Body2, SharkJoint.Body3], [0.3f, 0.62f]);

        void AddArm(string name, SharkJoint root, SharkJoint tip, Vector3 outward, float reach)
        {
            // Outward has no depth of its own, so Z can simply be set. With a reach of 0.3 the tip
            // lies 0.2 from the axis (0.05 + 0.15) and 0.3 ahead of the root.
            Vector3 place = (outward * 0.05f) with { Z = BodySurface.Origin - 0.03f };
            bones.Add(new(root, $"{Trunk}/Head/{name}", place));
            bones.Add(new(tip, $"{Trunk}/Head/{name}/Tip", place + (outward * (reach * 0.5f)) + new Vector3(0, 0, reach)));
        }
    }

    /// <summary>Open jaws become spread arms, the tail's beat a wave that runs around the crown of arms.</summary>
    public static void Solve(in SharkStance stance, Span<Vector3> into)
    {
        float pulse = MathF.Sin(stance.Beat);
        into[(int)SharkJoint.Body2] = new Vector3((stance.Arch * 0.4f) + (2 * pulse * stance.Swing), -stance.Bend * 0.35f, 0);
        // Beats 0.8 radians after Body2 and half again as far, so that the motion travels
        // rearwards.
        into[(int)SharkJoint.Body3] = new Vector3((stance.Arch * 0.4f) + (3 * stance.Swing * MathF.Sin(stance.Beat - 0.8f)), -stance.Bend * 0.35f, 0);
        into[(int)SharkJoint.Head] = new Vector3(-stance.Arch * 0.2f, stance.Bend * 0.3f, 0);
        into[(int)SharkJoint.RightLid] = new Vector3(0, 0, -62 * stance.Lids);
        into[(int)SharkJoint.LeftLid] = new Vector3(0, 0, 62 * stance.Lids);
        // The fins flap twice in one beat. The flap changes sign between the sides because they
        // mirror each other; Steer keeps its sign and so tilts them against each other.
        float flap = (stance.Fins * 0.5f) + (9 * stance.Swing * MathF.Sin(stance.Beat * 2));
        into[(int)SharkJoint.RightFin] = new Vector3(0, 0, flap + stance.Steer);
        into[(int)SharkJoint.LeftFin] = new Vector3(0, 0, -flap + stance.Steer);
        for (int arm = 0; arm < ArmCount; arm++)
        {
            // Eight steps of 0.85 make 6.8 radians, a little over a full turn, so the wave nearly
            // closes around the crown.
            float phase = stance.Beat + (arm * 0.85f);
            // Turn takes the axis square to outward, so a positive angle swings a forward-pointing
            // arm away from the middle: outward (1, 0, 0) writes (0, degrees, 0).
            Turn(ArmOutward(arm), ArmRoot(arm), (34 * stance.Gape) + (7 * stance.Swing * MathF.Sin(phase)), into);
            // The tip bends against its root, 26 degrees back for 34 out at a Gape of 1, and
            // swings 1.1 radians later, which curls the arm.
            Turn(ArmOutward(arm), ArmTip(arm), (-26 * stance.Gape) + (16 * stance.Swing * MathF.Sin(phase - 1.1f)), into);
        }

        for (int side = 0; side < 2; side++)
        {
            float phase = stance.Beat + (side * 2.4f);
            Turn(CatcherOutward(side), CatcherRoot(side), (20 * stance.Gape) + (8 * stance.Swing * MathF.Sin(phase)), into);
            Turn(CatcherOutward(side), CatcherTip(side), (-34 * stance.Gape) + (14 * stance.Swing * MathF.Sin(phase - 1.2f)), into);
        }
    }

    /// <summary>Turns an arm away from the middle.</summary>
    private static void Turn(Vector3 outward, SharkJoint joint, float degrees, Span<Vector3> into) =>
        into[(int)joint] = new Vector3(-outward.Y, outward.X, 0) * degrees;
}
