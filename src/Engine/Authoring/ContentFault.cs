namespace Vantor;

/// <summary>Something wrong in a content file, with its place.</summary>
/// <param name="IsFatal">The file cannot be used. Otherwise only a reference leads nowhere and reads as absent.</param>
public sealed record ContentFault(string File, int Line, int Column, string Field, string Message, bool IsFatal = true)
{
    public override string ToString() => Field.Length == 0
        ? $"{File}({Line},{Column}): {Message}"
        : $"{File}({Line},{Column}): {Field}: {Message}";
}
