using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's buildings and decorations.</summary>
public sealed class BuildingsProxy : RecordProxy<BuildingDatas>
{
    public const int StorageLevelMigrationVersion = 0;
    public const int BuildingGridMigrationVersion = 1;
    public const int CurrentBuildingDataVersion = 2;

    private readonly Dictionary<string, BuildingData> buildingDict = [];
    private readonly Dictionary<GridPos, DecorationData> decorationDict = [];

    private ItemFactory ItemFactory => GameConfigCollection.GetItemFactory();

    public override void OnMigration()
    {
        if (Record.ConfigMigrationVersion <= BuildingDatas.ConfigMigrationVersionMergeRemoveBuildings)
        {
            Record.ConfigMigrationVersion = BuildingDatas.ConfigMigrationVersionMergeRemoveBuildings + 1;
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);

        // No rule can be asked of a building whose kind the tables lack. To go on without it would lose it for good.
        if (Record.buildings.Find(building => !building.Init(gameConfigCollection)) is { } unknown)
        {
            throw new InvalidDataException($"the tables lack the kind {unknown.ConfigId} of {unknown.Id}");
        }

        buildingDict.Clear();
        foreach (BuildingData building in Record.buildings)
        {
            buildingDict[building.Id ?? ""] = building;
        }

        UpdateDecorationDict();
    }

    public List<BuildingData> GetAll() => Record.buildings;

    public List<DecorationData> GetAllDecorations() => Record.decorations;

    public BuildingData? Get(string? uid) => uid is null ? null : buildingDict.GetValueOrDefault(uid);

    public List<BuildingData> GetWithType(BuildingType type) =>
        Record.buildings.FindAll(building => building.Type == (int)type);

    public List<BuildingData> GetWithConfigId(string configId) =>
        Record.buildings.FindAll(building => building.ConfigId == configId);

    public List<BuildingData> GetWithLevelId(string levelId) =>
        Record.buildings.FindAll(building => building.LevelConfig.id == levelId);

    /// <summary>Gives a new producer the full load with which it begins, unless it takes the place of one that has been sold.</summary>
    /// <returns>False when it begins empty.</returns>
    public bool TakeFirstLoad(string configId)
    {
        int ready = GetWithConfigId(configId).Count(static building => building.CanUse());
        if (ready <= Record.firstLoads.GetValueOrDefault(configId))
        {
            return false;
        }

        Record.firstLoads[configId] = ready;
        return true;
    }

    /// <summary>Adds a building that waits to be unlocked.</summary>
    /// <exception cref="BuildingAlreadyExistsException">The new id is taken; no building was added.</exception>
    public BuildingData NewBuilding(string profileId, string configId, int level, GridPos cell)
    {
        string uid = DataOwner!.GetUidCounter().GenerateNewUid(profileId, GameDataType.Building);
        if (buildingDict.ContainsKey(uid))
        {
            throw new BuildingAlreadyExistsException(uid);
        }

        BuildingData building = NewBuildingIllusion(configId, level);
        building.Id = uid;
        building.version = CurrentBuildingDataVersion;
        building.SetPosition(cell);
        Record.buildings.Add(building);
        buildingDict.Add(uid, building);
        return building;
    }

    /// <summary>A building that the player does not own, to be shown.</summary>
    /// <exception cref="ValidationException">There is no such kind of building.</exception>
    public BuildingData NewBuildingIllusion(string configId, int level)
    {
        BuildingData building = new() { ConfigId = configId, Level = level };
        return building.Init(GameConfigCollection)
            ? building
            : throw new ValidationException("Invalid building config id " + configId);
    }

    public void RemoveBuilding(string uid)
    {
        if (buildingDict.Remove(uid, out BuildingData? building))
        {
            Record.buildings.Remove(building);
        }
    }

    /// <summary>What the building's present level has cost.</summary>
    public List<Item> GetBuildingCosts(string uid) => buildingDict[uid].LevelConfig.cost.ConvertAll(ItemFactory.SpawnItem);

    /// <inheritdoc cref="BuildingData.NextLevelIllusion"/>
    public BuildingData? GetNextLevelBuilding(string uid) => buildingDict[uid].NextLevelIllusion;

    /// <exception cref="ValidationException">The building is at its highest level.</exception>
    public List<Item> GetNextLevelBuildingCosts(string uid) => NextLevel(uid).cost.ConvertAll(ItemFactory.SpawnItem);

    /// <summary>The price of upgrading at once.</summary>
    /// <exception cref="ValidationException">The building is at its highest level.</exception>
    public List<Item> GetNextLevelBuildingForceCosts(string uid) =>
        NextLevel(uid).unlock_cost.ConvertAll(ItemFactory.SpawnItem);

    /// <summary>Starts the construction of every building that the player has come far enough for.</summary>
    public void CheckAndUnlockBuildings(long actionTime)
    {
        PlayerStatusProxy status = DataOwner!.GetPlayerStatus();
        foreach (BuildingData building in Record.buildings)
        {
            building.CheckAndUnlockBuilding(status.Level, status.UnlockedProgress, actionTime);
        }
    }

    /// <summary>Puts a decoration on a cell, in the place of whatever stood there.</summary>
    public void AddDecoration(string configId, GridPos cell)
    {
        if (!decorationDict.TryGetValue(cell, out DecorationData? decoration))
        {
            decoration = new DecorationData { gridPos = cell };
            Record.decorations.Add(decoration);
            decorationDict.Add(cell, decoration);
        }

        decoration.configId = configId;
    }

    public void RemoveDecoraion(GridPos cell)
    {
        if (decorationDict.TryGetValue(cell, out DecorationData? decoration))
        {
            Record.decorations.Remove(decoration);
            UpdateDecorationDict();
        }
    }

    public void UpdateDecorationDict()
    {
        decorationDict.Clear();
        foreach (DecorationData decoration in Record.decorations)
        {
            decorationDict[decoration.gridPos] = decoration;
        }
    }

    /// <summary>Gives a player who has any building those of a new player instead.</summary>
    public void ClearBuildingsAndApplyDefaultOnMigration(string profileId)
    {
        if (Record.buildings.Count == 0)
        {
            return;
        }

        Record.buildings.Clear();
        buildingDict.Clear();
        InitDefaultData.InitDefaultBuildings(profileId, GameConfigCollection, this, 0);
    }

    /// <exception cref="ValidationException">A storage building stores nothing that the tables know.</exception>
    public void UpgradeStoragesToMaxLevelOnMigration()
    {
        foreach (BuildingData building in GetWithType(BuildingType.STORAGE))
        {
            if (BuildingConfig.GetStorageStockTypeByBuildingConfigId(building.ConfigId) == StorageConfig.StockType.DEFAULT)
            {
                building.Level = building.MaxLevel;
            }

            building.version = BuildingGridMigrationVersion;
        }
    }

    private BuildingLevelConfigItem NextLevel(string uid) =>
        GetNextLevelBuilding(uid)?.LevelConfig
        ?? throw new ValidationException($"building {uid} is at its highest level");
}
