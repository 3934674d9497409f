using System.Numerics;

namespace Vantor;

/// <summary>A track's poses at the game's own pace, so that playing only mixes two neighbours.</summary>
internal sealed class BakedTrack
{
    private const float Rate = 30;

    private readonly Vector3[]? positions;
    private readonly Quaternion[]? rotations;
    private readonly Vector3[]? scales;
    private readonly int last;

    public BakedTrack(PoseTrack track, float length, bool loops)
    {
        last = Math.Max(1, (int)MathF.Ceiling(length * Rate));
        positions = Bake(track.Move);
        rotations = Bake(track.Turn)?.Select(Angles.ToRotation).ToArray();
        scales = Bake(track.Size);

        Vector3[]? Bake(List<Vector4> keys)
        {
            if (keys.Count == 0)
            {
                return null;
            }

            Curve x = Row(keys, static k => k.Y);
            Curve y = Row(keys, static k => k.Z);
            Curve z = Row(keys, static k => k.W);
            return [.. Enumerable.Range(0, last + 1).Select(i => At(length * i / last, i == last))
                .Select(time => new Vector3(x.At(time), y.At(time), z.At(time)))];
        }

        // A looping curve's end is its beginning.
        float At(float time, bool isEnd) => isEnd && loops ? 0 : time;

        Curve Row(List<Vector4> keys, Func<Vector4, float> part)
        {
            var row = new Curve { Loops = loops && keys.Count > 1 };
            row.Points.AddRange(keys.Select(k => new Vector2(k.X, part(k))));
            return row;
        }
    }

    /// <summary>Puts the track's parts of a pose in place of a resting one's.</summary>
    /// <param name="fraction">0 to 1 of the clip's length.</param>
    public void Read(float fraction, ref TransformPose pose)
    {
        float place = fraction * last;
        int from = Math.Min((int)place, last - 1);
        float part = place - from;
        pose = new TransformPose(
            positions is null ? pose.Position : Vector3.Lerp(positions[from], positions[from + 1], part),
            rotations is null ? pose.Rotation : Quaternion.Lerp(rotations[from], rotations[from + 1], part),
            scales is null ? pose.Scale : Vector3.Lerp(scales[from], scales[from + 1], part));
    }
}
