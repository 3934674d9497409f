namespace ZOLT;

/// <param name="Hp">The boss's life; below 0 it was unhurt.</param>
public sealed record LastEventSnapShot(string EventInstanceId, int Hp);
