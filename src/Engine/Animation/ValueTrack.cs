namespace Vantor;

/// <summary>How one number of a script changes.</summary>
[Authored]
public sealed class ValueTrack
{
    /// <inheritdoc cref="PoseTrack.Path"/>
    public string Path { get; set; } = "";

    /// <summary>The script's class; empty for the object's own "Active".</summary>
    public string Script { get; set; } = "";

    /// <summary>A number, switch or choice, or a part of a vector such as "Size.X".</summary>
    public string Field { get; set; } = "Active";

    public Curve Curve { get; set; } = new();
}
