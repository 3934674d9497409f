using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Feed;

/// <summary>Says how much food a shark's next level lacks, and offers to buy it, to fetch it, or to watch a video for some.</summary>
/// <remarks>Food has a price only when the player's islands make some; until then the farms are the one way to it.</remarks>
public sealed class MissingFoodPanel : Base
{
    private Action? bought;
    private ConvertResources? purchase;

    public Label Title { get; set; } = null!;

    public Label Amount { get; set; } = null!;

    public Button Buy { get; set; } = null!;

    public Button Later { get; set; } = null!;

    /// <summary>Leads back to the village, where the farms are.</summary>
    public Button Fetch { get; set; } = null!;

    /// <summary>Pays with a video.</summary>
    public SharkFeedAdsFreeView Watch { get; set; } = null!;

    /// <summary>The player does without the level for now.</summary>
    public event Action? Left;

    /// <param name="missing">What the store lacks.</param>
    /// <param name="afterwards">Runs once the food has been bought.</param>
    /// <param name="watched">Runs once a video has paid for some food.</param>
    public void Show(Item missing, int nextLevel, Action afterwards, Action watched)
    {
        bought = afterwards;
        purchase = new ConvertResources
        {
            Items = [new ItemDesc { id = missing.ItemId, amount = missing.Amount }],
            reason = "Feeding",
            reason_detail = "",
        };
        Title.SetRawText(LumentaLocalization.TryGet("MISSING_FOOD_FOR_BREED", ("LEVEL", nextLevel)));
        Amount.SetRawText(LumentaLocalization.TryGet("MISSING_FOOD_AMOUNT", ("NUM", ItemService.AmountString(missing))));
        Item price = ConvertResourcesHelper.ComputePrice(DataManager.GameConfigCollection, DataManager.PlayerData!, [missing]);
        bool isForSale = price.Amount < int.MaxValue;
        (Buy.SceneObject.Active, Later.SceneObject.Active, Fetch.SceneObject.Active) = (isForSale, isForSale, !isForSale);
        Buy.Detail = "[diamond]" + Amounts.Write(price.Amount);
        SceneObject.Active = true;
        Watch.Initialize(() =>
        {
            Hide();
            watched();
        });
        Watch.Refresh();
    }

    public void Hide()
    {
        (bought, purchase) = (null, null);
        SceneObject.Active = false;
    }

    protected override void OnCreated()
    {
        Buy.AddButtonClickEvent(Purchase);
        Fetch.AddButtonClickEvent(() => SceneObject.GetScriptInParents<UIBase>()?.Leave());
        Later.AddButtonClickEvent(() =>
        {
            Hide();
            Left?.Invoke();
        });
    }

    private void Purchase()
    {
        if (purchase is null)
        {
            return;
        }

        if (GameActionManager?.TryRunAction(purchase) != true)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("FEED_OUT_OF_DIAMONDS"));
            return;
        }

        Action? afterwards = bought;
        Hide();
        afterwards?.Invoke();
    }
}
