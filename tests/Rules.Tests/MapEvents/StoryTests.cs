/*
 * Plays the stories of the config tables through the same actions a player would run, and checks
 * their battles and species. The first test puts a story on the map of a GlobeWorld, then lets
 * GlobePlayer act on whatever event the story shows until none follows, while StoryEnds counts the
 * end notices of the player's data. The second asks for opponents battle by battle without
 * fighting. The third reads the tables alone and needs no player.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT.Rules.Tests.MapEvents;

/// <summary>All stories of the tables, each played from its first event to its end.</summary>
public sealed class StoryTests
{
    private const int Day = 86400;

    /// <summary>
    /// The cases come from the table itself, so a story added there is played without a change
    /// here.
    /// </summary>
    public static TheoryData<string> Stories =>
        [.. TestWorld.SentConfigs.GetMapEventConfig().GetStories(_ => true).Select(story => story.story_id)];

    [Theory]
    [MemberData(nameof(Stories))]
    public void StoryCanBePlayedToItsEndAndPaysOnce(string storyId)
    {
        MapEventConfig config = TestWorld.SentConfigs.GetMapEventConfig();
        MapEventStoryConfig story = config.GetStoryConfig(storyId)!;
        // The player has to meet the story's own conditions or CanCreate fails below: level 9 at
        // least, or higher if the story asks for it, and tier 4 where a negative value sets no
        // tier.
        GlobeWorld world = new(
            TestWorld.SentConfigs,
            Math.Max(9, story.condition_player_level),
            story.condition_arena_tier < 0 ? 4 : story.condition_arena_tier);
        (GlobePlayer globe, PlayerData player) = (world.Globe, world.Player);
        Assert.True(MapEventHelper.CanCreate(story, player, checkMutex: true));
        player.GetMapEvent().AddMapLiveStory(player.Action(), TestWorld.SentConfigs.GetMapEventFactory().CreateLiveStoryEvent(
            TestWorld.ProfileId, player, world.Now, storyId, null, null, "weekend"));
        Assert.NotNull(Find());

        int ends = 0;
        player.DataObserver = new StoryEnds(() => ends++);
        List<int> played = [];
        int steps = 0;
        // Goes on until as many events as the story lists have been seen and the last of them has
        // left the map. With three events, the third is still acted on after it is noted, for as
        // long as Find returns it.
        while (played.Count < story.event_list.Count || Find()?.EventId == played[^1])
        {
            MapEventInstance mapEvent = Find()!;
            // Turns a story that makes no headway into a failure with the event's name instead of
            // an endless loop. A story that vanished too early fails here as well, since the
            // message reads the missing event.
            Assert.True(steps++ < 200, $"event {mapEvent.EventId} never ends");
            // An event usually takes several steps and is noted only on the first. One that came
            // back after another would be noted twice and upset the comparison at the end.
            if (played.Count == 0 || played[^1] != mapEvent.EventId)
            {
                played.Add(mapEvent.EventId);
            }

            if (mapEvent is MapEventInstanceBossFightEvent && globe.Ran.GetValueOrDefault("ClaimProgressionReward") > 3)
            {
                // Bosses come until the tournament is over.
                globe.Run(new ExpireLiveStory { eventInstanceId = mapEvent.InstanceId });
            }
            else if (!globe.Act(mapEvent))
            {
                // Act had nothing it could do at this time, so a day passes and lets waits and
                // daily counts run out.
                world.Now += Day;
            }

            // Each battle has other opponents.
            if (mapEvent is MapEventInstanceBattleEvent { SubMode: not MapEventConfigBattleEvent.eSubMode.ENDLESS } battles)
            {
                // Checked after every step: a win without a new opponent, or an opponent met
                // twice, makes the two numbers differ.
                Assert.Equal(battles.WinPoint, battles.OpponentHistory.Distinct().Count());
            }
        }

        // Both sides are sorted, so this proves that each event came up once, not in which order.
        Assert.Equal(story.event_list.Select(slot => slot.event_id).Order(), played.Order());
        Assert.Equal(story.story_rewards.Count > 0 ? 1 : 0, ends);
        Assert.Empty(player.GetMailMessageData().GetAll());
        // A repeatable story must not be left marked as terminated; having no progress record at
        // all is fine too.
        Assert.False(story.HasFlag(MapEventStoryConfig.eFlag.FLAG_REPEATABLE) && player.GetMapEvent().GetStoryProgress(storyId) is { IsTerminated: true });

        // Searches anew at each call, as any action may have replaced the story's event with its
        // next one.
        MapEventInstance? Find() => player.GetMapEvent().GetWithCondition(running => running.StoryId == storyId);
    }

    /// <summary>The last battle is the hardest, and whoever brings newborns meets newborns.</summary>
    [Fact]
    public void RivalsCatchUpFromBattleToBattle()
    {
        GlobeWorld world = new(TestWorld.SentConfigs, level: 18, tier: 4);
        world.Player.GetMapEvent().AddMapLiveStory(world.Player.Action(), TestWorld.SentConfigs.GetMapEventFactory().CreateLiveStoryEvent(
            TestWorld.ProfileId, world.Player, world.Now, "801", null, null, "weekend"));
        MapEventInstanceBattleEvent battles = world.Player.GetMapEvent().GetAll().OfType<MapEventInstanceBattleEvent>()
            .Single(static one => one.StoryId == "801");
        List<int> levels = [];
        foreach (MapEventConfigBattleEventOpponentDeck deck in battles.Config.opponent_decks!.Take(battles.Config.battle_amount))
        {
            Assert.All(Meet(1), static rival => Assert.Equal(1, rival.Level));
            levels.Add(Meet(100)[0].Level);
            // Enters the deck as if its battle had been fought; otherwise the next pass would ask
            // for opponents with the same history.
            battles.AddOpponentHistory(deck.deck_id);
        }

        // Demands a strict rise: levels of 60, 60, 80 would shrink to 60, 80 on the left and fail.
        Assert.Equal(levels.Distinct().Order(), levels);
        Assert.InRange(levels[^1], 80, 100);

        // Brings a full team of one breed at the given level, so that the rivals' levels can
        // differ only through that level and the history.
        List<FishData> Meet(int level) => (List<FishData>)world.Globe.Run(new GenerateOpponentTeam
        {
            eventInstanceId = battles.InstanceId,
            playerTeam = [.. Enumerable.Repeat(TestWorld.SentConfigs.GetBreedRepository().Get<Breed>("300014"), ArenaProxy.GroutMemberCount)
                .Select((breed, place) => new FishData($"{place}", "", breed, level, null, isNew: false, skin: 0))],
        })!;
    }

    [Fact]
    public void NoAdventureShowsASecretSpecies()
    {
        MapEventConfig config = TestWorld.SentConfigs.GetMapEventConfig();
        List<string> secret = TestWorld.SentConfigs.GetBreedRepository().GetBreedIDsWithConditon<Breed>(static breed => breed.IsHidenType);
        // Without a hidden breed the search below would find nothing and pass without proving
        // anything.
        Assert.NotEmpty(secret);
        Assert.Empty(
            from story in config.GetStories(_ => true)
            from battles in ((IEnumerable<MapEventConfigBattleEvent>)(story.trial_event_list ?? [])).Concat(story.nstar_event_list ?? [])
            let pool = battles is MapEventConfigNStarEvent cup ? cup.shark_pool : ((MapEventConfigTeaseEvent)battles).shark_slot1_pool
            let lent = config.GetSharkPoolByPoolId(pool)
            from breedId in (battles.opponent_decks ?? []).SelectMany(static team => team.deck).Concat(lent).Intersect(secret)
            select $"{breedId} in {story.story_id}");
    }

    private sealed class StoryEnds(Action onEnd) : IPlayerDataObserver
    {
        public void OnPlayerDataUpdated(PlayerData playerData, string eventType, PlayerDataUpdateEventParameter? eventParameter)
        {
            if (eventType == PlayerDataUpdateEventConst.MAP_STORY_END)
            {
                onEnd();
            }
        }

        public void OnPostLoad(PlayerData playerData)
        {
        }
    }
}
