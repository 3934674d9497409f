using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Gallery;

/// <summary>Starts the whole game with a new player on a server of its own, prepares the player, and then shows something.</summary>
public abstract class PlayedGame : GalleryEntry
{
    /// <summary>What comes by itself, and would stand between the visitor and what an entry shows.</summary>
    private static readonly string[] News =
    [
        "Harvest", "QuestCompletePopUp", "PediaCollection", "DailyLogin", "SystemParty", "ProsperityChoice", "MondayLuckyDraw", "EventBoard", "IapPopUp",
    ];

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

    /// <summary>The village is there, the player prepared, and no news will come.</summary>
    protected virtual void Show(AppFacade facade)
    {
    }

    /// <summary>Shows something once the dive into the village is over.</summary>
    protected static void ShowAfterDive(AppFacade facade, Action show)
    {
        facade.AppGameManager.GetScript<Preparation>()!.StartRoutine(Dive());

        IEnumerator<Wait?> Dive()
        {
            yield return Wait.Until(static () => CameraManager.IntroFinish);
            show();
        }
    }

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

            // What waits for its turn goes with the manager that keeps it.
            facade.RemoveManager(ManagerName.SchedulePage);
            facade.AddManager<SchedulePageManager>(ManagerName.SchedulePage);
            Array.ForEach(News, static news =>
                GlobalAssetbundleReference.GetInstance().GameplayBusRequestProfile.GetResource<GameplayBusRequestProfile>(news)!
                    .SkipConditions = [new GameplayBusConditionData_AND()]);
            Entry.Show(facade);
            IsOver = true;
        }

        private bool IsInVillage() => SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE && LoadingPageManager.Of(Engine).Page is null;
    }
}
