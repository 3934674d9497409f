using Newtonsoft.Json;
using OrbekServices;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The settings of this build, and what the program hands to the game at its start.</summary>
public sealed class AppConfig(GameEngine engine)
{
    public const string ConfigPath = "settings/Config.json";

    private ConfigInfo? data;

    public static AppConfig Instance => GameEngine.Current.Part<AppConfig>();

    /// <summary>The build's settings. Start-up replaces the server address with the one in force.</summary>
    /// <exception cref="InvalidDataException">The settings file is missing or unreadable.</exception>
    public ConfigInfo Data => data ??= Read();

    /// <summary>Finds the game's servers.</summary>
    public IGameServerSource? ServerSource { get; set; }

    /// <summary>Why the game must not start at all. It tells the player, and ends.</summary>
    public StartUpFailure? Obstacle { get; set; }

    /// <summary>Plays without any server, for development: the player comes from files and nothing is kept.</summary>
    public bool Offline { get; set; }

    /// <summary>Whether the developers' tools lie over the game.</summary>
    public bool HasTools { get; set; }

    /// <summary>Where a game without a server begins.</summary>
    public OfflineStart OfflineStart => field ??= engine.Assets.Load<OfflineStart>(OfflineStart.Path) ?? new OfflineStart();

    /// <summary>The servers that the present run of the game uses.</summary>
    public GameServers? Servers { get; set; }

    /// <summary>This device as those servers know it; null as long as there are none.</summary>
    public DeviceIdHelper? Device => Servers is { } servers ? new(Services, servers.DeviceIdKey) : null;

    /// <summary>The platform's services; the machine's own stand in for them.</summary>
    public ServicesLibrary Services
    {
        get => field ??= new ServicesLibrary(new StandInServices(engine.Platform.Directories.Persistent, engine.Platform.Clock));
        set;
    }

    /// <summary>The platform's accounts.</summary>
    public IGamesServices GamesServices
    {
        get => field ??= engine.Part<StandInGamesServices>();
        set;
    }

    /// <summary>Carries invitations between players.</summary>
    public IReferralLinks ReferralLinks
    {
        get => field ??= engine.Part<StandInReferrals>();
        set;
    }

    /// <summary>Gives the id by which advertisers know this device.</summary>
    public IAdvertisingIdSource AdvertisingId { get; set; } = new NoAdvertisingId();

    public string BuildVersion => $"{Data.MainVersion}.{Data.BuildID}";

    /// <summary>The version that runs, with the patch that is in force.</summary>
    public string PatchVersion =>
        $"{Data.MainVersion}.{(HotUpdate.PatchVersion is { Length: > 0 } patch ? patch : Data.BuildID)}";

    /// <summary>Brings patched content.</summary>
    public IHotUpdate HotUpdate
    {
        get => field ??= engine.Part<HotfixClient>();
        set;
    }

    /// <summary>Writes the present settings into a settings file, for whoever makes a build.</summary>
    public void Save(string file) => FileManager.WriteAllText(file, JsonConvert.SerializeObject(Data, Formatting.Indented), forceWrite: true);

    internal static ConfigInfo Parse(string text)
    {
        try
        {
            ConfigInfo data = JsonConvert.DeserializeObject<ConfigInfo>(text)
                ?? throw new InvalidDataException($"The game's settings are empty ({ConfigPath}).");
            if (data.ClientDebugOn && string.IsNullOrEmpty(data.CDNAddress))
            {
                data.CDNAddress = $"http://{BasicFunc.GetLocalIP()}:{data.DevelopmentContentPort}/";
            }

            return data;
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException($"The game's settings cannot be read ({ConfigPath}): {fault.Message}", fault);
        }
    }

    private ConfigInfo Read() => Parse(engine.Assets.Load<TextAsset>(ConfigPath)?.Text
        ?? throw new InvalidDataException($"The game's settings are missing ({ConfigPath})."));
}
