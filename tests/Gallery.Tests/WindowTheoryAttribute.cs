/*
 * Takes its Skip from a new WindowFactAttribute, so both follow one rule.
 */
namespace ZOLT.Gallery.Tests;

/// <inheritdoc cref="WindowFactAttribute"/>
public sealed class WindowTheoryAttribute : TheoryAttribute
{
    public WindowTheoryAttribute() => Skip = new WindowFactAttribute().Skip;
}
