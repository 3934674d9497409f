namespace Vantor;

/// <summary>The cameras at work, lowest depth first. Cameras enter and leave it with their enabled and disabled hooks.</summary>
public sealed class ViewList
{
    private readonly List<IView> views = [];

    public int Count => views.Count;

    public IView this[int index] => views[index];

    public void Add(IView view)
    {
        views.Add(view);
        Sort();
    }

    public void Remove(IView view) => views.Remove(view);

    /// <summary>Brings the order up to date after a depth has changed; equal depths keep theirs.</summary>
    public void Sort()
    {
        for (int i = 1; i < views.Count; i++)
        {
            IView view = views[i];
            int place = i;
            for (; place > 0 && views[place - 1].Depth > view.Depth; place--)
            {
                views[place] = views[place - 1];
            }

            views[place] = view;
        }
    }
}
