/*
 * Brings the game to some point of the arena and opens it there. Preparations lists commands for
 * the player's state, Prepare runs game actions, and Show waits for the dive before it calls Open.
 * ArenaGlobeEntry enters the globe, and its subclasses replace some of these steps. MapEventEntry
 * adds an adventure: BookWins finds it, plays the wanted number of won battles and tells where it
 * stands, so that Open can point the globe at it.
 */
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Gallery;

/// <summary>The arena's globe with a player who has come some way.</summary>
public class ArenaGlobeEntry : PlayedGame
{
    public override string Name => "play-arena";

    public override string Summary => "the arena's globe, its pages and its adventures";

    protected override bool StartsAgain => true;

    /// <summary>
    /// A subclass that overrides this without base.Preparations starts with none of these sharks,
    /// tiers and stories.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 60000", "shark.add 200001 12", "shark.add 300001 10", "shark.add 100006 9", "shark.add 200002 8", "arena.tier 1", "arena.tierscore 20",
        "story.create 1", "story.create 501", "story.create 601", "story.create 701",
    ];

    /// <summary>
    /// Sealed, so that subclasses change Open and cannot skip the wait for the dive.
    /// </summary>
    protected sealed override void Show(AppFacade facade) => ShowAfterDive(facade, () => Open(facade));

    /// <summary>
    /// The team is the first GroutMemberCount sharks in the order of GetAll; with fewer sharks Take
    /// gives a smaller team.
    /// </summary>
    protected override void Prepare(AppFacade facade, GameActionManager actions) =>
        actions.RunAction(
            new SetArenaTeam { fishes = [.. Client.DataManager.Fishes!.GetAll().Take(ArenaProxy.GroutMemberCount).Select(static shark => shark.Id)] });

    protected virtual void Open(AppFacade facade) => facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
}

public sealed class FarArenaEntry : ArenaGlobeEntry
{
    public override string Name => "play-arena-far";

    public override string Summary => "the arena's globe with five open seas and their adventures";

    /// <summary>
    /// Tier 4 is listed after the tier 1 of the base, so that the later command decides.
    /// </summary>
    protected override IEnumerable<string> Preparations => [.. base.Preparations, "arena.tier 4"];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        // Sets the team first, as for the plain globe; the explored areas come on top.
        base.Prepare(facade, actions);
        foreach (int area in (int[])[1, 2, 3, 5])
        {
            actions.RunAction(new ArenaExploreArea { areaId = area });
        }
    }
}

public sealed class ArenaMainEntry : ArenaGlobeEntry
{
    public override string Name => "play-arena-main";

    public override string Summary => "the arena as one enters it from the village";

    protected override void Open(AppFacade facade) =>
        facade.GetManager<PageManager>(ManagerName.PageManager)!.transferToNewPage(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
}

public sealed class ArenaGainsEntry : ArenaGlobeEntry
{
    public override string Name => "play-arena-gains";

    public override string Summary => "a higher league: score and keys run in, a chest fills, and the server looks for opponents";

    /// <summary>
    /// Replaces the base list, so this player has no stories, and the sharks are far higher in
    /// level.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 60000", "shark.add 200001 90", "shark.add 300001 90", "shark.add 100006 90",
        "arena.tier 2", "arena.enteredtier 2", "arena.tierscore 45", "arena.chestprogress 10", "arena.subschestprogress 4",
    ];

    protected override void Open(AppFacade facade)
    {
        facade.GetManager<PageManager>(ManagerName.PageManager)!.transferToNewPage(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
        // Searches all scene trees for the score view. First throws when there is none, so the
        // main panel has to be made before this line.
        GameEngine.Current.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<ArenaScoreView>()).First().CreateHackSnapShotForTest();
    }
}

public sealed class GoBattleEntry : ArenaGlobeEntry
{
    public override string Name => "play-go-battle";

    public override string Summary => "the question before a battle";

    /// <summary>
    /// Copies the template straight under the popup canvas instead of asking the page manager for a
    /// page.
    /// </summary>
    protected override void Open(AppFacade facade) =>
        GameEngine.Current.Assets.Load<Template>("pages/Arena/GoBattle")!.Copy(
            facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpCanvas!.SceneObject);
}

/// <summary>The globe at an adventure, with the page that opens there.</summary>
/// <param name="wins">Battles of it that the player has won already.</param>
public abstract class MapEventEntry(string kind, string story, int wins = 0) : ArenaGlobeEntry
{
    /// <summary>The server's tournament puts the story on the globe that fits the player's level.</summary>
    protected const string Tournament = "tournament";

    public sealed override string Name => $"play-event-{kind}";

    public sealed override string Summary => "an adventure on the arena's globe";

    /// <summary>
    /// A tournament story is not created here, as the server places it, so the spread adds nothing;
    /// for story 801 it adds "story.create 801". The five sharks are more than the three that
    /// BookWins needs.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
        ["exp.add 60000", "shark.add 200001 90", "shark.add 300001 90", "shark.add 100006 90", "shark.add 200002 90", "shark.add 100002 90",
            .. story == Tournament ? (string[])[] : [$"story.create {story}"]];

    protected override void Open(AppFacade facade)
    {
        // The wins are booked before the globe opens. Without the adventure the focus stays as it
        // was and the globe opens all the same.
        if (BookWins(facade) is { } point)
        {
            // Has to be set before base.Open, so that the globe finds it on entering.
            facade.RequireManager<ArenaManager>(ManagerName.Arena).BufferedFocusData =
                new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, point.AreaId, point.Slot);
        }

        base.Open(facade);
    }

    /// <returns>Where the adventure stands; null when it is not there.</returns>
    protected MapEventPoint? BookWins(AppFacade facade)
    {
        // A tournament story is found by its kind, since its id is not fixed here; the others are
        // found by the id given to the constructor.
        if (Client.DataManager.MapEvent!.GetWithCondition(e => story == Tournament ? e.IsTournamentStory() : e.StoryId == story) is not { } e)
        {
            return null;
        }

        GameActionManager actions = facade.GameActions;
        // The same side serves as player and opponent, because the battle is not really fought.
        // The range needs at least three sharks.
        ArenaPlayer side = new(Client.DataManager.ProfileId!, "") { sharkData = new(Client.DataManager.Fishes!.GetAll()[..3]) };
        // The mode must fit the event: a boss fight is told by its type, an endless one by its
        // SubMode, and what is left counts as a plain battle event.
        BattleGame.BattleMode mode = e switch
        {
            MapEventInstanceBossFightEvent => BattleGame.BattleMode.BOSS_FIGHT,
            MapEventInstanceBattleEvent { SubMode: MapEventConfigBattleEvent.eSubMode.ENDLESS } => BattleGame.BattleMode.ENDLESS_BATTLE_EVENT,
            _ => BattleGame.BattleMode.BATTLE_EVENT,
        };
        // With wins at 0 no battle is run, and the method just looks up the place.
        for (int i = 0; i < wins; i++)
        {
            MapEventActionHelper.ViewMapEventRule(e.InstanceId);
            // A start that fails leaves game null, and the finish below then gets a null session;
            // neither result stops the loop.
            actions.TryRunAction(new StartBattle { mode = mode, eventInstanceId = e.InstanceId, player = side, opponent = side }, out BattleGame? game);
            // Reports a clear win: three rounds won, the opponents' lives at 0 and the player's at
            // 9.
            actions.TryRunAction(
                new FinishBattle
                {
                    battleSession = game?.BattleSession, winRoundCount = 3, battleEndOpponentLife = [0, 0, 0],
                    battleEndPlayerLife = [9, 9, 9]
                });
        }

        return e.Point;
    }
}

public sealed class IdleEventEntry() : MapEventEntry("idle", "1");

public sealed class TeaseEventEntry() : MapEventEntry("tease", "801");

public sealed class NStarEventEntry() : MapEventEntry("nstar", "701");

public sealed class EndlessEventEntry() : MapEventEntry("endless", "601");

public sealed class BossEventEntry() : MapEventEntry("boss", Tournament);

/// <summary>
/// The story of TeaseEventEntry with three wins booked; the kind differs so that both entries have
/// their own Name.
/// </summary>
public sealed class WonTeaseEventEntry() : MapEventEntry("tease-won", "801", wins: 3);

public sealed class WonNStarEventEntry() : MapEventEntry("nstar-won", "701", wins: 5);

public sealed class WonEndlessEventEntry() : MapEventEntry("endless-won", "601", wins: 1);

/// <summary>The last stop of the journey waits to be claimed.</summary>
public sealed class EndlessOverEntry() : MapEventEntry("endless-over", "601")
{
    /// <summary>
    /// Sets the win points by command and leaves wins at 0, so no battle is run for it.
    /// </summary>
    protected override IEnumerable<string> Preparations => [.. base.Preparations, "mapevent.winpoint 4"];
}

public sealed class WonBossEventEntry() : MapEventEntry("boss-won", Tournament, wins: 1);

/// <summary>The week after a boss was beaten: the player's place in the tournament, and what it pays.</summary>
public sealed class TournamentOverEntry() : MapEventEntry("tournament-over", Tournament, wins: 1)
{
    protected override void Open(AppFacade facade)
    {
        // The win has to be booked while the tournament still runs, so it comes before the leap in
        // time. The place it returns is not needed, as the globe is not opened here.
        BookWins(facade);
        GameEngine.Current.Part<PassingServer>().Leap(TimeSpan.FromDays(3));
        // Restarts after the leap, so that the game comes up again at the later time.
        facade.SendMessageCommand(NotiConst.RESTART_GAME);
    }
}

/// <summary>The globe at an area that the player has left behind.</summary>
public class ExplorationEntry : ArenaGlobeEntry
{
    public override string Name => "play-exploration";

    public override string Summary => "sharks are sent to explore an area of the arena's globe";

    protected override IEnumerable<string> Preparations => ["exp.add 60000", "shark.star 1 5", "arena.tier 1", "arena.enteredtier 1"];

    /// <summary>
    /// Does not call base.Prepare, so no arena team is set; sealed, so GiveUpExplorersEntry also
    /// starts with area 1 being explored.
    /// </summary>
    protected sealed override void Prepare(AppFacade facade, GameActionManager actions) => actions.RunAction(new ArenaExploreArea { areaId = 1 });

    protected override void Open(AppFacade facade)
    {
        // Points the globe at an arena level and not at an event; set before base.Open for the
        // same reason as in MapEventEntry.
        facade.RequireManager<ArenaManager>(ManagerName.Arena).BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, 0);
        base.Open(facade);
    }
}

public sealed class GiveUpExplorersEntry : ExplorationEntry
{
    public override string Name => "play-explorers-given-up";

    public override string Summary => "the question before explorers are given up, with their price";

    /// <summary>
    /// Pops up the question without base.Open, so the globe is not entered. The first three
    /// arguments are null; the last is the price, 12 diamonds.
    /// </summary>
    protected override void Open(AppFacade facade) => FeaturePages.PopUp(
        PageEnum.LMEXPLORE_DELETE_SHARK_CONFIRM,
        arg: new LMExploreDeleteSharkConfirmParam(null, null, null, Client.DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Diamond, 12)));
}
