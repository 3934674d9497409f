using System.Numerics;

namespace Vantor;

/// <summary>How one object moves. Each key is a time and three numbers; what has no keys keeps its resting pose.</summary>
[Authored]
public sealed class PoseTrack
{
    /// <summary>From the animator's object; empty for the object itself.</summary>
    public string Path { get; set; } = "";

    public List<Vector4> Move { get; } = [];

    /// <summary>Degrees.</summary>
    public List<Vector4> Turn { get; } = [];

    public List<Vector4> Size { get; } = [];
}
