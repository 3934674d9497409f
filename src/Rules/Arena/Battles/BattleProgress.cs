using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Actions.Battle;

/// <summary>Tells the server what went on in a battle; it changes nothing.</summary>
[Action(ActionChannel.Player)]
public sealed class BattleProgress : BaseAction
{
    [ActionParameter("data")]
    public string? data;
}
