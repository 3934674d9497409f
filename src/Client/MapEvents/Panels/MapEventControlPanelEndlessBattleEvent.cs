/*
 * Adds matchmaking and the move to the next sea to the battle page. Join opens shark selection at
 * once when opponents are stored; otherwise it matches, stores the result and then opens it. Each
 * tick checks whether the event can move, runs the move action and starts a routine that turns the
 * globe and glides the row. During that time stateMoving keeps other code from scrolling the row,
 * and closeAfterEarthMove keeps the page open.
 */
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT;

/// <summary>A journey of battles: wounds last, and after each victory the event waits in another sea.</summary>
public sealed class MapEventControlPanelEndlessBattleEvent : MapEventControlPanelBattleEvent
{
    private const float MoveTime = 0.3f;
    private const float Pause = 0.2f;

    private bool stateMoving;
    /// <summary>
    /// Ignores further presses of join until the matchmaking callback has come.
    /// </summary>
    private bool isMatching;

    public ScrollArea Row { get; set; } = null!;

    protected override void Join(MapEventInstanceBattleEvent e)
    {
        if (e.Data.opponentList is not null)
        {
            OpenSelectTeamUI();
            return;
        }

        if (isMatching)
        {
            return;
        }

        isMatching = true;
        // Held in a local because the callback may come after this page is gone, and the waiting
        // popup must be removed even then.
        PageManager? pages = PageManager;
        pages?.PopUpPage(PageEnum.BASIC_WAITING, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        ArenaManager.MatchEndlessMode(e.StorySlotConfig.sub_event_id.ToString(), opponents =>
        {
            pages?.RemovePopupPage(PageEnum.BASIC_WAITING);
            isMatching = false;
            if (this.Alive() && IsValid)
            {
                OnMatched(e, opponents);
            }
        });
    }

    protected override void SetWinPointUI(MapEventInstanceBattleEvent e)
    {
        // The flag is used up without the fill animation of the base class.
        ArenaManager.BattleEventWinFlag = null;
        RefreshWinPointView(e, e.WinPoint);
    }

    protected override void SnapToWinPoint(int index)
    {
        if (!stateMoving)
        {
            Row.Offset = OffsetOf(index);
        }
    }

    protected override void TickState(MapEventInstance e, MapEventInstance.eState state)
    {
        if (!stateMoving && e is MapEventInstanceBattleEvent battles && MoveEndlessEventActionHelper.CanMove(battles, Now))
        {
            (stateMoving, closeAfterEarthMove) = (true, false);
            // Both flags are set before the action because it sends a refresh message, which leads
            // back into this tick and into SnapToWinPoint. A refused move restores them, so the
            // next tick can try again.
            if (MapEventActionHelper.RunMoveEndlessEvent(eventInstanceId))
            {
                StartRoutine(PlayMoveEventAnimation(battles));
            }
            else
            {
                (stateMoving, closeAfterEarthMove) = (false, true);
            }
        }
    }

    protected override void ShowOpenChestUI(List<Item> items)
    {
        // At the last victory the congratulation comes first, and closing it opens the rewards.
        // Present runs before the story continues, so the event can still be read here.
        if (Battles is { } e && e.WinPoint == e.MaxPoint)
        {
            PageManager?.PopUpPage(
                PageEnum.MAPEVENT_ENDLESS_BATTLE_CONGRATULATION, PageAnimationType.SHOW_WITHOUT_ANIM,
                new EndlessEventCongratulationParam(() => base.ShowOpenChestUI(items)), single: true);
        }
        else
        {
            base.ShowOpenChestUI(items);
        }
    }

    private void OpenSelectTeamUI() => ChooseSharks(PageEnum.MAPEVENT_ENDLESS_BATTLE_CHOOSE_SHARK, PageAnimationType.SHOW_FROM_RIGHT);

    private void OnMatched(MapEventInstanceBattleEvent e, List<ArenaPlayer>? opponents)
    {
        // Needs one opponent for each battle. A null list fails the comparison and ends in the
        // error path, like a list that is too short.
        if (opponents?.Count >= e.MaxPoint && MapEventActionHelper.RunSetBattleEventOpponentList(eventInstanceId, opponents))
        {
            OpenSelectTeamUI();
            return;
        }

        Engine.Log.Error($"endless mode {e.EventId} matchmaking opponent count = {opponents?.Count ?? 0}, need count = {e.MaxPoint}");
        facade.ShowHint("MATCHMAKING_FAILED");
    }

    /// <summary>
    /// Keeps the row within its scroll range: an entry at 900 with Most at 600 gives 600.
    /// </summary>
    private float OffsetOf(int index) => Math.Clamp(battlePoints[index - 1].GetScript<Placement>()!.Area.Left, 0, Row.Most);

    /// <summary>The globe turns to where the event has gone, and the row moves on to the next battle.</summary>
    private IEnumerator<Wait?> PlayMoveEventAnimation(MapEventInstanceBattleEvent e)
    {
        // Waits until the player has closed the reward popup, which would otherwise cover the
        // movement.
        yield return Wait.Until(() => PageManager?.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is null);
        int next = GetActiveIndex(e, e.WinPoint);
        // With 3 battles won and nothing to claim, next is 4, so the row starts at entry 3 and
        // glides to 4.
        Row.Offset = OffsetOf(next - 1);
        yield return Wait.Seconds(Pause);
        facade.SendMessageCommand(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
        facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot));
        Row.GlideTo(OffsetOf(next), MoveTime, Easing.Linear);
        // Waits 0.6 seconds, twice the glide, before the page again reacts to globe movement.
        yield return Wait.Seconds(MoveTime * 2);
        (stateMoving, closeAfterEarthMove) = (false, true);
    }
}
