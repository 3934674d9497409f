namespace ZOLT;

/// <summary>The full pages that are open; only the top one shows.</summary>
public sealed class PageStack
{
    private readonly Stack<LivePageNode> data = [];

    public LivePageNode? Peek() => data.TryPeek(out LivePageNode? top) ? top : null;

    public LivePageNode Pop() => data.Pop();

    public void Push(LivePageNode node) => data.Push(node);

    public bool IsEmpty() => data.Count == 0;

    public bool Contains(Page.Handle page) => data.Any(n => n.page == page);

    /// <summary>From the top down.</summary>
    public List<Page.Handle> GetAll() => [.. data.Select(static n => n.page)];

    public void Clear() => data.Clear();

    public override string ToString() =>
        "PAGE STACK:\n" + string.Concat(data.Select(static (node, i) => $"[PAGE {i}] {node.page}\n"));
}
