using System.Reflection;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>The settings that come with the build: addresses, version numbers and switches.</summary>
/// <remarks>The fields bear the keys of the packaged settings file. The asset delivery reads its options from here.</remarks>
public sealed class ConfigInfo
{
    private const string LogSwitch = "logEnable";

    public bool EnableRedirection = true;

    /// <summary>The service that names the servers of this build. With neither this nor <see cref="ServerAddress"/> the game brings its own.</summary>
    public string? RedirectionAddress;
    public string? HotfixAddress;

    /// <summary>Where further content lies; developers who name nothing serve it from their own machine.</summary>
    public string? CDNAddress;
    public int DevelopmentContentPort = 8080;

    /// <summary>Goes into the digests of patches.</summary>
    public string? HotfixSalt;

    /// <summary>Public key, as Base64, under which downloaded code has to be signed; without it none is run.</summary>
    public string? CodePatchKey;

    /// <summary>SHA-256 of the certificate authority that vouches for the game's servers, in hexadecimal.</summary>
    public string? PinnedAuthority;

    public string? MainVersion;
    public string? BuildID;
    public bool EnableDownloadFromCDN;
    public bool _DownloadZipPack;
    public int _LzmaCompressionOption;
    public bool assetbundleNameWithHash;
    public string? ServerAddress;
    public string? AssetUsageAddress;
    public string? ServicesApplicationId;
    public string? AttributionDeveloperKey;
    public string? VarnixProductID;
    public string? VarnixUserProfileUrl;

    /// <summary>Where the store's products are listed; the game's server when there is none.</summary>
    public string? CatalogueAddress;
    public string? CatalogueDevAddress;
    public bool ClientDebugOn;
    public bool UseIapDebug;

    /// <summary>The web page on which the application store shows an application; its id is added.</summary>
    public string? StoreAddress;
    public string? GoogleAppId;
    public string? IOSAppId;
    public bool thisIsUselessOnlyInCaseOfAddingCommaAtLastLine;

    /// <summary>Bundles are downloaded as zip packs.</summary>
    [JsonIgnore]
    public bool DownloadZipPack
    {
        get => _DownloadZipPack;
        set => _DownloadZipPack = value;
    }

    [JsonIgnore]
    public int LzmaCompressionOption
    {
        get => _LzmaCompressionOption;
        set => _LzmaCompressionOption = value;
    }

    /// <summary>The game's id in the application store.</summary>
    public string? GetAppId() => GoogleAppId;

    /// <summary>A setting by name, for developers' commands; "logEnable" stands for the engine's log.</summary>
    public object? GetValue(string key) =>
        key == LogSwitch ? GameEngine.Current.Log.Enabled : Find(key)?.GetValue(this);

    /// <summary>Changes a setting by name; a value that does not fit changes nothing.</summary>
    public void SetValue(string key, object? val)
    {
        try
        {
            if (key == LogSwitch)
            {
                GameEngine.Current.Log.Enabled = val as bool? ?? throw new ArgumentException("The log is either on or off");
            }
            else
            {
                Find(key)?.SetValue(this, val);
            }
        }
        catch (ArgumentException failure)
        {
            Warn(failure.Message, key);
        }
    }

    private static FieldInfo? Find(string key)
    {
        FieldInfo? field = typeof(ConfigInfo).GetField(key);
        if (field == null)
        {
            Warn("There is no such setting", key);
        }

        return field;
    }

    private static void Warn(string message, string key) => GameEngine.Current.Log.Warning($"{message}\nkey [{key}]");
}
