namespace ZOLT;

/// <summary>Opens pages later: once the player is where they belong and no other page shows, one after the other.</summary>
[ManagerKey(ManagerName.SchedulePage)]
public sealed class SchedulePageManager : Manager
{
    private readonly List<ScheduledPageInfo> scheduledPages = [];

    /// <summary>Set while a feature moves the player between a page and a stage: nothing opens.</summary>
    public bool IsSwitching { get; set; }

    public void ScheduleTransferPage(PageEnum page, ScheduledPageConditions conditions, PageAnimationType animType, object? argObj = null) =>
        scheduledPages.Add(new ScheduledPageInfo(ScheduledPageInfo.Type.TRANS, page, conditions, animType, argObj, PopUpLayer.NORMAL));

    public void SchedulePopUpPage(
        PageEnum page, ScheduledPageConditions conditions, PageAnimationType animType, object? argObj = null,
        PopUpLayer layer = PopUpLayer.NORMAL) =>
        scheduledPages.Add(new ScheduledPageInfo(ScheduledPageInfo.Type.POPUP, page, conditions, animType, argObj, layer));

    /// <summary>Does nothing when the page is queued already.</summary>
    public void ScheduleSinglePopUpPage(
        PageEnum page, ScheduledPageConditions conditions, PageAnimationType animType, object? argObj = null,
        PopUpLayer layer = PopUpLayer.NORMAL)
    {
        if (FindPage(page) is null)
        {
            SchedulePopUpPage(page, conditions, animType, argObj, layer);
        }
    }

    /// <summary>Gathers what several calls have to show: the page gets all arguments in one list, in a <see cref="SimpleObject{T}"/>.</summary>
    public void ScheduleAggregatedPopUpPage(
        PageEnum page, ScheduledPageConditions conditions, PageAnimationType animType, object? argObj, PopUpLayer layer = PopUpLayer.NORMAL)
    {
        if (FindPage(page)?.argObj is SimpleObject<List<object?>> gathered)
        {
            gathered.val.Add(argObj);
        }
        else
        {
            SchedulePopUpPage(page, conditions, animType, new SimpleObject<List<object?>>([argObj]), layer);
        }
    }

    /// <summary>The first queued entry of a page.</summary>
    public ScheduledPageInfo? FindPage(PageEnum page) => scheduledPages.Find(p => p.page == page);

    public override void Init() => scheduledPages.RemoveAll(static page => !page.IsCurrent);

    /// <summary>What waits goes on waiting: it still opens for a player whose session has only expired.</summary>
    public override void Restart() => IsSwitching = false;

    /// <remarks>Nothing opens during the dive into the village either.</remarks>
    public override void ManageUpdate()
    {
        if (scheduledPages.Count > 0 && CameraManager.IntroFinish && !IsSwitching && PageManager is { Inited: true } pages && !pages.IsAnyPageShowed()
            && LoadingPageManager.Of(Engine).Page is null && scheduledPages.Find(static p => p.IsCurrent && p.conditions.Match()) is { } due)
        {
            scheduledPages.Remove(due);
            Open(due, pages);
        }
    }

    protected override void OnStart() => RegisterUpdateScript();

    private static void Open(ScheduledPageInfo due, PageManager pages)
    {
        if (due.type == ScheduledPageInfo.Type.POPUP)
        {
            pages.PopUpPage(due.layer, due.page, due.animType, due.argObj, single: true);
        }
        else
        {
            pages.transferToNewPage(due.page, due.animType, due.argObj);
        }
    }
}
