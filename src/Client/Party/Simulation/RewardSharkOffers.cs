using System.Numerics;
using ZOLT.Client;
using ZOLT.GameAction.Party;
using ZOLT.Party.Command;
using ZOLT.UI.Party;

namespace ZOLT.Party;

/// <summary>Offers the level reward to one guest after the other, until the player takes it.</summary>
public sealed class PartyBehaviourSelectRewardShark : PartyBehaviour
{
    private float nextBubbleTime;

    public override void Enter()
    {
        base.Enter();
        RefreshNextBubbleTime();
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        if (TimeSinceStateStart > nextBubbleTime)
        {
            nextBubbleTime = float.MaxValue;
            if (DataManager.Fishes!.Get(PartyInstance.PartyData.OfferedFishId) is { } shark)
            {
                AddSubState(new PartyBehaviourSharkLevelUpBubble(shark));
            }
        }
    }

    public void RefreshNextBubbleTime() => nextBubbleTime = TimeSinceStateStart
        + PartyInstance.Util.Random(PartyInstance.VisualConfig.RewardSharkIntervalMin, PartyInstance.VisualConfig.RewardSharkIntervalMax);
}

/// <summary>The offer to raise a guest. The party stands still while the player thinks about it.</summary>
public sealed class PartyBehaviourSharkLevelUpBubble(FishData shark)
    : PartyBehaviourBubble(new PartyBubbleData_SharkLevelUpBubble { TargetUid = shark.Id })
{
    public FishData Shark => shark;

    /// <summary>The guest as it will be after the party.</summary>
    public FishData Raised => new(shark.Id, shark.Name, shark.Breed, PartyInstance.Config.RewardLevelOf(shark), null, isNew: false, shark.Skin);

    public override void ClickBubble()
    {
        if (IsActive)
        {
            OpenPage(PageEnum.PARTY_LEVELUP_FISH, new PartyLevelUpSharkPanelParam(this));
            PartyInstance.Engine.Time.Scale = 0;
        }
    }

    /// <param name="ignore">The player would rather have another guest raised.</param>
    /// <returns>Whether the answer counts.</returns>
    public bool RunSelectLevelUpFishAction(bool ignore)
    {
        bool counts = PartyInstance.GameActionManager.TryRunAction(new SelectPartyRewardFish { partyUId = PartyInstance.PartyData.partyUid, ignore = ignore });
        if (counts && !ignore)
        {
            PartyInstance.SendCommand(new PartyCommand_SharkTransform(Raised));
        }

        return counts;
    }

    public override void OnBubbleDestroyed(Vector2 screenPos)
    {
    }

    public override void Exit()
    {
        base.Exit();
        PartyInstance.Engine.Time.Scale = 1;
        ((PartyBehaviourSelectRewardShark)ParentBehaviour!).RefreshNextBubbleTime();
    }
}
