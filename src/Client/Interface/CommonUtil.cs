using Vantor;

namespace ZOLT;

public static class CommonUtil
{
    /// <summary>Shows the page of an application in the store that the build names.</summary>
    /// <returns>False when there is no such page.</returns>
    public static bool OpenAppStore(string? applicationId)
    {
        if (string.IsNullOrEmpty(applicationId) || AppConfig.Instance.Data.StoreAddress is not { Length: > 0 } store)
        {
            return false;
        }

        GameEngine.Current.Platform.OpenAddress(new Uri($"{store}?id={Uri.EscapeDataString(applicationId)}"));
        return true;
    }
}
