/*
 * Converts YAML nodes to objects of a requested .NET type. Read handles null first, then lets
 * ValueKinds choose the way; lists and maps call Read again for their elements, while records and
 * tree paths go to RecordReader and TreeReferences. Input of the wrong shape is reported to the
 * context and gives null, but a type that files cannot set throws.
 */
using System.Collections;
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Turns what stands in a file into the value that a field asks for.</summary>
internal static class ValueReader
{
    /// <summary>
    /// Reads a value. Faults are reported and give null. A record that the field holds already is taken as the beginning:
    /// what the file leaves out keeps its value.
    /// </summary>
    public static object? Read(YamlNode node, Type type, ReadContext context, object? present = null)
    {
        // Only bare, untagged words count as null: ~ gives null, while "~" in quotes goes on to be
        // read. For a string field even the bare word goes on.
        if (node is YamlScalarNode { Value: null or "" or "~" or "null", Style: ScalarStyle.Plain, Tag.IsEmpty: true } && type != typeof(string))
        {
            return null;
        }

        return ValueKinds.Of(type) switch
        {
            ValueKind.Plain => ReadPlain(node, type, context),
            ValueKind.List => ReadList(node, type, context),
            ValueKind.Map => ReadMap(node, type, context),
            ValueKind.TreePart => TreeReferences.Read(node, type, context),
            ValueKind.Asset => ReadAsset(node, type, context, present),
            ValueKind.Record => RecordReader.Read(node, type, context, present),
            _ => throw new InvalidOperationException($"{type} cannot be read from files."),
        };
    }

    private static object? ReadPlain(YamlNode node, Type type, ReadContext context)
    {
        try
        {
            switch (node)
            {
                case YamlScalarNode scalar:
                    return PlainValues.Read(scalar.Value ?? "", type);
                // Several enum names are joined into one text, [Left, Top] into "Left, Top". This
                // case must precede the next, which would parse the names as numbers.
                case YamlSequenceNode row when (Nullable.GetUnderlyingType(type) ?? type) is { IsEnum: true } choice:
                    return PlainValues.Read(string.Join(", ", row.Children), choice);
                case YamlSequenceNode row:
                    return PlainValues.Read([.. row.Select(n => float.Parse(n.ToString()))], type);
            }

            // Reached by mappings, as scalars and sequences return above.
            context.Report(node, "a single value is expected");
        }
        catch (FormatException fault)
        {
            context.Report(node, fault.Message);
        }

        return null;
    }

    private static object? ReadList(YamlNode node, Type type, ReadContext context)
    {
        if (node is not YamlSequenceNode row)
        {
            context.Report(node, "a list is expected");
            return null;
        }

        Type element = ValueKinds.ElementOf(type)!;
        Array values = Array.CreateInstance(element, row.Children.Count);
        for (int i = 0; i < values.Length; i++)
        {
            YamlNode child = row.Children[i];
            // An element that gives null still takes its place, as null or as the zero value of a
            // structure, so later ones keep their index.
            values.SetValue(context.In($"[{i}]", () => Read(child, element, context)), i);
        }

        // A List also implements each of the interfaces that ElementOf accepts, so one class
        // serves them all.
        return type.IsArray ? values : Activator.CreateInstance(typeof(List<>).MakeGenericType(element), values);
    }

    private static object? ReadMap(YamlNode node, Type type, ReadContext context)
    {
        if (node is not YamlMappingNode pairs)
        {
            context.Report(node, "names with values are expected");
            return null;
        }

        Type[] parts = type.GetGenericArguments();
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach ((YamlNode key, YamlNode value) in pairs.Children)
        {
            // A key that cannot be read is reported by ReadPlain and its value is skipped.
            if (ReadPlain(key, parts[0], context) is { } name)
            {
                map[name] = context.In($"[{key}]", () => Read(value, parts[1], context));
            }
        }

        return map;
    }

    private static object? ReadAsset(YamlNode node, Type type, ReadContext context, object? present)
    {
        if (node is not YamlScalarNode path)
        {
            if (!typeof(DataAsset).IsAssignableFrom(type))
            {
                context.Report(node, "the path of a file is expected");
                return null;
            }

            var record = (DataAsset?)RecordReader.Read(node, type, context, present);
            // Data written in place has no file of its own, so if it is left without a name it
            // takes one from the file being read.
            if (record is { Name: "" })
            {
                record.Name = AssetPaths.NameOf(context.File);
            }

            return record;
        }

        object? asset = context.Assets.LoadReference(context.Resolve(path.Value!), type);
        if (asset is null)
        {
            // Unlike the other reports here, this one is marked as not fatal.
            context.Report(node, $"there is no {type.Name} \"{path.Value}\"", fatal: false);
        }

        return asset;
    }
}
