namespace Vantor;

/// <summary>All live objects of an engine, from the roots down. Searches see active objects only.</summary>
public sealed class ObjectTree
{
    internal List<SceneObject> RootList { get; } = [];

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Changes whenever objects come, go, move within the tree, are switched or get scripts: lets others keep what they computed from it.</summary>
    public int Version { get; internal set; }

    /// <summary>The first active object of that name; a path with "/" starts at it.</summary>
    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        SceneObject? found = First(o => o.Name == name);
        return slash < 0 ? found : found?.FindChild(path[(slash + 1)..]) is { IsActive: true } child ? child : null;
    }

    public SceneObject? FindWithTag(string tag) => First(o => o.Tag == tag);

    public T? FindScript<T>()
        where T : class
    {
        foreach (SceneObject root in RootList)
        {
            if (root.GetScriptInTree<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public List<T> FindScripts<T>()
        where T : class
    {
        List<T> found = [];
        foreach (SceneObject root in RootList)
        {
            root.CollectScripts(found);
        }

        return found;
    }

    /// <summary>The first active object that fits, parents before children.</summary>
    public SceneObject? First(Func<SceneObject, bool> fits) => First(RootList, fits);

    private static SceneObject? First(IReadOnlyList<SceneObject> objects, Func<SceneObject, bool> fits)
    {
        for (int i = 0; i < objects.Count; i++)
        {
            SceneObject candidate = objects[i];
            if (candidate.IsActive && (fits(candidate) ? candidate : First(candidate.Children, fits)) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
