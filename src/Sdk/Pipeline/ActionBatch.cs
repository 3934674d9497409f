using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>Actions that travel in one request.</summary>
/// <remarks>The worker knows the batches it waits for by identity: the answer to any other one is late and forgotten.</remarks>
internal sealed class ActionBatch(ActionChannel channel, IReadOnlyList<NetAction> actions)
{
    public ActionChannel Channel { get; } = channel;

    public IReadOnlyList<NetAction> Actions { get; } = actions;

    /// <summary>One for each action, once the answer is there.</summary>
    public IReadOnlyList<NetActionResponse>? Responses { get; set; }

    /// <summary>Why the whole request has failed, for the log and the game; null when the server has answered it.</summary>
    public string? Fault { get; set; }
}
