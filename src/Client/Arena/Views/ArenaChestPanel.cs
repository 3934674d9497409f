/*
 * Drives one arena chest, ordinary or deluxe by IsDeluxe, through its waiting, collecting and full
 * panels. Init draws the state that the proxy reports now and runs the countdown while the chest
 * waits. VisualUpdate calls Init first; if the snapshot from before the battle holds fewer keys,
 * it then sets the bar back and lets Animate raise it key by key. The flying keys are drawn
 * elsewhere, on request by message, so the bar is only timed to fit them.
 */
using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A chest of the arena: it is waited for, filled with keys from battles, and opened.</summary>
public sealed class ArenaChestPanel : View
{
    private const float KeyTravel = 0.7f;
    /// <summary>
    /// ArenaFlyingKeyAndTrophy also sends its keys out 0.2 seconds apart; if the two differ, slots
    /// light up out of step with the keys.
    /// </summary>
    private const float KeyStep = 0.2f;

    /// <summary>
    /// Keeps its routine after the end: OnMessage therefore asks HasEnded, while OnEnabled only
    /// needs to know that a flight was once started.
    /// </summary>
    private Routine? filling;

    public SceneObject waitingPanel { get; set; } = null!;

    public SceneObject collectingPanel { get; set; } = null!;

    public SceneObject fullPanel { get; set; } = null!;

    public PressWidget claimChest { get; set; } = null!;

    public PressWidget chestInfo { get; set; } = null!;

    /// <summary>The chest itself: a tap shows what may be in it.</summary>
    public PressWidget chestBtn { get; set; } = null!;

    public ArenaChestProgressBar collectingProgress { get; set; } = null!;

    public ArenaChestProgressBar fullProgress { get; set; } = null!;

    public CooldownTimeBar waitingTime { get; set; } = null!;

    /// <summary>Shows the deluxe chest instead of the battle chest.</summary>
    public bool IsDeluxe { get; set; }

    /// <summary>Seconds that the score has for itself before keys fly.</summary>
    public float fFlyingAnimDelay { get; set; } = 0.8f;

    private static ArenaProxy Arena => DataManager.Arena!;

    /// <summary>
    /// Worked out from the server time at each read, so two reads may differ; Init takes one copy
    /// to keep its panels consistent.
    /// </summary>
    private ArenaProxy.ChestState State => IsDeluxe ? Arena.GetArenaDeluxeChestState(TimeUtil.ServerTime) : Arena.GetArenaChestState(TimeUtil.ServerTime);

    private int Keys => IsDeluxe ? Arena.DeluxeChestClaimProgress : Arena.ChestClaimProgress;

    private int AllKeys => IsDeluxe ? Arena.GetRoomConfig().chest_point_sub_bonus : Arena.GetRoomConfig().chestPoint;

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.ARENA_CHEST_CLAIM_VISUAL)
        {
            VisualUpdate();
        }
        else if (filling is null or { HasEnded: true })
        {
            // Keys that are on their way show the chest as it is now when the last one has come.
            Init();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.ARENA_CHEST_UPDATE, NotiConst.ARENA_CHEST_CLAIM_VISUAL]);
        base.OnCreated();
        claimChest.AddButtonClickEvent(ClaimChest);
        chestInfo.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIPediaSwitchOs");
            PageManager?.PopUpPage(
                PageEnum.BASIC_INFO, PageAnimationType.SHOW_WITHOUT_ANIM,
                new BasicInfoPanelParam(LumentaLocalization.TryGet("BATTLE_CHEST_INFO"), PlaceOf(chestInfo)), single: true);
        });
        chestBtn.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIPediaSwitchOs");
            PageManager?.PopUpPage(
                PageEnum.BASIC_CHEST_INFO, PageAnimationType.SHOW_WITHOUT_ANIM,
                new ChestInfoPanelParam(ClaimArenaChestHelper.GetPossibleRewards(CreateClaimChestAction(), DataManager.PlayerData!), PlaceOf(chestBtn)),
                single: true);
        });
    }

    protected override void OnStart()
    {
        base.OnStart();
        VisualUpdate();
    }

    /// <summary>Keys that another page has covered on their way don't fly on: they have arrived.</summary>
    protected override void OnEnabled()
    {
        if (filling is not null)
        {
            Init();
        }
    }

    private static Vector2 PlaceOf(PressWidget widget) => widget.SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 0));

    private ClaimArenaChest CreateClaimChestAction() => new() { isDeluxeChest = IsDeluxe };

    private void Init()
    {
        ArenaProxy.ChestState state = State;
        waitingPanel.Active = state == ArenaProxy.ChestState.Waiting;
        collectingPanel.Active = state == ArenaProxy.ChestState.Collecting;
        fullPanel.Active = state == ArenaProxy.ChestState.Full;
        collectingProgress.SetProgress(Keys, AllKeys);
        fullProgress.SetProgress(Keys, AllKeys);
        // Stopping first means that repeated calls don't depend on an older countdown, and that
        // none goes on once the chest has left Waiting.
        StopTimer(nameof(CountDown));
        if (state == ArenaProxy.ChestState.Waiting)
        {
            StartTimer(nameof(CountDown), 0, CountDown, 1);
        }
    }

    private void CountDown()
    {
        long now = TimeUtil.ServerTime;
        waitingTime.UpdateCooldownView(IsDeluxe ? Arena.GetDeluxeChestWaitTime(now) : Arena.GetChestWaitTime(now));
        // The countdown also goes on after the wait is over while the map's group is EXPLORING,
        // which holds back JoinArena and Init. Without an ArenaMapPanel above it the comparison is
        // with null, so only the chest's own state counts.
        if (State == ArenaProxy.ChestState.Waiting
            || SceneObject.GetScriptInParents<ArenaMapPanel>()?.ExplorationGroup.GroupState == ExplorationGroupState.EXPLORING)
        {
            return;
        }

        StopTimer(nameof(CountDown));
        // Only the ordinary chest joins the arena when its wait ends, and it does so before Init,
        // which then reads the state that results.
        if (!IsDeluxe)
        {
            ArenaManager.JoinArena();
        }

        Init();
    }

    /// <summary>A full chest opens once; a second tap finds it gone.</summary>
    private void ClaimChest()
    {
        // The state is checked first, so the action is tried only on a full chest. If it fails or
        // gives no list, no page opens and the panel stays as it is.
        if (State == ArenaProxy.ChestState.Full && GameActionManager.TryRunAction(CreateClaimChestAction(), out List<Item>? items) && items is not null)
        {
            PageManager?.PopUpPage(
                PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam
                {
                    rewardItems = items,
                    chestVisual = IsDeluxe ? eChestVisualType.ARENA_CHALLENGE_DELUXE : eChestVisualType.ARENA_CHALLENGE,
                },
                single: true);
            Init();
        }
    }

    /// <summary>Lets the keys of the last battle fly into their slots, once; otherwise shows how the chest stands.</summary>
    private void VisualUpdate()
    {
        ProgressSnapshot? before = ArenaManager.PreBattleSnapshot;
        Init();
        if (before is null)
        {
            return;
        }

        // True once this snapshot has been used for this kind of chest. Each kind has its own
        // flag, as both read the same snapshot.
        bool isShown = IsDeluxe ? before.IsDeluxeChestExpired : before.IsChestExpired;
        bool wasFull = (IsDeluxe ? before.DeluxeChestState : before.ChestState) == ArenaProxy.ChestState.Full;
        int keysBefore = IsDeluxe ? before.DeluxeChestClaim : before.ChestClaim;
        // Marked before the check below, so a snapshot that leads to no flight is used up as well.
        if (IsDeluxe)
        {
            before.IsDeluxeChestExpired = true;
        }
        else
        {
            before.IsChestExpired = true;
        }

        // Keys fly only if the count has grown on a chest that was not full before and is not
        // waiting now: from 3 to 5 sends a reward of 2.
        if (!isShown && !wasFull && State != ArenaProxy.ChestState.Waiting && Keys > keysBefore)
        {
            // With an unchanged score there is no score animation to wait for, so the keys start
            // at once.
            float delay = Arena.CurrentScore == before.Score ? 0 : fFlyingAnimDelay;
            // Init may just have shown the full panel. The collecting one has to stand in until
            // the last key has landed, and Animate's closing Init puts the right panel back.
            fullPanel.Active = false;
            collectingPanel.Active = true;
            collectingProgress.SetProgress(keysBefore, AllKeys);
            facade.SendMessageCommand(NotiConst.ARENA_REWARD_ANIM, new ArenaFlyingReward(Keys - keysBefore, delay, IsDeluxe));
            filling = StartRoutine(Animate(keysBefore, Keys, delay));
        }
    }

    /// <summary>
    /// With from 3, to 5 and a delay of 0.8, the bar shows 4 keys after 0.8 + 0.7 + 0.2 = 1.7
    /// seconds and 5 after 1.9. Slots count from 0, so key 4 shines at index 3.
    /// </summary>
    private IEnumerator<Wait?> Animate(int from, int to, float delay)
    {
        yield return Wait.Seconds(delay + KeyTravel);
        for (int keys = from + 1; keys <= to; keys++)
        {
            yield return Wait.Seconds(KeyStep);
            collectingProgress.SetProgress(keys, AllKeys);
            collectingProgress.Shine(keys - 1);
        }

        // Init may swap the collecting bar for the full one, which has not shone yet, so the last
        // slot is lit there too.
        Init();
        fullProgress.Shine(to - 1);
    }
}
