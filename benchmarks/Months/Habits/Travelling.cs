/*
 * Looks after the events of the map once the battle building works. Follow refreshes the events,
 * then closes each finished one, sends sharks to it or fights it, and at last expires and creates
 * live stories. Battles go through Fighting, and the food of their rewards is added up for each
 * event until Prizes is told. BeginVisit has to come first, as it refills the battles that Follow
 * spends.
 */
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT.Benchmarks;

/// <summary>Sends sharks to the events of the globe and fights the events that lend a team.</summary>
internal sealed class Travelling(PlayedGame game, Fighting fighting, Prizes prizes) : Habit(game)
{
    private const int BattlesAVisit = 3;

    /// <summary>The food that running events have brought.</summary>
    private readonly Dictionary<string, long> brought = [];

    /// <summary>
    /// Counts the battles of all events together and goes down even when no team can be made.
    /// </summary>
    private int battlesLeft;

    /// <summary>
    /// Grows only when the game accepts the step to the next part of a story, not when an event
    /// merely expires.
    /// </summary>
    public int EventsDone { get; private set; }

    public void BeginVisit() => battlesLeft = BattlesAVisit;

    public override void Follow()
    {
        if (!IsOpen(FeatureUnlockConfigItem.eFeature.BattleMap) || !Has("4601"))
        {
            return;
        }

        // Comes before the events are read, so that the loop sees the refreshed ones.
        Game.Try(new RefreshMapEvent());
        // Goes through a copy, because the actions below may add or remove events.
        foreach (MapEventInstance mapEvent in Player.GetMapEvent().GetAll().ToArray())
        {
            ReadRules(mapEvent);
            // Two ways to be finished. Expiry counts only for events outside live stories, whose
            // end StartLiveStories judges by other rules. Completion does not count for boss
            // events, which Hunting goes on fighting and claiming.
            if ((!mapEvent.IsLiveStory() && mapEvent.Expired(Game.Now)) || (mapEvent is not MapEventInstanceBossFightEvent && mapEvent.IsCompleted(Game.Now)))
            {
                // The reward is taken before the story moves on and the event is left behind.
                Claim(mapEvent);
                EventsDone += Game.Try(new ContinueStoryLine { eventInstanceId = mapEvent.InstanceId }, 5) ? 1 : 0;
            }
            else if (mapEvent is MapEventInstanceIdleEvent idle && !idle.IsJoined())
            {
                Send(idle);
            }
            else if (mapEvent is MapEventInstanceBattleEvent { SubMode: not MapEventConfigBattleEvent.eSubMode.ENDLESS } battles && battlesLeft > 0)
            {
                battlesLeft--;
                Fight(battles);
            }
        }

        StartLiveStories();
    }

    /// <summary>An event explains itself when its page opens for the first time.</summary>
    private void ReadRules(MapEventInstance mapEvent)
    {
        if (mapEvent is not MapEventInstanceIdleEvent && !mapEvent.RawData.IsRuleViewed)
        {
            Game.Try(new ViewRule { eventInstanceId = mapEvent.InstanceId }, 5);
        }
    }

    /// <summary>The weakest sharks that are strong enough together go.</summary>
    private void Send(MapEventInstanceIdleEvent idle)
    {
        // Sorted from weakest to strongest, without busy sharks. Send relies on this order to
        // spare the strong ones.
        List<string> free =
        [
            .. MapEventHelper.GetTargetFishes(Player).Where(shark => !Player.GetFishes().IsBusy(shark.Id, Game.Now))
                .OrderBy(FishDataHelper.ComputeMatchmakingPower).Select(static shark => shark.Id),
        ];
        // Slides a window over the sorted sharks and takes the first group that the event accepts.
        // With 5 free sharks and 3 wanted, it tries places 0 to 2, 1 to 3 and 2 to 4. With fewer
        // free than wanted there is no window, and the event waits for a later round. Only
        // neighbours in the order are tried, not all combinations.
        int count = idle.SharkCountCondition();
        List<string>? group = Enumerable.Range(0, Math.Max(0, free.Count - count + 1)).Select(first => free.GetRange(first, count))
            .FirstOrDefault(sent => idle.IsValid(Player, sent));
        if (group is not null)
        {
            Game.Try(new StartMapIdleEvent { eventInstanceId = idle.InstanceId, data = new() { fishIds = group } }, 10);
        }
    }

    private void Fight(MapEventInstanceBattleEvent battles)
    {
        // The result holds the lent sharks, with null at each place that the player has to fill.
        if (!Game.Try(new GeneratePlayerTeam { eventInstanceId = battles.InstanceId }, out object? lent) || lent is not List<FishData?> places)
        {
            return;
        }

        // Own sharks fill the gaps in the order of Teams.Best: lent A, null, B becomes A, the
        // first own shark, B. There must be an own shark for each gap, since Dequeue throws on an
        // empty queue.
        Queue<FishData> own = new(Teams.Best(Player));
        List<FishData> team = [.. places.Take(ArenaProxy.GroutMemberCount).Select(shark => shark ?? own.Dequeue())];
        // The opponents are made for the completed team, so this has to follow the filling of the
        // gaps.
        if (Game.Try(new GenerateOpponentTeam { eventInstanceId = battles.InstanceId, playerTeam = team }, out object? met) && met is List<FishData> opponents)
        {
            StartBattle start = new()
            {
                mode = BattleGame.BattleMode.BATTLE_EVENT,
                eventInstanceId = battles.InstanceId,
                player = fighting.Side(team),
                opponent = new ArenaPlayer("rival", "") { sharkData = new BattleFishList(opponents) },
            };
            fighting.Fight(start, new BattleMatch.Rule { isBubbleAvailable = false });
        }

        // Claimed whatever the battle's end, since points from earlier battles may have earned a
        // reward; Claim checks that itself.
        Claim(battles);
    }

    /// <summary>
    /// Does nothing for events other than battle events, so Follow may call it for whatever has
    /// finished.
    /// </summary>
    private void Claim(MapEventInstance mapEvent)
    {
        if (mapEvent is MapEventInstanceBattleEvent battles && battles.CanClaim(Game.Now))
        {
            // Remembered to tell what the claim brings: 400 before and 650 after add 250 to the
            // event's sum.
            long food = Food;
            Game.Try(new ClaimReward { eventInstanceId = battles.InstanceId, selectRewardList = Choose(battles) }, 5);
            brought[battles.InstanceId] = brought.GetValueOrDefault(battles.InstanceId) + Food - food;
            // Prizes hears of an event only at its highest point, and then gets the sum of all
            // claims noted for it, not just the last.
            if (battles.WinPoint == battles.MaxPoint)
            {
                prizes.Note(battles.SubMode.ToString(), brought[battles.InstanceId]);
            }
        }
    }

    /// <summary>What the player takes of a reward that leaves a choice.</summary>
    private List<string>? Choose(MapEventInstanceBattleEvent battles) =>
        battles.GetRewardsInPoint(battles.WinPoint)!.Select(Tables.GetItemFactory().SpawnItem).OfType<SelectablePackItem>().FirstOrDefault() is { } pack
            ? [.. pack.GetSubItems().OrderBy(item => ClaimRewardHelper.IsUnlockedBreedReward(Purse, item))
                .Take(pack.GetSelectCount()).Select(static item => item.ItemId)]
            : null;

    private void StartLiveStories()
    {
        string? zone = Game.Session.GameWorld!.PlayerPreference.TimeZone;
        // An idle event that sharks have joined is kept though its live event is no longer active,
        // so their journey is not cut off.
        foreach (MapEventInstance over in Player.GetMapEvent().GetEvents(running => running.IsLiveEventStory()
            && !(running is MapEventInstanceIdleEvent && running.IsJoined())
            && !LiveMapEventHelper.IsMapEventInstanceActive(Game.Session.LiveEventCollection!, running, zone, Game.Now)))
        {
            Game.Try(new ExpireLiveStory { eventInstanceId = over.InstanceId });
        }

        foreach (LiveEventItem liveEvent in LiveMapEventHelper.GetAllMapEventConfigs(Game.Session.LiveEventCollection!))
        {
            foreach (string story in LiveMapEventHelper.GetStoryValue(liveEvent)!)
            {
                // Asked right before each creation, so the stories created just before are already
                // taken into account.
                if (CreateLiveStoryHelper.CanCreateLiveEventStory(story, Player, liveEvent, Game.Now, zone))
                {
                    Game.Try(new CreateLiveStory { liveEventId = liveEvent.EventId, storyId = story });
                }
            }
        }
    }
}
