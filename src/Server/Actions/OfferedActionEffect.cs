using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>For an action whose handler leaves it to the pages when it is offered: the server asks what they ask.</summary>
/// <remarks>Developers set their scenes with such actions, and could cheat anyway.</remarks>
internal abstract class OfferedActionEffect<TAction> : ActionEffect<TAction>
    where TAction : BaseAction
{
    public override bool RunsAlone => false;

    protected sealed override void Check(ActionTurn turn, TAction action)
    {
        if (!turn.Services.Options.IsDevelopment)
        {
            CheckOffer(turn, action);
        }
    }

    /// <exception cref="BaseActionException">No page would offer the action to this player.</exception>
    protected abstract void CheckOffer(ActionTurn turn, TAction action);

    protected override object? Run(ActionTurn turn, TAction action) => null;
}
