namespace ZOLT.Art.Sharks;

/// <summary>Something that grows on a few species only.</summary>
[Authored]
public abstract class SharkExtra
{
    /// <summary>How far it stands out before the nose, in body lengths.</summary>
    internal virtual float Ahead => 0;

    /// <summary>Paths of the first joints of what hangs soft from the body: each has the next one below it.</summary>
    public virtual IReadOnlyList<string> SoftChains => [];

    /// <summary>Joints that only this extra needs.</summary>
    internal virtual IEnumerable<SharkBone> Bones(SharkRecipe recipe, BodySurface surface) => [];

    internal abstract void Build(SharkClay clay);
}
