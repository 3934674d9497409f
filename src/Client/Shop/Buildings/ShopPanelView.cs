/*
 * Runs the shop page: it picks the first tab, draws the tab bar with its marks and lets the
 * BuildingListView show the rows. SetArg and tab clicks both end in Switch, which compares with
 * list.State, the one record of the present tab. SetArg and Back tell the rest of the game when
 * the shop is entered and left.
 */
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

    /// <summary>Shown in the place of a tab's rows when it has none.</summary>
    public Label Empty { get; set; } = null!;

    /// <summary>
    /// Its order both fills the tab bar and turns a clicked index back into a tab, so the two can't
    /// drift apart.
    /// </summary>
    private static List<eState> States => [.. Titles.Keys];

    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<bool, bool> isNew)
        {
            news.UnionWith(States.Where(state => state == eState.BUILDING ? isNew.val0 : state == eState.FOOD_FACTORY && isNew.val1));
        }

        // A tab given outright wins. With news of both kinds, the farms open if their feature is
        // unlocked, and the buildings tab keeps its mark; otherwise the buildings open.
        Switch(argObj switch
        {
            eState state => state,
            SimpleObject<bool, bool> { val0: true, val1: false } => eState.BUILDING,
            _ when DataManager.IsOpen(eFeature.FoodFactory) => eState.FOOD_FACTORY,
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
            if (States[index] != eState.DECORATION)
            {
                AudioManager.Play("ZOLTUIPediaSwitchOs");
            }

            Switch(States[index]);
        };
    }

    private void Switch(eState state)
    {
        if (state == list.State)
        {
            return;
        }

        // Must come before SwitchPage, while list.State is still the tab being left, and before
        // the titles are made, so that its mark goes. At first opening State is NULL and nothing
        // is removed.
        news.Remove(list.State);
        tabs.Tabs.Clear();
        tabs.Tabs.AddRange(States.Select(tab => LumentaLocalization.TryGet(Titles[tab]) + (news.Contains(tab) ? " <color=missing>!</color>" : "")));
        tabs.Chosen = States.IndexOf(state);
        list.SwitchPage(state);
        if (state != eState.DECORATION)
        {
            TellSubState(state == eState.BUILDING ? eUIPageSubState.SHOP_BUILDING : eUIPageSubState.SHOP_FOODFACTORY);
        }

        Empty.SceneObject.Active = !list.Has(state);
    }
}
