using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The page of an event on the globe. It closes when the event ends.</summary>
public abstract class MapEventControlPanelBase : GlobePopUp
{
    public MapEventTitleView? titleView { get; set; }

    /// <summary>How long the event stays; hidden for one that does not end.</summary>
    public ITextWidget? expireTimeTxt { get; set; }

    protected string eventInstanceId { get; private set; } = "";

    /// <summary>False while the page itself turns the globe.</summary>
    [NotAuthored]
    protected bool closeAfterEarthMove { get; set; } = true;

    protected static long Now => TimeUtil.ServerTime;

    protected MapEventInstance? Event => DataManager.MapEvent?.GetByInstanceId(eventInstanceId);

    public override void SetArg(object? argObj) => eventInstanceId = argObj as string ?? "";

    public override void OnMessage(IMessage message)
    {
        if (message.Name == PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH)
        {
            Refresh();
        }
        else if (closeAfterEarthMove)
        {
            base.OnMessage(message);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    protected virtual void Refresh()
    {
        if (Event is not { } e)
        {
            CloseSelf();
            return;
        }

        titleView?.Init(e);
        Tick();
    }

    /// <summary>Lets the player choose sharks. The page makes room for that.</summary>
    protected void ChooseSharks(PageEnum page, PageAnimationType animation)
    {
        PageManager?.transferToNewPage(page, animation, eventInstanceId);
        CloseSelf();
    }

    /// <summary>Runs every second while the event can be played.</summary>
    protected virtual void TickState(MapEventInstance e, MapEventInstance.eState state)
    {
    }

    private void Tick()
    {
        if (!IsValid)
        {
            return;
        }

        if (Event is not { } e || e.GetState(Now) is MapEventInstance.eState.NULL or MapEventInstance.eState.COOL_DOWN)
        {
            CloseSelf();
            return;
        }

        titleView?.ShowHint(e.StorySlotConfig, e.IsCompleted(Now));
        if (expireTimeTxt is not null)
        {
            expireTimeTxt.SceneObject.Parent!.Active = MapEventSight.HasEnd(e);
            expireTimeTxt.SetRawText(MapEventSight.TimeLeft(e, TournamentManager));
        }

        TickState(e, e.GetState(Now));
    }
}
