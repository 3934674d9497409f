/*
 * Turns the bytes or the grouped node behind a path into a record, template, scene or text, chosen
 * by the path's ending. Records, templates and scenes are registered with the library before their
 * contents are complete, so that files which refer to each other find the begun asset instead of
 * loading it again without end. Finish then reports the collected faults and unloads the asset if
 * reading failed, so that a load gives a whole asset or null.
 */
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Reads the engine's own kinds of files. A file with a fault gives nothing at all.</summary>
internal sealed class AssetFiles(AssetLibrary library)
{
    private readonly DataGroups groups = new(library);

    public IEnumerable<string> GroupedPaths => groups.Paths;

    public bool IsInGroup(string path) => groups.Find(path) is not null;

    public void Forget(IContentSource source) => groups.Forget(source);

    public object? Load(string path, Type type)
    {
        // The ending decides here, not the wanted type; the library checks the type of the result
        // afterwards.
        if (path.EndsWith(AssetPaths.Data, StringComparison.Ordinal))
        {
            return LoadData(path);
        }

        if (path.EndsWith(AssetPaths.Template, StringComparison.Ordinal))
        {
            return LoadTemplate(path);
        }

        if (path.EndsWith(AssetPaths.Scene, StringComparison.Ordinal))
        {
            return LoadScene(path);
        }

        // Text has to be asked for by its exact type; null for other types lets the library go on
        // to its makers.
        if (type != typeof(TextAsset) || library.Read(path) is not { } bytes)
        {
            return null;
        }

        var text = new TextAsset(bytes);
        library.Register(path, text);
        return text;
    }

    private DataAsset? LoadData(string path)
    {
        ReadContext context;
        YamlNode? node;
        // A file of its own wins over a record of the same path in a group.
        if (library.Read(path) is { } bytes)
        {
            context = new ReadContext(path, library);
            node = YamlFile.Parse(bytes, context);
        }
        else if (groups.Find(path) is { } grouped)
        {
            // The context names the group's file, so that faults point to where the record is
            // written.
            context = new ReadContext(grouped.File, library);
            node = grouped.Node;
        }
        else
        {
            return null;
        }

        DataAsset? record = null;
        if (node is not null)
        {
            context.In(AssetPaths.NameOf(path), () =>
                RecordReader.Read(node, typeof(DataAsset), context, begun: begun =>
                {
                    // Registered from inside the read, as soon as the reader hands the record
                    // over; without that call it stays null.
                    record = (DataAsset)begun;
                    library.Register(path, record);
                }));
        }

        return Finish(path, context, record);
    }

    private Template? LoadTemplate(string path)
    {
        if (Open(path) is not { } file)
        {
            return null;
        }

        var template = new Template(NewHolder());
        library.Register(path, template);
        if (file.Root is not null)
        {
            new TreeReader(file.Context).Read([file.Root], template.Holder);
        }

        template.IsComplete = true;
        return Finish(path, file.Context, template);
    }

    private SceneAsset? LoadScene(string path)
    {
        if (Open(path) is not { } file)
        {
            return null;
        }

        var scene = new SceneAsset(NewHolder());
        library.Register(path, scene);
        // A file without a root adds no fault here and gives an empty scene, unless parsing it
        // failed.
        if (file.Root is YamlMappingNode keys)
        {
            ReadScene(keys, scene, file.Context);
        }
        else if (file.Root is not null)
        {
            file.Context.Report(file.Root, "a scene has \"objects\" and may have \"light\"");
        }

        return Finish(path, file.Context, scene);
    }

    private static void ReadScene(YamlMappingNode keys, SceneAsset scene, ReadContext context)
    {
        foreach ((YamlNode key, YamlNode value) in keys.Children)
        {
            switch (key.ToString())
            {
                // An "objects" key whose value is not a list ends in the default case and is
                // reported there.
                case "objects" when value is YamlSequenceNode objects:
                    new TreeReader(context).Read(objects.Children, scene.Holder);
                    break;
                case "light":
                    scene.Light = context.In("light", () => (LightSetting?)ValueReader.Read(value, typeof(LightSetting), context));
                    break;
                default:
                    context.Report(key, $"a scene has a list of \"objects\" and may have \"light\", but no such \"{key}\"");
                    break;
            }
        }
    }

    /// <summary>
    /// Null means that no source has the file; a null Root means that its bytes gave no node to
    /// read.
    /// </summary>
    private (YamlNode? Root, ReadContext Context)? Open(string path)
    {
        if (library.Read(path) is not { } bytes)
        {
            return null;
        }

        var context = new ReadContext(path, library);
        return (YamlFile.Parse(bytes, context), context);
    }

    /// <summary>Reports what was found; takes back an asset that could not be read whole.</summary>
    private T? Finish<T>(string path, ReadContext context, T? asset)
        where T : class
    {
        // Faults are reported even when the asset is kept; only Failed takes it back.
        library.Report(context.Faults);
        if (!context.Failed)
        {
            return asset;
        }

        library.Unload(path);
        return null;
    }

    private SceneObject NewHolder() => SceneObject.NewShelf(library.Engine);
}
