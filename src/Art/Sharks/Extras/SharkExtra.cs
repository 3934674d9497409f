using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Something that grows on a few species only.</summary>
[Authored]
public abstract class SharkExtra
{
    internal abstract void Build(SharkClay clay);
}
