using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The one place that knows where shared files lie. Models and icons are known by their ids instead.</summary>
public sealed class GlobalAssetbundleReference : DataAsset, IAuthoredCheck
{
    private const string RegistryPath = "settings/GlobalReferences.asset";

    /// <summary>The scene of each thing that the player can do. Two may share one.</summary>
    public Dictionary<SceneType, string> Scenes { get; set; } = [];

    /// <summary>Sounds and music by their names.</summary>
    public ComplexAssetBundleProxy AudioEvent { get; set; } = new();

    public SimpleAssetBundleProxy Mixer { get; set; } = new();

    /// <summary>The lists of known machines.</summary>
    public SimpleAssetBundleProxy Devices { get; set; } = new();

    public SimpleAssetBundleProxy LoadingHints { get; set; } = new();

    /// <summary>The ways by which players come to things.</summary>
    public SimpleAssetBundleProxy Trackers { get; set; } = new();

    /// <summary>The request profiles of the gameplay bus by their ids.</summary>
    public ComplexAssetBundleProxy GameplayBusRequestProfile { get; set; } = new();

    public SharkStarAssetBundleProxy SharkStars { get; set; } = new();

    /// <summary>The trials.</summary>
    public SimpleAssetBundleProxy TrialBattleConfig { get; set; } = new();

    /// <summary>Opponents for players who are new to the arena.</summary>
    public SimpleAssetBundleProxy ArenaLocalMatchMakingConfig { get; set; } = new();

    /// <summary>Where each kind of quest can be done.</summary>
    public QuestBehaviourSettings? QuestBehaviourSettings { get; set; }

    /// <summary>How the lines of quests look.</summary>
    public MilestoneQuestVisualDataCollection? MilestoneQuestVisualDataCollection { get; set; }

    /// <summary>What the cards of events show as their reward.</summary>
    public EventRewardUIDataGroup? EventRewards { get; set; }

    /// <summary>Which events players see first.</summary>
    public EventRecommendPriorityConfig? EventPriorities { get; set; }

    /// <summary>Where news may show.</summary>
    public NotificationSettings? NotificationSettings { get; set; }

    /// <summary>The pace and the looks of parties.</summary>
    public Party.PartyVisualConfig? PartyVisualConfig { get; set; }

    /// <summary>The lessons of the game.</summary>
    public TutorialConfiguration? TutorialConfiguration { get; set; }

    /// <summary>How the village's button lists behave.</summary>
    public HudButtonListConfiguration? HudButtonList { get; set; }

    /// <summary>Effects that several views share.</summary>
    public CommonVFXReferenceConfig? VfxReference { get; set; }

    /// <summary>How each kind of chest looks.</summary>
    public List<ChestAssetData> ChestAssetSOList { get; set; } = [];

    public static GlobalAssetbundleReference GetInstance() =>
        ResourceManager.LoadResource<GlobalAssetbundleReference>(RegistryPath)
        ?? throw new FileNotFoundException("The registry of shared files is missing.", RegistryPath);

    void IAuthoredCheck.Check(Action<string> report)
    {
        AssetLibrary assets = GameEngine.Current.Assets;
        foreach (string path in Scenes.Values.Where(path => !assets.Exists(path)))
        {
            report($"there is no \"{path}\"");
        }
    }
}
