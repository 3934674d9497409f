using ZOLT.Client;
using ZOLT.GameAction.FamilyFarm;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>A farm whose fields are harvested by themselves.</summary>
public interface IProduceManagerStorageFarmSource
{
    IEnumerable<string> FiledIdList { get; }

    /// <summary>What a field keeps from the time when the player was away.</summary>
    IEnumerable<Item> GetProducts(string fieldId);

    /// <summary>What a field has made since it was last harvested.</summary>
    List<Item> GetCurrentFieldProducts(string fieldId, long serverTime);

    bool IsFieldProducing(string fieldId);

    /// <summary>Gives the player what fields have made.</summary>
    void Harvest(string[] fieldIds, GameActionManager actions);

    /// <summary>Puts aside what all fields have made while the player was away.</summary>
    void CacheOfflineProduct(GameActionManager actions);
}

/// <summary>The farm in which the sharks of each family work.</summary>
public sealed class ProduceManagerStorageFarmSource_FAMILY_FARM : IProduceManagerStorageFarmSource
{
    public IEnumerable<string> FiledIdList => Farm.Areas.Select(static area => area.id);

    private static FamilyFarmProxy Farm => DataManager.FamilyFarm!;

    public IEnumerable<Item> GetProducts(string fieldId) => Farm.GetArea(fieldId)!.products.Select(DataManager.ItemGenerator.SpawnItem);

    public List<Item> GetCurrentFieldProducts(string fieldId, long serverTime) => Farm.GetCurrentFarmProducts(fieldId, serverTime);

    public bool IsFieldProducing(string fieldId) => Farm.IsAreaProducing(fieldId);

    public void Harvest(string[] fieldIds, GameActionManager actions) =>
        actions.TryRunAction(new HarvestFamilyFarm { areaIds = [.. fieldIds] });

    public void CacheOfflineProduct(GameActionManager actions)
    {
        List<string> producing = [.. FiledIdList.Where(IsFieldProducing)];
        if (producing.Count > 0)
        {
            actions.TryRunAction(new StoreOfflineFamilyProduct { areaIds = producing });
        }
    }
}

/// <summary>The lands that trials have won, where divers catch food.</summary>
public sealed class ProduceManagerStorageFarmSource_TRIAL_FARM : IProduceManagerStorageFarmSource
{
    public IEnumerable<string> FiledIdList => Farm.Lands.Select(static land => land.id);

    private static TrialFarmProxy Farm => DataManager.TrialFarm!;

    public IEnumerable<Item> GetProducts(string fieldId) => Farm.GetLand(fieldId)!.products.Select(DataManager.ItemGenerator.SpawnItem);

    public List<Item> GetCurrentFieldProducts(string fieldId, long serverTime) => Farm.GetCurrentFarmProducts(fieldId, serverTime);

    public bool IsFieldProducing(string fieldId) => Farm.IslandProducing(fieldId);

    public void Harvest(string[] fieldIds, GameActionManager actions) => actions.TryRunAction(new HarvestTrialFarms { sectionIds = [.. fieldIds] });

    public void CacheOfflineProduct(GameActionManager actions)
    {
        foreach (string land in FiledIdList.Where(IsFieldProducing))
        {
            actions.TryRunAction(new StoreOfflineProduct { sectionId = land });
        }
    }
}
