namespace Vantor;

/// <summary>Marks an object whose colliders move and so begin contacts with triggers. No force acts on it.</summary>
public sealed class Body : Script
{
    public bool UsesGravity { get; set; }

    public bool IsKinematic { get; set; } = true;
}
