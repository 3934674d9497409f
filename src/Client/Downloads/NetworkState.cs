using System.Net.NetworkInformation;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Over what the machine reaches its servers.</summary>
public enum NetworkReachability
{
    NotReachable = 0,

    /// <summary>The player may pay for what is loaded.</summary>
    ReachableViaCarrierDataNetwork = 1,

    ReachableViaLocalAreaNetwork = 2,
}

/// <summary>Knows what kind of network the machine has.</summary>
public sealed class NetworkState(GameEngine engine)
{
    private const double LookEvery = 1;

    private NetworkReachability seen;
    private double nextLook;

    /// <summary>Takes the place of what the machine says, for developers and tests.</summary>
    public NetworkReachability? Simulated { get; set; }

    public Qeltra.NetworkType QeltraNetworkType => Find(null) switch
    {
        NetworkReachability.ReachableViaLocalAreaNetwork => Qeltra.NetworkType.WiFi,
        NetworkReachability.ReachableViaCarrierDataNetwork => Qeltra.NetworkType.FourG,
        _ => Qeltra.NetworkType.NA,
    };

    /// <param name="address">Where to: a server on this machine needs no network.</param>
    public NetworkReachability Find(string? address)
    {
        if (Simulated is { } simulated)
        {
            return simulated;
        }

        if (address is not null && new Uri(address).IsLoopback)
        {
            return NetworkReachability.ReachableViaLocalAreaNetwork;
        }

        if (engine.Time.RealNow >= nextLook)
        {
            nextLook = engine.Time.RealNow + LookEvery;
            seen = Look();
        }

        return seen;
    }

    private static NetworkReachability Look()
    {
        NetworkInterfaceType[] open =
        [
            .. NetworkInterface.GetAllNetworkInterfaces()
                .Where(static n => n.OperationalStatus == OperationalStatus.Up && n.GetIPProperties().GatewayAddresses.Count > 0)
                .Select(static n => n.NetworkInterfaceType),
        ];
        return open.Length == 0 ? NetworkReachability.NotReachable
            : open.All(static type => type is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2 or NetworkInterfaceType.Ppp)
                ? NetworkReachability.ReachableViaCarrierDataNetwork
                : NetworkReachability.ReachableViaLocalAreaNetwork;
    }
}
