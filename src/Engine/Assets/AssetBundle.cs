using System.IO.Compression;
using System.IO.Hashing;

namespace Vantor;

/// <summary>Content files packed into one. While it is open, its files can be loaded like all others.</summary>
public sealed class AssetBundle : Asset, IContentSource
{
    private readonly AssetLibrary library;
    private readonly ZipArchive archive;
    private readonly Dictionary<string, ZipArchiveEntry> entries;

    private AssetBundle(AssetLibrary library, string name, byte[] bytes)
    {
        this.library = library;
        Name = name;
        archive = new ZipArchive(new MemoryStream(bytes));
        entries = archive.Entries.ToDictionary(static e => e.FullName, StringComparer.Ordinal);
        library.AddSource(this);
    }

    public IEnumerable<string> Paths => entries.Keys;

    /// <summary>Packs files of a source. The same files always make the same bundle.</summary>
    public static void Write(Stream into, IContentSource source, IEnumerable<string> paths)
    {
        using var archive = new ZipArchive(into, ZipArchiveMode.Create, leaveOpen: true);
        foreach (string path in paths.Order(StringComparer.Ordinal))
        {
            ZipArchiveEntry entry = archive.CreateEntry(path);
            entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using Stream stream = entry.Open();
            stream.Write(source.Read(path) ?? throw new FileNotFoundException("There is nothing to pack.", path));
        }
    }

    /// <summary>One file of a bundle that no library has opened; null when either is missing.</summary>
    /// <exception cref="InvalidDataException">The bundle is damaged.</exception>
    public static byte[]? ReadFile(string bundle, string path)
    {
        if (!File.Exists(bundle))
        {
            return null;
        }

        using ZipArchive archive = ZipFile.OpenRead(bundle);
        return archive.GetEntry(path) is { } entry ? Read(entry) : null;
    }

    /// <summary>
    /// An asset by its file's name, with or without ending; null when the bundle lacks it or it is of another type.
    /// </summary>
    public T? Load<T>(string fileName)
        where T : class => (T?)Load(fileName, typeof(T));

    /// <inheritdoc cref="Load{T}"/>
    public object? Load(string fileName, Type type) =>
        entries.Keys.Where(path => Path.GetFileName(path) == fileName || AssetPaths.NameOf(path) == fileName)
            .Select(path => library.LoadFromSources(path, type)).FirstOrDefault(static a => a is not null);

    /// <summary>Takes the files away; assets that were loaded from them end too, or stay.</summary>
    public void Close(bool unloadAssets)
    {
        if (unloadAssets)
        {
            foreach (string path in entries.Keys)
            {
                library.Unload(path);
            }
        }

        library.RemoveSource(this);
        archive.Dispose();
        MarkUnloaded();
    }

    public bool Has(string path) => entries.ContainsKey(path);

    public byte[]? Read(string path) => entries.TryGetValue(path, out ZipArchiveEntry? entry) ? Read(entry) : null;

    private static byte[] Read(ZipArchiveEntry entry)
    {
        byte[] bytes = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Null, with the reason in the log, when the file is missing, damaged or not the one that was meant.</summary>
    internal static AssetBundle? Open(AssetLibrary library, string file, byte[]? bytes, uint? checksum)
    {
        GameLog log = library.Engine.Log;
        if (bytes is null)
        {
            log.Warning($"There is no bundle \"{file}\".");
        }
        else if (checksum is { } expected && Crc32.HashToUInt32(bytes) != expected)
        {
            log.Error($"The bundle \"{file}\" is damaged: its checksum differs.");
        }
        else
        {
            try
            {
                return new AssetBundle(library, Path.GetFileNameWithoutExtension(file), bytes);
            }
            catch (InvalidDataException damage)
            {
                log.Failure(damage, $"The bundle \"{file}\"");
            }
        }

        return null;
    }
}
