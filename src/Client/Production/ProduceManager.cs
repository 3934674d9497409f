using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.Feed;
using ZOLT.GameAction;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>What the player's buildings and farm areas make, and how it reaches the player.</summary>
/// <remarks>
/// Farm areas are harvested by themselves. So that the server does not hear of every fish, what they have made is announced
/// every few seconds and booked once a minute; until then it counts as the player's already.
/// </remarks>
[ManagerKey(ManagerName.Produce)]
public sealed class ProduceManager : Manager, IView
{
    private const string HarvestEvent = "EarlyShark";

    private static readonly string[] Messages = [NotiConst.UI_PAGE_CHANGED];

    /// <summary>By farm area or land: announced, but not booked yet.</summary>
    private readonly Dictionary<string, long> storages = [];

    private readonly IProduceManagerStorageFarmSource farmSource = new ProduceManagerStorageFarmSource_FAMILY_FARM();

    private readonly IProduceManagerStorageFarmSource divedLands = new ProduceManagerStorageFarmSource_TRIAL_FARM();

    private bool refreshable;

    private static ProduceOrderDatasProxy Orders => DataManager.ProduceOrders!;

    private long Now => TimeUtil.ServerTime;

    public override void Restart()
    {
        refreshable = false;
        storages.Clear();
    }

    /// <summary>Puts aside what the farms have made while the player was away, and offers it.</summary>
    public override void RestoreOnRelogin()
    {
        storages.Clear();
        CacheOfflineProduct();
        if (HasOfflineProduct())
        {
            facade.AskBus("Harvest", "Harvest", () =>
                PageManager?.PopUpPage(PopUpLayer.NORMAL_HIGH, PageEnum.TRIAL_HARVEST, PageAnimationType.SHOW_FROM_RIGHT, single: true));
        }
    }

    /// <summary>A page may spend what the counter shows, so it is booked when one comes.</summary>
    public void OnMessage(IMessage message) => SyncProduce();

    public ProduceOrderData? GetOrder(string id) => Orders.Get(id);

    /// <summary>The state of a producer's order; null when it has none.</summary>
    /// <remarks>The clock may have been set back a little since the order began; then it has only just begun.</remarks>
    public ProduceOrderData.eState? GetOrderState(string id) =>
        GetOrder(id) is { } order ? Orders.GetOrderState(order, Math.Max(Now, order.orderTime)) : null;

    /// <summary>How much of a full order there is, from 0 to 1.</summary>
    public float GetOrderShare(string id) =>
        GetOrder(id) is { orderTime: > 0 } order && Orders.GetOrderDuration(order) is > 0 and var whole
            ? Orders.GetProductionTime(order, Math.Max(Now, order.orderTime)) / (float)whole
            : 0;

    /// <summary>What collecting would give now; null when it is too early.</summary>
    public Item? GetCollectable(string id) =>
        GetOrder(id) is { orderTime: > 0 } order && order.orderTime <= Now ? Orders.IsCollectable(order, Now) : null;

    /// <summary>Seconds until an order is full.</summary>
    public int GetLeftTime(string id) =>
        GetOrder(id) is { orderTime: > 0 } order ? (int)Math.Max(0, order.orderTime + Orders.GetOrderDuration(order) - Now) : 0;

    /// <summary>What taking an order before its time costs; null once it may be taken anyway.</summary>
    public Item? GetSkipCost(string id)
    {
        Item? cost = null;
        if (GetOrder(id) is { orderTime: > 0 } order)
        {
            Orders.Collect(order, Math.Max(Now, order.orderTime), out cost);
        }

        return cost;
    }

    /// <summary>Lets a building make one batch of one of its products, from now on.</summary>
    public bool CreateProduceOrder(string id, int serialId) =>
        GameActionManager.TryRunAction(new CreateProduceOrder { instanceId = id, serialId = serialId, orderNow = true, orderAmount = 1 });

    /// <summary>Collects an order and starts the next.</summary>
    /// <param name="skipStorageCheck">The goods arrive even when the storage is full.</param>
    /// <returns>The goods; null when there was nothing to collect.</returns>
    public Item? Collect(string id, bool skipStorageCheck) => GetCollectable(id) is null
        ? null
        : Collect(new CollectProduceOrder { instanceId = id, autoOrder = true, skipStorageCheck = skipStorageCheck });

    /// <summary>Collects an order and leaves the building idle. Before its time that costs <see cref="GetSkipCost"/>.</summary>
    /// <returns>The goods; null when that could not be.</returns>
    public Item? CollectLast(string id) => Collect(new CollectProduceOrder { instanceId = id, autoRemove = true });

    /// <summary>The event that adds to harvests now; null when none does.</summary>
    public string? GetEventTypeID() =>
        DailyEventHelper.IsUnlocked(DataManager.GameConfigCollection, DataManager.PlayerData!)
        && DailyEventHelper.GetFirstActiveEvent(DataManager.LiveEventData, HarvestEvent, Now) is { } harvest
        && harvest.IsActive(Now, DataManager.PlayerTimeZone)
            ? HarvestEvent
            : null;

    /// <summary>Percent that the event adds to harvests now.</summary>
    public int ComputeBonus() => GetEventTypeID() is { } running
        ? DailyEventHelper.GetEventHarvestBonus(DailyEventHelper.GetFirstActiveEvent(DataManager.LiveEventData, running, Now)!)
        : 0;

    /// <summary>The player's food with what the farm has made since it was last booked.</summary>
    public long GetFoodAmount(string foodId) =>
        ItemService.Holding(foodId) + (foodId == ItemTypeConfig.CurrencyFood ? storages.Sum(CountAnnounced) : 0);

    /// <summary>Whether a shark can be fed its next level now.</summary>
    public bool HasFoodForNextLevel(FishData shark) => GetFoodAmount(SharkFeedingService.GetFoodConfig(DataManager.PlayerData!, shark.Id).id)
        >= SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, shark.Id);

    /// <summary>Books what the farm has made.</summary>
    public void SyncProduce()
    {
        if (refreshable && storages.Count > 0)
        {
            Book(farmSource);
            Book(divedLands);
        }
    }

    /// <summary>Looks what a section's land has made, its family's and its divers' farm, and tells it.</summary>
    /// <returns>What is new since the last look.</returns>
    public long RefreshLandmarkProduce(string sectionId) => Refresh(farmSource, FarmLand.AreaOf(sectionId)) + Refresh(divedLands, sectionId);

    public void CacheOfflineProduct()
    {
        farmSource.CacheOfflineProduct(GameActionManager);
        divedLands.CacheOfflineProduct(GameActionManager);
        refreshable = true;
    }

    public bool HasOfflineProduct() => GetOfflineProduct().Exists(static item => item.Amount > 0);

    /// <summary>What the farms keep for the player, one item a kind.</summary>
    public List<Item> GetOfflineProduct() => DataManager.ItemGenerator.Merge(
        farmSource.FiledIdList.SelectMany(farmSource.GetProducts).Concat(divedLands.FiledIdList.SelectMany(divedLands.GetProducts)));

    protected override void OnCreated() => RegisterMessage(this, Messages);

    protected override void OnStart()
    {
        GlobalVillageConfig settings = VillageSettings.Instance.Village;
        StartTimer(nameof(RefreshProduce), settings.produceRefreshIntervalS, RefreshProduce, settings.produceRefreshIntervalS);
        StartTimer(nameof(SyncProduce), settings.produceSyncIntervalS, SyncProduce, settings.produceSyncIntervalS);
    }

    protected override void OnDestroyed() => RemoveMessage(this, Messages);

    /// <remarks>An area begins anew when one of its sharks grows, and keeps what it had made for the player's next visit.</remarks>
    private long CountAnnounced(KeyValuePair<string, long> area) =>
        Math.Min(area.Value, GetMade(farmSource.FiledIdList.Contains(area.Key) ? farmSource : divedLands, area.Key));

    private long GetMade(IProduceManagerStorageFarmSource source, string field) =>
        source.GetCurrentFieldProducts(field, Now).FirstOrDefault()?.Amount ?? 0;

    private Item? Collect(CollectProduceOrder action)
    {
        action.eventID = GetEventTypeID();
        if (!GameActionManager.TryRunAction(action, out ItemExtension? result) || result is null)
        {
            return null;
        }

        facade.SendMessageCommand(NotiConst.PRODUCE_EVENT, new ProduceOrderCollectedCommand(action.instanceId!, result, action.skipStorageCheck));
        facade.TellBus(eTriggerType.PRODUCE_ORDER_COLLECTED);
        return result.Item;
    }

    /// <summary>Looks what the farm has made and tells it.</summary>
    private void RefreshProduce()
    {
        if (DataManager.PlayerData is not null)
        {
            foreach (string field in farmSource.FiledIdList)
            {
                Refresh(farmSource, field);
            }

            foreach (string land in divedLands.FiledIdList)
            {
                Refresh(divedLands, land);
            }
        }
    }

    private long Refresh(IProduceManagerStorageFarmSource source, string field)
    {
        if (!refreshable || !source.IsFieldProducing(field))
        {
            return 0;
        }

        long made = GetMade(source, field);
        long fresh = made - storages.GetValueOrDefault(field);
        if (fresh <= 0)
        {
            return 0;
        }

        storages[field] = made;
        facade.SendMessageCommand(NotiConst.TRIAL_FARM_NEW_HARVESTABLE, new SimpleObject<string, long>(field, fresh));
        return fresh;
    }

    private void Book(IProduceManagerStorageFarmSource source)
    {
        string[] fields = [.. source.FiledIdList.Where(field => storages.GetValueOrDefault(field) > 0)];
        if (fields.Length > 0)
        {
            Array.ForEach(fields, field => storages.Remove(field));
            source.Harvest(fields, GameActionManager);
        }
    }
}
