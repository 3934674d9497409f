using Vantor;

namespace ZOLT;

/// <summary>Banners of all kinds share one place on the screen. The one that bears this script has it while the script runs.</summary>
/// <remarks>Whoever wants to show a banner waits until <see cref="BannerPlace.IsFree"/>.</remarks>
public sealed class BannerTurn : Script
{
    protected override void OnEnabled() => Engine.Part<BannerPlace>().Holders.Add(this);

    protected override void OnDisabled() => Engine.Part<BannerPlace>().Holders.Remove(this);
}

/// <summary>The place on the screen where banners show, one at a time.</summary>
public sealed class BannerPlace
{
    public bool IsFree => Holders.Count == 0;

    internal HashSet<BannerTurn> Holders { get; } = [];
}
