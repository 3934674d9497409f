using Vantor;

namespace ZOLT;

/// <summary>Announces in the village's menu what has just begun, once for each run of an event. A touch opens the board.</summary>
public sealed class RecommendEventSummaryBoard : View
{
    private string announced = "";

    public SceneObject? Card { get; set; }

    public IconView? Icon { get; set; }

    public Label? Title { get; set; }

    public Label? Time { get; set; }

    public override void OnMessage(IMessage message)
    {
        if (message.Body is not BaseEvent { IsStarted: true } item)
        {
            return;
        }

        Icon!.Icon = item.Icon;
        Title.SetRawText(LumentaLocalization.TryGet(item.NameLoc, item.LocParameter));
        Time.SetRawText(item.CanExpire ? $"[clock] {TimeManager.GetTimeStr((int)item.GetLeftSeconds(), "")}" : "");
        Card!.Active = true;
        Engine.Preferences.SetInt(KeyOf(item), 1);
        Qeltra.PushCustomPlayerEventPop(item.EventTypeID, 0, Client.DataManager.PlayerStatus!.Level);
        StartTimer(nameof(Hide), GlobalAssetbundleReference.GetInstance().EventPriorities!.HudRecommendBoardDuration, Hide);
    }

    protected override void OnCreated()
    {
        MessageList.Add("PopupEventBoard");
        base.OnCreated();
        Card!.GetScript<ClickArea>()!.Clicked += () =>
        {
            Hide();
            FeaturePages.PopUp(PageEnum.MAPEVENT_HUD_CONTAINER);
        };
    }

    protected override void OnStart() => StartTimer(nameof(Tick), 1, Tick, 1);

    private static string KeyOf(BaseEvent item) => "view_" + item.EventInstanceID;

    private void Tick()
    {
        if (Client.DataManager.PlayerData is null || EventBoardHelper.GetRecommendEvent() is not { } item || item.EventInstanceID == announced)
        {
            return;
        }

        announced = item.EventInstanceID;
        if (!Engine.Preferences.Has(KeyOf(item)))
        {
            facade.SendMessageCommand(NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder
            {
                ProfileId = GamePlayBusId.EventBoard,
                Log = "show event board",
                Action = () => facade.SendMessageCommand("PopupEventBoard", item),
            });
        }
    }

    private void Hide()
    {
        StopTimer(nameof(Hide));
        Card!.Active = false;
    }
}
