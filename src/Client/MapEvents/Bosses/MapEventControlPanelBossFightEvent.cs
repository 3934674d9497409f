/*
 * Runs the panel of a boss fight event: it shows the current boss, plays the damage done since the
 * last visit and moves the event on. OnStart wires the buttons and starts Enter, which plays
 * ShowDamage, then ClaimReward if the boss is dead, then the move to the next place. The life last
 * shown is kept in ArenaManager.LastBossSeen, so it outlives the panel. While a dead boss is being
 * replaced, changesBossState blocks Join.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT;

/// <summary>A row of bosses, one after the other. A beaten one pays, sinks, and the next one waits in another sea.</summary>
public sealed class MapEventControlPanelBossFightEvent : MapEventControlPanelBase
{
    private const float ShortPause = 0.2f;
    private const float LeaveTime = 1;

    private bool changesBossState;

    public BossStatusView _bossStatusView { get; set; } = null!;

    public PressWidget _bJoin { get; set; } = null!;

    public PressWidget _bInfoBtn { get; set; } = null!;

    /// <summary>Shows for the bosses of a tournament.</summary>
    public PressWidget _bRankBtn { get; set; } = null!;

    /// <summary>Seconds in which the damage of the last fights is seen to be done.</summary>
    public float _fDeductionAnimDuration { get; set; } = 1;

    private MapEventInstanceBossFightEvent? Fight => Event as MapEventInstanceBossFightEvent;

    protected override void OnStart()
    {
        base.OnStart();
        _bJoin.AddButtonClickEvent(Join);
        _bInfoBtn.AddButtonClickEvent(() => PageManager?.PopUpPage(PageEnum.BOSSFIGHT_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, Fight, single: true));
        if (!IsValid || Fight is not { } e)
        {
            return;
        }

        _bRankBtn.SceneObject.Active = e.IsTournamentStory();
        _bRankBtn.AddButtonClickEvent(() => PageManager?.PopUpPage(
            PageEnum.TOURNAMENT_RANK, PageAnimationType.SHOW_FROM_BOTTOM, new TournamentRankUIParam(e.TournamentId!, e.StoryId), single: true));
        if (!e.RawData.IsRuleViewed)
        {
            PageManager?.PopUpPage(PageEnum.BOSSFIGHT_RULE, PageAnimationType.SHOW_WITHOUT_ANIM, e, single: true);
            MapEventActionHelper.ViewMapEventRule(eventInstanceId);
        }

        StartRoutine(Enter(e));
    }

    private void Join()
    {
        if (changesBossState)
        {
            Engine.Log.Debug("is playing change boss animation.");
            return;
        }

        ChooseSharks(PageEnum.BOSSFIGHT_CHOOSE_SHARK, PageAnimationType.SHOW_WITHOUT_ANIM);
    }

    private void RefreshBossUI(MapEventInstanceBossFightEvent e) =>
        _bossStatusView.Refresh(e.CurrentBossConfig.breed, e.CurrentBossConfig.level, e.Data.bossHp);

    private IEnumerator<Wait?> Enter(MapEventInstanceBossFightEvent e)
    {
        // Stays false while the routine runs, which includes its own turn of the globe, and is set
        // back to true at the end.
        closeAfterEarthMove = false;
        // Read once before the claim and kept, because the claim moves the event on to the next
        // boss.
        bool bossDead = changesBossState = e.CanClaim(Now);
        RefreshBossUI(e);
        yield return StartRoutine(ShowDamage(e));
        if (bossDead)
        {
            yield return StartRoutine(ClaimReward(e));
            facade.SendMessageCommand(NotiConst.MAP_EVENT_BOSS_LEAVE);
            yield return Wait.Seconds(LeaveTime);
        }

        // Does not depend on bossDead, so a move that an earlier visit left undone is made up for
        // here. The camera turns only if the move succeeded.
        if (MoveBossFightEventActionHelper.CanMove(e) && MapEventActionHelper.RunMoveBossFightEvent(eventInstanceId))
        {
            yield return Wait.Seconds(ShortPause);
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot));
            yield return Wait.Seconds(ShortPause * 2);
        }

        if (bossDead)
        {
            RefreshBossUI(e);
        }

        (closeAfterEarthMove, changesBossState) = (true, false);
        // Written last, so that it holds the life of the boss that is now on show.
        ArenaManager.LastBossSeen = new(eventInstanceId, e.Data.bossHp);
    }

    private IEnumerator<Wait?> ShowDamage(MapEventInstanceBossFightEvent e)
    {
        int total = DataManager.Breeds.Get<BossBreed>(e.CurrentBossConfig.breed).ComputeLife(e.CurrentBossConfig.level);
        int end = e.Data.bossHp;
        LastEventSnapShot? seen = ArenaManager.LastBossSeen;
        // A life below 0 counts as full. With a total of 1000, a snapshot of -1 and 400 now, the
        // bar falls from 1000 to 400 behind a trail of 1; with a snapshot of 400 and 250 now, the
        // trail is 0.4.
        int start = seen is null || seen.Hp < 0 ? total : seen.Hp;
        // Without a snapshot of this same event nothing is played. A boss at 0 still gets its
        // fall, an unhurt one does not.
        bool isHurt = end >= 0 && seen?.EventInstanceId == eventInstanceId && start != end;
        // Cleared before the animation, so a panel that is closed midway does not leave the same
        // damage to be played again.
        ArenaManager.LastBossSeen = null;
        if (isHurt)
        {
            // What the bites have taken stays pale behind the falling life.
            _bossStatusView._hpBar.Trail = start / (float)total;
            yield return Wait.Over(_fDeductionAnimDuration, Easing.Linear, share => _bossStatusView.ShowLife(float.Lerp(start, end, share), total));
            _bossStatusView._hpBar.Trail = null;
            yield return Wait.Seconds(ShortPause);
        }
    }

    private IEnumerator<Wait?> ClaimReward(MapEventInstanceBossFightEvent e)
    {
        facade.SendMessageCommand(NotiConst.MAP_EVENT_BOSS_START_CHANGE);
        if (MapEventActionHelper.RunClaimBossFightProgressionRewards(eventInstanceId) is { } rewards)
        {
            // The event is one boss ahead by now, so the page goes back by one: a sessionId of 1
            // shows boss 0.
            PageManager?.PopUpPage(
                PageEnum.BOSSFIGHT_PROGRESSION_REWARDS, PageAnimationType.SHOW_FROM_BOTTOM,
                new BossFightProgressionRewardsParam(e, rewards), single: true);
            // Without a page manager the condition holds at once, and the routine goes on.
            yield return Wait.Until(() => PageManager?.GetPopUpPageInfo(PageEnum.BOSSFIGHT_PROGRESSION_REWARDS) is null);
        }
    }
}
