namespace Vantor;

/// <summary>Finds scripts and objects above and below an object.</summary>
public static class TreeSearch
{
    /// <summary>The first script of a type on this object or above it.</summary>
    public static T? GetScriptInParents<T>(this SceneObject thing)
        where T : class
    {
        for (SceneObject? at = thing; at is not null; at = at.Parent)
        {
            if (at.GetScript<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The first script of a type in this tree, parents first.</summary>
    public static T? GetScriptInTree<T>(this SceneObject thing, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !thing.IsActive)
        {
            return null;
        }

        T? found = thing.GetScript<T>();
        for (int i = 0; found is null && i < thing.Children.Count; i++)
        {
            found = thing.Children[i].GetScriptInTree<T>(includeInactive);
        }

        return found;
    }

    /// <summary>Adds all scripts of a type in this tree to a list, parents first.</summary>
    public static void CollectScripts<T>(this SceneObject thing, List<T> into, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !thing.IsActive)
        {
            return;
        }

        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is T found)
            {
                into.Add(found);
            }
        }

        for (int i = 0; i < thing.Children.Count; i++)
        {
            thing.Children[i].CollectScripts(into, includeInactive);
        }
    }

    public static List<T> GetScriptsInTree<T>(this SceneObject thing, bool includeInactive = false)
        where T : class
    {
        List<T> found = [];
        thing.CollectScripts(found, includeInactive);
        return found;
    }

    /// <summary>Finds a child by its path, names parted by "/"; inactive ones count, and so does every blank.</summary>
    public static SceneObject? FindChild(this SceneObject thing, string path)
    {
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> first = slash < 0 ? path : path.AsSpan(0, slash);
        for (int i = 0; i < thing.Children.Count; i++)
        {
            SceneObject child = thing.Children[i];
            if (first.SequenceEqual(child.Name) && (slash < 0 ? child : child.FindChild(path[(slash + 1)..])) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
