/*
 * Joins the tutorial's script and step, the gameplay bus states, the prosperity figures and the
 * watched requests into one text, read afresh through the manager at each ToString call.
 */
using static ZOLT.GameplayBusGameplayState;

namespace ZOLT;

/// <summary>Where the tutorial and the player stand, in words for those who build or mend the game.</summary>
public sealed class TutorialDebug_Output(TutorialManager tutorial)
{
    private IGameplayInfo Info => tutorial.ConsoleInfo;

    public override string ToString()
    {
        GameplayBusGameplayState_UI pages = Info.StateOf<GameplayBusGameplayState_UI>(eType.UI);
        ProsperityProgressProxy prosperity = Info.PlayerData.GetProsperityProgress();
        // The action number is the index of the next step, because the manager advances it before
        // running one: once action 0 has started, this shows 1. Between scripts the line reads
        // "script NULL, action 0". Each watched request adds a line at the end.
        return string.Join('\n',
        [
            $"script {tutorial.CurrentTutorialScript?.Id ?? "NULL"}, action {tutorial.CurrentActionStep}",
            $"scene {Info.GameplayStates[eType.SCENE]}",
            $"pages {pages.GamePlayUIState}|{pages.TutorialUIState}",
            $"building {Info.StateOf<GameplayBusGameplayState_BuildingEdit>(eType.BUILDING_EDIT_STATE).state}",
            $"clan {Info.StateOf<GameplayBusGameplayState_Clan>(eType.CLAN).state}",
            $"flags {Info.StateOf<GameplayBusGameplayState_Flag>(eType.FLAG).FlagLog}",
            $"prosperity {prosperity.GetCurrentprosperity()}, claimed {prosperity.GetLastClaimedProsperity()}",
            .. GameplayBusRequestInfoWatcher.GameplayRequestInfos.Select(static request => $"waits: {request.Profile.Id}, {request.Log}"),
        ]);
    }
}
