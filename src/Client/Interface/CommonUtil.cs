using Vantor;

namespace ZOLT;

public static class CommonUtil
{
    /// <summary>Shows the page of an application in the platform's store.</summary>
    public static void OpenAppStore(string applicationId) =>
        GameEngine.Current.Platform.OpenAddress(new Uri($"market://details?id={Uri.EscapeDataString(applicationId)}"));
}
