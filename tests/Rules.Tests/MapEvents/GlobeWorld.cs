/*
 * Sets up a player with a level, explored areas and sharks, and connects a GlobePlayer to the
 * action handlers without a server. Each action gets a new context and goes through Check before
 * PreHandle. Time stands still until the caller sets Now.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.Rules.Tests.MapEvents;

/// <summary>A strong player in a world of rules alone.</summary>
internal sealed class GlobeWorld
{
    private static readonly string[] Species = ["100012", "200013", "300014", "200021"];

    private readonly GLibcRandR random = new(1);

    public GlobeWorld(GameConfigCollection configs, int level, int tier, LiveEventCollection? liveEvents = null)
    {
        Player = TestWorld.Player(configs);
        GameWorld world = new(configs, Player, liveEvents);
        // The lambdas read Player and Now when they are called, so a new time counts from the next
        // action on. The generator is shared with the sharks added below, so the order of calls
        // decides the draws.
        Globe = new GlobePlayer(
            () => Player,
            action =>
            {
                HandlerContext context = new(TestWorld.ProfileId, world, Now, random);
                ActionHandlers.Instance.Check(context, action);
                return ActionHandlers.Instance.PreHandle(context, action);
            },
            () => Now);
        Player.Rise(level);

        Player.GetArena().SetScore(configs.GetArenaConfig().Get(tier)!.score, TestWorld.Noon);
        // Goes on from the number of areas already explored, up to and including the tier.
        for (int area = Player.GetArena().ExplorationsCount; area <= tier; area++)
        {
            Player.GetArena().AddExploration(area);
        }

        foreach (string breed in Species)
        {
            Player.AddShark(breed, 250, random);
        }
    }

    public PlayerData Player { get; }

    public GlobePlayer Globe { get; }

    public long Now { get; set; } = TestWorld.Noon;
}
