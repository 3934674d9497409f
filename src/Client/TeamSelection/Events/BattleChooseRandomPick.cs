using ZOLT.Client;

namespace ZOLT;

/// <summary>A team of the player's sharks and one of those that an event lends. No event fights in this way yet, so confirming starts nothing.</summary>
public sealed class BattleChooseRandomPick : BattleChooseEventPage<MapEventInstanceBattleEvent>
{
    protected override PageEnum Rules => PageEnum.NULL;

    protected override void Begin()
    {
        chooseBasePanel.Init(
            [[.. (e.PickTeam ?? []).OfType<FishData>()], [.. DataManager.Fishes!.GetAdults()]],
            [],
            ArenaProxy.GroutMemberCount);
        MarkLentSharks();
    }

    protected override void OnConfirm()
    {
    }
}

/// <summary>How many lent sharks a team may have, and has.</summary>
public sealed class BattleChooseRandomPickStatus(BattleChooseStatus status)
{
    public int MaxChooseCount { get; } = 1;

    public int CurrentChooseCount => status.SelectedTeam.Count(BattleChooseStatus.IsEventFish);

    public bool Locked => CurrentChooseCount >= MaxChooseCount;
}

/// <summary>A second lent shark can only take the place of the first.</summary>
public sealed class BattleChooseSlotRandomPick : BattleChooseSlot
{
    private bool IsReplaceEventSharkToTeamContainEventShark =>
        !status.SlotSelected() && BattleChooseStatus.IsEventFish(status.ReplaceData) && status.TeamContainEventFish();

    public override bool IsChangeTarget() => IsReplaceEventSharkToTeamContainEventShark ? BattleChooseStatus.IsEventFish(fishData) : base.IsChangeTarget();

    public override void OnSharkSelected()
    {
        if (fishData is not null || !IsReplaceEventSharkToTeamContainEventShark)
        {
            base.OnSharkSelected();
        }
    }
}
