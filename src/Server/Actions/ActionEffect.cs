using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>The server's own half of an action.</summary>
/// <remarks>
/// For an action that the client has already run it follows the replay; for a plain request it is everything that
/// happens. It reaches other players only through messages and shared boards, and changes no record that the client
/// computes too. One object serves all players, so it holds no state.
/// </remarks>
internal abstract class ActionEffect
{
    public abstract Type ActionType { get; }

    /// <summary>Whether the action has to have the clans to itself.</summary>
    public virtual bool UsesClans => false;

    /// <summary>Whether the action has a transaction of its own. Only an effect that never reads the database can do without.</summary>
    public virtual bool RunsAlone => true;

    /// <summary>Asks, before anything happens, for what only the server knows.</summary>
    /// <exception cref="BaseActionException">Something speaks against the action.</exception>
    public abstract void Check(ActionTurn turn, BaseAction action);

    /// <returns>The record that the client gets, or null.</returns>
    public abstract object? Run(ActionTurn turn, BaseAction action);
}

/// <inheritdoc cref="ActionEffect"/>
internal abstract class ActionEffect<TAction> : ActionEffect
    where TAction : BaseAction
{
    public override Type ActionType => typeof(TAction);

    public override void Check(ActionTurn turn, BaseAction action) => Check(turn, (TAction)action);

    public override object? Run(ActionTurn turn, BaseAction action) => Run(turn, (TAction)action);

    /// <inheritdoc cref="ActionEffect.Check"/>
    protected virtual void Check(ActionTurn turn, TAction action)
    {
    }

    /// <inheritdoc cref="ActionEffect.Run"/>
    protected abstract object? Run(ActionTurn turn, TAction action);
}
