using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Puts things on a stage, which lies far from the world's middle.</summary>
public static class StageProps
{
    /// <summary>A copy below a parent, at a place and a turn that count in the world.</summary>
    public static SceneObject CopyAt(this Template template, SceneObject parent, Vector3 place, Quaternion? turn = null) => template.Copy(
        parent, parent.Transform.PointToLocal(place), Quaternion.Conjugate(parent.Transform.Rotation) * (turn ?? Quaternion.Identity));
}
