/*
 * Lesson steps that set a team, book a duel or switch the clan flag, each through a manager
 * reached from the call. The team step turns every slot's condition into a shark id and hands the
 * list over only when all slots are filled by different sharks. Otherwise it logs a warning and
 * leaves the team as it was. The duel step runs a start action and then a finish action.
 */
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Puts the first sharks that fit into the player's team.</summary>
public sealed class TutorialActionData_SetArenaTeam : TutorialActionData
{
    /// <summary>One for each place.</summary>
    public List<GameplayBusConditionData_Shark?> Slots = [];

    public eMode Mode;

    public enum eMode
    {
        Arena = 0,
        Trial = 1,
    }

    public override void Excute(IGameplayInfo info, Base call)
    {
        List<string> team = [];
        foreach (GameplayBusConditionData_Shark? slot in Slots)
        {
            if (slot is null)
            {
                Refuse("Missing shark condition in slots.");
                return;
            }

            // Takes the first match without regard to earlier slots, so two slots with the same
            // condition pick the same shark.
            if (slot.GetComparedShark(info.PlayerData.GetFishes().GetAll()).FirstOrDefault() is not { } shark)
            {
                Refuse($"Can not find the shark compared with condtiion SO {slot.Name}");
                return;
            }

            team.Add(shark.Id);
        }

        // Ids [a, b, a] give 2 distinct of 3 and are refused; an empty list passes, 0 against 0.
        if (team.Distinct().Count() < team.Count)
        {
            var doubled = team.GroupBy(static id => id).Where(static same => same.Count() > 1).Select(static same => same.Key);
            Refuse($"There is dupilicated fish in result {string.Join(", ", doubled)}");
        }
        else if (Mode == eMode.Trial)
        {
            call.TrialManager.DoSetTrialTeamAction(team, isAutoSet: true);
        }
        else
        {
            call.ArenaManager.DoSetArenaTeamAction(team, isAutoSet: true);
        }

        void Refuse(string reason) => call.Engine.Log.Warning($"TutorialActionData_SetArenaTeam : {reason}");
    }
}

/// <summary>Books a duel of the arena with a given end, without showing it.</summary>
public sealed class TutorialActionData_SendArenaBattleAction : TutorialActionData
{
    public int WinRoundCount;
    public int LoseRoundCount;

    public override void Excute(IGameplayInfo info, Base call)
    {
        StartBattle start = ArenaLocalMatchMaking.GetLocalStartBattle(info.PlayerData.GetArena().Tier, call.ArenaManager.BattleFishes, out _);
        call.ArenaManager.CreateSnapshot();
        // The finish needs the session of the battle that the start hands out, so a start that
        // fails or gives no battle books nothing.
        if (call.GameActionManager.TryRunAction(start, out BattleGame? battle) && battle is not null)
        {
            call.GameActionManager.TryRunAction(
                new FinishBattle { battleSession = battle.BattleSession, winRoundCount = WinRoundCount, loseRoundCount = LoseRoundCount });
        }
    }
}

/// <summary>Lets the player meet the tutorial's clans instead of real ones.</summary>
public sealed class TutorialActionData_SetClanTutorialState : TutorialActionData
{
    public bool IsTutorialOn;

    public override void Excute(IGameplayInfo info, Base call) => call.ClanManager.TutorialFlag = IsTutorialOn;
}
