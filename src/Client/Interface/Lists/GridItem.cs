using Vantor;

namespace ZOLT;

/// <summary>A cell of a <see cref="GridView"/>. It shows one record after another as the grid scrolls.</summary>
public abstract class GridItem : Cell
{
    public abstract void Init(DataObject data);
}
