using Vantor;

namespace ZOLT;

/// <summary>Shows a line of a list of sharks. Cells are used again for other lines of their kind.</summary>
public abstract class SharkListCellView : Cell
{
    public abstract void SetData(SharkListItemData data);
}
