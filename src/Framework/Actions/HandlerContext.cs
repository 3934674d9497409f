using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>What a game action's handler receives: who acts, in which world, when and with which chance.</summary>
public sealed class HandlerContext(
    string playerId, GameWorld? world, long actionTime, IRandom random, TesselClient? tessel = null)
    : BaseHandlerContext(actionTime, random)
{
    public string PlayerID { get; } = playerId;

    /// <exception cref="InvalidOperationException">The context was made before a login.</exception>
    public GameWorld GameWorld =>
        world ?? throw new InvalidOperationException("The action needs a world, and no player is logged in");

    /// <summary>Collects the tracking records of this run; without a receiver it drops them.</summary>
    public TesselClient Tessel { get; } = tessel ?? new TesselClient();

    public PlayerData PlayerData => GameWorld.Player;

    public GameConfigCollection GameConfigCollection => GameWorld.ConfigCollection;

    /// <summary>Tells every player, dated with the action's own time; nothing happens on a client.</summary>
    public void SendBroadcastMessage(string broadcastChannel, string messageType, string[] messageBody) =>
        world?.SendBroadcastMessage?.Invoke(broadcastChannel, messageType, messageBody, ActionTime);
}
