using System.Numerics;

namespace ZOLT;

/// <summary>What cameras and creatures ask the manager that puts buildings in their place.</summary>
public interface IBuildingPlacement
{
    /// <summary>The village is being rearranged.</summary>
    bool Editing { get; }

    /// <summary>A finger moves a building.</summary>
    bool Dragging { get; }

    /// <summary>A finger moves a decoration.</summary>
    bool Decorating { get; }

    /// <summary>The world's place of the building that a finger has brought to another cell; null while there is none.</summary>
    Vector3? DraggedPlace { get; }
}
