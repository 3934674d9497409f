/*
 * Sorts the offered buildings into tabs once, then turns the chosen tab into rows for the cell
 * list beside it. Has and SwitchPage both build the lists on demand, so either may be called
 * first. SwitchPage keeps the rows in data and gives them to the CellList, with a height for each
 * row and CellOf to make its cell. It also drops the hint that the tab has something new.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The rows of the building shop, tab by tab. Sits beside a <see cref="CellList"/>.</summary>
public sealed class BuildingListView : Base
{
    /// <summary>
    /// Empty until first use. After that it has a key for each eState, NULL included, so a lookup
    /// by a named state doesn't throw.
    /// </summary>
    private readonly Dictionary<eState, List<BuildingShopItemData>> lists = [];
    private List<BuildingShopData> data = [];

    public enum eState
    {
        NULL = 0,
        BUILDING = 1,
        FOOD_FACTORY = 2,
        DECORATION = 3,
    }

    public static BuildingShopRules Rules => new(DataManager.GameConfigCollection, DataManager.PlayerData!);

    public Template Card { get; set; } = null!;

    public float _buildingItemHeight { get; set; }

    public Template Header { get; set; } = null!;

    public float _foodFactoryHeaderHeight { get; set; }

    public eState State { get; private set; }

    /// <summary>Those of the present tab.</summary>
    public IReadOnlyList<BuildingShopData> Rows => data;

    private CellList List => SceneObject.GetScript<CellList>()!;

    /// <summary>Whether a tab has anything to build.</summary>
    public bool Has(eState state)
    {
        InitBuildingShopData();
        // Counts buildings, not Rows: the farm tab has a header row even when there is nothing to
        // build.
        return lists[state].Count > 0;
    }

    public void SwitchPage(eState newState)
    {
        InitBuildingShopData();
        // State starts as NULL, so the first real tab gets through. Choosing the present tab again
        // neither rebuilds nor redraws its rows.
        if (State == newState)
        {
            return;
        }

        State = newState;
        // Two ordinary farms and one deluxe make five rows with both headers, or three when
        // HasDeluxeFisheries is false.
        data = newState == eState.FOOD_FACTORY
            ? [.. Factories(deluxe: false), .. Rules.HasDeluxeFisheries ? Factories(deluxe: true) : []]
            : [.. lists[newState]];
        if (newState == eState.FOOD_FACTORY)
        {
            Clear(NewHintType.SHOP_FOODFACTORY);
        }
        else if (newState == eState.BUILDING)
        {
            Clear(NewHintType.SHOP_BUILDING);
        }

        List.Show(data, row => row is FoodFactoryHeaderData ? _foodFactoryHeaderHeight : _buildingItemHeight, CellOf);
    }

    /// <summary>The card of a building; null when the shop doesn't show it to the player.</summary>
    public static BuildingShopItemData? Offer(BuildingConfigItem row) => !Rules.IsOffered(row) ? null : new BuildingShopItemData(
        row, TabOf(row), row.GetShopItem().display_order);

    public static eState TabOf(BuildingConfigItem row) => (BuildingType)row.type switch
    {
        BuildingType.FACTORY => eState.FOOD_FACTORY,
        BuildingType.DECORATION => eState.DECORATION,
        _ => eState.BUILDING,
    };

    private Cell CellOf(BuildingShopData row) => row is FoodFactoryHeaderData header
        ? List.Take<BuildingShopFoodFactoryCapacityView>(Header, cell => cell.SetData(header))
        : List.Take<BuildingItemView>(Card, cell => cell.SetData((BuildingShopItemData)row));

    private IEnumerable<BuildingShopData> Factories(bool deluxe) =>
        [new FoodFactoryHeaderData(deluxe), .. lists[eState.FOOD_FACTORY].Where(item => BuildingShopRules.IsDeluxeFishery(item.BuildingId) == deluxe)];

    private void InitBuildingShopData()
    {
        if (lists.Count > 0)
        {
            return;
        }

        // Offer gives null for a building that isn't offered, and OfType drops it. A building
        // without a grid setting for its visual is dropped too. The sort is stable and FindAll
        // keeps it, so equal orders stay as in the config.
        List<BuildingShopItemData> all = [.. DataManager.ConfigBuilding.Elements
            .Select(Offer).OfType<BuildingShopItemData>()
            .Where(item => BuildingManager?.GetGridSettingByID(item.Row.GetShopItem().visual_id) is not null)
            .OrderBy(static item => item.order)];
        foreach (eState state in Enum.GetValues<eState>())
        {
            lists.Add(state, all.FindAll(item => item.state == state));
        }
    }

    private void Clear(NewHintType hint)
    {
        // Sends nothing when the hint is already off or the hints aren't there.
        if (DataManager.NewHint?.Get(hint) == true)
        {
            NewHints.Keep(this, hint, isNew: false);
        }
    }
}

/// <summary>A row of the building shop.</summary>
public abstract record BuildingShopData;

/// <summary>Stands above the fish farms of one kind.</summary>
public sealed record FoodFactoryHeaderData(bool isDeluxeFoodFactory) : BuildingShopData;

/// <summary>A building that the shop offers.</summary>
/// <param name="state">The tab on which it is.</param>
/// <param name="order">Lower ones come first.</param>
public sealed record BuildingShopItemData(BuildingConfigItem Row, BuildingListView.eState state, int order) : BuildingShopData
{
    public string BuildingId => Row.id;
}
