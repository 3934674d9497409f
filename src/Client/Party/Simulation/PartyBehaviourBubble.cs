using System.Numerics;
using Vantor;
using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>A bubble that a creature carries until it is tapped or the party ends.</summary>
public abstract class PartyBehaviourBubble(PartyBubbleData data) : PartyBehaviour
{
    public abstract void ClickBubble();

    /// <summary>The scene has let the bubble burst.</summary>
    public abstract void OnBubbleDestroyed(Vector2 screenPos);

    public override void Enter()
    {
        base.Enter();
        PartyInstance.SendCommand(new PartyCommand_CreateBubble(data, this));
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        if (TimeSinceStateStart >= data.Duration)
        {
            Exit();
        }
    }

    public override void Exit()
    {
        PartyInstance.SendCommand(new PartyCommand_RemoveBubble(data));
        base.Exit();
    }
}

/// <summary>What the scene knows of a bubble.</summary>
public abstract class PartyBubbleData
{
    /// <summary>The bubble's carrier: a shark's uid, or an animal's number.</summary>
    public required string TargetUid { get; init; }

    /// <summary>Seconds until it goes by itself.</summary>
    public float Duration { get; init; } = int.MaxValue;

    public abstract Template BubblePrefabLinkProperty(PartyVisualConfig looks);
}

public sealed class PartyBubbleData_AnimalBubble : PartyBubbleData
{
    public required ItemDesc Reward { get; init; }

    public override Template BubblePrefabLinkProperty(PartyVisualConfig looks)
    {
        switch (Reward.id)
        {
            case ItemTypeConfig.Coin:
                return looks.CoinBubble;
            case ItemTypeConfig.Diamond:
                return looks.DiamondBubble;
            case ItemTypeConfig.SocialPoint:
                return looks.SocialPointBubble;
            case ItemTypeConfig.CurrencyFood:
                return looks.FoodBubble;
            default:
                // A newer table may hold anything. It is paid all the same.
                GameEngine.Current.Log.Error("unknown party reward : " + Reward.id);
                return looks.CoinBubble;
        }
    }
}

public sealed class PartyBubbleData_SharkLevelUpBubble : PartyBubbleData
{
    public override Template BubblePrefabLinkProperty(PartyVisualConfig looks) => looks.SharkLevelUpBubble;
}
