using Vantor;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>Opens, stacks and closes every page of the scene.</summary>
/// <remarks>
/// Full pages lie on a stack, and only its top shows. Pop-ups lie on layers above it, any number at once. Of each page one
/// instance exists: whoever asks for another gets it when the first is gone. Only immediate pages, those of the tutorial,
/// come at once and as often as asked for.
/// </remarks>
public sealed class PageManager : Manager
{
    private const float AnimDelay = .2f;
    private const float BlurAnimDelay = .5f;

    private readonly PageContainer pages = [];
    private readonly PageStack liveReplacePages = new();
    private readonly List<LivePageNode> liveCoverPages = [];
    private readonly List<LivePageNode> immediatePages = [];
    private readonly List<LivePageNode> tobeDeletedPages = [];
    private readonly List<LivePageNode> waitingCreateNodes = [];
    private Page.InitParam? templates;

    public bool Inited => Canvases is not null;

    /// <summary>Null until the scene has given its canvases.</summary>
    public PageCanvases? Canvases { get; private set; }

    public Canvas? MainCanvas => Canvases?.Main;

    public Canvas? PopUpCanvas => Canvases?.PopUp;

    public CanvasMargins CanvasMargin => Canvases?.Margin ?? default;

    /// <summary>The page that takes all touches now. Hints, which let touches through, don't count.</summary>
    public UIBase? FrontPage => PagesInSight.FirstOrDefault(static page => page.BlockScreenRaycast);

    /// <summary>From the front to the back.</summary>
    public IEnumerable<UIBase> PagesInSight => liveCoverPages.Concat(immediatePages).Reverse().OrderByDescending(static n => PageCanvases.OrderOf(n.layer))
        .Append(liveReplacePages.Peek()).OfType<LivePageNode>().Select(ScriptOf).OfType<UIBase>();

    private IEnumerable<LivePageNode> TutorialNodes => immediatePages.Where(static n => n.layer == PopUpLayer.TUTORIAL);

    /// <summary>Takes the scene's canvases and the templates that surround every page. Works once.</summary>
    public void Init(SceneObject canvas, SceneObject popupCanvas, Template uiRoot, Template uiBlur)
    {
        if (Inited)
        {
            return;
        }

        templates = new Page.InitParam(this, uiRoot, uiBlur, AnimDelay, BlurAnimDelay);
        Canvases = new PageCanvases(canvas, popupCanvas);
        foreach (PageEnum page in Enum.GetValues<PageEnum>().Where(page => page != PageEnum.NULL && !IsPageRegistered(page)))
        {
            Engine.Log.Warning($"Page is not registered:{page}");
        }
    }

    /// <summary>Opens a full page over the one that shows now.</summary>
    /// <param name="callback">Hears of the page once it is made, which may be later.</param>
    public void transferToNewPage(
        PageEnum page, PageAnimationType animType = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null, Action<Page>? callback = null)
    {
        if (CanOpen(page))
        {
            liveReplacePages.Push(new LiveReplacePageNode(new Page.Handle(page), animType, arg, callback));
            Refresh();
        }

        TiggerUIChanged(page, eTriggerType.UI_DISPLAYED);
    }

    /// <summary>Closes the full page that shows and returns to the one below.</summary>
    public void back()
    {
        PageEnum page = GetCurrentPage();
        if (page == PageEnum.NULL)
        {
            return;
        }

        Dismiss(liveReplacePages.Pop(), PageAnimationType.NULL);
        Refresh();
        TiggerUIChanged(page, eTriggerType.UI_CLOSED);
    }

    /// <inheritdoc cref="PopUpPage(PopUpLayer, PageEnum, PageAnimationType, object?, bool, Action{Page}?)"/>
    public void PopUpPage(
        PageEnum page, PageAnimationType animType = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null, bool single = false,
        Action<Page>? callback = null) => PopUpPage(PopUpLayer.NORMAL, page, animType, arg, single, callback);

    /// <summary>Closes a bubble, or else presses the back button of the front page.</summary>
    /// <returns>False when no page is open or the front one has to stay.</returns>
    public bool LeaveFrontPage() => CloseBubble() || PressOnFrontPage<BackButton>() || ConfirmFrontPage();

    /// <summary>Presses the <see cref="DefaultButton"/> of the front page, if it has one.</summary>
    public bool ConfirmFrontPage() => PressOnFrontPage<DefaultButton>();

    private bool CloseBubble()
    {
        PopUpHintPanel? bubble = liveCoverPages.Select(ScriptOf).OfType<PopUpHintPanel>().LastOrDefault();
        bubble?.CloseSelf();
        return bubble is not null;
    }

    /// <remarks>
    /// Sheets over a globe let touches through and stand before the front page, if there is one at all. A key reaches no button that a
    /// finger couldn't: a video or a wheel that turns may cover it, or its page has only just come and the key was meant for the one before.
    /// </remarks>
    private bool PressOnFrontPage<TMark>()
        where TMark : Script
    {
        UIBase? front = FrontPage;
        TMark? mark = PagesInSight.TakeWhile(page => page != front).Append(front).OfType<UIBase>()
            .SelectMany(static page => page.SceneObject.GetScriptsInTree<TMark>())
            .FirstOrDefault(mark => !IsCovered(mark.SceneObject) && CanvasSystem.AllowsTouches(mark.SceneObject));
        PressWidget? button = mark?.SceneObject.GetScript<PressWidget>();
        button?.Click();
        return button is not null;
    }

    private static bool IsCovered(SceneObject button) =>
        button.GetScript<Placement>() is { } place && button.Engine.Part<CanvasSystem>().Covers(place.ScreenMiddle, button);

    /// <summary>Opens a pop-up.</summary>
    /// <param name="single">Does nothing when this pop-up is open or asked for already.</param>
    /// <param name="callback">Hears of the page once it is made, which may be later.</param>
    public void PopUpPage(
        PopUpLayer layer, PageEnum page, PageAnimationType animType = PageAnimationType.SHOW_FROM_BOTTOM, object? arg = null,
        bool single = false, Action<Page>? callback = null)
    {
        if (layer == PopUpLayer.TUTORIAL)
        {
            throw new InvalidOperationException($"Cannot popup normal page in tutorial layer {page}");
        }

        if (!CanOpen(page))
        {
            return;
        }

        if (single && GetPopUpPageInfo(page) is not null)
        {
            Engine.Log.Info($"page [{page}] already exists.");
            return;
        }

        liveCoverPages.Add(new LiveCoverPageNode(new Page.Handle(page), layer, animType, arg, made =>
        {
            callback?.Invoke(made);
            TiggerUIChanged(page, eTriggerType.UI_DISPLAYED);
        }));
        Refresh();
    }

    /// <summary>Makes a pop-up now, also when the same one is open.</summary>
    public void PopUpPageImmediately(PopUpLayer layer, PageEnum page, PageAnimationType animType, object? arg = null)
    {
        if (!CanOpen(page))
        {
            return;
        }

        LiveMutiplePageNode node = new(new Page.Handle(page), layer, animType, arg);
        immediatePages.Add(node);
        Make(node);
        TiggerUIChanged(page, layer == PopUpLayer.TUTORIAL ? eTriggerType.TUTORIAL_UI_DISPLAYED : eTriggerType.UI_DISPLAYED);
    }

    /// <summary>Closes all pop-ups of a page; false when there is none.</summary>
    public bool RemovePopupPage(PageEnum page, PageAnimationType animType = PageAnimationType.NULL)
    {
        LivePageNode[] covers = [.. liveCoverPages.Where(n => n.page.type == page)];
        LivePageNode[] immediate = [.. immediatePages.Where(n => n.page.type == page)];
        foreach (LivePageNode node in covers)
        {
            Remove(node, liveCoverPages, animType);
        }

        foreach (LivePageNode node in immediate)
        {
            Remove(node, immediatePages, PageAnimationType.NULL);
        }

        return covers.Length + immediate.Length > 0;
    }

    /// <summary>Closes one pop-up.</summary>
    public void RemovePopupPage(Page.Handle page, PageAnimationType animType = PageAnimationType.NULL)
    {
        Remove(liveCoverPages.Find(n => n.page == page), liveCoverPages, animType);
        Remove(immediatePages.Find(n => n.page == page), immediatePages, PageAnimationType.NULL);
    }

    public void RemoveTutorialPage(TutorialPageEnum page)
    {
        foreach (LivePageNode node in TutorialNodes.ToArray())
        {
            if (ScriptOf(node) is TutorialRoot root && root.TutorialPage == page)
            {
                RemovePopupPage(node.page);
            }
        }
    }

    public void RemoveAllTutorialPages()
    {
        foreach (TutorialPageEnum page in GetTutorialPopUpPages())
        {
            RemoveTutorialPage(page);
        }
    }

    /// <summary>Closes everything.</summary>
    public void DestroyAllPages(PageAnimationType animType)
    {
        List<Page> open = pages.GetAllWithCondition(static p => p.IsPageInstantiated());
        pages.CloseAll(animType);
        ClearAllPages();
        open.ForEach(page => TiggerUIChanged(page.GetHandle().type, eTriggerType.UI_CLOSED));
    }

    /// <summary>Closes the pop-ups but for those of the given pages. Full pages and immediate ones stay.</summary>
    public void DestroyAllPopUpPages(PageAnimationType animType, IReadOnlyCollection<PageEnum>? whiteList = null)
    {
        LivePageNode[] leaving = [.. liveCoverPages.Where(n => whiteList?.Contains(n.page.type) != true)];
        foreach (LivePageNode node in leaving)
        {
            pages.Close(node.page, animType);
            liveCoverPages.Remove(node);
            waitingCreateNodes.Remove(node);
        }

        foreach (LivePageNode node in leaving)
        {
            TiggerUIChanged(node.page.type, eTriggerType.UI_CLOSED);
        }

        UIPageChanged();
    }

    /// <summary>Forgets all pages that are open or asked for, without closing any.</summary>
    public void ClearAllPages()
    {
        liveReplacePages.Clear();
        liveCoverPages.Clear();
        immediatePages.Clear();
        tobeDeletedPages.Clear();
        waitingCreateNodes.Clear();
        UIPageChanged();
    }

    /// <summary>The full page that shows; <see cref="PageEnum.NULL"/> when there is none.</summary>
    public PageEnum GetCurrentPage() => liveReplacePages.Peek()?.page.type ?? PageEnum.NULL;

    /// <summary>The pop-up that was opened last on a layer.</summary>
    public PageEnum GetCurrentPopupPage(PopUpLayer layer) => liveCoverPages.FindLast(n => n.layer == layer)?.page.type ?? PageEnum.NULL;

    /// <summary>The pop-up of a page, if it is open or asked for.</summary>
    public LivePageNode? GetPopUpPageInfo(PageEnum page) => liveCoverPages.Find(n => n.page.type == page);

    public SceneObject? GetPageObject(PageEnum page) => pages.FindWithCondition(page, static p => p.IsWorking())?.UIRootObject;

    /// <summary>A page that leaves slowly shows the scene behind it before it closes.</summary>
    public void ClearBehind(Page.Handle page) => pages.Find(page)?.ClearBehind();

    public bool IsPageRegistered(PageEnum page) => UIPageRegister.GetInstance()?.IsPageRegistered(page) ?? false;

    public bool IsAnyPageShowed() => !liveReplacePages.IsEmpty() || liveCoverPages.Count + immediatePages.Count > 0;

    public bool IsFullScreenPage(Page.Handle page) => pages.Find(page)?.Script?.FullScreen ?? false;

    public bool IsFullScreenReplacePageShowed() => liveReplacePages.Peek() is { } top && IsFullScreenPage(top.page);

    public bool IsFullScreenCoverPageShowed() => liveCoverPages.Exists(n => IsFullScreenPage(n.page));

    public bool IsFullScreenPageShowed() => IsFullScreenReplacePageShowed() || IsFullScreenCoverPageShowed();

    /// <summary>The full pages from the top down.</summary>
    public List<PageEnum> GetNormalPages() => [.. liveReplacePages.GetAll().Select(static h => h.type)];

    public List<PageEnum> GetPopupPages(PopUpLayer layer) =>
        [.. liveCoverPages.Concat(immediatePages).Where(n => n.layer == layer).Select(static n => n.page.type)];

    public List<PageEnum> GetNormalPopUpPages() => GetPopupPages(PopUpLayer.NORMAL);

    public List<TutorialPageEnum> GetTutorialPopUpPages() =>
        [.. TutorialNodes.Select(ScriptOf).OfType<TutorialRoot>().Select(static r => r.TutorialPage)];

    public override void ManageUpdate()
    {
        // Pages also come and go while the game's own time stands.
        pages.Update(Engine.Time.RealFrameTime);
        Canvases?.Follow();
        foreach (LivePageNode node in waitingCreateNodes.ToArray())
        {
            if (!IsInstantiated(node.page.type) && waitingCreateNodes.Remove(node) && IsLive(node))
            {
                Make(node);
            }
        }
    }

    /// <summary>Tells the gameplay bus that a page came or went.</summary>
    public void TiggerUIChanged(PageEnum page, eTriggerType type) => facade.TellBus(type, new GameplayBusTriggerUIChangeParam { page = page });

    public override string ToString() =>
        string.Concat(pages.GetAllWithCondition(static p => p.IsPageInstantiated()).Select(static p => $"{p.GetHandle()},"));

    protected override void OnStart() => RegisterUpdateScript();

    internal void Sound(string trigger) => AudioManager.Mediator<UIAudioMediator>().Trigger(trigger);

    private void UIPageChanged()
    {
        facade.SendMessageCommand(NotiConst.UI_PAGE_CHANGED);
        Sound(NotiConst.UI_PAGE_CHANGED);
    }

    private bool CanOpen(PageEnum page)
    {
        if (Inited && UIPageRegister.GetInstance()?.GetPageInfo(page) is { } info && info.Load() is not null)
        {
            return true;
        }

        Engine.Log.Warning($"No page [{page}]");
        return false;
    }

    private bool IsInstantiated(PageEnum page) => pages.FindWithCondition(page, static p => p.IsPageInstantiated()) is not null;

    private UIBase? ScriptOf(LivePageNode node) => pages.Find(node.page)?.Script;

    private void Remove(LivePageNode? node, List<LivePageNode> from, PageAnimationType animType)
    {
        if (node is not null && from.Remove(node))
        {
            Dismiss(node, animType);
            Refresh();
        }
    }

    /// <summary>Lets a page go that has left its list. If it was still waiting to be made, it never will be.</summary>
    private void Dismiss(LivePageNode node, PageAnimationType animType)
    {
        node.closeAnimType = animType;
        tobeDeletedPages.Add(node);
        waitingCreateNodes.Remove(node);
    }

    /// <summary>Closes, makes, hides and shows pages until they are as the lists say.</summary>
    /// <remarks>Whoever is called meanwhile may open and close pages, so this walks copies and looks again before it acts.</remarks>
    private void Refresh()
    {
        PageEnum current = GetCurrentPage();
        ILookup<bool, Page> working = pages.GetAllWithCondition(static p => p.IsWorking()).ToLookup(p => p.GetHandle().type == current);
        Page[] hidden = [.. working[false].Where(p => liveReplacePages.Contains(p.GetHandle()))];

        LivePageNode[] leaving = [.. tobeDeletedPages];
        tobeDeletedPages.Clear();
        foreach (LivePageNode node in leaving)
        {
            pages.Close(node.page, node.closeAnimType);
        }

        LivePageNode? top = liveReplacePages.Peek();
        foreach (LivePageNode node in top is null ? liveCoverPages.ToArray() : [top, .. liveCoverPages])
        {
            if (!IsLive(node) || pages.Find(node.page)?.IsPageInstantiated() == true || waitingCreateNodes.Contains(node))
            {
                continue;
            }

            if (IsInstantiated(node.page.type))
            {
                waitingCreateNodes.Add(node);
            }
            else
            {
                Make(node);
            }
        }

        foreach (Page page in hidden.Where(p => p.GetHandle().type != GetCurrentPage()))
        {
            page.Deactive();
        }

        foreach (Page page in working[true].Where(static p => p.IsWorking() && !p.IsActive()))
        {
            page.Active();
        }

        UIPageChanged();
    }

    /// <summary>Whether the page should be seen now. A full page below the top is made when it gets there.</summary>
    private bool IsLive(LivePageNode node) =>
        liveReplacePages.Peek() == node || liveCoverPages.Contains(node) || immediatePages.Contains(node);

    private void Make(LivePageNode node)
    {
        SceneObject parent = node.pageOpenType == PageOpenType.COVER ? Canvases![node.layer] : Canvases!.CanvasRoot;
        Page? page = pages.Open(node.page.type, templates!, new Page.OpenParam(node.pageOpenType, node.layer, parent, node.openAnimType));
        if (page is null)
        {
            return;
        }

        node.page = page.GetHandle();
        page.Active();
        if (!page.InitData(node.arg))
        {
            // A page that cannot be filled may lack what closes it.
            Withdraw(node);
        }
        else if (node.callback is { } callback)
        {
            Engine.Guard.Run(page, callback);
        }
    }

    private void Withdraw(LivePageNode node)
    {
        if (liveReplacePages.Peek() == node)
        {
            Dismiss(liveReplacePages.Pop(), PageAnimationType.NULL);
            Refresh();
        }

        Remove(node, liveCoverPages, PageAnimationType.NULL);
        Remove(node, immediatePages, PageAnimationType.NULL);
    }
}
