using ZOLT.Art;

namespace ZOLT;

/// <summary>Knows the shape that each building covers on the village's grid.</summary>
/// <remarks>Shapes belong to looks, so they are asked for by visual id and never written into the design tables.</remarks>
[ManagerKey(ManagerName.Building)]
public sealed class BuildingManager : Manager
{
    private readonly Dictionary<string, BuildingGridSetting> gridSetting = BuildingCatalog.Every.ToDictionary(
        static look => look.VisualId,
        static look => new BuildingGridSetting(look.VisualId, [.. look.Footprint.Select(static cell => new GridPos(cell.X, cell.Y))]));

    /// <summary>Tells that the village's grid can be filled.</summary>
    public override void Init() => facade.SendMessageCommand(NotiConst.INIT_TERRIAN);

    /// <summary>Null when no building looks like that.</summary>
    public BuildingGridSetting? GetGridSettingByID(string gridId) => gridSetting.GetValueOrDefault(gridId);

    /// <summary>The cells that a building covers, seen from its own; none when it has no look.</summary>
    public IReadOnlyList<GridPos> FootprintOf(BuildingData building) => GetGridSettingByID(building.VisualId)?.Pos ?? [];
}
