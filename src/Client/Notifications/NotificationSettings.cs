/*
 * Holds the authored data of notifications: a list with the click flag and scenes of each message
 * type, and a table with the icon and colour of each kind. The two lookups treat gaps differently,
 * since a missing setting throws while a missing style falls back to defaults.
 */
using Vantor;

namespace ZOLT;

/// <summary>Where notifications may show, and how each kind looks.</summary>
public sealed class NotificationSettings : DataAsset
{
    public static NotificationSettings Instance => GlobalAssetbundleReference.GetInstance().NotificationSettings!;

    public List<NotificationSetting> settings { get; set; } = [];

    public Dictionary<Notification.Type, NotificationStyleData> styleData { get; set; } = [];

    /// <summary>
    /// Matches the exact, case-sensitive type; if two entries share one, the first in the list
    /// wins.
    /// </summary>
    public NotificationSetting Get(string type) =>
        settings.Find(setting => setting.type == type) ?? throw new KeyNotFoundException("Cannot find " + type);

    /// <summary>
    /// A kind without an entry gets a new style with no icon and the default colour; it is not
    /// added to the table.
    /// </summary>
    public NotificationStyleData StyleOf(Notification.Type type) => styleData.GetValueOrDefault(type) ?? new();
}

[Authored]
public sealed class NotificationSetting
{
    /// <summary>A message type of the table of banners.</summary>
    public string type { get; set; } = "";

    public bool clickable { get; set; }

    public List<SceneType> scenes { get; set; } = [];
}

[Authored]
public sealed class NotificationStyleData
{
    /// <summary>Empty for none.</summary>
    public string Icon { get; set; } = "";

    public Rgba bgColor { get; set; } = Rgba.Hex(0x1488B8);
}
