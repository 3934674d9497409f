/*
 * Drives the lucky draw's panel from the state that MondayLuckyDrawManager works out from the
 * player's local time. A timer calls Tick, which rewrites texts and button when the state changes
 * and the countdown at each call. A press goes through Act, which joins, hints or claims according
 * to the state and then calls Tick again. The host supplies Hide, which Tick calls once there is
 * nothing to join or claim; MondayLuckyDrawPanel uses it to close itself.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.MondayLuckyDraw;
using static ZOLT.MondayLuckyDrawDataProxy;

namespace ZOLT;

/// <summary>Lets the player join the week's lucky draw, wait for it and open its chest. Pages and the shop carry it.</summary>
public sealed class MondayLuckyDrawView : View
{
    /// <summary>
    /// The state that the texts were last written for. It is null at first, so the first tick with
    /// a visible state always fills them.
    /// </summary>
    private eState? shown;

    public Label Words { get; set; } = null!;

    public Label CoolDown { get; set; } = null!;

    public Button ActionButton { get; set; } = null!;

    /// <summary>There is nothing to do any more.</summary>
    [NotAuthored]
    public Action? Hide { get; set; }

    protected override void OnStart()
    {
        ActionButton.AddButtonClickEvent(Act);
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    private void Tick()
    {
        // This call comes before the countdowns are read: it also replaces a week that has ended,
        // and both countdowns are taken from that week.
        eState state = MondayLuckyDrawManager.GetState();
        if (state is eState.IDLE or eState.ON_GOING_CANNOT_CLAIM)
        {
            Hide?.Invoke();
            return;
        }

        if (shown != state)
        {
            shown = state;
            // The star count depends on the player's level at the moment the state changes.
            int stars = DataManager.ConfigMondayLuckyDraw.GetReward(DataManager.PlayerStatus!.Level)!.shark_star;
            (string words, string button) = state switch
            {
                eState.WARM_UP_NOT_JOIN => ("LUCKY_DRAW_JOIN_TEXT", "LUCKY_DRAW_JOIN"),
                eState.WARM_UP_JOINED => ("LUCKY_DRAW_WAIT_TEXT", "LUCKY_DRAW_OPEN"),
                _ => ("LUCKY_DRAW_OPEN_TEXT", "LUCKY_DRAW_OPEN"),
            };
            Words.SetRawText(LumentaLocalization.TryGet(words, ("STAR", stars)));
            ActionButton.SetLocalization(button);
            ActionButton.Skin = state == eState.WARM_UP_JOINED ? Skin.Grey : Skin.Kelp;
        }

        // While claiming is open the clock runs to the week's EndTime, in both warm-up states to
        // WarmUpEndTime.
        int left = state == eState.ON_GOING_CAN_CLAIM ? MondayLuckyDrawManager.GetClaimCoolDown() : MondayLuckyDrawManager.GetWarmUpCoolDown();
        CoolDown.SetRawText($"[clock] {TimeManager.GetTimeStr(left)}");
    }

    private void Act()
    {
        // Asked afresh, since the state may have moved on after the last tick.
        switch (MondayLuckyDrawManager.GetState())
        {
            case eState.WARM_UP_NOT_JOIN:
                GameActionManager.TryRunAction(new JoinMondayLuckyDraw());
                break;
            case eState.WARM_UP_JOINED:
                facade.ShowHint("MONDAY_LUCK_CHEST_CLAIM_HINT");
                break;
            // The claim itself runs inside this guard. If it fails, no case matches, no reward
            // page opens, and only the refresh below follows.
            case eState.ON_GOING_CAN_CLAIM when GameActionManager.TryRunAction(new ClaimMondayLuckyDraw(), out List<Item>? rewards):
                PageManager!.PopUpPage(
                    PopUpLayer.ECONOMY, PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                    new GetRewardsParam { rewardItems = rewards!, chestVisual = eChestVisualType.DOUBLE_QUEST, Reason = "LUCKY_DRAW_TITLE" }, single: true);
                break;
        }

        Tick();
    }
}

/// <summary>The lucky draw on a page of its own.</summary>
public sealed class MondayLuckyDrawPanel : PopupUIPanel
{
    public MondayLuckyDrawView DrawView { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        DrawView.Hide = () => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }
}
