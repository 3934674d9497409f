/*
 * Opens the game's dialogs one by one for the gallery. PageEntry calls Open when the page manager
 * is ready, and the entries then pop up a page, send a command or show the built-in box. Where an
 * entry opens several things, the order of the calls and the chosen layers decide what lies on
 * top.
 */
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Gallery;

public sealed class ConfirmPage : PageEntry
{
    public override string Name => "page-confirm";

    public override string Summary => "a question with two answers, over the blurred village";

    /// <summary>
    /// Title and message are both null, so this entry brings no texts of its own.
    /// </summary>
    protected override void Open(PageManager pages) => pages.PopUpPage(PageEnum.APP_QUIT, arg: new ErrorHandlingUIViewParam(null, null));
}

public sealed class DisconnectedPage : PageEntry
{
    public override string Name => "page-disconnected";

    public override string Summary => "the server is gone";

    /// <summary>
    /// Sends a command instead of opening a page, so what appears is up to whoever handles it.
    /// </summary>
    protected override void Open(PageManager pages) => AppFacade.Instance.SendMessageCommand(NotiConst.CLIENT_DISCONNECTED, 131074);
}

public sealed class WaitingHintPage : PageEntry
{
    public override string Name => "page-waiting";

    public override string Summary => "a slow server, and a hint above it";

    protected override void Open(PageManager pages)
    {
        pages.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_NETWORK_SLOW, PageAnimationType.SHOW_WITHOUT_ANIM);
        // Uses the HINT layer, so that it shows above the page on the SYSTEM layer.
        pages.PopUpPage(PopUpLayer.HINT, PageEnum.BASIC_HINT, PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<string?>("The fish farm is full. Harvest it to let it go on working."));
    }
}

public sealed class LoadingDialog : PageEntry
{
    public override string Name => "page-loading";

    public override string Summary => "the wait for something that is got ready, then the wait for the network";

    protected override void Open(PageManager pages)
    {
        pages.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_LOADING, PageAnimationType.SHOW_WITHOUT_ANIM);
        pages.StartTimer(Name, 5, () =>
        {
            // Clears the loading page first, so that the second wait replaces it instead of piling
            // up on the same layer.
            pages.DestroyAllPopUpPages(PageAnimationType.NULL);
            pages.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_NETWORK_WAITING, PageAnimationType.SHOW_WITHOUT_ANIM);
        });
    }
}

public sealed class BuiltInPage : PageEntry
{
    public override string Name => "page-built-in";

    public override string Summary => "the message box for moments without pages";

    /// <summary>
    /// Takes just the engine from the page manager; the box is found through it and not popped up
    /// as a page.
    /// </summary>
    protected override void Open(PageManager pages) => BuildInHint.Of(pages.Engine)!.ShowHint(
        "No connection", "The game found no server to play on. Check your connection and try again.", null);
}

public sealed class SettingsDialog : PageEntry
{
    public override string Name => "page-settings";

    public override string Summary => "the game's settings";

    protected override void Open(PageManager pages)
    {
        // Added before the page opens, so that the settings can find the manager.
        pages.facade.AddManager<SocialBindManager>(ManagerName.SocialBind);
        pages.PopUpPage(PageEnum.APP_SETTING);
    }
}

public sealed class NamePage : PageEntry
{
    public override string Name => "page-name";

    public override string Summary => "the player chooses a name";

    protected override void Open(PageManager pages) => pages.PopUpPage(PageEnum.APP_SET_PROFILE_NAME);
}

public sealed class StackedPages : PageEntry
{
    public override string Name => "page-stack";

    public override string Summary => "a page, another over it, and a question above both; close them one by one";

    protected override void Open(PageManager pages)
    {
        // Both pages use the same pattern under different page values, so each gets its path
        // registered before the transfer to it.
        foreach ((PageEnum page, string pattern) in ((PageEnum, string)[])[(PageEnum.QUEST, "List"), (PageEnum.ARENA, "List")])
        {
            UIPageRegister.GetInstance()!.RegisterPage(page, $"pages/Patterns/{pattern}");
            // The callback keeps the page of its own round, because foreach gives every round a
            // new variable; the title is right even if the page is made later.
            pages.transferToNewPage(page, PageAnimationType.SHOW_FROM_RIGHT, callback: made =>
                made.UIRootObject!.Children[0].FindChild("Page/Head/Title")!.GetScript<ITextWidget>().SetRawText(page == PageEnum.QUEST ? "Quests" : "Arena"));
        }

        // Comes last, so that the question lies above both pages.
        QuitDialog.Open(pages);
    }
}
