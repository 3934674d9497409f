/*
 * Shows the amount of one item on the Counter beside it and keeps it up to date from messages. The
 * base class decides from each change whether to call RefreshWithValue, which shows a number at
 * once, or the delayed Refresh, which starts Roll. One routine at most is kept in rolling, and
 * both ways stop it before they touch the counter. Apart from that, a timer keeps the view hidden
 * until its feature is open.
 */
using System.Numerics;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>Counts one currency of the player's wallet. Sits beside a <see cref="Counter"/>.</summary>
public class CurrencyUIView : HudView
{
    private const float CheckSeconds = 2;

    private Routine? rolling;

    /// <summary>The item's id.</summary>
    public string m_currencyName { get; set; } = "";

    /// <summary>The counter is hidden until the player has reached this feature.</summary>
    public eFeature Feature { get; set; }

    /// <summary>A text that a tap shows, for what no shop sells.</summary>
    public string Explanation { get; set; } = "";

    public override Vector2 Target => Counter.IconPlace;

    /// <summary>
    /// Stays true through both delays and the roll itself, since Roll waits for the number to
    /// arrive; FoodUIView uses this to let a running count finish.
    /// </summary>
    protected bool IsRolling => rolling is { HasEnded: false };

    /// <summary>How much the player has.</summary>
    protected virtual long Holding => ItemService.Holding(m_currencyName);

    protected Counter Counter => SceneObject.GetScript<Counter>()!;

    public override string GetID() => m_currencyName;

    /// <summary>For developers; only a server that allows cheats takes it.</summary>
    public void AddCurrency(int amount) =>
        GameActionManager.RunAction(new Cheat { command = "item.add", args = ["item.add", m_currencyName, amount.ToString()] });

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        switch (message.Body)
        {
            case CurrencyChangedEvent change when change.ItemId == m_currencyName:
                // Only a loss shows the amount passed here. A gain starts a roll, which reads
                // Holding for itself, and does so only if the view responds to normal gains.
                RefreshNormal(change.CurrentAmount, change.Delta);
                break;
            case CurrencyGainData gain:
                RefreshCollect(gain, m_currencyName);
                break;
        }
    }

    public override void Refresh() => Refresh(0, 0, rollingText: false);

    public override void Refresh(float aniDelay, float textDelay, bool rollingText)
    {
        if (!rollingText)
        {
            RefreshWithValue(Holding);
            return;
        }

        // Two routines at once would both swell the counter and set its number.
        rolling?.Stop();
        rolling = StartRoutine(Roll(aniDelay, textDelay));
    }

    public override void RefreshWithValue(long current)
    {
        rolling?.Stop();
        Counter.Show(current);
    }

    public override void Swell() => Counter.Swell();

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.CURRENCY_CHANGE, NotiConst.COLLECT_CURRENCY]);
        base.OnCreated();
        Counter.Clicked += OnClick;
    }

    protected override void OnStart() => StartTimer(nameof(CheckFeature), 0, CheckFeature, CheckSeconds);

    private IEnumerator<Wait?> Roll(float aniDelay, float textDelay)
    {
        yield return Wait.Seconds(aniDelay);
        Swell();
        yield return Wait.Seconds(textDelay);
        // Read after both waits, so that what came or went in the meantime is counted.
        long target = Holding;
        Counter.Value = target;
        double end = Engine.Time.RealNow + Counter.RollTime;
        // Ends early if the amount changes during the roll: with a target of 150 and 30 spent on
        // the way, the counter goes straight to 120.
        yield return Wait.Until(() => Holding != target || Engine.Time.RealNow >= end);
        if (Holding != target)
        {
            Counter.Show(Holding);
        }
    }

    private void OnClick()
    {
        // An explanation comes before the shop, even if the counter has a plus.
        if (Explanation.Length > 0)
        {
            PageManager?.PopUpPage(
                PageEnum.BASIC_INFO, PageAnimationType.SHOW_WITHOUT_ANIM,
                new BasicInfoPanelParam(LumentaLocalization.TryGet(Explanation), Counter.Placement.ScreenPoint(new(0.12f, 0.1f))), single: true);
        }
        else if (Counter.HasPlus)
        {
            IapManager.ShowIapShop(m_currencyName switch
            {
                ItemTypeConfig.Coin => IapShopViewCatagory.COIN,
                ItemTypeConfig.Diamond => IapShopViewCatagory.DIAMOND,
                _ => IapShopViewCatagory.NULL,
            }, "hud_currency");
        }
    }

    private void CheckFeature()
    {
        bool isOpen = Feature == eFeature.Null || DataManager.IsOpen(Feature);
        // Hides by scale and leaves the object active; the check repeats until the feature is open
        // and then stops for good.
        Transform.LocalScale = isOpen ? Vector3.One : Vector3.Zero;
        if (isOpen)
        {
            StopTimer(nameof(CheckFeature));
        }
    }
}
