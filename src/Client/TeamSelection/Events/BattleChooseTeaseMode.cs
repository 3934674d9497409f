using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The sharks that an event lends hold their places in the team; the player fills the others.</summary>
public sealed class BattleChooseTeaseMode : BattleChooseEventPage<MapEventInstanceBattleEvent>
{
    protected override PageEnum Rules => PageEnum.MAPEVENT_TEASE_RULE;

    /// <summary>The lent sharks, and in the other places those that fought last.</summary>
    /// <param name="lent">By place; a saved list has lost its empty places.</param>
    public static List<FishData?> GetPresetFishes(IReadOnlyList<FishData?> lent, IReadOnlyList<string>? lastTeam, Func<string, FishData?> findOwn) =>
        [.. Enumerable.Range(0, ArenaProxy.GroutMemberCount)
            .Select(place => lent.ElementAtOrDefault(place) ?? (place < lastTeam?.Count ? findOwn(lastTeam[place]) : null))];

    protected override void Begin()
    {
        chooseBasePanel.Init(
            [SortedAdults()], GetPresetFishes([.. e.PickTeam ?? []], e.Data.lastPlayerTeam, DataManager.Fishes!.Get), ArenaProxy.GroutMemberCount);
        MarkLentSharks();
    }

    protected override void OnConfirm()
    {
        List<FishData> team = ChosenSharks;
        if (MapEventActionHelper.GenerateBattleEventOpponentTeam(e.InstanceId, team) is { } opponentTeam)
        {
            MapEventActionHelper.RunSetLastPlayerTeam(e.InstanceId, team.ConvertAll(static fish => fish.Id));
            Arena.StartBattleEvent(e, team, opponentTeam, null, null, null);
        }
    }
}

/// <summary>A lent shark can be neither moved nor replaced; a tap tells about it.</summary>
public sealed class BattleChooseSlotTeaseMode : BattleChooseSlot
{
    public override bool IsChangeTarget() => !BattleChooseStatus.IsEventFish(fishData) && base.IsChangeTarget();

    public override void OnSharkSelected()
    {
        if (BattleChooseStatus.IsEventFish(fishData))
        {
            facade.SendMessageCommand(NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, fishData);
        }
        else
        {
            base.OnSharkSelected();
        }
    }
}
