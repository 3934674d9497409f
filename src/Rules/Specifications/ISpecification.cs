namespace ZOLT;

/// <summary>A rule that pages and handlers ask alike, so that a page offers what a handler accepts.</summary>
public interface ISpecification<in T>
{
    bool IsSatisfiedBy(T candidate);
}

/// <summary>Both rules hold. The second is asked only when the first one does.</summary>
public sealed class AddSpecification<T>(ISpecification<T> left, ISpecification<T> right) : ISpecification<T>
{
    public bool IsSatisfiedBy(T candidate) => left.IsSatisfiedBy(candidate) && right.IsSatisfiedBy(candidate);
}

/// <summary>One of the rules holds. The second is asked only when the first one does not.</summary>
public sealed class OrSpecification<T>(ISpecification<T> left, ISpecification<T> right) : ISpecification<T>
{
    public bool IsSatisfiedBy(T candidate) => left.IsSatisfiedBy(candidate) || right.IsSatisfiedBy(candidate);
}

public sealed class NotSpecification<T>(ISpecification<T> wrapped) : ISpecification<T>
{
    public bool IsSatisfiedBy(T candidate) => !wrapped.IsSatisfiedBy(candidate);
}
