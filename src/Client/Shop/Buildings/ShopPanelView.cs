using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using static ZOLT.BuildingListView;
using static ZOLT.FeatureUnlockConfigItem;
using static ZOLT.GameplayBusGameplayState_UI;

namespace ZOLT;

/// <summary>The shop for new buildings and fish farms.</summary>
public sealed class ShopPanelView : UIPanel
{
    private static readonly Dictionary<eState, string> Titles = new()
    {
        [eState.BUILDING] = "BUILDING_SHOP_BUILDINGS",
        [eState.FOOD_FACTORY] = "BUILDING_SHOP_FARMS",
        [eState.DECORATION] = "BUILDING_SHOP_DECORATIONS",
    };

    /// <summary>Tabs with something that the player has not seen. Each keeps its mark until it is left.</summary>
    private readonly HashSet<eState> news = [];

    public BuildingListView list { get; set; } = null!;

    public TabBar tabs { get; set; } = null!;

    /// <summary>How many fish farms the player has and may have, and when there may be more.</summary>
    public Label capacity { get; set; } = null!;

    public SceneObject foot { get; set; } = null!;

    private List<eState> States { get; } = [];

    public override void SetArg(object? argObj)
    {
        States.AddRange(Titles.Keys.Where(list.Has));
        if (argObj is SimpleObject<bool, bool> isNew)
        {
            news.UnionWith(States.Where(state => state == eState.BUILDING ? isNew.val0 : state == eState.FOOD_FACTORY && isNew.val1));
        }

        Switch(argObj switch
        {
            eState state => state,
            SimpleObject<bool, bool> { val0: true, val1: false } => eState.BUILDING,
            _ when FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, DataManager.PlayerData!, eFeature.FoodFactory) => eState.FOOD_FACTORY,
            _ => eState.BUILDING,
        });
        facade.SendMessageCommand(NotiConst.ENTER_SHOP);
    }

    public override void Back()
    {
        base.Back();
        facade.SendMessageCommand(NotiConst.EXIT_SHOP);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        tabs.Clicked += index =>
        {
            AudioManager?.Play("ZOLTUIPediaSwitchOs");
            Switch(States[index]);
        };
    }

    /// <summary>Shows a tab; one with nothing on it gives way to the first that has something.</summary>
    private void Switch(eState state)
    {
        if (States.Count == 0)
        {
            return;
        }

        state = States.Contains(state) ? state : States[0];
        if (state == list.State)
        {
            return;
        }

        news.Remove(list.State);
        tabs.Tabs.Clear();
        tabs.Tabs.AddRange(States.Select(tab => LumentaLocalization.TryGet(Titles[tab]) + (news.Contains(tab) ? " <color=missing>!</color>" : "")));
        tabs.Chosen = States.IndexOf(state);
        list.SwitchPage(state);
        if (state != eState.DECORATION)
        {
            TellSubState(state == eState.BUILDING ? eUIPageSubState.SHOP_BUILDING : eUIPageSubState.SHOP_FOODFACTORY);
        }

        foot.Active = state == eState.FOOD_FACTORY;
        if (foot.Active)
        {
            int level = DataManager.PlayerStatus!.Level;
            string words = Count("FOOD_FACTORY_CAPACITY_1", deluxe: false);
            if (BuildingShopRules.NextFactories(deluxe: false, level) is { } next)
            {
                words += "  " + LumentaLocalization.TryGet("FOOD_FACTORY_CAPACITY_2", ("NUM", next.More), ("PLAYERLEVEL", next.Level));
            }

            if (list.Has(static item => BuildingShopRules.IsDeluxeFishery(item.BuildingId)))
            {
                words += "\n" + Count("FOOD_FACTORY_CAPACITY_DELUXE", deluxe: true);
            }

            capacity.SetRawText(words);
        }

        string Count(string key, bool deluxe) => LumentaLocalization.TryGet(
            key, ("OWNED", BuildingShopRules.OwnedFactories(deluxe)),
            ("NUM", BuildingShopRules.FactoryCapacity(deluxe, DataManager.PlayerStatus!.Level)));
    }
}
