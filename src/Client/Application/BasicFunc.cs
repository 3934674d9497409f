using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Small helpers for numbers, names, durations and trees of objects.</summary>
public static partial class BasicFunc
{
    private const float Epsilon = 0.001f;
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    private static readonly Type[] AssetKinds = [typeof(SceneObject), typeof(Picture), typeof(Texture)];
    private static readonly string[] SizeUnits = ["B", "K", "M", "G"];

    private static readonly string[] FirstNames =
    [
        "Coral", "Marlo", "Tide", "Pearl", "Reef", "Drift", "Shelly", "Kelp", "Skipper", "Lagoon", "Finn", "Nori", "Bay",
    ];

    private static readonly string[] SecondNames =
    [
        "Deepwater", "Saltfin", "Wavebreaker", "Sandbar", "Brightgill", "Undertow", "Seagrass", "Driftwood", "Longshore", "Bluehole",
        "Whitecap", "Tidepool", "Stormglass", "Farewell",
    ];

    public static bool FloatEqual(float a, float b) => MathF.Abs(a - b) < Epsilon;

    /// <summary>The same number for the same text on every machine; never negative.</summary>
    public static int Hash(string text) => (int)text.Aggregate(1007L, static (h, c) => ((h * 1_000_000_009) + c) % 1_000_000_007);

    /// <summary>A name that always belongs to the same number.</summary>
    public static string GetFirstNameByHash(int hash) => FirstNames[hash / 100 % FirstNames.Length];

    /// <inheritdoc cref="GetFirstNameByHash"/>
    public static string GetSecondNameByHash(int hash) => SecondNames[hash / 100 % SecondNames.Length];

    /// <summary>Number of the highest bit that is set; −1 when none is.</summary>
    public static int GetHighestBitPosition(uint stage) => stage == 0 ? -1 : 31 - int.LeadingZeroCount((int)stage);

    /// <summary>The remainder with the sign of the quotient; 0 for a divisor of nothing.</summary>
    public static float FloatMod(float a, float b)
    {
        if (FloatEqual(b, 0))
        {
            return 0;
        }

        float rest = MathF.Abs(a) % MathF.Abs(b);
        return (a < 0) != (b < 0) ? -rest : rest;
    }

    /// <summary>The value, or the nearest bound; the bounds may come in either order.</summary>
    public static T Clamp<T>(T value, T min, T max)
        where T : IComparable<T>
    {
        (min, max) = min.CompareTo(max) > 0 ? (max, min) : (min, max);
        return value.CompareTo(min) < 0 ? min : value.CompareTo(max) > 0 ? max : value;
    }

    /// <summary>What only the first list has, as often as it has it.</summary>
    public static List<T> DifferencesOfLists<T>(List<T> a, List<T> b) => a.FindAll(element => !b.Contains(element));

    /// <summary>Index of the first element that is not smaller, in a list that is sorted; its length when there is none.</summary>
    public static int BinarySearchBiggerOrEqual<T>(IReadOnlyList<T> sorted, T value)
        where T : IComparable<T>
    {
        int low = 0;
        for (int high = sorted.Count; low < high;)
        {
            int middle = (low + high) / 2;
            (low, high) = sorted[middle].CompareTo(value) < 0 ? (middle + 1, high) : (low, middle);
        }

        return low;
    }

    /// <summary>A size in the largest unit that leaves at least one, such as "1.5M".</summary>
    /// <param name="format">{0} is the number, {1} the unit.</param>
    public static string GetFileSizeString(double size, string format)
    {
        int unit = 0;
        for (; size >= 1000 && unit < SizeUnits.Length - 1; unit++)
        {
            size = (long)size / 100 / 10.0;
        }

        return string.Format(format, size, SizeUnits[unit]);
    }

    /// <summary>Minutes and seconds, such as "02:05"; hours count as minutes.</summary>
    public static string GetDurationString(long milliseconds) => $"{milliseconds / 60_000:00}:{milliseconds / 1000 % 60:00}";

    /// <param name="format">{0} seconds, {1} minutes, {2} hours, {3} days.</param>
    public static string GetTimeString(long t, string format) =>
        string.Format(format, t % Minute, t / Minute % 60, t / Hour % 24, t / Day);

    /// <summary>A duration in all its units, such as "1 h 5 m 3 s".</summary>
    public static string GetTimeString(long seconds) => GetTimeString(Math.Max(0, seconds), seconds switch
    {
        < Minute => "{0} s",
        < Hour => "{1} m {0} s",
        < Day => "{2} h {1} m {0} s",
        _ => "{3} d {2} h {1} m {0} s",
    });

    /// <summary>The kind of an asset as a number: 1 for objects, 2 for pictures, 3 for textures, 0 for all others.</summary>
    public static int GetIntType(Type type)
    {
        int kind = Array.FindIndex(AssetKinds, kind => kind.IsAssignableFrom(type));
        if (kind < 0 && type != typeof(Asset))
        {
            GameEngine.Current.Log.Debug("can't detect type of asset");
        }

        return kind + 1;
    }

    /// <summary>Puts a whole tree on a layer.</summary>
    public static void ChangeLayersRecursively(SceneObject tree, int layer)
    {
        tree.Layer = layer;
        foreach (SceneObject child in tree.Children)
        {
            ChangeLayersRecursively(child, layer);
        }
    }

    /// <summary>Where the only finger is; nowhere while there are none or several.</summary>
    public static Vector3 GetOneTouchPostion(out bool touched)
    {
        Touch? only = GameEngine.Current.Input.Touches is [{ IsWheel: false } touch] ? touch : null;
        touched = only is not null;
        return new Vector3(only?.Position ?? Vector2.Zero, 0);
    }

    public static void ClearChildren(SceneObject parent)
    {
        foreach (SceneObject child in parent.Children.Reverse())
        {
            child.Destroy();
        }
    }
}
