using Vantor;

namespace ZOLT;

/// <summary>A long list of sharks in groups. Only the lines in view exist.</summary>
public class SharkListController : View
{
    private readonly HashSet<string> folded = [];
    private SharkListDatas content = new();

    public CellList scroller { get; set; } = null!;

    public Template? headerCellViewPrefab { get; set; }

    public Template rowCellViewPrefab { get; set; } = null!;

    public Template? hideCellViewPrefab { get; set; }

    public int cardCountPerLine { get; set; } = 3;

    public float headerSize { get; set; } = 84;

    public float rowSize { get; set; } = 312;

    public float hideSize { get; set; } = 90;

    /// <summary>Whether headers have a button that folds their group away.</summary>
    public bool CanFold { get; set; }

    /// <summary>The lines from top to bottom.</summary>
    protected List<SharkListItemData> datas { get; } = [];

    /// <summary>Shows other groups, at the same share of their length as before.</summary>
    public void Init(SharkListDatas sharkListDatas)
    {
        content = sharkListDatas;
        Rebuild(scroller.Fraction);
    }

    public bool IsFolded(SharkListItemHeaderData header) => folded.Contains(header.Title);

    public void ToggleFold(SharkListItemHeaderData header)
    {
        if (!folded.Remove(header.Title))
        {
            folded.Add(header.Title);
        }

        // The header stays under the finger.
        float before = scroller.Area.Offset;
        Rebuild(0);
        scroller.Area.Offset = before;
    }

    /// <summary>Groups of cards fall into lines; the last one may be shorter.</summary>
    protected IEnumerable<T[]> Lines<T>(IEnumerable<T> cards) => cards.Chunk(cardCountPerLine);

    protected virtual float GetCellViewSize(SharkListItemData data) => data switch
    {
        SharkListItemHeaderData => headerSize,
        SharkListItemRowData => rowSize,
        _ => hideSize,
    };

    protected virtual SharkListCellView GetCellView(SharkListItemData data) => data switch
    {
        SharkListItemHeaderData => Take(headerCellViewPrefab!),
        SharkListItemRowData => Take(rowCellViewPrefab),
        SharkListItemHideData => Take(hideCellViewPrefab!),
        _ => throw new InvalidOperationException("No cell view"),
    };

    /// <summary>A free cell after a template, or a new one.</summary>
    protected SharkListCellView Take(Template template) => (SharkListCellView)scroller.Take(template, () =>
    {
        SharkListCellView made = template.Copy(scroller.Content).GetScript<SharkListCellView>()!;
        if (made is SharkListHeaderView header)
        {
            header.List = this;
        }

        return made;
    });

    private SharkListCellView Fill(SharkListItemData line)
    {
        SharkListCellView cell = GetCellView(line);
        cell.SetData(line);
        return cell;
    }

    private void Rebuild(float share)
    {
        datas.Clear();
        foreach (SharkListData group in content.shows)
        {
            if (group.header is { } header)
            {
                datas.Add(header);
            }

            if (group.header is null || !IsFolded(group.header))
            {
                datas.AddRange(group.rows);
            }
        }

        if (content.hide is { } hide)
        {
            datas.Add(hide);
        }

        scroller.Show(datas, GetCellViewSize, Fill, share);
    }
}
