/*
 * Builds a skeleton from a species' recipe and body surface, then works out which joints pull each
 * piece of skin. Of places the bones and the bends along the spine, or leaves both to SquidRig
 * when the recipe has arms. OnTrunk reads the same bends to share a station of the trunk among
 * neighbouring joints, so the skin folds where the bones turn. With can then mix a further joint
 * into such weights, and both end in Strongest, which keeps four joints and scales them to a sum
 * of 1.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Where a species' joints rest, and how its skin follows them.</summary>
public sealed class SharkRig
{
    internal const string Trunk = "ROOT/BODYW/Body01";
    internal const string Snout = Mouth + "/Upper Mouth";
    private const string Mouth = Trunk + "/Head/Mouth_All";
    private const string Eyes = Snout + "/Eye_All";
    private const string Rear = Trunk + "/Body02/Body03/Body04";

    /// <summary>
    /// Runs from nose to tail, so Head comes before Body although Body is its parent in the
    /// skeleton.
    /// </summary>
    private static readonly SharkJoint[] SharkSpine =
        [SharkJoint.Head, SharkJoint.Body, SharkJoint.Body2, SharkJoint.Body3, SharkJoint.Body4, SharkJoint.Tail1, SharkJoint.Tail2, SharkJoint.Tail3];

    /// <summary>
    /// Needs one entry more than bends: bend i lies between spine[i] and spine[i + 1].
    /// </summary>
    private readonly SharkJoint[] spine;

    /// <summary>Stations at which one joint of the spine hands over to the next.</summary>
    private readonly float[] bends;

    internal SharkRig(IReadOnlyList<SharkBone> bones, SharkJoint[] spine, float[] bends)
    {
        Bones = bones;
        this.spine = spine;
        this.bends = bends;
    }

    internal static SharkRig Of(SharkRecipe recipe, BodySurface surface, Vector3 eye)
    {
        if (recipe.Arms is not null)
        {
            return SquidRig.Of(surface, eye);
        }

        // Reach of the upper lobe behind the tail root, at least 0.12. An Up of 0.29 at 58 degrees
        // gives about 0.154, which puts the last two bends at 0.985 and 1.077. Bends must ascend,
        // because OnTrunk takes its blend widths from the gaps between them.
        float tail = MathF.Max(0.12f, recipe.Tail.Up * MathF.Cos(float.DegreesToRadians(recipe.Tail.Angle)));
        float[] bends = [0.3f, 0.5f, 0.62f, 0.74f, 0.86f, 0.97f + (tail * 0.1f), 1 + (tail * 0.5f)];
        Vector3 hinge = surface.Hinge;
        float lip = float.Lerp(recipe.Mouth.From, recipe.Mouth.To, 0.45f);
        Vector3 mouth = surface.At(lip, surface.LipAngle(lip)) with { X = 0 };
        float fin = recipe.Dorsal.At + (recipe.Dorsal.Base * 0.5f);
        Vector3 root = surface.At(recipe.Pectoral.At + (recipe.Pectoral.Base * 0.4f), float.DegreesToRadians(recipe.Pectoral.Around));
        float hang = float.DegreesToRadians(recipe.Pectoral.Hang);
        // Rests half the fin's height out from the root, not at its very end. With Hang 0, Height
        // 0.2 and Sweep 0.6 it lies 0.1 to the side and 0.03 towards the tail, which is negative
        // Z.
        Vector3 finTip = root + (new Vector3(MathF.Cos(hang), -MathF.Sin(hang), -recipe.Pectoral.Sweep * 0.5f) * (recipe.Pectoral.Height * 0.5f));
        return new SharkRig(
            [
                new(SharkJoint.Body, Trunk, Vector3.Zero),
                new(SharkJoint.Head, Trunk + "/Head", OnSpine(0)),
                new(null, Mouth, mouth),
                new(SharkJoint.Snout, Snout, hinge),
                new(null, Eyes, eye with { X = 0 }),
                new(null, Eyes + "/Eye_R", eye),
                new(SharkJoint.RightEye, Eyes + "/Eye_R/Eyeball_R", eye),
                new(SharkJoint.RightLid, Eyes + "/Eye_R/Lid_R", eye),
                new(null, Eyes + "/Eye_L", Mirrored(eye)),
                new(SharkJoint.LeftEye, Eyes + "/Eye_L/Eyeball_L", Mirrored(eye)),
                new(SharkJoint.LeftLid, Eyes + "/Eye_L/Lid_L", Mirrored(eye)),
                new(SharkJoint.Jaw, Mouth + "/Lower Mouth", hinge),
                new(SharkJoint.Tongue, Mouth + "/Lower Mouth/Tongue", Vector3.Lerp(hinge, mouth, 0.25f)),
                new(SharkJoint.DorsalFin, Trunk + "/fin_Dorsal _01", new Vector3(0, surface.Top(fin), BodySurface.Origin - fin)),
                new(SharkJoint.RightFin, Trunk + "/fin_R_01", root),
                new(SharkJoint.RightFinTip, Trunk + "/fin_R_01/fin_R_02", finTip),
                new(SharkJoint.LeftFin, Trunk + "/fin_L_01", Mirrored(root)),
                new(SharkJoint.LeftFinTip, Trunk + "/fin_L_01/fin_L_02", Mirrored(finTip)),
                new(SharkJoint.Body2, Trunk + "/Body02", OnSpine(1)),
                new(SharkJoint.Body3, Trunk + "/Body02/Body03", OnSpine(2)),
                new(SharkJoint.Body4, Rear, OnSpine(3)),
                new(SharkJoint.Tail1, Rear + "/Tail01", OnSpine(4)),
                new(SharkJoint.Tail2, Rear + "/Tail01/Tail02", OnSpine(5)),
                new(SharkJoint.Tail3, Rear + "/Tail01/Tail02/Tail03", OnSpine(6)),
                .. recipe.Extras.SelectMany(extra => extra.Bones(recipe, surface)),
            ],
            SharkSpine, bends);

        // Bends past 1 lie behind the tail root, so their height stays that of station 1 while Z
        // runs on into the tail fin.
        Vector3 OnSpine(int bend) => new(0, surface.Middle(MathF.Min(bends[bend], 1)), BodySurface.Origin - bends[bend]);
    }

    /// <summary>Parents before children; places are those of the resting model, as shares of its length.</summary>
    public IReadOnlyList<SharkBone> Bones { get; }

    /// <summary>Of the joints that skin can hang on: their numbers run from 0.</summary>
    public int JointCount => Bones.Max(static bone => (int?)bone.Joint ?? 0) + 1;

    /// <summary>How the trunk's skin at a station follows the spine.</summary>
    internal JointWeights OnTrunk(float station)
    {
        Span<float> shares = stackalloc float[spine.Length];
        float left = 1;
        for (int i = 0; i < bends.Length; i++)
        {
            // Half the length of the blend. The first bend has no predecessor and takes a fixed
            // 0.09, so Head fades into Body from 0.21 to 0.39.
            float width = i == 0 ? 0.09f : (bends[i] - bends[i - 1]) * 0.8f;
            // Neighbouring blends overlap, and the limit keeps a later one from claiming more than
            // is left, which would make a share negative.
            float behind = MathF.Min(left, Blend.Step(bends[i] - width, bends[i] + width, station));
            shares[i] = left - behind;
            left = behind;
        }

        // The last joint takes the remainder, so the shares add up to 1.
        shares[^1] = left;
        return Strongest(shares, i => (int)spine[i]);
    }

    /// <summary>Mixes a further joint into what a vertex follows already.</summary>
    internal static JointWeights With(JointWeights weights, SharkJoint joint, float share)
    {
        if (share <= 0)
        {
            return weights;
        }

        if (share >= 1)
        {
            return JointWeights.Single((int)joint);
        }

        Span<float> shares = stackalloc float[SkinnedMeshRenderer.MaxJoints];
        // Adds instead of assigning because slots can repeat a joint: skin wholly on Head has Head
        // in all four, with weights 1, 0, 0 and 0, and assigning would wipe out the 1.
        shares[weights.Joint0] += weights.Weights.X * (1 - share);
        shares[weights.Joint1] += weights.Weights.Y * (1 - share);
        shares[weights.Joint2] += weights.Weights.Z * (1 - share);
        shares[weights.Joint3] += weights.Weights.W * (1 - share);
        shares[(int)joint] += share;
        return Strongest(shares, static i => i);
    }

    internal static Vector3 Mirrored(Vector3 place) => place with { X = -place.X };

    /// <summary>
    /// Empties shares as it picks, so callers can't use them afterwards. At least one share must be
    /// above 0, or the division by the sum has no meaning. Once only zeros remain, index 0 is
    /// picked again with weight 0.
    /// </summary>
    private static JointWeights Strongest(Span<float> shares, Func<int, int> jointOf)
    {
        Span<int> joints = stackalloc int[4];
        Span<float> weights = stackalloc float[4];
        float sum = 0;
        for (int slot = 0; slot < 4; slot++)
        {
            int best = 0;
            for (int i = 1; i < shares.Length; i++)
            {
                best = shares[i] > shares[best] ? i : best;
            }

            (joints[slot], weights[slot]) = (jointOf(best), shares[best]);
            // Dropping a fifth joint leaves less than 1, so the four kept are divided by their own
            // sum.
            sum += shares[best];
            shares[best] = 0;
        }

        return new((byte)joints[0], (byte)joints[1], (byte)joints[2], (byte)joints[3],
            new Vector4(weights[0], weights[1], weights[2], weights[3]) / sum);
    }
}

/// <summary>One object of the skeleton.</summary>
/// <param name="Joint">Null where no skin hangs on it: it only has to be found by its name.</param>
/// <param name="Path">From the model's top.</param>
public sealed record SharkBone(SharkJoint? Joint, string Path, Vector3 Place);
