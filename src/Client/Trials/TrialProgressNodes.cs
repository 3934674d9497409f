namespace ZOLT;

/// <summary>Whether a level has been won.</summary>
[Authored]
public sealed class TrialProgressLevelNode : IEquatable<TrialProgressLevelNode>
{
    public required string Section { get; init; }

    public required string Level { get; init; }

    public bool IsCompleted { get; set; }

    public static bool operator ==(TrialProgressLevelNode? a, TrialProgressLevelNode? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(TrialProgressLevelNode? a, TrialProgressLevelNode? b) => !(a == b);

    /// <summary>The same level, whatever became of it.</summary>
    public bool Equals(TrialProgressLevelNode? other) => other is not null && Section == other.Section && Level == other.Level;

    public override bool Equals(object? obj) => Equals(obj as TrialProgressLevelNode);

    public override int GetHashCode() => HashCode.Combine(Section, Level);
}

/// <summary>What the player has seen and taken of a section.</summary>
[Authored]
public sealed class TrialProgressSectionNode
{
    public required string Section { get; init; }

    public bool IsClaimed { get; set; }

    /// <summary>The section has been introduced, or the player has won there.</summary>
    public bool IsIntroTriggered { get; set; }
}
