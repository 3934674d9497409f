namespace ZOLT;

/// <summary>The pages of one feature. The asset's name tells which: "PAGE_" and the beginning of its pages' names.</summary>
public sealed class UIPageGroupByFeature : DataAsset
{
    public PageBinding[] pages = [];
}

/// <summary>Where the layout of one page is.</summary>
[Authored]
public sealed class PageBinding
{
    /// <summary>Counted from the first page of the feature.</summary>
    public int page;

    /// <summary>Path of the page's template.</summary>
    public string prefab = "";
}
