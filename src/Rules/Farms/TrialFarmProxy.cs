/*
 * Keeps the player's trial lands and answers what they make, cost and hold. A land leads to its
 * section, the section's area_id to an area config, and the land's level to a row there that sets
 * slots, speed, duration, cost and reward. Production itself runs in a produce order stored under
 * the section id; the land holds its level, its sharks, the products kept on it and the resources
 * harvested since its last level. PostLoad has to run first, since it fetches the configs. After
 * UnlockLevel, the caller starts production with UpdateLandFarmProduce.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The lands of the trial farm: sharks explore them level by level and then farm food there.</summary>
public sealed class TrialFarmProxy : RecordProxy<TrialFarm>
{
    /// <summary>
    /// Both configs are null until PostLoad has run, so level lookups fail before that.
    /// </summary>
    private TrialFarmConfig trialFarmConfig = null!;
    private TrialConfig trialConfig = null!;

    public List<LandData> Lands => Record.lands;

    /// <summary>
    /// The orders belong to the same player but are a separate record with its own Save.
    /// </summary>
    private ProduceOrderDatasProxy Orders => DataOwner!.GetProduceOrders();

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        // The configs come first because the next steps read them. Lands must exist before they
        // can be opened, and stocks are cut last, over the full list.
        trialConfig = gameConfigCollection.GetTrialConfig();
        trialFarmConfig = gameConfigCollection.GetTrialFarmConfig();
        CreateFarms();
        CheckToUnlockFarms();
        FixStocks();
    }

    /// <summary>
    /// Returns null for an unknown id. Methods that cannot go on without a land use LandOf, which
    /// throws instead.
    /// </summary>
    public LandData? GetLand(string sectionID)
    {
        foreach (LandData land in Record.lands)
        {
            if (land.id == sectionID)
            {
                return land;
            }
        }

        return null;
    }

    /// <summary>Adds the lands that the record lacks.</summary>
    public void CreateFarms()
    {
        // Only adds: lands already recorded keep their progress, and a land whose section has left
        // the config stays.
        foreach (TrialConfigSection section in trialConfig.GetAll())
        {
            if (GetLand(section.section_id) is null)
            {
                Record.lands.Add(new LandData { id = section.section_id });
            }
        }
    }

    /// <summary>Opens the farm sections that the player's level has reached. Those of battles open when they are won.</summary>
    public void CheckToUnlockFarms()
    {
        int playerLevel = DataOwner!.GetPlayerStatus().Level;
        foreach (LandData land in Record.lands)
        {
            // A land is only ever opened here, not closed. With unlock_player_level 5, a player at
            // level 5 opens it, while at level 4 its flag stays as it was. A land without a
            // section in the config is passed over.
            if (trialConfig.GetSection(land.id) is { is_battle_mode: false } section
                && playerLevel >= section.unlock_player_level)
            {
                land.unlocked = true;
            }
        }
    }

    /// <summary>
    /// An unknown land counts as locked here, whereas UnlockLand throws for it.
    /// </summary>
    public bool IsLandUnlocked(string sectionID) => GetLand(sectionID) is { unlocked: true };

    public void UnlockLand(string sectionID) => LandOf(sectionID).unlocked = true;

    public bool IsLandViewed(string sectionID) => GetLand(sectionID) is { viewed: true };

    public void ViewLand(string sectionID) => LandOf(sectionID).viewed = true;

    public int GetLandLevel(string sectionID) => LandOf(sectionID).level;

    public List<SlotData> GetSlots(string sectionID) => LandOf(sectionID).slots;

    public bool IslandExplored(string sectionID) => GetLand(sectionID) is { unlocked: true, level: > 0 };

    /// <summary>
    /// Tests level and lock only, not whether an order exists; TrialFarmHarvest.RequireProducing
    /// checks that as well.
    /// </summary>
    public bool IslandProducing(string sectionID) => IslandExplored(sectionID);

    /// <summary>Explores the next level and puts the sharks to work there. At the last level nothing changes.</summary>
    /// <exception cref="ValidationException">There are fewer sharks than slots; nothing has changed.</exception>
    public void UnlockLevel(string sectionID, List<string> fishIDs)
    {
        LandData land = LandOf(sectionID);
        if (land.level >= GetLevelAmount(sectionID))
        {
            return;
        }

        // Read before the level rises, because the next level is derived from the present one;
        // after the increment this would ask for the level beyond.
        int slots = GetSlotsOfNextLevel(sectionID).Count;
        if (fishIDs.Count < slots)
        {
            throw new ValidationException($"land {sectionID} needs {slots} sharks");
        }

        land.level++;
        // Shark and slot match by position, and ids beyond the slot count are dropped. The new
        // list replaces the old one, so sharks left out of it are free for other lands.
        land.slots = [.. fishIDs.Take(slots).Select(fishId => new SlotData { fish_id = fishId })];
    }

    public TrialFarmConfigElement? GetAreaConfig(string sectionID) =>
        trialConfig.GetSection(sectionID) is { } section ? trialFarmConfig.GetAreaConfig(section.area_id) : null;

    /// <param name="level">Counted from 1.</param>
    /// <exception cref="ValidationException">The land has no such level.</exception>
    public TrialFarmConfigElementLevel GetLevelConfig(string sectionID, int level) =>
        GetAreaConfig(sectionID)?.levels.ElementAtOrDefault(level - 1)
        ?? throw new ValidationException($"land {sectionID} has no level {level}");

    /// <summary>
    /// Zero for a land without an area config, so such a land counts as being at its last level and
    /// UnlockLevel leaves it alone.
    /// </summary>
    public int GetLevelAmount(string sectionID) => GetAreaConfig(sectionID)?.levels.Count ?? 0;

    public List<TrialFarmConfigElementSlot> GetSlotConfigs(string sectionID, int level) =>
        GetLevelConfig(sectionID, level).slots;

    /// <summary>
    /// Throws at the last level, where no next row exists, so test the level first.
    /// </summary>
    public List<TrialFarmConfigElementSlot> GetSlotsOfNextLevel(string sectionID) => GetSlotConfigs(sectionID, NextLevelOf(sectionID));

    /// <summary>Units an hour.</summary>
    public long GetProduceSpeed(string sectionID, int level) => GetLevelConfig(sectionID, level).amount_per_h;

    public long GetProduceSpeedOfNextLevel(string sectionID) => GetProduceSpeed(sectionID, NextLevelOf(sectionID));

    public int GetProduceDurationSOfNextLevel(string sectionID) => GetGenerateDurationS(sectionID, NextLevelOf(sectionID));

    /// <summary>
    /// The cast keeps the fraction: 1800 an hour gives 0.5 a second, where whole-number division
    /// would give 0.
    /// </summary>
    public float GetGenerateRatePerSecond(string sectionID, int level) =>
        GetProduceSpeed(sectionID, level) / (float)TimeSpan.SecondsPerHour;

    /// <summary>Seconds until the land has made all that it can keep.</summary>
    public int GetGenerateDurationS(string sectionID, int level) => GetLevelConfig(sectionID, level).duration_s;

    /// <summary>
    /// The cost on a level's row is the price of leaving that level: the row of level 2 pays for
    /// level 3.
    /// </summary>
    public ItemDesc GetUnlockCost(string sectionID, int level) => GetLevelConfig(sectionID, level).unlock_cost;

    /// <summary>
    /// Throws for a land still at level 0. To pay for a newly explored level, call it after
    /// UnlockLevel.
    /// </summary>
    public ItemDesc GetRewardOfCurrentLevel(string sectionID) =>
        GetLevelConfig(sectionID, GetLandLevel(sectionID)).hunting_rewared;

    /// <summary>One unit of what the land makes.</summary>
    public Item GetLandFramRewardItem(string sectionID, int level) =>
        GameConfigCollection.GetItemFactory().SpawnItem(GetLevelConfig(sectionID, level).product, 1);

    /// <summary>
    /// Slots without a shark are left out, so the list can be shorter than the slots and its
    /// positions need not match theirs.
    /// </summary>
    public List<string> GetAssignedFishes(string sectionID) =>
        [.. GetSlots(sectionID).Select(slot => slot.fish_id).Where(fishId => !string.IsNullOrEmpty(fishId))];

    public List<string> GetAssignedFishes() => [.. Record.lands.SelectMany(land => GetAssignedFishes(land.id))];

    /// <summary>The ids of the sharks that farm on other lands.</summary>
    public List<string> GetFarmersElsewhere(string sectionID) => [.. GetAssignedFishes().Except(GetAssignedFishes(sectionID))];

    /// <exception cref="ValidationException">No section has the area.</exception>
    public string GetSectionIDWithAreaID(int areaId) =>
        trialConfig.GetAll().Find(section => section.area_id == areaId)?.section_id
        ?? throw new ValidationException($"no trial section has the area {areaId}");

    /// <summary>What the land has put into storage so far, by item.</summary>
    public List<ItemDesc> GetResources(string sectionID) => LandOf(sectionID).resources;

    /// <summary>
    /// Sets the progress towards the next level's cost back to nothing, apart from what still waits
    /// on the land.
    /// </summary>
    public void ClearResources(string sectionID) => LandOf(sectionID).resources.Clear();

    /// <summary>Starts the land's production at its present level.</summary>
    public void UpdateLandFarmProduce(string sectionID, long serverTime)
    {
        // The order's config row must carry the present level's speed and duration before the
        // order is created. A land at level 0 has no such row, and this throws.
        UpdateOrderConfigWithTeamPower(sectionID, GetLandLevel(sectionID));
        Orders.Create(sectionID, sectionID, 0, serverTime).Order(0, 1, serverTime);
    }

    public void UpdateOrderConfigWithTeamPower(string sectionID, int level)
    {
        // Speed and duration come from the level's config alone; no shark is looked at, whatever
        // the method's name suggests.
        Orders.UpdateCustomizeConfig(FarmHarvest.RowOf(
            sectionID,
            "TrialFarmOrder_",
            GetLandFramRewardItem(sectionID, level).ItemId,
            GetGenerateRatePerSecond(sectionID, level),
            GetGenerateDurationS(sectionID, level)));
        Orders.Save();
    }

    /// <summary>What the land's order has made.</summary>
    public Item ComputeProductInLandFarmOrders(string sectionID, long serverTime) =>
        Orders.GetProduced(OrderOf(sectionID), serverTime);

    /// <summary>What the land's order has made and the land can still keep.</summary>
    public Item ComputeProductInLandFarm(string sectionID, long serverTime) =>
        Orders.GetStorable(OrderOf(sectionID), LandOf(sectionID).products, serverTime);

    /// <summary>
    /// The order's maximum is handed over as the limit for what the land keeps, so this needs a
    /// running order and throws without one.
    /// </summary>
    public void StoreLandFarmProductIntoTemp(string sectionID, Item reward) => LandOf(sectionID).products.Keep(
        reward.ItemId, reward.Amount, Orders.GetMaxProductAmount(OrderOf(sectionID)));

    /// <summary>
    /// A land without an order gives an empty list, where ComputeProductInLandFarmOrders would
    /// throw.
    /// </summary>
    public List<Item> GetCurrentFarmProducts(string sectionID, long time) =>
        Orders.Get(sectionID) is null ? [] : [ComputeProductInLandFarmOrders(sectionID, time)];

    public void PutProductIntoStorage(HandlerContext context, string sectionID, Item product, string reason)
    {
        context.GiveHarvest(product, reason);
        // This record is what the cost rule for the next level reads; product given to the player
        // without it would not count as progress.
        GetResources(sectionID).Keep(product.ItemId, product.Amount);
    }

    /// <summary>Gives what all lands keep; twice as much after a video.</summary>
    public void CollectTempStoredProduct(HandlerContext context, bool ads)
    {
        foreach (LandData land in Record.lands)
        {
            // The products leave the land as they are taken. What a video adds passes through
            // PutProductIntoStorage too, so it also counts towards the next level.
            foreach ((Item product, string reason) in land.products.TakeKept(GameConfigCollection, ads))
            {
                PutProductIntoStorage(context, land.id, product, reason);
            }
        }
    }

    /// <summary>Cuts the food that the lands keep to what their orders can make.</summary>
    public void FixStocks() => Orders.FixStocks(Record.lands);

    public void ResetProgress()
    {
        // The lands are built anew and opened by the player's level, so battle lands have to be
        // opened again through UnlockLand. The food rush count stays; ClearFoodRushClaimTimes
        // resets that.
        Record.lands.Clear();
        CreateFarms();
        CheckToUnlockFarms();
    }

    public FoodRush GetFoodRushSetting() => trialFarmConfig.FoodRush;

    public List<string> GetAvailableFoodRushLands() =>
        [.. Record.lands.Select(land => land.id).Where(IslandProducing)];

    /// <summary>Some minutes of what all lands make.</summary>
    public Item ComputeFoodRushReward(bool watchAds)
    {
        // Lands at level 0 must be filtered out first, as they have no config row and the rate
        // would throw. Each land is rounded down on its own: at 100 an hour a land makes 1.67 a
        // minute and counts as 1, so two such lands give 2.
        long perMinute = Record.lands.Where(land => IslandProducing(land.id))
            .Sum(land => (long)(GetGenerateRatePerSecond(land.id, land.level) * 60));
        FoodRush setting = GetFoodRushSetting();
        // With 100 a minute, a reward factor of 30 and an ads factor of 2, the reward is 3000, or
        // 6000 after a video.
        long amount = perMinute * setting.food_rush_reward_factor * (watchAds ? setting.ads_reward_factor : 1);
        return GameConfigCollection.GetItemFactory().SpawnItem(ItemTypeConfig.CurrencyFood, amount);
    }

    /// <summary>
    /// With three food rushes a day, counts 0 to 2 pass and 3 is refused until a new day begins.
    /// </summary>
    public bool CanClaimFoodRush(long now) =>
        Record.lands.Exists(land => IslandProducing(land.id))
        && GetFoodRushClaimTimes(now) < GetFoodRushSetting().food_rush_times_per_day;

    /// <summary>Food rushes claimed today, in UTC.</summary>
    public int GetFoodRushClaimTimes(long now) =>
        TimeUtil.HasNewDayBegun(now, Record.food_rush.last_refresh_time) ? 0 : Record.food_rush.claim_times;

    public void AddFoodRushClaimTimes(long now)
    {
        // The count must be set before the time, because it is judged by the old time. After three
        // claims yesterday, today's first gives 0 + 1 = 1; with the time set first it would give
        // 4.
        Record.food_rush.claim_times = GetFoodRushClaimTimes(now) + 1;
        Record.food_rush.last_refresh_time = now;
    }

    public void ClearFoodRushClaimTimes() => Record.food_rush = new FoodRushData();

    private int NextLevelOf(string sectionID) => GetLandLevel(sectionID) + 1;

    private LandData LandOf(string sectionID) =>
        GetLand(sectionID) ?? throw new ValidationException($"there is no land {sectionID}");

    /// <summary>
    /// For callers that need a running order; UpdateLandFarmProduce creates it.
    /// </summary>
    private ProduceOrderData OrderOf(string sectionID) =>
        Orders.Get(sectionID) ?? throw new ValidationException($"land {sectionID} has no order");
}
