using System.Runtime.InteropServices;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells on which machine and server the game runs and who plays, for testers to quote.</summary>
public sealed class DeviceInfoPanel : Script
{
    private const float RefreshSeconds = 5;

    public Label deviceInfoText { get; set; } = null!;

    public Label serverinfo { get; set; } = null!;

    /// <summary>The keyed id in eight groups of four letters, with the version of the build.</summary>
    public static string Quote(string keyedDeviceId, string version) =>
        $"{string.Join('-', keyedDeviceId.Take(32).Chunk(4).Select(static group => new string(group)))}@{version}";

    protected override void OnEnabled() => StartTimer(nameof(Refresh), 0, Refresh, RefreshSeconds);

    protected override void OnDisabled() => StopTimer(nameof(Refresh));

    private static string Row(string name, object? value) => $"<color=yellow>{TextMarkup.Plain($"[{name}]")}</color>{TextMarkup.Plain($"{value}")}";

    private void Refresh()
    {
        AppConfig config = Engine.Part<AppConfig>();
        DeviceIdHelper? identity = config.Device;
        deviceInfoText.Text = string.Join(
            '\n',
            Row("ID", identity?.GetDeviceId()),
            Row("Model", Engine.Platform.Device.Model),
            Row("System", RuntimeInformation.OSDescription),
            Row("Gpu", Engine.Platform.Device.Graphics),
            Row("DeviceLevel", Engine.Part<QualityManager>().QualityLevel));
        serverinfo.Text = string.Join(
            '\n',
            TextMarkup.Plain(config.Data.ServerAddress),
            Row("ProfileID", DataManager.ProfileId),
            identity is null ? "" : Quote(identity.GetObfuscationDeviceId(), config.BuildVersion));
    }
}
