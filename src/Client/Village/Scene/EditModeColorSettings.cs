using System.Numerics;

namespace ZOLT;

/// <summary>The veils over the village while it is rearranged. Each is a colour, and as its fourth part how much it hides.</summary>
public sealed class EditModeColorSettings : DataAsset
{
    public static EditModeColorSettings Instance => VillageSettings.Instance.EditColors;

    /// <summary>A building that cannot stand where it is held.</summary>
    public Vector4 m_BuildingEditColor { get; set; } = new(1, 0, 0, 1);

    /// <summary>Open terraces.</summary>
    public Vector4 m_MountainEditColor { get; set; } = Vector4.One;

    public Vector4 m_LockedMountainEditColor { get; set; } = Vector4.One;
}
