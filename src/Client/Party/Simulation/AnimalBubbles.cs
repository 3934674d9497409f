/*
 * Hands out the party's rewards as bubbles on the animals and handles the taps on them. The
 * creator wakes at random intervals, claims the next reward and gives it to a free animal as a
 * sub-state. That animal stays taken until its bubble is tapped, which reports it free again.
 */
using System.Numerics;
using ZOLT.Client;
using ZOLT.GameAction.Party;

namespace ZOLT.Party;

/// <summary>Gives the party's rewards to the animals, one at a time. A turn at which all of them carry one is lost.</summary>
public sealed class PartyBehaviourAnimalBubbleCreator : PartyBehaviour
{
    private readonly List<string> freeAnimals = [];
    /// <summary>
    /// Counted from the start of the state, like TimeSinceStateStart.
    /// </summary>
    private float nextBubbleTime;

    public override void Enter()
    {
        base.Enter();
        freeAnimals.AddRange(Enumerable.Range(0, PartyInstance.VisualConfig.AnimalCount).Select(static i => i.ToString()));
        nextBubbleTime = DrawInterval();
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        if (TimeSinceStateStart <= nextBubbleTime)
        {
            return;
        }

        PartyData party = PartyInstance.PartyData;
        // The claim is tried last, so nothing is claimed while no animal is free. The reward is
        // read before it: a bubbleClaimAmount of 2 picks the third entry.
        if (freeAnimals.Count > 0 && party.rewards.bubbles.ElementAtOrDefault(party.rewards.bubbleClaimAmount) is { } reward
            && PartyInstance.GameActionManager.TryRunAction(new ClaimPartyBubble { partyUId = party.partyUid }))
        {
            string animal = PartyInstance.Util.Pick(freeAnimals);
            freeAnimals.Remove(animal);
            AddSubState(new PartyBehaviourAnimalBubble(new PartyBubbleData_AnimalBubble { TargetUid = animal, Reward = reward }));
        }

        // Moves on whether or not a bubble came. Adding to the planned time keeps frame delays
        // from piling up: intervals of 4.5 and 5.5 put the second turn at 10.
        nextBubbleTime += DrawInterval();
    }

    public void OnBubbleClaimed(string animalId) => freeAnimals.Add(animalId);

    private float DrawInterval()
    {
        (int usual, float offset) = (PartyInstance.GlobalConfig.popup_interval, PartyInstance.VisualConfig.AnimalBubbleIntervalOffset);
        // With a popup_interval of 5 and an offset of 1, the wait is drawn between 4 and 6.
        return PartyInstance.Util.Random(usual - offset, usual + offset);
    }
}

/// <summary>A reward. It is the player's from the moment it appears; a tap makes room for the next one.</summary>
public sealed class PartyBehaviourAnimalBubble : PartyBehaviourBubble
{
    private const int OrderOverScene = 100;

    private readonly PartyBubbleData_AnimalBubble bubble;

    public PartyBehaviourAnimalBubble(PartyBubbleData_AnimalBubble data)
        : base(data) => bubble = data;

    /// <summary>
    /// Works only as a sub-state of the creator, because of the cast. The check on IsActive keeps a
    /// late tap from entering the animal in freeAnimals twice.
    /// </summary>
    public override void ClickBubble()
    {
        if (IsActive)
        {
            ((PartyBehaviourAnimalBubbleCreator)ParentBehaviour!).OnBubbleClaimed(bubble.TargetUid);
            Exit();
        }
    }

    /// <summary>
    /// Only shows the gain, as the creator has already claimed the reward. It also runs for
    /// untapped bubbles that burst when time is over.
    /// </summary>
    public override void OnBubbleDestroyed(Vector2 screenPos) => PartyInstance.facade.SendMessageCommand(
        NotiConst.COLLECT_CURRENCY, new CurrencyGainData(DataManager.ItemGenerator.SpawnItem(bubble.Reward), screenPos, flyingToHud: false, OrderOverScene));
}
