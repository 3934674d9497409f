namespace Vantor;

/// <summary>One row or card of a <see cref="CellList"/>. The list shows few of them and uses them again for other entries.</summary>
public class Cell : Script
{
    /// <summary>The entry that the cell shows now; -1 while it waits to be used again.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>Lies over its neighbours, as a chosen card does with its frame.</summary>
    public bool IsInFront
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                SceneObject.SiblingIndex = int.MaxValue;
            }
        }
    }

    /// <summary>The place in the list; in a list that goes round, an entry has several.</summary>
    internal int Slot { get; set; } = -1;

    internal object? Kind { get; set; }

    /// <summary>The entry has changed while it was in view: show it anew.</summary>
    public virtual void Refresh()
    {
    }
}
