/*
 * Shows the items and fill level of one storage building, picked by the id passed to SetArg.
 * Messages about that building either redraw the panel or, once its upgrade is claimed, close it.
 * Refresh rebuilds everything from the current data, so each path that changes what is shown ends
 * there.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a storage holds.</summary>
public sealed class StoragePanel : UIPanel
{
    private BuildingData? buildingData;

    public UIList listObj { get; set; } = null!;

    public PressWidget upgradeButton { get; set; } = null!;

    public PressWidget filterButton { get; set; } = null!;

    /// <summary>How full it is, if it has a limit.</summary>
    public WaterBar capacityProcessBar { get; set; } = null!;

    public ITextWidget hintText { get; set; } = null!;

    public ITextWidget PanelTitleText { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        // An unknown or null id leaves the panel as it was, without a refresh.
        if (argObj is SimpleObject<string?> { val: { } uid } && DataManager.Buildings?.Get(uid) is { } building)
        {
            buildingData = building;
            Refresh();
        }
    }

    public override void OnMessage(IMessage message)
    {
        // Also drops messages that come before SetArg has found a building, since a string never
        // equals the null id.
        if (message.Body is not string uid || uid != buildingData?.Id)
        {
            return;
        }

        if (message.Name == PlayerDataUpdateEventConst.BUILDING_CLAIMED)
        {
            Back();
        }
        else
        {
            Refresh();
        }
    }

    public override void Back()
    {
        // Closing by button or by a claimed upgrade both pass here, so the village camera is
        // released either way.
        base.Back();
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.BUILDING_UPGRADE_START, PlayerDataUpdateEventConst.BUILDING_CLAIMED]);
        base.OnCreated();
        filterButton.AddButtonClickEvent(() => facade.ShowHint("GENERAL_COMING_SOON"));
        // The id is read at the click, not when the handler is added, because no building is set
        // yet at creation.
        upgradeButton.AddButtonClickEvent(() => PageManager?.PopUpPage(
            PageEnum.BUILDING_STORAGE_UPGRADE, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(buildingData!.Id), single: true));
    }

    private void Refresh()
    {
        StorageProxy storage = DataManager.Storage!;
        StorageConfig.StockType stock = BuildingConfig.GetStorageStockTypeByBuildingConfigId(buildingData!.ConfigId);
        // Stock with an amount of zero gets no entry. This filter uses the storage's own amounts,
        // while the number on each entry comes from AmountOf.
        List<Item> held = [.. storage.GetAll(stock).Values.Where(static item => item.amount > 0).Select(DataManager.ItemGenerator.SpawnItem)];
        PanelTitleText.SetLocalization(buildingData.Name);
        hintText.SetLocalization(stock == StorageConfig.StockType.GIANT_FOOD ? "STORAGE_HINT_GIANT" : "STORAGE_HINT");
        listObj.Fill(held.Select(item => new Gift(ItemIcons.Of(item), Amounts.Write(AmountOf(item)), Skin.Lagoon)));
        // Hidden at the top level and while the building isn't working, which is why the start of
        // an upgrade triggers a refresh.
        upgradeButton.SceneObject.Active = buildingData.NextLevelIllusion is not null && buildingData.IsWorking();
        capacityProcessBar.SceneObject.Active = storage.HasCapacityLimit(stock);
        if (storage.HasCapacityLimit(stock))
        {
            long total = storage.GetTotalItems(stock);
            // The cast avoids integer division, which would give 0 for 50 of 100. An over-full
            // storage, say 120 of 100, is capped at 1, but the text below still gets the real
            // total.
            capacityProcessBar.Level = Math.Min(1, total / (float)storage.GetCapacity(stock));
            capacityProcessBar.Text = $"{Amounts.Write(total)} / {Amounts.Write(storage.GetCapacity(stock))}";
        }
    }

    /// <summary>What the farm has just made is the player's already.</summary>
    private long AmountOf(Item item) => ProduceManager.GetFoodAmount(item.ItemId);
}
