/*
 * Connects one reward model to its RewardView and to the bubble that explains it. Init stores the
 * model, fills the card and calls Refresh, which derives the visual state from the model's own
 * answers. Claimable and Claim set a state on the view directly without asking the model, so a
 * later Refresh replaces it. A tap picks text keys by the kind of reward and opens a hint page
 * above or below the card.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows one reward of a list in the state that its owner gives it, and explains it to whoever taps it.</summary>
public sealed class RewardController : Base
{
    /// <summary>
    /// Null until Init; a tap is ignored until then, while Refresh throws.
    /// </summary>
    private IRewardDisplayable? rewardModel;

    public RewardView view { get; set; } = null!;

    /// <summary>What a tap explains.</summary>
    public ClickArea Touch { get; set; } = null!;

    public void Init(IRewardDisplayable model, RewardView.VisualGroup visualGroup = RewardView.VisualGroup.Normal)
    {
        rewardModel = model;
        (view.visualGroup, view.Recipe) = (visualGroup, model as IRecipeRewardDisplayable);
        view.Card.SetData(Gifts.Of(model));
        // Comes last because UpdateState reads view.Recipe for the marks and the greying, and
        // hides the card's New mark once claimed.
        Refresh();
    }

    /// <summary>Takes over what the reward says of itself by now.</summary>
    /// <exception cref="InvalidOperationException">It is neither taken, ready nor locked.</exception>
    public void Refresh()
    {
        // The first match wins: a reward that is both claimed and claimable shows as Claimed.
        view.UpdateState(rewardModel switch
        {
            { } model when model.IsClaimed() => RewardView.State.Claimed,
            { } model when model.IsClaimable() => RewardView.State.Claimable,
            { } model when model.IsLocked() => RewardView.State.Lock,
            _ => throw new InvalidOperationException("Unexpected status"),
        });
    }

    /// <summary>The reward has just been earned.</summary>
    public void Claimable() => view.UpdateState(RewardView.State.Claimable);

    /// <summary>The player takes it.</summary>
    public void Claim() => view.UpdateState(RewardView.State.Claiming);

    protected override void OnCreated() => Touch.Clicked += Explain;

    /// <summary>
    /// Returns localization keys, not finished text. The "is var name" test holds for any value and
    /// only binds loc_name, so a loc_name of HUT gives HUT and PROSPERITY_HUT. Items are matched by
    /// type before id, and what no case knows gets the PROSPERITY_OTHER pair.
    /// </summary>
    private static (string Title, string Text) WordsOf(IRewardDisplayable model) => model switch
    {
        IRecipeRewardDisplayable => ("PROSPERITY_SHARK_RECIPE", "PROSPERITY_RECIPE"),
        IBuildingRewardDisplayable building when DataManager.ConfigBuilding.Get(building.GetBuildingID())!.GetShopItem().loc_name is var name =>
            (name, "PROSPERITY_" + name),
        IItemRewardDisplayable item => item.GetItem() switch
        {
            SeaAnimalItem => ("PROSPERITY_ANIMAL_BOOST", "PROSPERITY_ANIMAL"),
            PackItem => ("PROSPERITY_CHEST_REWARD", "PROSPERITY_CHEST"),
            ProduceBoostItem => ("PROSPERITY_BUILDING_BOOST", "PROSPERITY_BOOST"),
            PrivilegeItem coupon => ("COUPON_" + coupon.ItemId, "COUPON_TEXT_" + coupon.ItemId),
            Food => ("GENERAL_FOOD", "PROSPERITY_FOOD"),
            { ItemId: ItemTypeConfig.Coin } => ("CURRENCY_COIN", "PROSPERITY_COIN"),
            { ItemId: ItemTypeConfig.Diamond } => ("CURRENCY_DIAMOND", "PROSPERITY_DIAMOND"),
            _ => ("PROSPERITY_OTHER_TITLE", "PROSPERITY_OTHER"),
        },
        _ => ("PROSPERITY_OTHER_TITLE", "PROSPERITY_OTHER"),
    };

    private void Explain()
    {
        if (rewardModel is not null)
        {
            (string title, string text) = WordsOf(rewardModel);
            Placement place = SceneObject.GetScript<Placement>()!;
            // Screen points count from the bottom. In a window 1000 high, a card centred at 700 is
            // high, so the DOWN page points at its lower edge (share 0); one at 300 gets the UP
            // page at its upper edge (share 1).
            bool isHigh = place.ScreenMiddle.Y > Engine.Platform.Window.Height / 2;
            PageManager?.PopUpPage(
                PopUpLayer.NORMAL_HIGH, isHigh ? PageEnum.PROSPERITY_ITEM_INFO_DOWN : PageEnum.PROSPERITY_ITEM_INFO_UP,
                PageAnimationType.SHOW_WITHOUT_ANIM,
                new SimpleObject<System.Numerics.Vector2, string, string>(place.ScreenPoint(new(0.5f, isHigh ? 0 : 1)), title, text));
        }
    }
}
