using System.Collections;

namespace ZOLT;

/// <summary>All page records, by page. Records are used again and never removed, so that handles keep their meaning.</summary>
public sealed class PageContainer : IEnumerable<Page>
{
    private readonly OrderedDictionary<PageEnum, List<Page>> pages = [];

    /// <summary>Makes a page's objects in a free record.</summary>
    /// <returns>Null, with the reason in the log, when the page has no template that loads.</returns>
    public Page? Open(PageEnum pageType, Page.InitParam init, Page.OpenParam open)
    {
        if (!pages.TryGetValue(pageType, out List<Page>? records))
        {
            pages.Add(pageType, records = []);
        }

        Page? page = records.Find(static p => p.GetState() == Page.State.None);
        if (page is null)
        {
            page = new Page(new Page.Handle(pageType, records.Count), init);
            records.Add(page);
        }

        if (!page.Open(open))
        {
            return null;
        }

        if (records.Exists(static p => p.GetState() == Page.State.ToBeDeleted))
        {
            init.Manager.Engine.Log.Error($"There's one page unloading: {pageType}");
        }

        return page;
    }

    public void Close(Page.Handle handle, PageAnimationType anim) => Find(handle)?.Close(anim);

    public void CloseAll(PageAnimationType anim)
    {
        foreach (Page page in this.ToArray())
        {
            page.Close(anim);
        }
    }

    public void Update(float deltaTime)
    {
        foreach (Page page in this.ToArray())
        {
            page.Update(deltaTime);
        }
    }

    /// <summary>The record of a handle; null while the page has not been made.</summary>
    public Page? Find(Page.Handle handle) =>
        pages.TryGetValue(handle.type, out List<Page>? records) && handle.index >= 0 && handle.index < records.Count
            ? records[handle.index]
            : null;

    public Page? FindWithCondition(PageEnum pageType, Predicate<Page> condition) =>
        pages.TryGetValue(pageType, out List<Page>? records) ? records.Find(condition) : null;

    public List<Page> GetAllWithCondition(Predicate<Page> condition) => [.. this.Where(p => condition(p))];

    /// <summary>In the order in which their pages were first opened.</summary>
    public IEnumerator<Page> GetEnumerator() => pages.Values.SelectMany(static records => records).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
