namespace Vantor;

/// <summary>A place that files come from: a folder, an opened bundle.</summary>
public interface IContentSource
{
    /// <summary>All files, with "/" between folders.</summary>
    IEnumerable<string> Paths { get; }

    bool Has(string path);

    /// <summary>The whole file, or null when it is not here.</summary>
    byte[]? Read(string path);
}
