using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Announces the recommended event in the village's menu, until it has been seen or is over. A touch opens the board.</summary>
public sealed class RecommendEventSummaryBoard : View
{
    /// <summary>What shows, or waits for its moment.</summary>
    private BaseEvent? _currentEvent;

    public SceneObject Card { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Time { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        // Another event may have become the recommended one while this one waited.
        if (message.Body is not BaseEvent item || item != _currentEvent)
        {
            return;
        }

        Icon.Icon = item.Icon;
        Title.SetRawText(LumentaLocalization.TryGet(item.NameLoc, item.LocParameter));
        ShowTime(item);
        Show(true);
        Qeltra.PushCustomPlayerEventPop(item.EventTypeID, item.TrackedId, DataManager.PlayerStatus!.Level);
        StartRoutine(
            DelayFunc(GlobalAssetbundleReference.GetInstance().EventPriorities!.HudRecommendBoardDuration, () => EventBoardHelper.ViewRecommendEvent(item)));
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.POPUP_EVENT_BOARD);
        base.OnCreated();
        Card.GetScript<ClickArea>()!.Clicked += OpenBoard;
    }

    protected override void OnStart() => StartTimer(nameof(Tick), 1, Tick, 1);

    protected override void OnDestroyed()
    {
        Show(false);
        base.OnDestroyed();
    }

    private void OpenBoard()
    {
        if (_currentEvent is { } item)
        {
            Qeltra.PushCustomPlayerEventPopClick(item.EventTypeID, item.TrackedId, DataManager.PlayerStatus!.Level);
            EventBoardHelper.ViewRecommendEvent(item);
            Tick();
            FeaturePages.PopUp(PageEnum.MAPEVENT_HUD_CONTAINER);
        }
    }

    private void Tick()
    {
        BaseEvent? news = DataManager.PlayerData is not null && EventBoardHelper.GetRecommendEvent() is { } item && EventBoardHelper.IsNews(item) ? item : null;
        if (news?.EventInstanceID != _currentEvent?.EventInstanceID)
        {
            _currentEvent = news;
            Show(false);
            if (news is not null)
            {
                facade.SendMessageCommand(NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder
                {
                    ProfileId = GamePlayBusId.EventBoard,
                    Log = "show event board",
                    Action = () => facade.SendMessageCommand(NotiConst.POPUP_EVENT_BOARD, news),
                });
            }
        }
        else if (news is not null)
        {
            ShowTime(news);
        }
    }

    private void ShowTime(BaseEvent item) => Time.SetRawText(item.CanExpire ? $"[clock] {TimeManager.GetTimeStr(item.GetLeftSeconds())}" : "");

    private void Show(bool isShown)
    {
        if (Card.Active != isShown)
        {
            Card.Active = isShown;
            ArenaBus.SetFlag(facade, GameplayBusGameplayState_Flag.eFlag.EVENT_BOARD_POPUP, isShown);
        }
    }
}
