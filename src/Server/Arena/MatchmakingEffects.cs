using ZOLT.GameAction;

namespace ZOLT.Server;

/// <remarks>Opponents are made when they are asked for, so nobody has to wait in a line.</remarks>
internal sealed class UpdateParticipantEffect : ActionEffect<UpdateParticipantAction>
{
    protected override object? Run(ActionTurn turn, UpdateParticipantAction action) => null;
}
