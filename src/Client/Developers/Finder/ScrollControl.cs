using Vantor;

namespace ZOLTDEBUG.FINDUNUSE;

/// <summary>A row of the list.</summary>
/// <param name="Object">Null in the rows that only try the list out.</param>
public sealed record Data(string someText, Script? Object = null);

/// <summary>Lists what the finder has found, by name. Until then it shows rows for trying the list.</summary>
public sealed class ScrollControl : Script
{
    private const float RowHeight = 60;
    private const int ManyRows = 1000;

    public CellList scroller { get; set; } = null!;

    public Template cellViewPrefab { get; set; } = null!;

    public FindUnnecessaryObject FindUnnecessary { get; set; } = null!;

    public PressWidget LoadLargeDataButton { get; set; } = null!;

    public PressWidget LoadSmallDataButton { get; set; } = null!;

    protected override void OnCreated()
    {
        FindUnnecessary.DataReadyEvent += OnDataReady;
        scroller.Shown += static (cell, _) => cell.SceneObject.Name = $"Cell {cell.Index}";
        LoadLargeDataButton.Clicked += LoadLargeData;
        LoadSmallDataButton.Clicked += LoadSmallData;
    }

    protected override void OnStart() => LoadLargeData();

    private void LoadLargeData() => Show(Enumerable.Range(0, ManyRows).Select(static index => new Data($"Cell Data Index {index}")));

    private void LoadSmallData() => Show([new("A"), new("B"), new("C")]);

    private void OnDataReady(List<Script> found) =>
        Show(found.OrderBy(static script => script.SceneObject.Name, StringComparer.Ordinal).Select(static script => new Data($"{script}", script)));

    private void Show(IEnumerable<Data> rows) =>
        scroller.Show([.. rows], static _ => RowHeight, row => scroller.Take<CellView>(cellViewPrefab, cell => cell.SetData(row)));
}
