using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Records that share a file with others, by the path that each would have alone.</summary>
internal sealed class DataGroups(AssetLibrary library)
{
    private Dictionary<string, (string File, YamlNode Record)>? records;

    public IEnumerable<string> Paths => Records.Keys;

    private Dictionary<string, (string File, YamlNode Record)> Records => records ??= Index();

    public void Forget() => records = null;

    public bool TryFind(string path, out (string File, YamlNode Record) record) => Records.TryGetValue(path, out record);

    private Dictionary<string, (string File, YamlNode Record)> Index()
    {
        Dictionary<string, (string File, YamlNode Record)> found = new(StringComparer.Ordinal);
        foreach ((string file, byte[] bytes) in library.Groups)
        {
            var context = new ReadContext(file, library);
            if (YamlFile.Parse(bytes, context) is YamlMappingNode group)
            {
                foreach ((YamlNode name, YamlNode record) in group.Children)
                {
                    // Names with a leading dot hold blocks for others to merge.
                    if (!name.ToString().StartsWith('.') && !found.TryAdd(context.Resolve($"./{name}{AssetPaths.Data}"), (file, record)))
                    {
                        context.Report(name, $"there are two records \"{name}\" in this folder");
                    }
                }
            }
            else if (context.Faults.Count == 0)
            {
                context.Report(YamlDotNet.Core.Mark.Empty, "names with records are expected");
            }

            library.Report(context.Faults);
        }

        return found;
    }
}
