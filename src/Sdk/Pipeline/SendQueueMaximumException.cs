using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>A channel holds as many waiting actions as it may.</summary>
public sealed class SendQueueMaximumException(ActionChannel channel, int currentCount, int maxCount)
    : Exception($"send queue[{channel.ToWireName()}] current size: {currentCount} already reached maximum count: {maxCount}");
