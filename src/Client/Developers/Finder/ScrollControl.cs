using Vantor;

namespace ZOLTDEBUG.FINDUNUSE;

/// <summary>Lists what the finder has found, by name.</summary>
public sealed class ScrollControl : Script, ICellSource
{
    private const float RowHeight = 60;

    private List<Script> _data = [];

    public CellList scroller { get; set; } = null!;

    public Template cellViewPrefab { get; set; } = null!;

    public FindUnnecessaryObject FindUnnecessary { get; set; } = null!;

    int ICellSource.CountCells(CellList list) => _data.Count;

    float ICellSource.SizeOfCell(CellList list, int index) => RowHeight;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        CellView row = (CellView)list.Take(cellViewPrefab, () => cellViewPrefab.Copy<CellView>(list.Content));
        row.SetData(_data[index]);
        return row;
    }

    protected override void OnCreated()
    {
        FindUnnecessary.DataReadyEvent += OnDataReady;
        scroller.Source = this;
    }

    private void OnDataReady(List<Script> found)
    {
        _data = [.. found.OrderBy(static script => script.SceneObject.Name, StringComparer.Ordinal)];
        scroller.Reload();
    }
}
