namespace Vantor;

/// <summary>Knows the entries of a list.</summary>
public interface ICellSource
{
    int CountCells(CellList list);

    /// <summary>Height of an entry, or width in a horizontal list.</summary>
    float SizeOfCell(CellList list, int index);

    /// <summary>A cell that shows the entry; get one with <see cref="CellList.Take{T}(Template)"/> and fill it.</summary>
    Cell GetCell(CellList list, int index);
}
