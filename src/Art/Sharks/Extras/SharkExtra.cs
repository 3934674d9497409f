namespace ZOLT.Art.Sharks;

/// <summary>Something that grows on a few species only.</summary>
[Authored]
public abstract class SharkExtra
{
    /// <summary>How far it stands out before the nose, in body lengths.</summary>
    internal virtual float Ahead => 0;

    internal abstract void Build(SharkClay clay);
}
