using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The cards of the building shop, tab by tab. Sits beside a <see cref="CellList"/>.</summary>
public sealed class BuildingListView : Base, ICellSource
{
    private const float CardHeight = 468;

    private readonly Dictionary<eState, List<BuildingShopItemData>> lists = [];

    public enum eState
    {
        NULL = 0,
        BUILDING = 1,
        FOOD_FACTORY = 2,
        DECORATION = 3,
    }

    public Template Card { get; set; } = null!;

    public eState State { get; private set; }

    private List<BuildingShopItemData> Shown => lists.GetValueOrDefault(State, []);

    private CellList List => SceneObject.GetScript<CellList>()!;

    /// <summary>Whether a tab has anything to show.</summary>
    public bool Has(eState state)
    {
        InitBuildingShopData();
        return lists[state].Count > 0;
    }

    /// <summary>Whether anything on the present tab is like that.</summary>
    public bool Has(Predicate<BuildingShopItemData> match) => Shown.Exists(match);

    public void SwitchPage(eState newState)
    {
        InitBuildingShopData();
        if (State == newState)
        {
            return;
        }

        State = newState;
        if (newState == eState.FOOD_FACTORY)
        {
            Clear(NewHintType.SHOP_FOODFACTORY);
        }
        else if (newState == eState.BUILDING)
        {
            Clear(NewHintType.SHOP_BUILDING);
        }

        List.Source = this;
    }

    int ICellSource.CountCells(CellList list) => Shown.Count;

    float ICellSource.SizeOfCell(CellList list, int index) => CardHeight;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        Cell cell = list.Take(Card, () => Card.Copy(list.Content).GetScript<Cell>()!);
        ((BuildingItemView)cell).SetData(Shown[index]);
        return cell;
    }

    /// <summary>The card of a building; null when the shop doesn't show it to the player.</summary>
    public static BuildingShopItemData? Offer(BuildingConfigItem row, int playerLevel)
    {
        BuildingLevelConfigItem level = row.GetShopItem();
        if (!level.FromShop() || level.IsRemoved())
        {
            return null;
        }

        eState state = (BuildingType)row.type switch
        {
            BuildingType.FACTORY => eState.FOOD_FACTORY,
            BuildingType.DECORATION => eState.DECORATION,
            _ => eState.BUILDING,
        };
        bool isOpen = state switch
        {
            eState.FOOD_FACTORY => DataManager.FoodFactoryCollection!.GetAllFactories().Contains(row.id)
                && (!BuildingShopRules.IsDeluxeFishery(row.id)
                    || FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, DataManager.PlayerData!, eFeature.Subscription)),
            eState.BUILDING => playerLevel >= level.unlock_level,
            _ => true,
        };
        return isOpen ? new BuildingShopItemData(row, state, level.display_order) : null;
    }

    private void InitBuildingShopData()
    {
        if (lists.Count > 0)
        {
            return;
        }

        int level = DataManager.PlayerStatus!.Level;
        List<BuildingShopItemData> all = [.. DataManager.ConfigBuilding.Elements
            .Select(row => Offer(row, level)).OfType<BuildingShopItemData>()
            .Where(item => BuildingManager?.GetGridSettingByID(item.Row.GetShopItem().visual_id) is not null)
            .OrderBy(static item => item.order)];
        foreach (eState state in Enum.GetValues<eState>())
        {
            lists.Add(state, all.FindAll(item => item.state == state));
        }
    }

    private void Clear(NewHintType hint)
    {
        if (DataManager.NewHint?.Get(hint) == true)
        {
            NewHints.Keep(this, hint, isNew: false);
        }
    }
}

/// <summary>A building that the shop offers.</summary>
/// <param name="state">The tab on which it is.</param>
/// <param name="order">Lower ones come first.</param>
public sealed record BuildingShopItemData(BuildingConfigItem Row, BuildingListView.eState state, int order)
{
    public string BuildingId => Row.id;
}
