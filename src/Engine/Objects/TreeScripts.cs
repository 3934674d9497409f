namespace Vantor;

/// <summary>Lists all scripts of a tree, parents first. Hooks may change the tree while the list is walked.</summary>
internal sealed class TreeScripts
{
    private readonly Stack<List<Script>> spare = new();

    public static void Collect(SceneObject thing, List<Script> into)
    {
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            into.Add(thing.Scripts[i]);
        }

        for (int i = 0; i < thing.Children.Count; i++)
        {
            Collect(thing.Children[i], into);
        }
    }

    /// <summary>Give the list back with <see cref="Return"/>.</summary>
    public List<Script> Collect(SceneObject top)
    {
        List<Script> scripts = Borrow();
        Collect(top, scripts);
        return scripts;
    }

    public List<Script> Borrow() => spare.TryPop(out List<Script>? list) ? list : [];

    public void Return(List<Script> scripts)
    {
        scripts.Clear();
        spare.Push(scripts);
    }
}
