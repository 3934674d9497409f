namespace ZOLT;

/// <summary>A page that someone has asked for, made or not.</summary>
public abstract class LivePageNode(
    PageOpenType pageOpenType, Page.Handle page, PopUpLayer layer, PageAnimationType openAnimType, object? arg, Action<Page>? callback)
{
    public PageOpenType pageOpenType { get; } = pageOpenType;

    public PopUpLayer layer { get; } = layer;

    public PageAnimationType openAnimType { get; } = openAnimType;

    public PageAnimationType closeAnimType { get; set; }

    /// <summary>That of the record, once the page has been made.</summary>
    public Page.Handle page { get; set; } = page;

    public object? arg { get; } = arg;

    /// <summary>Called with the page once it is made and has its argument.</summary>
    public Action<Page>? callback { get; } = callback;
}

/// <summary>A full page on the stack.</summary>
public sealed class LiveReplacePageNode(Page.Handle page, PageAnimationType openAnimType, object? arg, Action<Page>? callback)
    : LivePageNode(PageOpenType.REPLACE, page, PopUpLayer.NORMAL, openAnimType, arg, callback);

/// <summary>A pop-up.</summary>
public sealed class LiveCoverPageNode(
    Page.Handle page, PopUpLayer layer, PageAnimationType openAnimType, object? arg, Action<Page>? callback)
    : LivePageNode(PageOpenType.COVER, page, layer, openAnimType, arg, callback);

/// <summary>A pop-up that is made at once, as often as it is asked for.</summary>
public sealed class LiveMutiplePageNode(Page.Handle page, PopUpLayer layer, PageAnimationType openAnimType, object? arg)
    : LivePageNode(PageOpenType.COVER, page, layer, openAnimType, arg, null);
