using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Offers more room in a storage.</summary>
public sealed class StorageUpgradePanel : BuildingUpgradePanel
{
    public UIList figures { get; set; } = null!;

    /// <summary>The storage is shown as it was built: what counts is its room.</summary>
    protected override void Refresh()
    {
        buildingIcon.Icon = BuildingPictures.OfFirstLevel(buildingData.VisualId);
        figures.Fill([RoomOf(buildingData)]);
    }

    /// <summary>The room now, and what the next level adds.</summary>
    private static Outcome RoomOf(BuildingData building)
    {
        StorageProxy storage = DataManager.Storage!;
        StorageConfig.StockType stock = BuildingConfig.GetStorageStockTypeByBuildingConfigId(building.ConfigId);
        if (!storage.HasCapacityLimit(stock))
        {
            return new("chest", LumentaLocalization.TryGet("STORAGE_NO_LIMIT"), "");
        }

        int now = storage.GetCapacity(stock);
        int more = storage.GetNextCapacity(stock) - now;
        return new("chest", LumentaLocalization.TryGet("FARM_CAPACITY", ("NUM", Amounts.Write(now))), more > 0 ? $"+{Amounts.Write(more)}" : "");
    }
}

/// <summary>Offers to finish the work on a storage at once, and says how much room that brings. Unlike its kin it is a full page.</summary>
public sealed class StorageUpgradeSkipPanel : UpgradeSkipPanel
{
    public Label currentText { get; set; } = null!;

    public Label nextText { get; set; } = null!;

    /// <summary>Leads from the room now to that of the next level.</summary>
    public SceneObject Arrow { get; set; } = null!;

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            PageManager?.back();
        }
    }

    protected override void Refresh()
    {
        StorageConfig.StockType stock = BuildingConfig.GetStorageStockTypeByBuildingConfigId(buildingData!.ConfigId);
        StorageProxy storage = DataManager.Storage!;
        bool hasLimit = storage.HasCapacityLimit(stock);
        currentText.SetRawText(hasLimit ? $"{storage.GetCapacity(stock)}" : LumentaLocalization.TryGet("STORAGE_NO_LIMIT"));
        nextText.SetRawText($"{storage.GetNextCapacity(stock)}");
        nextText.SceneObject.Active = Arrow.Active = hasLimit;
    }
}
