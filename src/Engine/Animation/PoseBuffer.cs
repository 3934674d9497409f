/*
 * Holds two arrays that are sized together, overwritten from another buffer by CopyFrom, or mixed
 * with one by Blend, which relies on both buffers having the same counts.
 */
namespace Vantor;

/// <summary>Poses and values of everything that an animator moves.</summary>
internal sealed class PoseBuffer
{
    public TransformPose[] Poses { get; private set; } = [];

    public float[] Values { get; private set; } = [];

    public void Resize(int poses, int values)
    {
        // Equal counts keep the arrays and their old contents; a change in either count replaces
        // both with zeroed ones.
        if (Poses.Length != poses || Values.Length != values)
        {
            Poses = new TransformPose[poses];
            Values = new float[values];
        }
    }

    public void CopyFrom(PoseBuffer other)
    {
        Resize(other.Poses.Length, other.Values.Length);
        other.Poses.CopyTo(Poses, 0);
        other.Values.CopyTo(Values, 0);
    }

    /// <summary>Moves all towards another buffer; 0 changes nothing, 1 copies it.</summary>
    public void Blend(PoseBuffer to, float part)
    {
        for (int i = 0; i < Poses.Length; i++)
        {
            // Equal poses are left alone, which spares a Lerp that would have nothing to move.
            if (Poses[i] != to.Poses[i])
            {
                Poses[i] = TransformPose.Lerp(Poses[i], to.Poses[i], part);
            }
        }

        for (int i = 0; i < Values.Length; i++)
        {
            Values[i] = Vantor.Blend.Lerp(Values[i], to.Values[i], part);
        }
    }
}
