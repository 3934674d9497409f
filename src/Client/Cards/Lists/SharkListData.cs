namespace ZOLT;

/// <summary>One group of sharks in a list.</summary>
public sealed class SharkListData
{
    public SharkListItemHeaderData? header { get; init; }

    public List<SharkListItemRowData> rows { get; init; } = [];
}

/// <summary>All groups of a list, and what it says of sharks that it leaves out.</summary>
public sealed class SharkListDatas
{
    public List<SharkListData> shows { get; } = [];

    public SharkListItemHideData? hide { get; set; }
}
