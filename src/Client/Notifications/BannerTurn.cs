using Vantor;

namespace ZOLT;

/// <summary>Banners of all kinds share one place on the screen. The one that bears this script has it while the script runs.</summary>
/// <remarks>Whoever wants to show a banner waits until <see cref="BannerPlace.IsFree"/>.</remarks>
public sealed class BannerTurn : Script
{
    /// <summary>Seconds for which the place stays empty after another banner: a late tap is still meant for that one.</summary>
    private const float Pause = 4;

    /// <summary>Seconds after which a banner that comes back has been seen, and takes taps again.</summary>
    private const float Return = 1;

    /// <summary>How long no other banner has had the place.</summary>
    private float freeFor = float.PositiveInfinity;

    /// <summary>For banners that stay long: they keep nobody waiting, and fade through this group while another has its turn.</summary>
    public CanvasGroup? GivesWay { get; set; }

    private BannerPlace Place => Engine.Part<BannerPlace>();

    protected override void OnEnabled()
    {
        if (GivesWay is null)
        {
            Place.Holders.Add(this);
        }

        OnLateUpdate();
    }

    protected override void OnDisabled() => Place.Holders.Remove(this);

    protected override void OnLateUpdate()
    {
        if (GivesWay is { } group)
        {
            freeFor = Place.IsFree ? freeFor + Engine.Time.RealFrameTime : 0;
            group.Alpha = freeFor > Pause ? Blend.Towards(group.Alpha, 1, Engine.Time.RealFrameTime * 2) : 0;
            group.TakesTouches = freeFor > Pause + Return;
        }
    }
}

/// <summary>The place on the screen where banners show, one at a time.</summary>
public sealed class BannerPlace
{
    public bool IsFree => Holders.Count == 0;

    internal HashSet<BannerTurn> Holders { get; } = [];
}
