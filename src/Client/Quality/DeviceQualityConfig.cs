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

    /// <summary>The level of the first list that has the name.</summary>
    /// <remarks>Drivers add their version to the name of the graphics, so an entry that ends in a star stands for all that begin with it.</remarks>
    public DeviceLevel GetLevel(string name)
    {
        name = UnifyName(name);
        return high.Exists(Fits) ? DeviceLevel.High
            : mid.Exists(Fits) ? DeviceLevel.Mid
            : low.Exists(Fits) ? DeviceLevel.Low
            : DeviceLevel.Unknow;

        bool Fits(string entry) => entry.EndsWith('*') ? name.StartsWith(entry[..^1], StringComparison.Ordinal) : name == entry;
    }
}
