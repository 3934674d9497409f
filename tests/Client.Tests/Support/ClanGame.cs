using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Support;

/// <summary>Games whose players have a storage, a nest for borrowed sharks, and one parent of a pair.</summary>
public abstract class ClanGame : ServedGame
{
    /// <summary>Two species that have a recipe, in its order.</summary>
    protected const string FirstParent = "300002";
    protected const string SecondParent = "100003";

    /// <summary>Brings a new player to the level at which both parents and their child are known.</summary>
    protected const string KnowsThePair = "exp.add 4000";

    protected ClanManager Clans => Run.Facade.GetManager<ClanManager>(ManagerName.ClanManager)!;

    protected static string Nest => BreedingHelper.GetSocialBreedingRooms().Single(static room => room.IsWorking()).Id!;

    protected static long Hearts => ItemService.Own(ItemTypeConfig.SocialPoint)!.Amount;

    /// <summary>A new player enters the game at a device of their own.</summary>
    private protected GameRun Arrive(string species, params string[] cheats)
    {
        Enter(["item.add 501061 90000", "item.add 104001 300", $"shark.add {species} 30", "shark.add 200006 30", .. cheats]);
        Actions.RunAction(new SendRewardBuilding { buildingConfigId = "4001", position = new(new GridPos(-6, 0)) });
        Actions.RunAction(new SendRewardBuilding { buildingConfigId = "3002", position = new(new GridPos(2, 0)) });
        LetPass(3);
        Restart();
        return Run;
    }

    protected T OpenClanPage<T>()
        where T : Script
    {
        Pages.DestroyAllPages(PageAnimationType.NULL);
        Run.Game.Frames(10);
        ClanMainPanel.Open();
        return Await<T>();
    }

    /// <summary>Opens the nest with the pair, of which the player lacks one.</summary>
    protected SharkCardSocialParent OpenNest()
    {
        BreedingRoomPages.OpenEntrance(Nest, "test", [FirstParent, SecondParent]);
        return Await<SharkCardSocialParent>();
    }

    /// <summary>Lets the game go on until one of some scripts suits.</summary>
    protected T AwaitOne<T>(Func<T, bool> suits)
        where T : Script
    {
        T? found = null;
        Run.RunUntil(() => (found = Run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<T>()).FirstOrDefault(suits)) is not null);
        Run.Game.Frames(2);
        return found!;
    }

    protected void Confirm() => Await<ErrorHandlingUIView>().yesButton.Click();
}
