using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Announces the recommended event in the village's menu, once for each of its runs, until it has been seen or is over.</summary>
public sealed class RecommendEventSummaryBoard : View
{
    public Template CardPrefab { get; set; } = null!;

    /// <summary>The card that shows; null while there is none.</summary>
    public BaseEventView? Card
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>What shows, has shown, or waits for its moment. It outlasts the scene, so that coming home announces nothing twice.</summary>
    private BaseEvent? CurrentEvent
    {
        get => Engine.Part<VillageMemory>().AnnouncedEvent;
        set => Engine.Part<VillageMemory>().AnnouncedEvent = value;
    }

    public override void OnMessage(IMessage message)
    {
        // Another event may have become the recommended one while this one waited.
        if (message.Body != CurrentEvent)
        {
            return;
        }

        Hide();
        if (CurrentEvent is not { } item)
        {
            return;
        }

        Card = CardPrefab.Copy(SceneObject).GetScript<BaseEventView>()!;
        Card.SceneObject.Name = item.EventTypeID;
        Card.Init(item);
        SetFlag(true);
        Qeltra.PushCustomPlayerEventPop(item.EventTypeID, item.TrackedId, DataManager.PlayerStatus!.Level);
        StartRoutine(
            DelayFunc(GlobalAssetbundleReference.GetInstance().EventPriorities!.HudRecommendBoardDuration, () => EventBoardHelper.ViewRecommendEvent(item)));
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.POPUP_EVENT_BOARD);
        base.OnCreated();
    }

    protected override void OnStart() => StartTimer(nameof(Tick), 0, Tick, 1);

    protected override void OnDestroyed()
    {
        SetFlag(false);
        base.OnDestroyed();
    }

    private void Tick()
    {
        BaseEvent? news = DataManager.PlayerData is not null && EventBoardHelper.GetRecommendEvent() is { } item && EventBoardHelper.IsNews(item) ? item : null;
        if (news?.EventInstanceID != CurrentEvent?.EventInstanceID)
        {
            CurrentEvent = news;

            // It may wait for many minutes, and would keep the whole village of this board in memory: the one that is there by then hears of it.
            AppFacade game = facade;
            game.AskBus(GamePlayBusId.EventBoard, "show event board", () => game.SendMessageCommand(NotiConst.POPUP_EVENT_BOARD, news));
        }
    }

    private void Hide()
    {
        Card?.SceneObject.GetScript<PopUpMotion>()!.Close(Card.SceneObject.Destroy);
        Card = null;
        SetFlag(false);
    }

    private void SetFlag(bool isShown) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.EVENT_BOARD_POPUP, isShown);
}
