/*
 * Drives the page of a battle series: a row of battle entries, with either a join or a claim
 * button below it. Refresh redraws the row through SetWinPointUI and RefreshWinPointView, which
 * ends in SnapToWinPoint so that a subclass can scroll. Claim runs the claim action, Present picks
 * how to show the reward, and OnClaimed then continues the story or redraws. The arena manager's
 * BattleEventWinFlag carries a fresh victory to this page and is used up by the first redraw.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT;

/// <summary>An event of several battles in a row, some of which pay.</summary>
public abstract class MapEventControlPanelBattleEvent : MapEventControlPanelBase
{
    /// <summary>One entry a battle.</summary>
    public UIList battlePoints { get; set; } = null!;

    public PressWidget claimBtn { get; set; } = null!;

    public Button joinBtn { get; set; } = null!;

    /// <summary>
    /// Looked up anew at each use, so it turns null as soon as the event is gone; callers must
    /// check it.
    /// </summary>
    protected MapEventInstanceBattleEvent? Battles => Event as MapEventInstanceBattleEvent;

    protected override void OnStart()
    {
        base.OnStart();
        joinBtn.AddButtonClickEvent(() =>
        {
            if (Battles is { } e)
            {
                Join(e);
            }
        });
        claimBtn.AddButtonClickEvent(Claim);
        // The base start already refreshes and may have closed the page because the event is
        // missing or over, hence the second check.
        if (IsValid && Battles is { } battles)
        {
            CheckRule(battles);
            TryContinueStory();
        }
    }

    protected abstract void Join(MapEventInstanceBattleEvent e);

    protected override void Refresh()
    {
        base.Refresh();
        if (IsValid && Battles is { } e)
        {
            SetWinPointUI(e);
            // Exactly one of the two buttons shows: a reward that is waiting must be claimed
            // before the next battle can be joined.
            bool canClaim = e.CanClaim(Now);
            (joinBtn.SceneObject.Active, claimBtn.SceneObject.Active) = (!canClaim, canClaim);
        }
    }

    /// <summary>Number of the battle on which the player works, from 1.</summary>
    protected static int GetActiveIndex(MapEventInstanceBattleEvent e, int won) =>
        Math.Clamp(won + (e.CanClaim(Now) ? 0 : 1), 1, e.MaxPoint);

    /// <summary>Shows the row. A battle that was just won is seen to fill.</summary>
    protected virtual void SetWinPointUI(MapEventInstanceBattleEvent e)
    {
        ArenaManager arena = ArenaManager;
        bool hasJustWon = arena.BattleEventWinFlag == e.InstanceId && e.WinPoint > 0;
        // Cleared even when it names another event, so a later Refresh does not play the fill
        // again.
        arena.BattleEventWinFlag = null;
        // After a fresh win the row is first drawn one victory short. With WinPoint 3 it shows 2
        // won, entry 3 (position 2 in the list) plays its fill, and the callback redraws with 3.
        RefreshWinPointView(e, e.WinPoint - (hasJustWon ? 1 : 0));
        if (hasJustWon)
        {
            StartRoutine(battlePoints[e.WinPoint - 1].GetScript<MapEventWinPoint>()!.PlayFillAnim(() => RefreshWinPointView(e, e.WinPoint)));
        }
    }

    protected void RefreshWinPointView(MapEventInstanceBattleEvent e, int won)
    {
        // With 5 battles and 2 won, the active one is 3, or still 2 while a reward waits. With all
        // 5 won it stays 5 instead of running past the end.
        int active = GetActiveIndex(e, won);
        for (int index = 1; index <= e.MaxPoint; index++)
        {
            MapEventBattlePointParam point = new(e, index, active, won);
            // Battles count from 1 but list positions from 0. Entries that exist get new data, and
            // only missing ones are added, so repeated refreshes do not lengthen the row.
            if (index <= battlePoints.Count)
            {
                battlePoints.SetData(index - 1, point);
            }
            else
            {
                battlePoints.Add(point);
            }
        }

        SnapToWinPoint(active);
    }

    /// <param name="index">Counted from 1.</param>
    protected virtual void SnapToWinPoint(int index)
    {
    }

    /// <summary>
    /// Overridable so that a subclass can put another page before the rewards.
    /// </summary>
    protected virtual void ShowOpenChestUI(List<Item> items) => PageManager?.PopUpPage(
        PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
        new GetRewardsParam { rewardItems = items, chestVisual = eChestVisualType.ARENA_MAP_EVENT }, single: true);

    private void CheckRule(MapEventInstanceBattleEvent e)
    {
        if (e.RawData.IsRuleViewed)
        {
            return;
        }

        PageEnum page = e.SubMode switch
        {
            MapEventConfigBattleEvent.eSubMode.TEASE => PageEnum.MAPEVENT_TEASE_RULE,
            MapEventConfigBattleEvent.eSubMode.NSTAR => PageEnum.MAPEVENT_NSTAR_RULE,
            _ => PageEnum.MAPEVENT_ENDLESS_BATTLE_RULE,
        };
        PageManager?.PopUpPage(page, PageAnimationType.SHOW_WITHOUT_ANIM, e, single: true);
        MapEventActionHelper.ViewMapEventRule(eventInstanceId);
    }

    /// <summary>An event with nothing left to play or to take makes room for the next one.</summary>
    private bool TryContinueStory() =>
        Event is { } e && e.UnclaimedRewards().Count == 0 && e.CanContinueStory(Now) && MapEventActionHelper.RunContinueStoryLine(eventInstanceId);

    private void Claim()
    {
        if (!IsValid || Battles is not { } e || !e.CanClaim(Now))
        {
            return;
        }

        // The configured reward, not the items given, decides below whether a choice is needed and
        // how the result is presented.
        Item reward = DataManager.ItemGenerator.SpawnItem(e.GetRewardsInPoint(e.WinPoint)![0]);
        Vector2 place = battlePoints[e.WinPoint - 1].GetScript<MapEventWinPoint>()!.flyAnchor.ScreenMiddle;
        // This kind of pack needs the player's choice first. The claim action therefore runs in
        // the page's callback with that choice, and the early return keeps the claim without a
        // choice from running as well.
        if (reward is SelectablePackItem pack && !ClaimRewardHelper.IsUnlockedBreedsPack(ItemService.CreateItemActionContext(), pack))
        {
            PageManager?.PopUpPage(
                PageEnum.MAPEVENT_START_CHOOSE_BREED_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new SelectRecipeRewardParam(pack, choice => MapEventActionHelper.RunClaimBattleEventRewards(eventInstanceId, [choice]) is not null, OnClaimed),
                single: true);
            return;
        }

        // A refused claim gives null and shows nothing, but the page is still brought up to date
        // below.
        if (MapEventActionHelper.RunClaimBattleEventRewards(eventInstanceId, null) is { Count: > 0 } given)
        {
            Present(reward, given, place);
        }

        OnClaimed();
    }

    private void Present(Item reward, List<Item> given, Vector2 place)
    {
        if (reward is BreedItem or SelectablePackItem)
        {
            // Reading the first item relies on Claim, which calls this only with a list that is
            // not empty.
            PageManager?.PopUpPage(
                PageEnum.MAPEVENT_BREED_UNLOCKED, PageAnimationType.SHOW_WITHOUT_ANIM, GetBreedRewardParam.Of(given[0], reward), single: true);
        }
        else if (reward is PackItem)
        {
            ShowOpenChestUI(given);
        }
        else
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(given[0], place, flyingToHud: false, orderinlayer: 1));
        }
    }

    private void OnClaimed()
    {
        // Continuing the story sends the refresh message that this page listens to. The claim
        // action sends none, so without a continued story the page must redraw itself.
        if (!TryContinueStory())
        {
            Refresh();
        }
    }
}
