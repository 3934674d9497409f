/*
 * Follows one exploration of area 0 from the choice of the shark to the end of its three days.
 * Refused requests are tried first, and the one that is granted comes after their obstacles are
 * gone. From then on the order of commands matters: at each midnight RefreshChest has to run
 * before ClaimChest, and EndExplore is accepted only after the third day has passed.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;
using ZOLT.GameAction.LandMarkExploration;

namespace ZOLT.Rules.Tests.Arena;

public sealed class ExplorationTests
{
    private const long Day = 86400;
    private const long Midnight = TestWorld.Noon + (Day / 2);

    private readonly PlayerData player = TestWorld.NewPlayer().Rise(15);

    /// <summary>Three days bring a chest each midnight. The sharks leave their teams and do not come back.</summary>
    [Fact]
    public void SharksFindAChestADayUntilTheirTimeIsUp()
    {
        List<string> sharks = [.. new[] { "100001", "200001", "300001", "200006", "300005" }.Select(breed => player.AddShark(breed))];
        player.Run(new SetArenaTeam { fishes = [sharks[0], sharks[1], sharks[2]] });
        // The same request is granted further down, once area 1 has been explored.
        player.Refuses<ValidationException>(new StartExplore { areaId = 0, fishes = [sharks[1]] });
        player.Run(new ArenaExploreArea { areaId = 1 });
        // Neither the whole arena team at once nor one shark named twice may go.
        player.Refuses<ValidationException>(new StartExplore { areaId = 0, fishes = [sharks[0], sharks[1], sharks[2]] });
        player.Refuses<ValidationException>(new StartExplore { areaId = 0, fishes = [sharks[1], sharks[1]] });

        // A shark that works on a farm would leave its place there to nobody.
        LandData farm = player.GetTrialFarm().Lands[0];
        farm.slots = [new() { fish_id = sharks[1] }];
        player.Refuses<ValidationException>(new StartExplore { areaId = 0, fishes = [sharks[1]] });
        // With the slot empty the shark is free again, and the start below passes.
        farm.slots = [];

        player.Run(new StartExplore { areaId = 0, fishes = [sharks[1]] });
        // The team does not close up: the place of the shark that left stays vacant, and the
        // others keep theirs.
        Assert.Equal([sharks[0], "", sharks[2]], player.GetArena().BattleFishes);
        Assert.Null(player.GetFishes().Get(sharks[1]));

        RefreshChest refresh = new() { areaId = 0 };
        for (int day = 0; day < 3; day++)
        {
            long midnight = Midnight + (day * Day);
            // A second before midnight is too early. Each round then refreshes and claims, so the
            // next round begins without a chest left over.
            player.Refuses<ValidationException>(refresh, midnight - 1);
            player.Run(refresh, midnight);
            player.Refuses<ValidationException>(new EndExplore { areaId = 0 }, midnight);
            Assert.NotEmpty((List<Item>)player.Run(new ClaimChest { areaId = 0 }, midnight)!);
        }

        // A fourth chest does not come, and at this same moment the exploration can be ended.
        player.Refuses<ValidationException>(refresh, Midnight + (3 * Day));
        player.Run(new EndExplore { areaId = 0 }, Midnight + (3 * Day));
        LandMarkExplorationProxy explorations = player.GetLandMarkExploration();
        Assert.Equal((LandMarkExplorationProxy.eLandMarkExploreState.FREE, false), (explorations.GetState(0), explorations.IsUnlockUIViewed()));
        explorations.ViewUnlockUI();
        // The proxy is fetched again, so the mark must reach later callers and not only the object
        // on which it was set.
        Assert.True(player.GetLandMarkExploration().IsUnlockUIViewed());
    }
}
