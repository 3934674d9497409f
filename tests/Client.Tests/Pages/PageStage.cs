using Vantor;

namespace ZOLT.Client.Tests.Pages;

/// <summary>A scene with the game's own page frame, and what happens in it.</summary>
internal sealed class PageStage : IDisposable
{
    private readonly MemoryContent files = new();

    /// <param name="pages">Pages that get a plain template for this stage.</param>
    public PageStage(params PageEnum[] pages)
    {
        (Game.Platform.Window.Width, Game.Platform.Window.Height) = (108, 192);
        Game.Engine.Assets.Types.Add(typeof(PageManager).Assembly);
        Game.Engine.Assets.Types.Add(typeof(PageStage).Assembly);
        Game.Engine.Assets.AddSource(KeptContent.OfGame);
        Game.Engine.Assets.AddSource(files);
        Game.Engine.AddSound();
        new SceneObject("Set-up").AddScript<SceneSetUp>().InitPageManager();
        foreach (PageEnum page in pages)
        {
            Give(page, "scripts: { PlainPage: }");
            UIPageRegister.GetInstance()!.RegisterPage(page, $"Test/{page}");
        }

        new SceneObject("Ear").AddScript<Ear>(ear => ear.Heard = Heard);
        Game.Frame();
        Heard.Clear();
    }

    public HeadlessGame Game { get; } = new();

    public PageManager Manager => Game.Engine.Part<AppFacade>().GetManager<PageManager>(ManagerName.PageManager)!;

    /// <summary>What the bus said about pages, in order: "+ARENA" shown, "-ARENA" closed, "." for a change of the lists.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>The pages that a player sees, from the lowest to the highest.</summary>
    public string Visible => string.Join(' ', Game.Engine.Objects.Roots
        .SelectMany(static root => root.GetScriptsInTree<PlainPage>())
        .Where(static page => page.SceneObject.Parent!.GetScript<CanvasGroup>()!.Alpha > 0)
        .Select(static page => page.Page!.ToString() + (page.Arg is null ? "" : $"({page.Arg})")));

    /// <summary>Writes the template of a page that has not been opened yet.</summary>
    public void Give(PageEnum page, string template) => files[$"Test/{page}.prefab"] = template;

    public string TakeHeard()
    {
        string heard = string.Join(' ', Heard);
        Heard.Clear();
        return heard;
    }

    public void Dispose() => Game.Dispose();

    private sealed class Ear : View
    {
        public List<string> Heard { get; set; } = [];

        public override void OnMessage(IMessage message) => Heard.Add(message.Body is GameplayBusMVCCommand_Trigger trigger
            ? (trigger.TriggerType.ToString().EndsWith("DISPLAYED", StringComparison.Ordinal) ? "+" : "-")
                + (trigger.TriggerType.ToString().StartsWith('T') ? "t:" : "") + ((GameplayBusTriggerUIChangeParam)trigger.Params!).page
            : ".");

        protected override void OnCreated()
        {
            MessageList.AddRange([NotiConst.GAMEPLAY_BUS, NotiConst.UI_PAGE_CHANGED]);
            base.OnCreated();
        }
    }

    private sealed class SceneSetUp : UIPageInit;
}

/// <summary>A page that only keeps its argument, and fails when that is an exception.</summary>
public sealed class PlainPage : PopupUIPanel
{
    public object? Arg { get; private set; }

    public override void SetArg(object? argObj) => Arg = argObj is Exception failure ? throw failure : argObj;
}
