using System.Reflection;
using System.Text;

namespace Vantor;

/// <summary>Takes the font files out of the package that carries them.</summary>
internal static class InterLetters
{
    public static FontFile Load(string name)
    {
        using Stream package = typeof(InterLetters).Assembly.GetManifestResourceStream("inter")
            ?? throw new InvalidOperationException("The engine was built without its letters.");
        var bytes = new byte[package.Length];
        package.ReadExactly(bytes);
        using Stream files = Assembly.Load(bytes).GetManifestResourceStream("!AvaloniaResources")
            ?? throw new InvalidOperationException("The package of letters holds no files.");

        // An index comes first: its length, a version, and name, offset and size of every file.
        using var reader = new BinaryReader(files, Encoding.UTF8);
        int indexLength = reader.ReadInt32();
        reader.ReadInt32();
        for (int count = reader.ReadInt32(); count > 0; count--)
        {
            string path = reader.ReadString();
            int offset = reader.ReadInt32();
            int size = reader.ReadInt32();
            if (path.EndsWith("/" + name + ".ttf", StringComparison.Ordinal))
            {
                files.Position = 4 + indexLength + offset;
                return new FontFile(reader.ReadBytes(size));
            }
        }

        throw new InvalidOperationException($"The package of letters has no {name}.");
    }
}
