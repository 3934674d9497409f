using System.Diagnostics.CodeAnalysis;

namespace Dorvane.BaseGame;

/// <summary>Tests for references that may be missing or dead.</summary>
/// <remarks>They take any object, since scripts are often known only by an interface; what cannot die is alive.</remarks>
public static class Lifetime
{
    public static bool Alive([NotNullWhen(true)] this object? thing) => thing is not null and not IMortal { IsDead: true };

    /// <summary>The thing itself, or null when it is dead: makes <c>?.</c> and <c>??</c> safe.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class => thing.Alive() ? thing : null;
}
