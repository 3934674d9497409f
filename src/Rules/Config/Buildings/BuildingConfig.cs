/*
 * Describes the kinds of building and answers three sorts of question: which row belongs to an id,
 * a type or a level id, which building holds a kind of stock, and how many food factories a player
 * level allows. Building rows come from the inherited elements, the factory limits from a second
 * list, foodFactoryAmount. Static fields are initialised in the order they are written, so
 * DeluxeFisheries must stay above SellableBuildingIds, which spreads it. A missing row gives null
 * or 0, while an unmapped storage id or stock type throws ValidationException.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The kinds of building, each with its ladder of levels.</summary>
[GameConfig("Building")]
public class BuildingConfig : GameConfigWithElement<BuildingConfigItem>
{
    public const string Storage = "4001";
    public const string GiantFoodStorage = "4002";
    public const string BreedingRoom = "3001";
    public const string SocialBreedingRoom = "3002";
    /// <summary>
    /// Not among SellableBuildingIds, unlike GoldenBreedingRoom.
    /// </summary>
    public const string DeluxeBreedingRoom = "3003";
    public const string GoldenBreedingRoom = "3004";
    public const string DeluxeTrainingRoom = "3102";
    public const string GoldenTrainingRoom = "3103";

    /// <summary>The golden ones among the food factories.</summary>
    public static readonly IReadOnlyList<string> DeluxeFisheries = ["1006", "1007", "1008", "1009", "1010"];

    /// <summary>Golden buildings. They can be sold, as food factories can.</summary>
    public static readonly IReadOnlyList<string> SellableBuildingIds = [GoldenBreedingRoom, GoldenTrainingRoom, .. DeluxeFisheries];

    /// <summary>Which building stores what.</summary>
    public static readonly IReadOnlyDictionary<StorageConfig.StockType, string> StorageStockTypeMapper =
        new Dictionary<StorageConfig.StockType, string>
        {
            [StorageConfig.StockType.DEFAULT] = Storage,
            [StorageConfig.StockType.GIANT_FOOD] = GiantFoodStorage,
        };

    [GameConfigItem("foodFactoryAmount")]
    protected List<FoodFactoryAmountConfigItem> foodFactoryAmount = [];

    private readonly RowIndex<string, BuildingConfigItem> byId = new(row => row.id);
    /// <summary>
    /// Nothing here checks that a type occurs once, so code that must tell buildings of one type
    /// apart has to go by id.
    /// </summary>
    private readonly RowIndex<int, BuildingConfigItem> byType = new(row => row.type);
    /// <summary>
    /// Searches foodFactoryAmount, not elements. The plain and the deluxe limit come from the same
    /// row.
    /// </summary>
    private readonly RowIndex<int, FoodFactoryAmountConfigItem> amountByLevel = new(row => row.player_level);

    public static StorageConfig.StockType GetStorageStockTypeByBuildingConfigId(string? configId)
    {
        // Reads the map backwards, from building to stock type: "4002" gives GIANT_FOOD. The
        // answer is clear only while no two stock types share a building.
        foreach ((StorageConfig.StockType stockType, string building) in StorageStockTypeMapper)
        {
            if (building == configId)
            {
                return stockType;
            }
        }

        // Reached by null and by the id of a building that stores nothing, such as "3001".
        throw new ValidationException("Invalid storage config id " + configId);
    }

    /// <summary>
    /// A new StockType needs an entry in StorageStockTypeMapper, or this throws for it.
    /// </summary>
    public static string GetBuildingConfigIdByStorageStockType(StorageConfig.StockType stockType) =>
        StorageStockTypeMapper.TryGetValue(stockType, out string? configId)
            ? configId
            : throw new ValidationException("There is no storage building for stock type : " + stockType);

    public BuildingConfigItem? Get(string? buildingId) => byId.Find(elements, buildingId);

    public BuildingConfigItem? GetWithType(BuildingType type) => byType.Find(elements, (int)type);

    /// <summary>
    /// Gives the building that owns the level, not the level itself. The first match in table order
    /// wins.
    /// </summary>
    public BuildingConfigItem? GetWithLevelId(string? levelId)
    {
        foreach (BuildingConfigItem row in elements)
        {
            foreach (BuildingLevelConfigItem level in row.levels)
            {
                if (level.id == levelId)
                {
                    return row;
                }
            }
        }

        return null;
    }

    /// <summary>How many food factories a player of this level may own.</summary>
    public int GetFoodFactoryAmount(int playerLevel) =>
        amountByLevel.Find(foodFactoryAmount, playerLevel)?.amount ?? 0;

    /// <summary>How many deluxe food factories a player of this level may own.</summary>
    public int GetDeluxeFoodFactoryAmount(int playerLevel) =>
        amountByLevel.Find(foodFactoryAmount, playerLevel)?.amount_sub_bonus ?? 0;
}

[SerializableDataClass]
public sealed class FoodFactoryAmountConfigItem : SerializableDataBase
{
    [SerializableDataField("player_level")]
    public int player_level { get; init; }

    [SerializableDataField("amount")]
    public int amount { get; init; }

    [SerializableDataField("amount_sub_bonus")]
    public int amount_sub_bonus { get; init; }
}
