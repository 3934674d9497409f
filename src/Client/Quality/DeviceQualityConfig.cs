namespace ZOLT;

/// <summary>Known machines and graphics devices, by their simplified names.</summary>
public sealed class DeviceQualityConfig : DataAsset
{
    public List<string> high { get; } = [];

    public List<string> mid { get; } = [];

    public List<string> low { get; } = [];

    /// <summary>Names differ in case, blanks and marks from place to place; this form does not.</summary>
    public static string UnifyName(string name) =>
        name.ToLowerInvariant().Replace(" ", "").Replace("-", "").Replace("(tm)", "").Replace("(", "").Replace(")", "");

    /// <summary>The level of the first list that has a word which the name begins with.</summary>
    public DeviceLevel GetLevel(string name)
    {
        name = UnifyName(name);
        return high.Exists(name.StartsWith) ? DeviceLevel.High
            : mid.Exists(name.StartsWith) ? DeviceLevel.Mid
            : low.Exists(name.StartsWith) ? DeviceLevel.Low
            : DeviceLevel.Unknow;
    }
}
