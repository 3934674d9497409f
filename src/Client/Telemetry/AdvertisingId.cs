namespace ZOLT;

/// <param name="Id">What advertisers know the device by.</param>
/// <param name="IsTrackingAllowed">Whether the player lets them.</param>
/// <param name="Error">Why there is no id; empty when there is one.</param>
public sealed record AdvertisingId(string Id, bool IsTrackingAllowed, string Error = "");

/// <summary>Where the platform tells the device's id for advertisers.</summary>
public interface IAdvertisingIdSource
{
    Task<AdvertisingId> AskAsync();
}

/// <summary>A machine that has no such id.</summary>
public sealed class NoAdvertisingId : IAdvertisingIdSource
{
    public Task<AdvertisingId> AskAsync() => Task.FromResult(new AdvertisingId("", false));
}
