using ZOLT.GameAction.Trial;

namespace ZOLT.Server;

/// <remarks>The pages offer the next level only, and every victory pays the level's reward.</remarks>
internal sealed class FinishTrialEffect : OfferedActionEffect<FinishTrial>
{
    protected override void CheckOffer(ActionTurn turn, FinishTrial action)
    {
        if (turn.World.Player.GetTrial().FindNextLevel() != (action.section, action.level))
        {
            throw new ValidationException($"trial {action.level} is not the next one");
        }
    }
}
