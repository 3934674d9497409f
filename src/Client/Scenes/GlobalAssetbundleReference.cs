using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The one place that knows where shared files lie. Models and icons are known by their ids instead.</summary>
public sealed class GlobalAssetbundleReference : DataAsset, IAuthoredCheck
{
    private const string RegistryPath = "settings/GlobalReferences.asset";

    /// <summary>The scene of each thing that the player can do. Two may share one.</summary>
    public Dictionary<SceneType, string> Scenes { get; set; } = [];

    /// <summary>Path of an audio event; {0} is its name.</summary>
    public string AudioEvent { get; set; } = "";

    public string Mixer { get; set; } = "";

    /// <summary>The lists of known machines.</summary>
    public string Devices { get; set; } = "";

    public string LoadingHints { get; set; } = "";

    /// <summary>The ways by which players come to things.</summary>
    public string Trackers { get; set; } = "";

    /// <summary>Path of a request profile of the gameplay bus; {0} is its id.</summary>
    public string GameplayBusRequestProfile { get; set; } = "";

    /// <summary>The trials.</summary>
    public string TrialBattleConfig { get; set; } = "";

    /// <summary>Opponents for players who are new to the arena.</summary>
    public string ArenaLocalMatchMakingConfig { get; set; } = "";

    /// <summary>Where each kind of quest can be done.</summary>
    public QuestBehaviourSettings? QuestBehaviourSettings { get; set; }

    /// <summary>Which events players see first.</summary>
    public EventRecommendPriorityConfig? EventPriorities { get; set; }

    /// <summary>Where news may show.</summary>
    public NotificationSettings? NotificationSettings { get; set; }

    /// <summary>The lessons of the game.</summary>
    public TutorialConfiguration? TutorialConfiguration { get; set; }

    /// <summary>How the village's button lists behave.</summary>
    public HudButtonListConfiguration? HudButtonList { get; set; }

    public static GlobalAssetbundleReference GetInstance() =>
        ResourceManager.LoadResource<GlobalAssetbundleReference>(RegistryPath)
        ?? throw new FileNotFoundException("The registry of shared files is missing.", RegistryPath);

    public string GetEventFullPath(string eventKey) => string.Format(null, AudioEvent, eventKey.Trim());

    public string GetRequestProfilePath(string id) => string.Format(null, GameplayBusRequestProfile, id);

    void IAuthoredCheck.Check(Action<string> report)
    {
        AssetLibrary assets = GameEngine.Current.Assets;
        foreach (string path in Scenes.Values.Concat([Mixer, Devices, LoadingHints, Trackers, TrialBattleConfig, ArenaLocalMatchMakingConfig]).Where(path => !assets.Exists(path)))
        {
            report($"there is no \"{path}\"");
        }
    }
}
