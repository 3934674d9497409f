using System.Runtime.CompilerServices;
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Reads a file's text into nodes that know their lines.</summary>
internal static class YamlFile
{
    private const string MergeKey = "<<";

    /// <summary>A source that keeps its bytes has them parsed once, for all the games that it serves. Nobody changes the nodes.</summary>
    private static readonly ConditionalWeakTable<byte[], YamlNode> Parsed = [];

    /// <summary>The file's one document, or null after reporting why there is none.</summary>
    public static YamlNode? Parse(byte[] bytes, ReadContext context)
    {
        if (Parsed.TryGetValue(bytes, out YamlNode? known))
        {
            return known;
        }

        var stream = new YamlStream();
        try
        {
            using var reader = new StreamReader(new MemoryStream(bytes));
            stream.Load(reader);
        }
        catch (YamlException fault)
        {
            context.Report(fault.Start, fault.Message);
            return null;
        }

        if (stream.Documents.Count != 1)
        {
            context.Report(Mark.Empty, stream.Documents.Count == 0 ? "the file is empty" : "a file holds one document");
            return null;
        }

        YamlNode root = stream.Documents[0].RootNode;
        Merge(root, []);
        Parsed.TryAdd(bytes, root);
        return root;
    }

    /// <summary>Puts the members of anchored blocks where "&lt;&lt;" asks for them; members given beside it win.</summary>
    private static void Merge(YamlNode node, HashSet<YamlNode> done)
    {
        if (node is YamlScalarNode || !done.Add(node))
        {
            return;
        }

        foreach (YamlNode child in node is YamlMappingNode map ? [.. map.Children.Values] : ((YamlSequenceNode)node).Children)
        {
            Merge(child, done);
        }

        if (node is YamlMappingNode target && target.Children.Remove(MergeKey, out YamlNode? merged))
        {
            foreach (YamlNode block in merged is YamlSequenceNode several ? several.Children : [merged])
            {
                foreach ((YamlNode key, YamlNode value) in ((YamlMappingNode)block).Children)
                {
                    target.Children.TryAdd(key, value);
                }
            }
        }
    }
}
