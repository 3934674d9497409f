/*
 * Lets the player trade one food for another by touching stalls in two rows, with one signed step
 * count, m_ExchangeTimes, holding both size and direction. Touch either switches a row's food or
 * adds a step through OnClick; Refresh then redraws the rows, the text and the button from that
 * count and m_SelectIndex. DoExchange runs the trade and clears the count. If the player leaves or
 * switches food with a trade set up, it is copied into an UnfinishedData for
 * FoodExchangeUnfinishedView, which may make it and runs the postponed step as it closes.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Turns one food into another. Each touch of the chosen food of a row brings a hundred more of it.</summary>
public sealed class FoodExchangePanel : UIPanel
{
    private const int DeltaAmount = 100;
    private const string SwitchSound = "ZOLTUIPediaSwitchOs";

    /// <summary>Of each row: the place of the chosen food, or -1.</summary>
    private readonly int[] m_SelectIndex = [-1, -1];

    private List<string> allFood = [];

    /// <summary>Hundreds: above 0 the first row gains, below 0 the second.</summary>
    private int m_ExchangeTimes;

    public UIList firstRow { get; set; } = null!;

    public UIList secondRow { get; set; } = null!;

    public ITextWidget m_ExchangeDetail { get; set; } = null!;

    /// <summary>What goes and what comes.</summary>
    public ITextWidget m_ExchangeAmount { get; set; } = null!;

    public PressWidget m_ExchangeButton { get; set; } = null!;

    private static FoodExchangeSettingConfig Rates => DataManager.GameConfigCollection.GetFoodExchangeConfig();

    private bool IsFoodLocked => m_SelectIndex.Contains(-1);

    /// <summary>
    /// Also true when both places are -1, so IsFoodLocked is tested first wherever a message has to
    /// be picked.
    /// </summary>
    private bool IsSameFood => m_SelectIndex[0] == m_SelectIndex[1];

    /// <summary>
    /// The losing row's food: with m_ExchangeTimes at 2 that is row 1, at -2 row 0. A place of -1
    /// would throw here, so IsFoodLocked has to be ruled out before this, Target or Amount is read.
    /// </summary>
    private string Source => allFood[m_SelectIndex[m_ExchangeTimes > 0 ? 1 : 0]];

    private string Target => allFood[m_SelectIndex[m_ExchangeTimes > 0 ? 0 : 1]];

    /// <summary>
    /// A hundred for each step, capped by the stock: 3 steps with 250 in store give 250, not 300.
    /// The product is taken as a long so that it cannot overflow before the cap brings it back into
    /// an int.
    /// </summary>
    private int Amount => (int)Math.Clamp(Math.Abs(m_ExchangeTimes) * (long)DeltaAmount, 0, Math.Min(Stock(Source), int.MaxValue));

    public override void Back() => ConfirmUnfinishedExchange(base.Back);

    /// <summary>Exchanges food.</summary>
    public void DoExchange(int amount, string sourceId, string targetId)
    {
        if (GameActionManager!.TryRunAction(new FoodExchange { sourceID = sourceId, targetID = targetId, exchangeAmount = amount }))
        {
            AudioManager?.Play("ZOLT_UI_FoodExchange_Os");
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
                DataManager.ItemGenerator.SpawnItem(targetId, FoodExchangeHelper.CalculateExchangedAmount(Rates, amount)),
                m_ExchangeButton.Placement.ScreenMiddle, flyingToHud: false));
        }

        // Cleared whether or not the action ran, so an exchange that was turned down has to be set
        // up again.
        m_ExchangeTimes = 0;
        Refresh();
    }

    protected override void OnStart()
    {
        base.OnStart();
        allFood = [.. DataManager.GameConfigCollection.GetFoodConfig().GetAll().Take(5).Select(static food => food.id)];
        // Needs allFood, which IsOpen indexes. The rows start on the first two open foods; with
        // only one open, the second row stays at -1 and the exchange counts as locked until a food
        // is chosen there.
        List<int> open = [.. Enumerable.Range(0, allFood.Count).Where(IsOpen)];
        (m_SelectIndex[0], m_SelectIndex[1]) = (open.Count > 0 ? open[0] : -1, open.Count > 1 ? open[1] : -1);
        m_ExchangeDetail.SetRawText(LumentaLocalization.TryGet(
            "FOOD_EXCHANGE_RATE", ("NUM1", Amounts.Write(DeltaAmount)),
            ("NUM2", Amounts.Write(FoodExchangeHelper.CalculateExchangedAmount(Rates, DeltaAmount)))));
        m_ExchangeButton.AddButtonClickEvent(OnExchange);
        m_ExchangeButton.Refused += () =>
            Say(IsFoodLocked ? "EXCHANGE_ERROR_FOOD_LOCK" : IsSameFood ? "EXCHANGE_ERROR_SAME_FOOD" : "EXCHANGE_ERROR_CHOOSE_NUMBER");
        Refresh();
    }

    private static long Stock(string food) => DataManager.Storage!.GetItemAmount(food);

    /// <summary>Only what the player's sharks eat is on sale.</summary>
    private bool IsOpen(int index) => DataManager.FoodFactoryCollection!.GetAllFood().Contains(allFood[index]);

    private void Refresh()
    {
        bool isValid = !IsFoodLocked && !IsSameFood;
        bool isSet = isValid && m_ExchangeTimes != 0;
        // Amount is read only when isSet, since it would index with -1 while a row has no food.
        long gained = isSet ? FoodExchangeHelper.CalculateExchangedAmount(Rates, Amount) : 0;
        m_ExchangeButton.Disabled = !isSet;
        m_ExchangeAmount.SetRawText(isSet
            ? $"{Amounts.Write(Amount)}[{ItemIcons.Of(Source)}]  →  {Amounts.Write(gained)}[{ItemIcons.Of(Target)}]"
            : LumentaLocalization.TryGet("FOOD_EXCHANGE_CHOOSE"));
        Show(firstRow, 0, isSet ? m_ExchangeTimes > 0 ? gained : -Amount : 0);
        Show(secondRow, 1, isSet ? m_ExchangeTimes < 0 ? gained : -Amount : 0);
    }

    private void Show(UIList list, int row, long change)
    {
        for (int i = 0; i < allFood.Count; i++)
        {
            // A copy for the closure: a for loop shares one i between its passes, so without it a
            // touched stall would report the value i had after the loop.
            int index = i;
            bool isChosen = m_SelectIndex[row] == i;
            FoodStall stall = new(
                ItemIcons.Of(allFood[i]), IsOpen(i), isChosen, Stock(allFood[i]), isChosen ? change : 0, () => Touch(row, index));
            if (i < list.Count)
            {
                list.SetData(i, stall);
            }
            else
            {
                list.Add(stall);
            }
        }
    }

    private void Touch(int row, int index)
    {
        if (!IsOpen(index))
        {
            Say("EXCHANGE_ERROR_FOOD_LOCK");
        }
        else if (m_SelectIndex[row] == index)
        {
            OnClick(row == 0 ? 1 : -1);
        }
        else
        {
            ConfirmUnfinishedExchange(() =>
            {
                m_SelectIndex[row] = index;
                m_ExchangeTimes = 0;
                AudioManager?.Play(SwitchSound);
                Refresh();
            });
        }
    }

    private void OnClick(int delta)
    {
        if (IsFoodLocked || IsSameFood)
        {
            Say(IsFoodLocked ? "EXCHANGE_ERROR_FOOD_LOCK" : "EXCHANGE_ERROR_SAME_FOOD");
            return;
        }

        int before = m_ExchangeTimes;
        m_ExchangeTimes += delta;
        // Zero is stepped over: from 1, a touch in the second row leads straight to -1 and
        // reverses the trade, while from 3 it leads to 2.
        if (m_ExchangeTimes == 0)
        {
            m_ExchangeTimes = delta;
        }

        // The last step takes what is left.
        long most = (Stock(Source) + DeltaAmount - 1) / DeltaAmount;
        // Caps the size and keeps the sign. The limit is rounded up: 250 in stock allow 3 steps,
        // and Amount cuts the last to 50. It has to be worked out after the step is added, because
        // the sign decides which food is Source.
        m_ExchangeTimes = (int)Math.Min(Math.Abs(m_ExchangeTimes), most) * Math.Sign(m_ExchangeTimes);
        if (m_ExchangeTimes == before || most == 0)
        {
            Say("EXCHANGE_ERROR_NO_FOOD");
        }
        else
        {
            AudioManager?.Play(SwitchSound);
        }

        Refresh();
    }

    private void OnExchange()
    {
        if (!IsFoodLocked && !IsSameFood && m_ExchangeTimes != 0)
        {
            DoExchange(Amount, Source, Target);
        }
    }

    /// <summary>An exchange that is set up but not made may still be made before the player goes on.</summary>
    private void ConfirmUnfinishedExchange(Action goOn)
    {
        if (m_ExchangeTimes == 0)
        {
            goOn();
            return;
        }

        // Copied before the count is cleared, since Amount, Source and Target are worked out from
        // it.
        UnfinishedData data = new(this, Amount, Source, Target, goOn);
        m_ExchangeTimes = 0;
        PageManager?.PopUpPage(PageEnum.FOOD_EXCHANGE_NOT_COMPLETE, arg: data, single: true);
    }

    private void Say(string key)
    {
        facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(key));
        AudioManager?.Play(SwitchSound);
    }
}

/// <summary>An exchange that the player has set up and not made.</summary>
/// <param name="GoOn">What the player wanted to do instead.</param>
public sealed record UnfinishedData(FoodExchangePanel Panel, int Amount, string SourceFoodID, string TargetFoodID, Action GoOn);

/// <summary>Asks whether an exchange shall be made before it is forgotten.</summary>
public sealed class FoodExchangeUnfinishedView : PopupUIPanel
{
    private UnfinishedData data = null!;

    public ITextWidget amount { get; set; } = null!;

    public PressWidget m_ExchangeButton { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = (UnfinishedData)argObj!;
        long gained = FoodExchangeHelper.CalculateExchangedAmount(DataManager.GameConfigCollection.GetFoodExchangeConfig(), data.Amount);
        amount.SetRawText(
            $"{Amounts.Write(data.Amount)}[{ItemIcons.Of(data.SourceFoodID)}]  →  {Amounts.Write(gained)}[{ItemIcons.Of(data.TargetFoodID)}]");
        m_ExchangeButton.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                // The exchange comes before closing, because CloseSelf runs GoOn, which may leave
                // the panel or change its foods.
                data.Panel.DoExchange(data.Amount, data.SourceFoodID, data.TargetFoodID);
                CloseSelf();
            }
        });
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Read before the base closes the page, so that GoOn runs for a page that was still open,
        // whether or not the exchange was made.
        bool isOpen = IsValid;
        base.CloseSelf(animType);
        if (isOpen)
        {
            data.GoOn();
        }
    }
}
