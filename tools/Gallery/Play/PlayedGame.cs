using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

/// <summary>Starts the whole game with a new player on a server of its own, prepares the player, and then shows something.</summary>
public abstract class PlayedGame : GalleryEntry
{
    /// <summary>Commands that prepare the player, such as "food.add 500".</summary>
    protected abstract IEnumerable<string> Preparations { get; }

    /// <summary>The game is started once more when the player is ready, so that no page tells of what was given.</summary>
    protected virtual bool StartsAgain => false;

    /// <summary>The lessons go on; the entry finishes those that it doesn't want.</summary>
    protected virtual bool HasLessons => false;

    public sealed override void Open(GameEngine engine)
    {
        engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Part<AppConfig>().ServerSource = engine.Part<PassingServer>().Start();
        engine.Part<AppConfig>().Data.ClientDebugOn = true;
        engine.Part<AppFacade>().AppGameManager.AddScript<Preparation>(script => script.Entry = this);
        engine.Scenes.Load(SceneSwitchManager.LoadingScene);
    }

    /// <summary>Whether the player is prepared and the entry has begun to show what it is for.</summary>
    public static bool HasShown(GameEngine engine) => engine.Part<AppFacade>().AppGameManager.GetScript<Preparation>() is { IsOver: true };

    /// <summary>Does what no command can.</summary>
    protected virtual void Prepare(AppFacade facade, GameActionManager actions)
    {
    }

    /// <summary>The village is there and the player prepared.</summary>
    protected abstract void Show(AppFacade facade);

    /// <summary>The player has had all lessons, but for one at the most.</summary>
    protected static void FinishLessons(GameActionManager actions, string? except = null)
    {
        TutorialScriptCollectionData lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!;
        foreach (TutorialScriptData lesson in lessons.Scripts.Where(lesson => lesson.Id != except))
        {
            actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, collectionId = lessons.Id, scriptVersion = lessons.Version });
        }
    }

    /// <summary>Opens the village down to an area.</summary>
    protected static void OpenAreas(GameActionManager actions, int last)
    {
        for (int area = 2; area <= last; area++)
        {
            actions.TryRunAction(new UnlockArea { areaId = area });
        }
    }

    /// <summary>Closes whatever greets the player in the first seconds.</summary>
    protected static void SendGreetingsAway(AppFacade facade)
    {
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        pages.StartTimer("Greetings", 0, () => pages.DestroyAllPopUpPages(PageAnimationType.NULL), 0.5f);
        pages.StartTimer("Quiet", 20, () => pages.StopTimer("Greetings"));
    }

    private sealed class Preparation : Base
    {
        [NotAuthored]
        public PlayedGame Entry { get; set; } = null!;

        public bool IsOver { get; private set; }

        protected override void OnStart() => StartRoutine(Run());

        private IEnumerator<Wait?> Run()
        {
            yield return Wait.Until(IsInVillage);
            foreach (string[] words in (Entry.HasLessons ? Entry.Preparations : Entry.Preparations.Prepend("tutorial.close"))
                .Select(static command => command.Split(' ')))
            {
                GameActionManager.RunAction(new Cheat { command = words[0], args = [.. words] });
            }

            Entry.Prepare(facade, GameActionManager);
            PageManager!.RemoveAllTutorialPages();
            yield return Wait.Seconds(0.5f);
            if (Entry.StartsAgain)
            {
                facade.SendMessageCommand(NotiConst.RESTART_GAME);
                yield return Wait.Until(() => !IsInVillage());
                yield return Wait.Until(IsInVillage);
            }

            Entry.Show(facade);
            IsOver = true;
        }

        private bool IsInVillage() => SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE && LoadingPageManager.Of(Engine).Page is null;
    }
}
