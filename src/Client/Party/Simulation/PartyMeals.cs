/*
 * Runs the party's food as a chain of behaviours under one parent. PartyBehaviourFeed starts a
 * PartyBehaviourSpreadFood, which sends the spawn commands and then puts a PartyBehaviourEatFood
 * in its own place; when that one ends, Feed finds itself without children and starts the next
 * round. Food is known here only by its number, so eating needs an answer: the dash command
 * carries the behaviour, and OnEatFood has to be called on it before the round can finish.
 */
using ZOLT.GameAction.Party;
using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>Serves one round of food after the other.</summary>
public sealed class PartyBehaviourFeed : PartyBehaviour
{
    private const int MaxFeedRound = 2;

    private int feedRound;

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        // Checked after the base step has merged joiners and leavers, so a round added now is
        // already counted at the next check.
        if (SubStates.Count == 0 && feedRound < MaxFeedRound)
        {
            AddSubState(new PartyBehaviourSpreadFood());
            feedRound++;
        }
    }
}

/// <summary>Lets schools of food into the water, group by group.</summary>
public sealed class PartyBehaviourSpreadFood : PartyBehaviour
{
    private PartyVisualConfig config = null!;
    private float nextFoodSpreadTime;

    /// <summary>How many groups have begun.</summary>
    private int foodGroupId;
    private int foodGroupIndexId;

    public override void Enter()
    {
        base.Enter();
        config = PartyInstance.VisualConfig;
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        // With a FoodGroupInterval of 1, groups begin at 0, 1 and 2 seconds. A new group resets
        // the index, so a group has only one interval to send its ids.
        if (TimeSinceStateStart >= config.FoodGroupInterval * foodGroupId)
        {
            (nextFoodSpreadTime, foodGroupIndexId) = (config.FoodGroupInterval * foodGroupId, 0);
            foodGroupId++;
        }

        if (TimeSinceStateStart >= nextFoodSpreadTime && config.FoodGroup.ElementAtOrDefault(foodGroupId - 1) is { } group
            && foodGroupIndexId < group.Ids.Count)
        {
            PartyInstance.SendCommand(new PartyCommand_SpawnFood(group.Ids[foodGroupIndexId++]));
            nextFoodSpreadTime += config.FoodSpreadInterval;
        }

        if (TimeSinceStateStart >= config.FoodSpreadDuration)
        {
            // Both calls fall within one step of Feed, which merges joiners and leavers together,
            // so it counts no gap between spreading and eating.
            ParentBehaviour!.AddSubState(new PartyBehaviourEatFood());
            Exit();
        }
    }
}

/// <summary>Sends guests after the schools, in the order in which they come back from the last one.</summary>
public sealed class PartyBehaviourEatFood : PartyBehaviour
{
    private readonly List<string> eatingSharks = [];
    private PartyVisualConfig config = null!;
    private Queue<string> eatableSharks = [];
    private Queue<int> foodEatSequence = [];
    private float nextEatTime;

    public override void Enter()
    {
        base.Enter();
        config = PartyInstance.VisualConfig;
        eatableSharks = new(PartyInstance.PartyData.fishes.Take(config.EatableSharkCount));
        foodEatSequence = new(StartPartyActionHelper.Shuffle([.. Enumerable.Range(0, config.FoodClusterCount)], () => PartyInstance.Util.Random(0, 1)));
        nextEatTime = DrawInterval();
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        if (foodEatSequence.Count > 0 && TimeSinceStateStart > nextEatTime && eatableSharks.TryDequeue(out string? shark))
        {
            eatingSharks.Add(shark);
            PartyInstance.SendCommand(new PartyCommand_SharkStartDashToFood(this, shark, foodEatSequence.Dequeue()));
            // Added to the planned time, not the present one, so turns missed while no guest was
            // free are made up one a step.
            nextEatTime += DrawInterval();
        }

        // An empty sequence means only that the last school is given out; guests still on their
        // way keep the round open.
        if (foodEatSequence.Count == 0 && eatingSharks.Count == 0)
        {
            Exit();
        }
    }

    /// <summary>A guest has reached its school.</summary>
    public void OnEatFood(string fishId)
    {
        eatableSharks.Enqueue(fishId);
        eatingSharks.Remove(fishId);
    }

    private float DrawInterval() => PartyInstance.Util.Random(config.EatIntervalMin, config.EatIntervalMax);
}
