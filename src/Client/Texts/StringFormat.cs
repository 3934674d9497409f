using System.Globalization;
using System.Text.RegularExpressions;

namespace ZOLT;

public static partial class StringFormat
{
    /// <summary>
    /// Fills in parameters by name: <c>{NUM}</c>, or with a format as in <c>{NUM:N0}</c>. Names that are not given stay as written.
    /// </summary>
    public static string FormatNamed(string format, IReadOnlyDictionary<string, object?> parameters) =>
        Parameter().Replace(format, found =>
        {
            string[] parts = found.Groups[1].Value.Split(':', 2);
            return !parameters.TryGetValue(parts[0], out object? value) ? found.Value
                : value is IFormattable number ? number.ToString(parts.ElementAtOrDefault(1), CultureInfo.InvariantCulture)
                : value?.ToString() ?? "";
        });

    [GeneratedRegex(@"\{(.*?)\}", RegexOptions.Singleline)]
    private static partial Regex Parameter();
}
