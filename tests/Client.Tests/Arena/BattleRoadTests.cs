/*
 * Plays trials, arena duels and globe events on a client with its server, from the launch of a
 * battle to what it leaves in the player's data. InitializeAsync prepares the player and mutes the
 * battles' visuals; a test then launches a battle through Trials or Arena, and Fight runs frames
 * until it is over. Only then are scores, unlocked land and event points read from DataManager.
 * Fight has to follow a successful launch, since it begins by asserting that a battle is on.
 */
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Client.Tests.Arena;

/// <summary>A whole client and its server, with battles that are fought without a scene.</summary>
public sealed class BattleRoadTests : ServedGame
{
    /// <summary>
    /// Looked up at each use instead of being kept, so it belongs to whatever facade Run holds at
    /// that moment.
    /// </summary>
    private TrialManager Trials => Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Cheat($"item.add {ItemTypeConfig.Exp} 200000", "shark.star 3 250");
        Battles.VirtualMatch.MuteVisual = true;
    }

    [Fact]
    public void AWonTrialPaysAndLeadsToTheNextOne()
    {
        Assert.Equal("PvE_02_1", Trials.GetNextLevel()!.Level);
        Assert.Equal(["100020", "200020", "300020"], TrialVirtualMatch.GeneratePlayerSharkTeam(Trials.BattleTeam).battleFishes.Select(shark => shark.BreedId));
        // One shark and an empty id don't make a team that can fight, so the launch below is
        // refused and no battle begins.
        Trials.DoSetTrialTeamAction([DataManager.Fishes!.GetAll()[0].Id, ""], isAutoSet: true);
        Assert.False(Trials.LaunchTrialBattle("PvE_02", "PvE_02_1"));
        List<string> team = [.. DataManager.Fishes!.GetAll().Take(3).Select(shark => shark.Id)];
        // The third id repeats the first. The manager has to fill that place with another shark,
        // because one shark can't stand in two places: three distinct ids are expected afterwards.
        Trials.DoSetTrialTeamAction([team[0], team[1], team[0]], isAutoSet: true);
        Assert.Equal(3, Trials.BattleTeam.Distinct().Count());
        for (int level = 1; level <= 3; level++)
        {
            Assert.True(Trials.LaunchTrialBattle("PvE_02", $"PvE_02_{level}"));
            // A second launch is refused while the first battle runs, and must leave that one
            // intact for Fight.
            Assert.False(Trials.LaunchTrialBattle("PvE_02", $"PvE_02_{level}"));
            Assert.NotNull(Battles.Service!.GetService<BattleSubService_Tracker>());
            Fight();
        }

        Assert.Equal("PvE_03_1", Trials.GetNextLevel()!.Level);
        Assert.True(DataManager.TrialFarm!.IsLandUnlocked("PvE_02"));
        Assert.False(Trials.InBattle);
    }

    [Fact]
    public void ARestartCallsOffTheWayToTheGlobe()
    {
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() == SceneType.VILLAGE);
        // Goes on running after the village has appeared: a trip to the globe that was still
        // pending would only change the scene later.
        Run.Game.Run(2);
        Assert.Equal(SceneType.VILLAGE, Run.Scenes.GetCurrentScene());
    }

    /// <summary>They would never be paid: the end of a trial doesn't tell which bubbles the player has touched.</summary>
    [Fact]
    public void InTrialsBubblesHelpInsteadOfPromisingCoins()
    {
        Trials.DoSetTrialTeamAction([.. DataManager.Fishes!.GetAll().Take(3).Select(static shark => shark.Id)], isAutoSet: true);
        Assert.True(Trials.LaunchTrialBattle("PvE_02", "PvE_02_1"));
        // Waits until the battle is under way, since the commands below need a running service to
        // answer them.
        Run.RunUntil(() => Battles.Service!.Frame > 50);
        foreach (string bubble in DataManager.GameConfigCollection.GetBattleAreaConfig().Bubbles.Keys.Take(4))
        {
            Battles.Service!.SendServiceCommand(new BattleServiceCommand_ENERGY_PACK_GENERATE(bubble));
        }

        IReadOnlyList<BattleEnergyPack> packs = Battles.Service!.GetService<BattleSubService_EnergyPack>()!.Packs;
        // Assert.All passes on an empty list, so this line also makes sure that the check for
        // rewards has at least one pack to look at.
        Assert.Contains(packs, static pack => pack.SO.Name == "ATKUP");
        Assert.All(packs, static pack => Assert.Null(pack.Reward));
    }

    [Fact]
    public void TheArenaLeadsFromPreparedOpponentsToThoseOfTheServer()
    {
        // Wins prepared duels until the tier has no local match any more. The limit of 20 turns a
        // player who never rises into a failure instead of an endless loop.
        for (int battles = 0; ArenaLocalMatchMaking.IsTierInLocalMatch(DataManager.Arena!.Tier); battles++)
        {
            Assert.True(battles < 20, "The player never rises.");
            int before = DataManager.Arena.CurrentScore;
            Assert.True(Arena.StartLocalMatchMakingBattle());
            Fight();
            // The snapshot keeps the score from before the fight, even though the result has been
            // booked by now.
            Assert.Equal(before, Arena.PreBattleSnapshot!.Score);
        }

        StartBattle? found = null;
        Arena.MatchNormal(action => found = action);
        Run.RunUntil(() => found is not null);
        Assert.True(Arena.StartBattle(found!));

        // This duel is left running on purpose: it is the one that the restarts below count as
        // lost.
        Run.RunUntil(() => Battles.Service!.Frame > 50);

        MapEventStoryConfig endless = DataManager.ConfigMapEvent.GetStories(story => story.endless_event_list is { Count: > 0 })[0];
        List<ArenaPlayer>? rivals = null;
        // An answer of null becomes an empty list, so the wait ends and the count below fails with
        // a clear message.
        Arena.MatchEndlessMode($"{endless.event_list[0].sub_event_id}", opponents => rivals = opponents ?? []);
        Run.RunUntil(() => rivals is not null);
        Assert.Equal(endless.endless_event_list![0].battle_amount, rivals!.Count);

        // Whoever leaves in the middle has lost, once.
        int losses = DataManager.Arena.LoseCount;
        for (int restarts = 0; restarts < 2; restarts++)
        {
            // The first restart books the abandoned duel and the second must not book it again:
            // from 0 losses, both rounds expect 1. Arena is read anew after each restart, while
            // losses keeps the old number.
            Restart();
            Assert.Equal(losses + 1, DataManager.Arena!.LoseCount);
        }

        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
    }

    /// <summary>It is Saturday: the tournament's bosses are on the globe, and so are stories for everybody.</summary>
    [Fact]
    public void TheGlobeBringsBossesAndStoriesToFight()
    {
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(running => running.IsTournamentStory()));
        MapEventInstanceBossFightEvent bosses = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().Single();
        List<FishData> team = [.. DataManager.Fishes!.GetAll().Take(3)];
        Assert.True(Arena.StartBossFightEvent(bosses, team));
        Fight();
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
        // The boss event stays on the globe as the same object after the fight, now with a score,
        // so it isn't used up by one battle.
        Assert.Same(bosses, DataManager.MapEvent.GetByInstanceId(bosses.InstanceId));
        Assert.True(bosses.GetEventScore() > 0);

        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "804");
        MapEventInstanceBattleEvent battles = DataManager.MapEvent.GetAll().OfType<MapEventInstanceBattleEvent>().First();
        Assert.True(MapEventActionHelper.ViewMapEventRule(battles.InstanceId));
        // The generated team may have empty places. Each is filled with the player's own shark
        // from the same place, so that lent, null, null becomes lent, team[1], team[2].
        List<FishData> lent =
        [
            .. MapEventActionHelper.GenerateBattleEventPlayerTeam(battles.InstanceId)!.Take(3)
                .Select((shark, place) => shark ?? team[place]),
        ];
        List<FishData> opponents = MapEventActionHelper.GenerateBattleEventOpponentTeam(battles.InstanceId, lent)!;
        Assert.True(Arena.StartBattleEvent(battles, team, opponents, null, null, null));
        Fight();
        Assert.Equal(1, battles.WinPoint);
    }

    private void Fight()
    {
        // Without this check a launch that did nothing would pass for a finished battle, since the
        // wait below would end at once.
        Assert.True(Battles.InBattle);
        Battles.SetTimeScale(5);
        // A whole battle takes many frames even at five times the speed, hence the explicit limit.
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
    }
}
