namespace Vantor;

/// <summary>Tells pages of the web from other addresses, which could start programs.</summary>
public static class WebAddresses
{
    public static bool IsOfTheWeb(this Uri address) => address.Scheme is "http" or "https";

    /// <exception cref="ArgumentException">The address leads elsewhere.</exception>
    public static void RequireWeb(this Uri address)
    {
        if (!address.IsOfTheWeb())
        {
            throw new ArgumentException($"\"{address}\" is no page of the web.", nameof(address));
        }
    }
}
