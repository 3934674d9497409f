using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Makes the button beside it one that costs something: it shows the price and only answers when it can be paid.</summary>
/// <remarks>It takes nothing itself: the owner's game action does. What is missing leads to where it can be got.</remarks>
public sealed class CostButtonController : View
{
    private State state = State.None;
    private bool mustExchange;
    private bool isLocked;
    private long pricedAt;
    private long pressedPrice;

    private enum State
    {
        None,
        Start,
        Pending,
        End,
    }

    public Item? Cost { get; private set; }

    /// <summary>For small buttons: the price stands in the place of a word.</summary>
    public bool PriceOnly { get; set; }

    /// <summary>False leaves it to the owner to call <see cref="Trigger"/>, as for a button that acts while it is held.</summary>
    public bool AnswersClicks { get; set; } = true;

    /// <summary>What is bought here, for the records of play; without it, the page says so.</summary>
    public string? Reason { get; set; }

    public bool IsEnabled => !Button.Disabled;

    /// <summary>Shows the present price anew, where it changes by itself, as at the end of an event.</summary>
    [NotAuthored]
    public Action? ShowPrice { get; set; }

    /// <summary>The owner's own test of whether the price can be paid.</summary>
    [NotAuthored]
    public Func<bool>? CheckCostEnough { get; set; }

    [NotAuthored]
    public Action? OnButtonClick { get; set; }

    /// <summary>The price was made good only after the press.</summary>
    [NotAuthored]
    public Action? OnButtonClickWithExchange { get; set; }

    [NotAuthored]
    public Action? OnButtonClickWithoutExchange { get; set; }

    /// <summary>Someone pressed the button although it is disabled.</summary>
    [NotAuthored]
    public Action? OnButtonDisabled { get; set; }

    /// <summary>A button beside it that offers a video in the place of the price.</summary>
    public AdsButton? viewObjectAds { get; set; }

    [NotAuthored]
    public Action? OnAdsWatched { get; set; }

    /// <summary>The owner's own words for what is missing. With them, missing food is offered for diamonds too.</summary>
    [NotAuthored]
    public (string Title, string Content)? MissingHint { get; set; }

    private Button Button => SceneObject.GetScript<Button>()!;

    /// <summary>Shows a price; one of nothing is shown as free.</summary>
    public void SetData(Item? cost)
    {
        Cost = cost;
        Refresh();
        if (state is State.None or State.End)
        {
            state = State.Start;
        }
    }

    /// <param name="buttonString">The word on the button, in the player's language.</param>
    public void SetData(Item? cost, string buttonString)
    {
        Button.SetRawText(buttonString);
        SetData(cost);
    }

    public void SetButtonEnabled(bool buttonEnabled) => Button.Disabled = !buttonEnabled;

    /// <summary>Shows a padlock in the place of the price. A press only runs <paramref name="onPressed"/>.</summary>
    public void Lock(Action onPressed)
    {
        (isLocked, Button.Icon, OnButtonDisabled) = (true, "lock", onPressed);
        Refresh();
        SetButtonEnabled(false);
    }

    public void Unlock()
    {
        (isLocked, Button.Icon, OnButtonDisabled) = (false, "", null);
        Refresh();
        SetButtonEnabled(true);
    }

    public bool Enough() => CheckCostEnough?.Invoke() ?? (Cost is null
        || (Cost.ItemId == ItemTypeConfig.CurrencyFood
            ? ProduceManager.GetFoodAmount(Cost.ItemId) >= Cost.Amount
            : ItemService.Enough(Cost.ItemId, Cost.Amount)));

    /// <summary>Does what a press does.</summary>
    public void Trigger()
    {
        if (!IsEnabled)
        {
            OnButtonDisabled?.Invoke();
            return;
        }

        if (Cost?.ItemId == ItemTypeConfig.CurrencyFood)
        {
            ProduceManager.SyncProduce();
        }

        (state, pressedPrice) = (State.Pending, Cost?.Amount ?? 0);
        mustExchange = !Enough();
        if (!mustExchange)
        {
            OnConsumeSuc();
        }
        else if (Cost is null || ItemService.Missing(Cost.ItemId, Cost.Amount) is not { } missing || !Procure(missing))
        {
            state = State.End;
        }
    }

    public override void OnMessage(IMessage message)
    {
        Refresh();
        if (message.Name == NotiConst.UI_PAGE_CHANGED && state == State.Pending && Cost?.ItemId == ItemTypeConfig.Diamond
            && PageManager?.GetPopUpPageInfo(PageEnum.IAP_SHOP) is null)
        {
            if (Enough())
            {
                OnConsumeSuc();
            }
            else
            {
                state = State.End;
            }
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.CURRENCY_CHANGE, PlayerDataUpdateEventConst.FOOD_CHANGE, NotiConst.UI_PAGE_CHANGED]);
        base.OnCreated();
        if (AnswersClicks)
        {
            Button.AddButtonClickEvent(Trigger);
        }

        viewObjectAds?.Initialize(() => OnAdsWatched?.Invoke());
        Button.Refused += Trigger;
    }

    /// <remarks>Once a second, and before the touches of that frame are told: nobody pays more than he reads.</remarks>
    protected override void OnUpdate()
    {
        if (ShowPrice is { } show && pricedAt != TimeUtil.ServerTime)
        {
            pricedAt = TimeUtil.ServerTime;
            show();
        }
    }

    /// <summary>Leads to where the rest of the price can be had.</summary>
    /// <returns>Whether the press still counts, and waits for it.</returns>
    private bool Procure(Item missing)
    {
        if (missing.ItemId == ItemTypeConfig.Diamond)
        {
            // Whoever comes back from the shop with enough has still pressed this button.
            return IapManager.ShowIapShop(IapShopViewCatagory.DIAMOND, "diamond_not_enough");
        }

        if (missing.ItemId == ItemTypeConfig.CurrencyFood && MissingHint is null)
        {
            facade.ShowHint("FOOD_DONATION_NO_FOOD");
            return false;
        }

        facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam([missing], OnConsumeSuc)
        {
            Title = MissingHint?.Title ?? LumentaLocalization.TryGet(missing is Currency ? "GENERAL_LACK_SP" : "DIAMOND_EXCHANGE_TITLE"),
            Content = MissingHint?.Content ?? LumentaLocalization.TryGet(missing switch
            {
                Currency => "GENERAL_LACK_SP_TEXT",
                Food => "FOOD_LACK_TEXT",
                _ => "DIAMOND_EXCHANGE_HINT",
            }),
            Reason = Reason ?? SceneObject.GetScriptInParents<UIBase>()?.Page?.type.ToString() ?? SceneObject.Name,
            FailAction = () => state = State.End,
        });
        return true;
    }

    private void OnConsumeSuc()
    {
        if (state != State.Pending)
        {
            return;
        }

        state = State.End;
        if (Cost?.Amount > pressedPrice)
        {
            return; // an event has ended while the player got what was missing, and nobody pays more than he has read
        }

        OnButtonClick?.Invoke();
        (mustExchange ? OnButtonClickWithExchange : OnButtonClickWithoutExchange)?.Invoke();
    }

    private void Refresh()
    {
        string price = Cost switch
        {
            _ when isLocked => "",
            null => "",
            { Amount: < 1 } => LumentaLocalization.TryGet("GENERAL_FREE"),
            _ => ItemIcons.Price(Cost, Enough()),
        };
        if (PriceOnly)
        {
            Button.SetRawText(price);
        }
        else if (Button.Detail != price)
        {
            Button.Detail = price;
        }
    }
}
