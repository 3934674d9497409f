using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Turns one food into another. Each tap on the chosen food of a row takes a hundred of the other row's for it.</summary>
public sealed class FoodExchangePanel : UIPanel
{
    public const int DeltaAmount = 100;

    /// <summary>A leap's button has room for the digits of anything below it.</summary>
    private const int LongestLeap = 1000;

    private const int FoodCount = 5;
    private const int StartIndex = 2;
    private const string SwitchSound = "ZOLTUIPediaSwitchOs";

    /// <summary>The chosen food of each row, or null.</summary>
    private readonly string?[] foods = new string?[2];

    /// <summary>Hundreds: above 0 the first row gains, below 0 the second.</summary>
    private long exchangeTimes;

    public FoodExchangeScrollController[] m_FoodScroller { get; set; } = [];

    public ITextWidget m_ExchangeDetail { get; set; } = null!;

    /// <summary>What goes and what comes.</summary>
    public FoodExchangeDealView m_ExchangeInfoGroup { get; set; } = null!;

    /// <summary>Stands in its place while the rows hold nothing that can be exchanged.</summary>
    public ITextWidget Obstacle { get; set; } = null!;

    /// <summary>Stocks go into the millions: each of these buttons makes many steps at once.</summary>
    public Button[] Leaps { get; set; } = [];

    /// <summary>What each of them adds to the amount that is given; 0 for the whole stock.</summary>
    public int[] LeapAmounts { get; set; } = [];

    public PressWidget m_ExchangeButton { get; set; } = null!;

    private bool IsFoodLocked => foods.Contains(null);

    private bool IsSameFood => foods[0] == foods[1];

    /// <summary>The key of what stands in the way of any exchange, or null.</summary>
    private string? Refusal => IsFoodLocked ? "EXCHANGE_ERROR_FOOD_LOCK" : IsSameFood ? "EXCHANGE_ERROR_SAME_FOOD" : null;

    /// <summary>Only what the player's sharks eat is on sale.</summary>
    public static bool IsEaten(string food) => DataManager.FoodFactoryCollection!.GetAllFood().Contains(food);

    /// <summary>What the player gets for an amount.</summary>
    public static long Exchanged(long amount) =>
        FoodExchangeHelper.CalculateExchangedAmount(DataManager.ConfigFoodExchange, amount);

    public override void Back() => ConfirmUnfinishedExchange(exit: true);

    /// <summary>What the steps take, the last of them no more than is left.</summary>
    public long GetExchangeAmount() => exchangeTimes == 0 ? 0 : Math.Min(Math.Abs(exchangeTimes) * DeltaAmount, StockOf(GetExchangeOrder().Source));

    public void DoExchange(long amount, string sourceId, string targetId)
    {
        if (GameActionManager.TryRunAction(new FoodExchange { sourceID = sourceId, targetID = targetId, exchangeAmount = amount }))
        {
            AudioManager.Play("ZOLT_UI_FoodExchange_Os");
        }

        exchangeTimes = 0;
        Array.ForEach(m_FoodScroller, static row => row.RefreshCellViews());
        Refresh();
    }

    protected override void OnStart()
    {
        base.OnStart();
        string[] allFood = [.. DataManager.ConfigFood.GetAll().Take(FoodCount).Select(static food => food.id)];
        m_FoodScroller[0].Init([.. allFood[^2..], .. allFood[..^2]], StartIndex, index => OnFoodSelect(0, index), () => OnClick(1));
        m_FoodScroller[1].Init([.. allFood[^1..], .. allFood[..^1]], StartIndex, index => OnFoodSelect(1, index), () => OnClick(-1));
        m_ExchangeDetail.SetRawText(
            LumentaLocalization.TryGet("FOOD_EXCHANGE_RATE", ("NUM1", Amounts.Write(DeltaAmount)), ("NUM2", Amounts.Write(Exchanged(DeltaAmount)))));
        m_ExchangeButton.AddButtonClickEvent(OnExchange);
        m_ExchangeButton.Refused += OnExchange;
        foreach ((Button leap, int amount) in Leaps.Zip(LeapAmounts))
        {
            leap.AddButtonClickEvent(() =>
            {
                (int source, int target) = GetExchangeOrder();
                long given = amount > 0 ? amount : StockOf(source) + DeltaAmount;
                OnClick(given / DeltaAmount * (target == 0 ? 1 : -1));
            });
        }
    }

    /// <summary>The row that gives and the row that gets.</summary>
    private (int Source, int Target) GetExchangeOrder() => exchangeTimes > 0 ? (1, 0) : (0, 1);

    private long StockOf(int row) => foods[row] is { } food ? DataManager.Storage!.GetItemAmount(food) : 0;

    private void OnFoodSelect(int row, int index)
    {
        if (index < 0)
        {
            ConfirmUnfinishedExchange(exit: false);
        }

        (foods[row], exchangeTimes) = (m_FoodScroller[row].SelectedFood, 0);
        Refresh();
    }

    private void Refresh()
    {
        bool isValid = Refusal is null;
        (m_ExchangeInfoGroup.SceneObject.Active, m_ExchangeButton.Disabled) = (isValid, exchangeTimes == 0);
        Obstacle.SetRawText(isValid ? "" : LumentaLocalization.TryGet(IsFoodLocked ? "FOOD_EXCHANGE_SWIPE" : Refusal!));
        (int source, int target) = GetExchangeOrder();
        long amount = GetExchangeAmount();
        m_FoodScroller[source].UpdateExchangeAmount(isValid, -amount);
        m_FoodScroller[target].UpdateExchangeAmount(isValid, Exchanged(amount));
        Array.ForEach(Leaps, leap => leap.SceneObject.Active = isValid);
        if (!isValid)
        {
            return;
        }

        m_ExchangeInfoGroup.Show(amount, foods[source]!, foods[target]!);
        foreach ((Button leap, int given) in Leaps.Zip(LeapAmounts))
        {
            leap.SetRawText(given == 0
                ? LumentaLocalization.TryGet("FOOD_EXCHANGE_ALL")
                : $"+{Amounts.Fitting(Exchanged(given), LongestLeap)}[{ItemIcons.Of(foods[target]!)}]");
        }
    }

    private void OnClick(long delta)
    {
        AudioManager.Play(SwitchSound);
        if (Refusal is { } refusal)
        {
            facade.ShowHint(refusal);
            return;
        }

        // The count leaps over 0: a tap on the other row turns a single step round.
        long before = exchangeTimes;
        exchangeTimes = before + delta == 0 ? delta : before + delta;
        long most = (StockOf(GetExchangeOrder().Source) + DeltaAmount - 1) / DeltaAmount;
        exchangeTimes = Math.Clamp(exchangeTimes, -most, most);
        Refresh();
        if (exchangeTimes == before)
        {
            facade.ShowHint("EXCHANGE_ERROR_NO_FOOD");
        }
    }

    private void OnExchange()
    {
        if (exchangeTimes == 0)
        {
            facade.ShowHint(Refusal ?? "EXCHANGE_ERROR_CHOOSE_NUMBER");
            return;
        }

        (int source, int target) = GetExchangeOrder();
        DoExchange(GetExchangeAmount(), foods[source]!, foods[target]!);
    }

    /// <summary>An exchange that is set up but not made may still be made before the player goes on.</summary>
    private void ConfirmUnfinishedExchange(bool exit)
    {
        if (exchangeTimes != 0)
        {
            (int source, int target) = GetExchangeOrder();
            FoodExchangeUnfinishedView.UnfinishedData data = new(GetExchangeAmount(), foods[source]!, foods[target]!, this, exit ? base.Back : null);
            PageManager?.PopUpPage(PageEnum.FOOD_EXCHANGE_NOT_COMPLETE, PageAnimationType.SHOW_WITHOUT_ANIM, data, single: true);
        }
        else if (exit)
        {
            base.Back();
        }
    }
}
