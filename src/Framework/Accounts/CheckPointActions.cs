using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.CheckPoint;

/// <summary>The server keeps a copy of the player's records, to which the tutorial can return.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SaveCheckPoint : ReplayAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class DeleteCheckPoint : ReplayAction;
