using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Floats over the covered timber of a building that waits for a level: its name, and that level.</summary>
public sealed class LockedBuildingSign : VillageSign
{
    private string name = "";
    private string level = "";

    public override Area Extent => new(-140, -55, 280, 108);

    /// <remarks>Farther away it would belong to its neighbour.</remarks>
    public override float LongestPush => 110;

    /// <param name="building">Null hides the sign.</param>
    public void Show(BuildingLevelConfigItem? building)
    {
        Enabled = building is not null;
        if (building is not null)
        {
            name = LumentaLocalization.TryGet(building.loc_name);
            level = LumentaLocalization.TryGet("VILLAGE_AREA_LEVEL", ("LEVEL", building.unlock_level));
        }
    }

    public override void Paint(Painter painter, Vector2 middle)
    {
        painter.Text(name, middle - new Vector2(0, 29), TextLook.Scene(36), .5f);
        PricePill.Paint(painter, middle + new Vector2(0, 24), level, 33, Skin.Grey);
    }
}
