using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>
/// Finds objects and scripts of the same tree by path, seen from the object that refers to them: "Body/Jaw" is a child,
/// "." the object itself, ".." its parent, and a leading "/" stands for the top of the file: "/Body" is
/// the tree called Body.
/// </summary>
internal static class TreeReferences
{
    public static object? Read(YamlNode node, Type type, ReadContext context)
    {
        if (node is not YamlScalarNode { Value: { } path })
        {
            context.Report(node, "the path of an object is expected");
            return null;
        }

        if (context.Here is null)
        {
            context.Report(node, "a data file has no objects to refer to");
            return null;
        }

        if (Find(path, context.Here, context.Top!) is not { } found)
        {
            context.Report(node, $"there is no object \"{path}\"");
            return null;
        }

        object? part = type == typeof(SceneObject) ? found
            : type == typeof(Transform) ? found.Transform
            : found.Scripts.FirstOrDefault(type.IsInstanceOfType);
        if (part is null)
        {
            context.Report(node, $"\"{path}\" has no {type.Name}");
        }

        return part;
    }

    public static SceneObject? Find(string path, SceneObject here, SceneObject top)
    {
        SceneObject? at = here;
        if (path.StartsWith('/'))
        {
            at = top;
            path = path[1..];
        }

        foreach (string name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            at = name switch
            {
                "." => at,
                ".." => at.Parent,
                _ => at.FindChild(name),
            };
            if (at is null)
            {
                return null;
            }
        }

        return at;
    }
}
