using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.CheckPoint;

/// <summary>The tutorial tells the server that the player's records are worth returning to. The local server keeps no copy.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SaveCheckPoint : ReplayAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class DeleteCheckPoint : ReplayAction;
