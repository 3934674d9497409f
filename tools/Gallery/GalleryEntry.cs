using Vantor;
using ZOLT.Art.Icons;

namespace ZOLT.Gallery;

/// <summary>
/// Something to look at and to try. Every class of this kind is found by itself: put yours into a folder of its feature.
/// </summary>
/// <remarks>Each entry is also a test: it runs for a moment, a played one until it has shown, and is drawn.</remarks>
public abstract class GalleryEntry
{
    static GalleryEntry() => GameIcons.AddDrawn();

    /// <summary>What one types to open it, such as "village-night".</summary>
    public abstract string Name { get; }

    /// <summary>One line for the list.</summary>
    public abstract string Summary { get; }

    /// <summary>Builds the scene in an empty engine.</summary>
    public abstract void Open(GameEngine engine);
}
