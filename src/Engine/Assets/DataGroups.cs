/*
 * Finds data records written together in one group file, under the paths they would have as files
 * of their own. Paths and Find go through the library's sources in order and ask In for the
 * records of each. In reads a source's group files on first demand and keeps the result in known
 * until Forget drops it. Records stay YAML nodes here, beside the name of their file.
 */
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Records that share a file with others, by the path that each would have alone.</summary>
internal sealed class DataGroups(AssetLibrary library)
{
    private readonly Dictionary<IContentSource, Dictionary<string, GroupedRecord>> known = [];

    public IEnumerable<string> Paths => library.Sources.SelectMany(source => In(source).Keys);

    public void Forget(IContentSource source) => known.Remove(source);

    /// <summary>
    /// An earlier source hides a record of the same path in a later one.
    /// </summary>
    public GroupedRecord? Find(string path)
    {
        foreach (IContentSource source in library.Sources)
        {
            if (In(source).TryGetValue(path, out GroupedRecord? record))
            {
                return record;
            }
        }

        return null;
    }

    private Dictionary<string, GroupedRecord> In(IContentSource source)
    {
        if (!known.TryGetValue(source, out Dictionary<string, GroupedRecord>? records))
        {
            records = new(StringComparer.Ordinal);
            known.Add(source, records);
            foreach (string file in source.Paths.Where(static p => p.EndsWith(AssetPaths.DataGroup, StringComparison.Ordinal)))
            {
                Read(file, source.Read(file)!, records);
            }
        }

        return records;
    }

    private void Read(string file, byte[] bytes, Dictionary<string, GroupedRecord> into)
    {
        var context = new ReadContext(file, library);
        if (YamlFile.Parse(bytes, context) is YamlMappingNode group)
        {
            // A record "rock" in a group file of the folder "items" gets the path "items/rock"
            // plus the ending for data.
            foreach ((YamlNode name, YamlNode record) in group.Children)
            {
                // Names with a leading dot hold blocks for others to merge.
                if (!name.ToString().StartsWith('.')
                    && !into.TryAdd(context.Resolve($"./{name}{AssetPaths.Data}"), new GroupedRecord(file, record)))
                {
                    // TryAdd has kept the first record, also when the second stands in another
                    // group file of the same folder.
                    context.Report(name, $"there are two records \"{name}\" in this folder");
                }
            }
        }
        else if (context.Faults.Count == 0)
        {
            // Reported only if parsing found no fault, so that a broken file is not blamed twice.
            context.Report(YamlDotNet.Core.Mark.Empty, "names with records are expected");
        }

        library.Report(context.Faults);
    }
}

internal sealed record GroupedRecord(string File, YamlNode Node);
