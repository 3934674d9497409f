/*
 * Builds scene objects from YAML nodes in two passes that share one queue. The first makes each
 * object or copies its template, applies its keys in file order and recurses into children;
 * scripts are attached at once, but their members only join the queue. The second lets
 * RecordReader fill those members, when the objects and scripts that they name by path already
 * stand in the tree. Nodes of the wrong shape are reported to the context and passed over.
 */
using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Reads trees of objects. First all objects and scripts come into being, then their members are set.</summary>
internal sealed class TreeReader(ReadContext context)
{
    /// <summary>
    /// Kept in the order of reading. A script can stand here twice, set in its own block and again
    /// by an outer "edit"; the later entry is read last, so its values win.
    /// </summary>
    private readonly List<(Script Script, YamlMappingNode Members)> unread = [];

    /// <summary>Reads a file's trees below a shelf.</summary>
    public void Read(IEnumerable<YamlNode> nodes, SceneObject shelf)
    {
        foreach (YamlNode node in nodes)
        {
            ReadObject(node, shelf);
        }

        // Paths with a leading "/" start here and PathOf stops here, so it must be set before the
        // queue is worked off.
        context.Top = shelf;

        foreach ((Script script, YamlMappingNode members) in unread)
        {
            context.Here = script.SceneObject;
            context.In($"{PathOf(script.SceneObject)} {script.GetType().Name}", () =>
            {
                RecordReader.ReadMembers(members, script, context);
                return 0;
            });
        }
    }

    private void ReadObject(YamlNode node, SceneObject parent)
    {
        if (node is not YamlMappingNode keys)
        {
            context.Report(node, "an object is expected: name, scripts, children");
            return;
        }

        // The template is looked up ahead of the other keys, wherever it stands, because they
        // change the object that it yields.
        SceneObject? made = keys.Children.TryGetValue("template", out YamlNode? template)
            ? CopyTemplate(template, parent)
            : new SceneObject(parent.Engine, "Object", parent);
        if (made is not null)
        {
            Edit(keys, made);
        }
    }

    private SceneObject? CopyTemplate(YamlNode path, SceneObject parent)
    {
        // An incomplete template is refused like a missing one, which ends the circle when a file
        // contains itself.
        if (context.Assets.LoadReference(context.Resolve(path.ToString()), typeof(Template)) is Template { IsComplete: true } template)
        {
            return Copier.CopyTree(template.Tree, parent);
        }

        context.Report(path, $"there is no template \"{path}\", or it contains this file");
        return null;
    }

    private void Edit(YamlMappingNode keys, SceneObject thing)
    {
        foreach ((YamlNode key, YamlNode value) in keys.Children)
        {
            context.In(key.ToString(), () =>
            {
                Apply(key, value, thing);
                return 0;
            });
        }
    }

    private void Apply(YamlNode key, YamlNode value, SceneObject thing)
    {
        switch (key.ToString())
        {
            case "name":
                thing.Name = value.ToString();
                break;
            case "tag":
                thing.Tag = value.ToString();
                break;
            case "layer":
                thing.Layer = Layers.Find(value.ToString()) ?? Value(value, thing.Layer);
                break;
            case "active":
                thing.Active = Value(value, true);
                break;
            case "survives":
                thing.SurvivesScenes = Value(value, false);
                break;
            case "at":
                thing.Transform.LocalPosition = Value(value, Vector3.Zero);
                break;
            case "turn":
                thing.Transform.LocalRotation = Value(value, Quaternion.Identity);
                break;
            case "scale":
                // One number scales all three axes: 2 becomes (2, 2, 2).
                thing.Transform.LocalScale = value is YamlScalarNode ? new Vector3(Value(value, 1f)) : Value(value, Vector3.One);
                break;
            case "scripts":
                AddScripts(value, thing);
                break;
            case "children":
                // These join the children that a template brought, even under the same name;
                // "edit" is the way to change existing ones.
                foreach (YamlNode child in List(value))
                {
                    ReadObject(child, thing);
                }

                break;
            // Finds only children made so far: one listed under a "children" key further down is
            // not there yet.
            case "edit":
                EditParts(value, thing);
                break;
            case "template":
                break;
            default:
                context.Report(key, $"an object has no \"{key}\"; members of scripts stand below \"scripts\"");
                break;
        }
    }

    private void AddScripts(YamlNode node, SceneObject thing)
    {
        if (node is not YamlMappingNode scripts)
        {
            // In a list, each item's tag names the class and the item itself holds the members: "-
            // !Door { Open: true }" asks for a Door. Nothing is reused, so a class may occur
            // twice.
            foreach (YamlNode item in List(node))
            {
                string type = item.Tag.IsEmpty ? "" : item.Tag.Value.TrimStart('!');
                AddScript(item, type, item, thing, reuse: false);
            }

            return;
        }

        foreach ((YamlNode type, YamlNode members) in scripts.Children)
        {
            AddScript(type, type.ToString(), members, thing, reuse: true);
        }
    }

    private void AddScript(YamlNode place, string typeName, YamlNode members, SceneObject thing, bool reuse)
    {
        if (context.Assets.Types.Find(typeName) is not { } type || !typeof(Script).IsAssignableFrom(type))
        {
            context.Report(place, $"there is no script \"{typeName}\"");
            return;
        }

        // Matches the exact class, not derived ones. With reuse, members given for a script that a
        // template brought change that copy instead of adding a second.
        Script? script = reuse ? thing.Scripts.FirstOrDefault(s => s.GetType() == type) : null;
        if (script is null)
        {
            script = (Script)AuthoredType.Of(type).Create();
            thing.Adopt(script);
        }

        // A bare "Door:" is a script without members and is queued with an empty mapping. Any
        // other value is reported, but the script stays on the object.
        if (members is YamlMappingNode or YamlScalarNode { Value: null or "" })
        {
            unread.Add((script, members as YamlMappingNode ?? new YamlMappingNode()));
        }
        else
        {
            context.Report(members, $"the members of {typeName} are expected");
        }
    }

    private void EditParts(YamlNode node, SceneObject thing)
    {
        if (node is not YamlMappingNode parts)
        {
            context.Report(node, "paths of children with their changes are expected");
            return;
        }

        foreach ((YamlNode path, YamlNode keys) in parts.Children)
        {
            if (thing.FindChild(path.ToString()) is not { } part || keys is not YamlMappingNode edits)
            {
                context.Report(path, $"there is no child \"{path}\" to edit");
            }
            else
            {
                Edit(edits, part);
            }
        }
    }

    private IEnumerable<YamlNode> List(YamlNode node)
    {
        if (node is YamlSequenceNode list)
        {
            return list.Children;
        }

        context.Report(node, "a list is expected");
        return [];
    }

    private T Value<T>(YamlNode node, T otherwise) => (T?)ValueReader.Read(node, typeof(T), context) ?? otherwise;

    /// <summary>
    /// Climbs to the top and joins the names on the way back, as in "Body/Jaw". The object must lie
    /// below Top, or the climb runs out of parents.
    /// </summary>
    private string PathOf(SceneObject thing) =>
        thing.Parent == context.Top ? thing.Name : $"{PathOf(thing.Parent!)}/{thing.Name}";
}
