/*
 * Runs arena battles as commands and checks what their end does to score, streak, keys, bubbles
 * and the open session. The constructor gives the player three sharks, and Side puts the same
 * sharks on both teams. Fight starts a battle and at once finishes it under the session name it
 * received. Start alone leaves the battle open, which the session test needs, because a finish is
 * refused unless a battle is open or an opponent has been found.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Battle;

namespace ZOLT.Rules.Tests.Arena;

public sealed class BattleTests
{
    private const long T = TestWorld.Noon;

    private readonly PlayerData player = TestWorld.NewPlayer();

    public BattleTests()
    {
        foreach (string breed in new[] { "100001", "200001", "300001" })
        {
            player.AddShark(breed);
        }
    }

    private ArenaProxy Arena => player.GetArena();

    /// <summary>A win after a win counts more. A draw costs as much as a defeat, and a tier once reached is kept.</summary>
    [Theory]
    [InlineData(0, 3, 1, 1, "win")]
    [InlineData(2, 3, 0, 3, "win again")]
    [InlineData(-2, 2, 1, 1, "win")]
    [InlineData(2, 2, 2, -1, "lose")]
    [InlineData(-1, 0, 3, -2, "lose")]
    public void ArenaBattleMovesScoreAndStreak(int streak, int won, int lost, int newStreak, string outcome)
    {
        Arena.SetScore(805, T);
        ArenaConfigItem row = Arena.GetRoomConfig();
        // The expected score is worked out from the tier's own row. 805 lies so little above the
        // tier's beginning that a defeat falls back to row.score and stops there.
        int score = outcome switch
        {
            "win" => 805 + row.win_score,
            "win again" => 805 + row.win_score + row.win_extra_score,
            _ => row.score,
        };
        // Victories in a row count upwards and defeats downwards. A change of fortune starts again
        // at 1 or -1: after -2 a win gives 1, and after 2 a draw gives -1.
        Arena.WinOrLoseInRow = streak;
        Fight(won, lost);

        Assert.Equal((newStreak, score), (Arena.WinOrLoseInRow, Arena.CurrentScore));
        Assert.Equal(won > lost ? (1, 0) : (0, 1), (Arena.WinToday, Arena.LoseToday));
        Assert.Null(player.GetBattleStatus().LastBattleGame);
    }

    [Fact]
    public void KeysFillTheChestAndNoMore()
    {
        // Ten keys fill the chest, so from 9 a clear victory brings just one. Once it is full, the
        // rewards have no CHEST entry at all, not one of zero.
        Arena.ChestClaimProgress = 9;

        Assert.Equal(1, Fight(3, 0)[ArenaReward.eType.CHEST].Val);
        Assert.Equal(ArenaProxy.ChestState.Full, Arena.GetArenaChestState(T));
        Assert.DoesNotContain(ArenaReward.eType.CHEST, Fight(3, 0).Keys);
    }

    /// <summary>What goes beyond the day's share of a bubble brings nothing, and does not spoil the battle's end.</summary>
    [Fact]
    public void BubblesPayUpToTheirLimit()
    {
        (string id, BattleAreaBubbleConfigItem bubble) = TestWorld.Configs.GetBattleAreaConfig().Bubbles
            .First(entry => entry.Value is { limit_per_day: > 1, reward_id: ItemTypeConfig.Coin });
        long coins = Coins();

        // With a limit of 5, the first battle brings 4 bubbles and the second 5, of which only one
        // still counts; together they pay for exactly 5. The limit must be above 1 for the first
        // battle to pay anything.
        Fight(3, 0, new() { [id] = bubble.limit_per_day - 1 });
        Fight(3, 0, new() { [id] = bubble.limit_per_day });

        Assert.Equal(coins + ((long)bubble.limit_per_day * bubble.reward_amount), Coins());

        long Coins() => ItemQueryService.Own(player.Context(), ItemTypeConfig.Coin)!.Amount;
    }

    [Fact]
    public void OnlyAnOpenBattleCanBeFinished()
    {
        player.Refuses<ValidationException>(new FinishBattle());
        string session = Start().BattleSession!;
        // A refused finish leaves the battle open, so the right session name still works
        // afterwards.
        player.Refuses<ValidationException>(new FinishBattle { battleSession = session + "0" });

        // An opponent who was found and left counts as a defeat, without any session.
        player.Run(new FinishBattle { battleSession = session });
        player.Run(new SetBattleMatchMakingState { state = BattleMatchMakingStatus.eState.OPPONENT_FOUND });
        player.Run(new FinishBattle { loseRoundCount = 3, isRetreat = true });
        player.Refuses<ValidationException>(new FinishBattle());
        // The first finish named no rounds, and 0 to 0 is a draw, which counts as a defeat. The
        // retreat is the second.
        Assert.Equal(2, Arena.LoseCount);
    }

    private BattleGame Start() => (BattleGame)player.Run(new StartBattle { player = Side("me"), opponent = Side("rival") })!;

    /// <summary>
    /// The helper is called directly, so no battle has to be open. Of int.MaxValue bubbles it lets
    /// 200 count.
    /// </summary>
    [Fact]
    public void NoBattleBringsBillionsOfBubbles() => Assert.Equal(
        200, FinishBattleHelper.GetBubblesThatCount(new() { collectedBubbles = { ["1001"] = int.MaxValue } }, player, 0).Single().Value);

    private Dictionary<ArenaReward.eType, ArenaReward> Fight(int won, int lost, Dictionary<string, int>? bubbles = null) =>
        (Dictionary<ArenaReward.eType, ArenaReward>)player.Run(new FinishBattle
        {
            battleSession = Start().BattleSession,
            winRoundCount = won,
            loseRoundCount = lost,
            collectedBubbles = bubbles ?? [],
        })!;

    private ArenaPlayer Side(string id) => new(id, id) { sharkData = new BattleFishList(player.GetFishes().GetAll()) };
}
