/*
 * Sets teeth along the lips on both sides of both jaws. Build spreads them from the front of the
 * mouth (0) to its corner (1), AddTooth turns each place into a root, direction and size, and
 * AddBlade adds the vertices and triangles. The clay's detail limits the number of teeth, their
 * sides and the second row.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Two rows of teeth in each jaw.</summary>
internal sealed class Teeth(SharkClay clay)
{
    private readonly MouthForm mouth = clay.Recipe.Mouth;

    /// <summary>Out of the mouth at a part of the way from its front to a corner.</summary>
    public static Vector3 OutOfMouth(float way, int side) =>
        Vector3.Normalize(new Vector3(side * (0.35f + (way * 0.6f)), 0, (1 - way) * 0.8f));

    public void Build()
    {
        if (mouth.ToothLength <= 0)
        {
            return;
        }

        // Crowd detail allows no teeth, so the loops add nothing and AddBlade is not asked for a
        // blade of zero sides.
        int count = Math.Min(mouth.ToothCount, clay.Detail.Teeth);
        int rows = clay.Detail.IsFine && mouth.Teeth == ToothShape.Triangle ? 2 : 1;
        foreach (int side in SharkClay.Sides)
        {
            for (int row = 0; row < rows; row++)
            {
                for (int i = 0; i < count; i++)
                {
                    // The second row is shifted by 0.4 of a step, so its teeth show in the gaps of
                    // the first.
                    float way = (i + 0.25f + (row * 0.4f)) / (count + 0.1f);
                    // Keeps crowded rows out of the corner: in a second row of 23, the last tooth
                    // lies at 22.65 / 23.1 = 0.981 and is left out.
                    if (way < 0.98f)
                    {
                        AddTooth(side, row, i, way, isUpper: true);
                        AddTooth(side, row, i, way, isUpper: false);
                    }
                }
            }
        }
    }

    private void AddTooth(int side, int row, int index, float way, bool isUpper)
    {
        // Denser in front, where they are seen.
        float station = mouth.From + ((mouth.To - mouth.From) * MathF.Pow(way, 1.33f) * 0.96f);
        // The lip is measured on one side; turning x around gives the other.
        Vector3 mirror = new(side, 1, 1);
        Vector3 lip = LipAt(station) * mirror;
        // The lip's direction comes from a second point slightly further back, held at the corner
        // so it does not leave the mouth.
        Vector3 along = Shaping.Unit((LipAt(MathF.Min(mouth.To, station + 0.004f)) * mirror) - lip);
        Vector3 outward = OutOfMouth(way, side);

        // Teeth shrink towards the corner: halfway along, the factor is about 0.84. Coarse models
        // get teeth 1.35 times as long, as they have fewer of them.
        float length = mouth.ToothLength * (isUpper ? 1 : 0.78f) * float.Lerp(1.05f, 0.42f, MathF.Pow(way, 1.6f))
            * (row == 0 ? 1 : 0.62f) * (clay.Detail.IsFine ? 1 : 1.35f) * BladeSize(index);
        // The switch binds tighter than the multiplication, so it gives a share of the length. The
        // result is half the tooth's width, as AddBlade measures from the middle.
        float width = length * (1 + (0.12f * MathF.Sin(index * 7))) * mouth.Teeth switch
        {
            ToothShape.Needle => 0.2f,
            ToothShape.Blade => index == 0 ? 0.34f : 0.5f,
            ToothShape.Peg => 0.42f,
            _ => 0.46f,
        };
        Vector3 direction = Shaping.Unit(
            new Vector3(0, isUpper ? -1 : 1, -0.1f) + (outward * (mouth.Teeth == ToothShape.Needle ? 0.3f : 0.1f)));
        // Lower teeth stand further in than upper ones, so they pass behind them when the jaw
        // shuts. Upper roots are also drawn back up into the gum.
        Vector3 root = lip - (outward * (0.004f + (row * 0.008f) + (length * (isUpper ? 0.1f : 0.34f))))
            - (direction * (length * (isUpper ? 0.18f : 0.02f)));
        // Upper teeth share the trunk's and snout's weights at their station, to move with the lip
        // above them; lower teeth follow the jaw alone.
        JointWeights joints = isUpper
            ? SharkRig.With(clay.Rig.OnTrunk(station), SharkJoint.Snout, BodyShell.SnoutShare(mouth, station))
            : JointWeights.Single((int)SharkJoint.Jaw);
        // The width must be square to the tooth's direction, or the blade would come out sheared.
        AddBlade(root, direction, Shaping.Unit(along - (direction * Vector3.Dot(along, direction))), outward, length * 1.12f, width, joints);
    }

    /// <summary>
    /// Both sides start at index 0, so the largest blades make a pair in the middle.
    /// </summary>
    private float BladeSize(int index) => mouth.Teeth != ToothShape.Blade ? 1 : index switch
    {
        0 => 2.3f,
        1 => 1.25f,
        _ => 0.6f,
    };

    private Vector3 LipAt(float station) => clay.Surface.At(station, clay.Surface.LipAngle(station));

    /// <summary>Flat, with a round front, bent a little inwards.</summary>
    private void AddBlade(Vector3 root, Vector3 direction, Vector3 across, Vector3 outward, float length, float width, JointWeights joints)
    {
        int sides = clay.Detail.Tooth;
        // Without the second ring a tooth is a plain pyramid from root to tip.
        ReadOnlySpan<float> heights = clay.Detail.IsFine ? [0, 0.55f] : [0];
        int first = clay.Mesh.Positions.Count;
        foreach (float height in heights)
        {
            float size = MathF.Pow(1 - height, 0.75f);
            for (int side = 0; side < sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                // The inward bend grows with the square of the height: about 0.036 of the length
                // at 0.55, and 0.12 at the tip, which is placed to match.
                Vector3 place = root + (direction * (length * height)) + (across * (cos * width * size))
                    + (outward * ((sin * width * 0.45f * size) - (length * 0.12f * height * height)));
                clay.Add(place, (across * (cos * 0.6f)) + (outward * sin) + (direction * 0.25f), SkinLayout.Tooth(height), joints, Finish.Wet);
            }
        }

        int tip = clay.Add(root + (direction * length) - (outward * (length * 0.12f)), direction, SkinLayout.Tooth(1), joints, Finish.Wet);
        for (int ring = 0; ring < heights.Length; ring++)
        {
            for (int side = 0; side < sides; side++)
            {
                int a = first + (ring * sides) + side;
                // Rings have no doubled seam vertex, so the last side wraps to the first: with
                // five sides, side 4 joins vertices 4 and 0.
                int b = first + (ring * sides) + ((side + 1) % sides);
                if (ring == heights.Length - 1)
                {
                    clay.Triangle(a, b, tip);
                }
                else
                {
                    clay.Quad(a, b, b + sides, a + sides);
                }
            }
        }
    }
}
