using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>The server's half of an action that reads or changes clans. Such actions of all players run one at a time.</summary>
internal abstract class ClanEffect<TAction> : ActionEffect<TAction>
    where TAction : BaseAction
{
    public sealed override bool UsesClans => true;

    protected static BaseActionException Refused(string message) => new((int)GameActionExceptionCode.ProfileIdInvalid, message);

    protected sealed override void Check(ActionTurn turn, TAction action) => Check(new ClanVisit(turn), action);

    protected sealed override object? Run(ActionTurn turn, TAction action)
    {
        ClanVisit visit = new(turn);
        object? answer = Run(visit, action);
        visit.Store();
        return answer;
    }

    /// <inheritdoc cref="ActionEffect.Check"/>
    /// <remarks>It sees the clans as they are stored, through <see cref="ClanVisit.Peek"/>.</remarks>
    protected virtual void Check(ClanVisit visit, TAction action)
    {
    }

    /// <inheritdoc cref="ActionEffect.Run"/>
    /// <remarks>Whatever it changes in the clans that it opens is stored.</remarks>
    protected abstract object? Run(ClanVisit visit, TAction action);
}
