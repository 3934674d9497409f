/*
 * Models both eyes from the one socket of the right side, mirrored in x for the left. Build makes
 * a ball for each, then adds an upper lid if the detail has teeth and a lower lid if it is fine.
 * Ball and lids are swept in rings around a pole, and the points are added row by row, because
 * clay.Sheet afterwards joins them by their order from the first index on.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Eyeballs with painted irises, and lids that can close over them.</summary>
internal sealed class EyeParts(SharkClay clay)
{
    private readonly EyeForm eyes = clay.Recipe.Eyes;

    public void Build()
    {
        foreach (int side in SharkClay.Sides)
        {
            Vector3 mirror = new(side, 1, 1);
            EyeSocket socket = clay.Socket;
            Eye eye = new(socket.Center * mirror, socket.Outward * mirror, socket.Forward * mirror, socket.Up * mirror, side);
            AddBall(eye);
            if (clay.Detail.Tooth > 0)
            {
                AddUpperLid(eye);
            }

            if (clay.Detail.IsFine)
            {
                AddLowerLid(eye);
            }
        }
    }

    private void AddBall(Eye eye)
    {
        int sides = clay.Detail.Eye;
        // At least two rings, so that even a coarse ball bulges.
        int rings = Math.Max(2, sides / 2);
        JointWeights joints = JointWeights.Single((int)(eye.Side > 0 ? SharkJoint.RightEye : SharkJoint.LeftEye));
        int first = clay.Mesh.Positions.Count;
        for (int ring = 0; ring <= rings; ring++)
        {
            (float away, float towards) = MathF.SinCos(ring * 1.75f / rings);
            // The ball reaches 1.75 radians from its pole, about 100 degrees, a little past its
            // widest ring. The sine would shrink again there and repeat the iris on the back, so
            // the paint stays at the rim, 0.5 from the middle of the field.
            float painted = MathF.Min(1, ring * 1.75f / rings > MathF.PI / 2 ? 1 : away) * 0.5f;
            for (int side = 0; side <= sides; side++)
            {
                (float up, float forward) = MathF.SinCos(side * MathF.Tau / sides);
                // Outward is the pole, so the middle of the paint looks where the eye looks.
                Vector3 normal = (eye.Outward * towards) + (((eye.Forward * forward) + (eye.Up * up)) * away);
                Vector2 paint = SkinLayout.Field(SkinField.Eye, 0.5f - (forward * painted), 0.5f - (up * painted));
                clay.Add(eye.Center + (normal * eyes.Radius), normal, paint, joints, new Finish(1, 1, Color32.White));
            }
        }

        // Rows hold sides + 1 points: the last lies on the first, to close the circle.
        clay.Sheet(first, rings, sides);
    }

    /// <summary>A shell above a plane that slants down to the nose: that makes the look.</summary>
    private void AddUpperLid(Eye eye)
    {
        Vector3 pole = Vector3.Normalize(eye.Up + (eye.Forward * eyes.Slant) - (eye.Outward * 0.05f));
        // A Lid of 0 reaches 0.95 radians down from the pole, a Lid of 1 reaches 2. At 1.1 radii
        // the shell lies outside the lower lid's 1.07, so the two do not coincide where they
        // overlap. It hangs on a lid joint of its own, while the lower lid moves with the snout.
        AddShell(eye, pole, 0.95f + (eyes.Lid * 1.05f), 1.1f, clay.Detail.IsFine ? 6 : 2, eye.Side > 0 ? SharkJoint.RightLid : SharkJoint.LeftLid, -0.35f);
    }

    private void AddLowerLid(Eye eye) =>
        AddShell(eye, Vector3.Normalize(-eye.Up - (eye.Outward * 0.45f)), 1.05f, 1.07f, 4, SharkJoint.Snout, 0.12f);

    private void AddShell(Eye eye, Vector3 pole, float reach, float size, int rings, SharkJoint joint, float paintedBeside)
    {
        int sides = clay.Detail.Eye;
        // The pole must not run along Outward, or the cross product has no direction. Across and
        // other then span the plane square to the pole.
        Vector3 across = Shaping.Unit(Vector3.Cross(pole, eye.Outward));
        Vector3 other = Vector3.Cross(across, pole);
        float angle = clay.Recipe.Body.Wing > 0 ? 1.2f : float.DegreesToRadians(eyes.Angle);
        // The whole shell takes the colour of one spot on the skin beside the eye: a negative
        // offset picks it nearer the back, a positive one nearer the belly. The floor of 0.15
        // keeps it off the middle line.
        Vector2 paint = SkinLayout.Body(eyes.At, MathF.Max(0.15f, angle + paintedBeside));
        int first = clay.Mesh.Positions.Count;

        // The last ring folds in to the eyeball: the lid has an edge with a shadow below.
        for (int ring = 0; ring <= rings + 1; ring++)
        {
            // The extra ring repeats the last angle at the ball's own radius, and its normal looks
            // away from the pole.
            bool isEdge = ring > rings;
            (float away, float towards) = MathF.SinCos(reach * Math.Min(ring, rings) / rings);
            for (int side = 0; side <= sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                Vector3 normal = (pole * towards) + (((across * cos) + (other * sin)) * away);
                clay.Add(
                    eye.Center + (normal * (eyes.Radius * (isEdge ? 1 : size))), isEdge ? -pole : normal, paint,
                    JointWeights.Single((int)joint), Finish.Skin with { Openness = isEdge ? 0.3f : 1, Gloss = 0.4f });
            }
        }

        clay.Sheet(first, rings + 1, sides);
    }

    private readonly record struct Eye(Vector3 Center, Vector3 Outward, Vector3 Forward, Vector3 Up, int Side);
}
