using Vantor;

namespace ZOLT;

/// <summary>
/// Shows any number of records in cells of one size, with only as many objects as fit the window. Sits beside a
/// <see cref="CellList"/>, whose scroll area says which way it runs.
/// </summary>
public class GridView : Base
{
    private readonly List<DataObject> gridItemDatas = [];
    private DataObject[] shown = [];

    /// <summary>Its top object has a <see cref="GridItem"/>.</summary>
    public Template? m_gridItemPrefab { get; set; }

    /// <summary>Cells in a row, or in a column of a grid that runs sideways.</summary>
    public int m_itemCountPerLine { get; set; } = 1;

    /// <summary>So many lines share the window.</summary>
    public int m_lineCountPerPage { get; set; } = 2;

    protected CellList List => SceneObject.GetScript<CellList>() ?? SceneObject.AddScript<CellList>();

    protected int Count => shown.Length;

    private float LineSize => (List.Area.ViewLength - (2 * List.Padding) - (List.Gap * (m_lineCountPerPage - 1))) / m_lineCountPerPage;

    /// <summary>Shows after the next <see cref="InitView"/>.</summary>
    public void AddData(DataObject data) => gridItemDatas.Add(data);

    /// <inheritdoc cref="AddData"/>
    public void ClearData() => gridItemDatas.Clear();

    /// <summary>Shows the records from the first one on.</summary>
    public void InitView()
    {
        shown = [.. gridItemDatas];
        List.Columns = m_itemCountPerLine;
        List.Show(shown, _ => LineSize, record => List.Take<GridItem>(m_gridItemPrefab!, item => item.Init(record)));
    }
}
