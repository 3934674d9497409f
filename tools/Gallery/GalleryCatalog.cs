/*
 * Creates one instance of each concrete entry class of this assembly, once, on first use, in
 * ordinal order of name. Find matches case and gives null when nothing fits.
 */
using System.Reflection;

namespace ZOLT.Gallery;

/// <summary>All entries of the gallery, by name.</summary>
public static class GalleryCatalog
{
    /// <summary>
    /// An entry class needs a public constructor without parameters, or creating the list throws.
    /// </summary>
    public static IReadOnlyList<GalleryEntry> Entries { get; } =
    [
        .. Assembly.GetExecutingAssembly().GetTypes()
            .Where(type => type.IsSubclassOf(typeof(GalleryEntry)) && !type.IsAbstract)
            .Select(type => (GalleryEntry)Activator.CreateInstance(type)!)
            .OrderBy(entry => entry.Name, StringComparer.Ordinal),
    ];

    public static GalleryEntry? Find(string name) => Entries.FirstOrDefault(entry => entry.Name == name);
}
