using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Makes living requests out of their records.</summary>
public static class ReefRequestInstanceFactory
{
    /// <exception cref="NewReefRequestInvalidException">The record is missing or of no known kind.</exception>
    public static ReefRequestInstance Create(ReefRequestData? data, GameConfigCollection gameConfigCollection) => data switch
    {
        ReefRequestDataLevelUp levelUp => new ReefRequestInstanceLevelUp(levelUp, gameConfigCollection),
        ReefRequestDataWatchAds watchAds => new ReefRequestInstanceWatchAds(watchAds, gameConfigCollection),
        _ => throw new NewReefRequestInvalidException(),
    };
}
