using ZOLT.GameAction.Trial;

namespace ZOLT.Server;

/// <remarks>The pages offer the next level only, and every victory pays the level's reward.</remarks>
internal sealed class FinishTrialEffect : OfferedActionEffect<FinishTrial>
{
    protected override void CheckOffer(ActionTurn turn, FinishTrial action)
    {
        TrialDataProxy trials = turn.World.Player.GetTrial();
        List<(string Section, string Level)> levels =
        [
            .. turn.World.ConfigCollection.GetTrialConfig().GetAll().Where(static section => section.is_battle_mode).SelectMany(
                static section => section.levels,
                static (section, level) => (section.section_id, TrialDataProxy.BuildLevelId(section.section_id, level.section_level))),
        ];
        if (levels.FindLastIndex(level => trials.IsCompleted(level.Section, level.Level)) + 1 != levels.IndexOf((action.section ?? "", action.level ?? "")))
        {
            throw new ValidationException($"trial {action.level} is not the next one");
        }
    }
}
