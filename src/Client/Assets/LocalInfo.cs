/*
 * Each call builds its key with MakeKey and goes to the preferences of whichever engine is current
 * at that moment. The key does not tell the type of the value, so a caller has to read a value
 * with the getter that matches its setter.
 */
using Vantor;

namespace ZOLT.OTA;

/// <summary>Small values that this machine keeps. A type names the value, an extra key tells several of a type apart.</summary>
public static class LocalInfo
{
    private static PlayerPreferences Store => GameEngine.Current.Preferences;

    /// <summary>
    /// The second dot stays when there is no extra key: MakeKey("Volume") gives "ZOLT.Volume.".
    /// Stored values are found again only while this format stays the same.
    /// </summary>
    public static string MakeKey(string keyType, string extraKey = "") => $"ZOLT.{keyType}.{extraKey}";

    public static bool HasKey(string keyType, string extraKey = "") => Store.Has(MakeKey(keyType, extraKey));

    public static void DeleteKey(string keyType, string extraKey = "") => Store.Remove(MakeKey(keyType, extraKey));

    /// <summary>
    /// SetBool stores 1 or 0; any number but 1 reads as false.
    /// </summary>
    public static bool GetBool(string keyType, string extraKey = "") => GetInt(keyType, extraKey) == 1;

    public static int GetInt(string keyType, string extraKey = "") => Store.GetInt(MakeKey(keyType, extraKey));

    public static float GetFloat(string keyType, string extraKey = "") => Store.GetFloat(MakeKey(keyType, extraKey));

    public static string GetString(string keyType, string extraKey = "") => Store.GetText(MakeKey(keyType, extraKey));

    public static void SetBool(string keyType, bool value, string extraKey = "") => SetInt(keyType, value ? 1 : 0, extraKey);

    public static void SetInt(string keyType, int value, string extraKey = "") => Store.SetInt(MakeKey(keyType, extraKey), value);

    public static void SetFloat(string keyType, float value, string extraKey = "") => Store.SetFloat(MakeKey(keyType, extraKey), value);

    public static void SetString(string keyType, string value, string extraKey = "") => Store.SetText(MakeKey(keyType, extraKey), value);
}
