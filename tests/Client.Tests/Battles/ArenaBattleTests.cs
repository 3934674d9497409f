/*
 * Fights one arena battle from the server's start action to its end and compares the result shown
 * with the score on record. The StartBattle action yields the game that the ArenaMatch is built
 * on, a BattleListener collects the end command, and a restart at the end reads the score afresh.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT.Tests.Battles;

public sealed class ArenaBattleTests : ServedGame
{
    /// <summary>From the first frame to the result page: the server books what the player is shown.</summary>
    [Fact]
    public void AWonBattlePaysWhatItShows()
    {
        Begin(NoVillage);
        BreedRepository breeds = DataManager.Breeds;
        ArenaPlayer player = Side("me", Battle.BattleGroup.PLAYER, 60), opponent = Side("you", Battle.BattleGroup.OPPONENT, 1);
        BattleGame game = Actions.RunAction<BattleGame>(new StartBattle { player = player, opponent = opponent })!;
        // Has to be read before the fight, since the score already includes the gain when the
        // battle is over.
        int score = DataManager.Arena!.CurrentScore;
        List<BattleEndCommand> ends = [];
        // The listener must exist before the battle starts, or it could miss the end.
        new SceneObject("Results").AddScript<BattleListener>().Heard = ends.Add;

        Battles.Match(new ArenaMatch(game, new BattleMatch.Rule(), player, opponent));
        Battles.StartBattle();
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle);

        BattleEndCommand end = Assert.Single(ends);
        Assert.Equal("win", end.Result);
        Assert.True(end.AddScore > 0);
        Assert.Equal(score + end.AddScore, DataManager.Arena!.CurrentScore);
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);

        Run.Game.Run(5);
        Restart();
        Assert.Equal(score + end.AddScore, DataManager.Arena!.CurrentScore);

        // Builds three sharks of one breed at the given level; 60 against 1 makes the player's win
        // certain enough to assert.
        ArenaPlayer Side(string name, Battle.BattleGroup group, int level) => new(name, name)
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(
                Enumerable.Range(0, 3).Select(_ => new BattleVirtualSharkConfig { BreedId = "300001", SharkLevel = level }), group, breeds),
        };
    }
}
