using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>Says how much food a shark's next level lacks, and offers to buy it, to fetch it, or to watch a video for some.</summary>
/// <remarks>The farms' fish has no price, and other food only when the player's islands make some.</remarks>
public sealed class MissingFoodPanel : Base
{
    /// <summary>Seconds in which a press still means the shark that the player was feeding, or the buttons that stood in the place of these.</summary>
    private const float FeedingGoesOn = 1;

    private MissingUIViewParam param = new();

    public Label Title { get; set; } = null!;

    public Label Content { get; set; } = null!;

    public IconView FoodIcon { get; set; } = null!;

    public Label Amount { get; set; } = null!;

    /// <summary>The level that the shark has, and the one that the food would bring.</summary>
    public Label Levels { get; set; } = null!;

    /// <summary>Without enough diamonds it leads to the shop, and buys when the player comes back with them.</summary>
    public CostButtonController Buy { get; set; } = null!;

    public PressWidget Later { get; set; } = null!;

    /// <summary>Leads back to the village, where the farms are, or to the house that has the food.</summary>
    public Button Fetch { get; set; } = null!;

    /// <summary>Pays with a video.</summary>
    private SharkFeedAdsFreeView Watch => (SharkFeedAdsFreeView)Buy.viewObjectAds!;

    /// <param name="level">Of the shark.</param>
    /// <param name="lack">Its actions lower the panel.</param>
    public void Show(int level, MissingUIViewParam lack)
    {
        param = lack;
        SceneObject.Active = true;
        new SceneObject("Surprise", SceneObject).AddScript<SurpriseShield>(static shield => (shield.Seconds, shield.OutlastsTaps) = (FeedingGoesOn, true));
        Item missing = lack.MissItems[0];
        Title.SetRawText(lack.Title);
        Content.SetRawText(lack.Content);
        FoodIcon.Icon = Watch.FoodIcon = ItemIcons.Of(missing);
        Amount.SetRawText(LumentaLocalization.TryGet("MISSING_FOOD_AMOUNT", ("NUM", ItemService.AmountString(missing))));
        Levels.SetRawText($"{LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", level))} → {level + 1}");
        Shortfall shortfall = new(lack.MissItems);
        bool isForSale = shortfall.IsForSale;
        (Buy.SceneObject.Active, Fetch.SceneObject.Active) = (isForSale, !isForSale || lack.Way is not null);
        Fetch.SetRawText(lack.Way?.Name ?? LumentaLocalization.TryGet("FEED_FETCH"));
        Buy.SetData(isForSale ? shortfall.Price : null);
        Buy.OnAdsWatched = lack.Ads;
        Watch.Refresh();
    }

    public void Hide() => SceneObject.Active = false;

    protected override void OnCreated()
    {
        Buy.OnButtonClick = Purchase;
        Fetch.AddButtonClickEvent(() =>
        {
            SceneObject.GetScriptInParents<UIBase>()?.Leave();
            param.Way?.Go();
        });
        Later.AddButtonClickEvent(() => param.Fail());
    }

    private void Purchase()
    {
        if (SceneObject.Active && new Shortfall(param.MissItems).TryBuy(GameActionManager))
        {
            param.Success();
        }
    }
}
