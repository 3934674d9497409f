using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The areas in which the sharks of a family produce. Complete families speed all of them up.</summary>
public sealed class FamilyFarmProxy : RecordProxy<FamilyFarm>
{
    private FamilyFarmConfig familyFarmConfig = null!;

    public List<FamilyAreaData> Areas => Record.areas;

    private ProduceOrderDatasProxy Orders => DataOwner!.GetProduceOrders();

    private FishDatasProxy Fishes => DataOwner!.GetFishes();

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        familyFarmConfig = gameConfigCollection.GetFamilyFarmConfig();
        CreateFarms();
        CheckToUnlockFarms(0);
    }

    public FamilyAreaData? GetArea(string areaID) => Record.areas.Find(area => area.id == areaID);

    /// <summary>Adds the areas that the record lacks.</summary>
    public void CreateFarms()
    {
        foreach (FamilyFarmConfigElement field in familyFarmConfig.FarmFields)
        {
            string areaID = IdOf(field);
            if (GetArea(areaID) is null)
            {
                Record.areas.Add(new FamilyAreaData { id = areaID });
            }

            UpdateAreaProduce(areaID, 0);
        }
    }

    /// <summary>Opens the areas of all trial sections that are completed.</summary>
    /// <param name="serverTime">0 while the player's records are loaded: then nothing starts to produce.</param>
    public void CheckToUnlockFarms(long serverTime)
    {
        if (!FeatureUnlockSpecification.SatisfyBy(
            GameConfigCollection, DataOwner!, FeatureUnlockConfigItem.eFeature.FamilyFarm))
        {
            return;
        }

        TrialDataProxy trials = DataOwner!.GetTrial();
        foreach (TrialConfigSection section in GameConfigCollection.GetTrialConfig().GetAll())
        {
            string areaID = section.area_id.ToString();
            if ((!section.is_battle_mode || trials.AreAllLevelCompleted(section.section_id))
                && GetArea(areaID) is { unlocked: false })
            {
                UnlockLand(areaID);
                UpdateAreaProduce(areaID, serverTime);
            }
        }
    }

    public bool IsLandUnlocked(string areaID) => GetArea(areaID) is { unlocked: true };

    public void UnlockLand(string areaID)
    {
        if (GetArea(areaID) is { } area)
        {
            area.unlocked = true;
        }
    }

    public bool IsAreaViewed(string areaID) => GetArea(areaID) is { viewed: true };

    public void ViewArea(string areaID)
    {
        if (GetArea(areaID) is { } area)
        {
            area.viewed = true;
        }
    }

    /// <summary>The area is open and has a shark to work in it.</summary>
    public bool IsAreaProducing(string areaID) => IsLandUnlocked(areaID) && GetBreedsInArea(areaID).Exists(Fishes.OwnsBreed);

    public List<string> GetBreedsInArea(string areaID) => FieldOf(areaID).breeds;

    /// <exception cref="KeyNotFoundException">The breed works in no area.</exception>
    public int GetAreaWithBreedID(string breedID) =>
        FindField(breedID)?.area_id ?? throw new KeyNotFoundException("no area for breed:" + breedID);

    public int GetFamilyID(string areaID) => FieldOf(areaID).family_id;

    public bool AreAllSharksCollected(string areaID) =>
        DataOwner!.GetFishFamilyDatas().Get(GetFamilyID(areaID)) is { } family && IsComplete(family);

    public bool HasFamilyReward(string areaID) =>
        DataOwner!.GetFishFamilyDatas().Get(GetFamilyID(areaID)) is { } family
        && family.rewardState != FishFamilyData.eState.FINISHED
        && IsComplete(family);

    /// <summary>One unit of what the area makes.</summary>
    public Item GetAreaFamilyFramRewardItem(string areaID) =>
        GameConfigCollection.GetItemFactory().SpawnItem(FieldOf(areaID).product, 1);

    /// <summary>Units an hour.</summary>
    public long GetProduceSpeed(string areaID) => SpeedOf(FieldOf(areaID), ComputeBoostRate());

    public float GetGenerateRatePerSecond(string areaID) => GetProduceSpeed(areaID) / (float)TimeSpan.SecondsPerHour;

    /// <summary>Seconds until the area has made all that it can keep.</summary>
    public int GetGenerateDurationS(string areaID) => FieldOf(areaID).duration_s;

    /// <summary>Percent that complete families add to every area. Sharks of other families that work on a land neither bring nor break its bonus.</summary>
    public int ComputeBoostRate() => familyFarmConfig.FarmFields
        .Where(field => IsLandUnlocked(IdOf(field)) && AreAllSharksCollected(IdOf(field)))
        .Sum(static field => field.family_boost_percent);

    /// <summary>Units an hour of all areas together, the closed ones included.</summary>
    public long GetTotalProduceSpeed()
    {
        int boost = ComputeBoostRate();
        return familyFarmConfig.FarmFields.Sum(field => SpeedOf(field, boost));
    }

    /// <summary>Changes the farm, and records what it gives before and after.</summary>
    public void ChangeOutput(Action change, TesselClient? tessel, string reason, string? detail)
    {
        long before = GetTotalProduceSpeed();
        change();
        tessel?.NewSigmaGroupWaveBuilder()
            .AddName("idle_food_output")
            .AddNumber("food_output_before", before)
            .AddNumber("food_output_after", GetTotalProduceSpeed())
            .AddNumber("player_level", DataOwner!.GetPlayerStatus().Level)
            .AddString("reason", reason)
            .AddString("detail_info", detail)
            .Build();
    }

    /// <summary>Starts an open area's production with the present sharks.</summary>
    /// <param name="serverTime">0 leaves a running order alone.</param>
    /// <exception cref="ValidationException">There is no such area.</exception>
    public void UpdateAreaProduce(string areaID, long serverTime)
    {
        _ = FieldOf(areaID);
        if (!IsLandUnlocked(areaID))
        {
            return;
        }

        UpdateOrderConfigWithSharkFarmSpeed(areaID);
        ProduceOrderData order = Orders.Get(areaID) ?? Orders.Create(areaID, areaID, 0, 0);
        if (serverTime != 0)
        {
            order.Order(0, 1, serverTime);
        }
    }

    public void UpdateOrderConfigWithSharkFarmSpeed(string areaID)
    {
        Orders.UpdateCustomizeConfig(FarmHarvest.RowOf(
            areaID,
            "FamilyFarmOrder_",
            GetAreaFamilyFramRewardItem(areaID).ItemId,
            GetGenerateRatePerSecond(areaID),
            GetGenerateDurationS(areaID)));
        Orders.Save();
    }

    /// <summary>Takes a new or stronger shark into account. What its area has made so far is kept there.</summary>
    public void UpdateOrderConfigWithBreed(string breedId, long serverTime)
    {
        if (FindField(breedId) is not { } field)
        {
            return;
        }

        string areaID = IdOf(field);
        if (serverTime != 0 && IsLandUnlocked(areaID) && Orders.Get(areaID) is not null)
        {
            StoreAreaProductIntoTemp(areaID, ComputeProductInArea(areaID, serverTime));
        }

        UpdateAreaProduce(areaID, serverTime);
    }

    /// <summary>What the area's order has made.</summary>
    public Item ComputeProductInAreaOrders(string areaID, long serverTime) =>
        Orders.GetProduced(OrderOf(areaID), serverTime);

    /// <summary>What the area's order has made and the area can still keep.</summary>
    public Item ComputeProductInArea(string areaID, long serverTime) =>
        Orders.GetStorable(OrderOf(areaID), AreaOf(areaID).products, serverTime);

    public void StoreAreaProductIntoTemp(string areaID, Item reward)
    {
        if (reward.Amount > 0)
        {
            AreaOf(areaID).products.Keep(reward.ItemId, reward.Amount, Orders.GetMaxProductAmount(OrderOf(areaID)));
        }
    }

    public List<Item> GetCurrentFarmProducts(string areaID, long time) =>
        Orders.Get(areaID) is null ? [] : [ComputeProductInAreaOrders(areaID, time)];

    public void PutProductIntoStorage(HandlerContext context, Item product, string reason) =>
        context.GiveHarvest(product, reason);

    /// <summary>Gives everything that the areas keep, twice after a video.</summary>
    public void CollectTempStoredProduct(HandlerContext context, bool ads)
    {
        foreach (FamilyAreaData area in Record.areas)
        {
            foreach ((Item product, string reason) in area.products.TakeKept(GameConfigCollection, ads))
            {
                context.GiveHarvest(product, reason);
            }
        }
    }

    /// <summary>Cuts the food that the areas keep to what their orders can make.</summary>
    public void FixStocks() => Orders.FixStocks(Record.areas);

    public void ResetProgress()
    {
        Record.areas.Clear();
        CreateFarms();
    }

    private static string IdOf(FamilyFarmConfigElement field) => field.area_id.ToString();

    private FamilyFarmConfigElement FieldOf(string areaID) =>
        familyFarmConfig.GetFarmField(areaID)
        ?? throw new ValidationException($"No areaID : {areaID} in FamilyFarmProxy config");

    private FamilyFarmConfigElement? FindField(string breedId) =>
        familyFarmConfig.FarmFields.Find(field => field.breeds.Contains(breedId));

    private FamilyAreaData AreaOf(string areaID) =>
        GetArea(areaID) ?? throw new ValidationException($"there is no farm area {areaID}");

    private ProduceOrderData OrderOf(string areaID) =>
        Orders.Get(areaID) ?? throw new ValidationException($"farm area {areaID} has no order");

    private bool IsComplete(FishFamilyData family) =>
        SharkFamilyHelper.IsCompleteCollected(family, DataOwner!, GameConfigCollection);

    private long SpeedOf(FamilyFarmConfigElement field, int boost)
    {
        long speed = 0;
        foreach (FishData fish in Fishes.GetAll())
        {
            if (field.breeds.Contains(fish.BreedId))
            {
                speed += fish.ProduceSpeed;
            }
        }

        return (long)(speed * ((boost / 100.0) + 1));
    }
}
