using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Brings the player from one scene to the next.</summary>
/// <remarks>
/// Every full change passes through an empty scene, so that the old one is gone before the new one needs its room. The
/// loading page covers the way and goes by itself.
/// </remarks>
[ManagerKey(ManagerName.SceneSwitch)]
public sealed class SceneSwitchManager : Manager
{
    public const string LoadingScene = "scenes/Loading.vantor";
    public const string EmptyScene = "scenes/empty.vantor";

    /// <summary>Seconds after which a scene is shown even if it is not complete.</summary>
    private const double LongestWait = 15;

    /// <summary>Only the village can do without the first group of the bundles that a build has left behind.</summary>
    private const uint FirstDownloadStage = 1;

    /// <summary>Trials and battles can do without the second.</summary>
    private const uint SecondDownloadStage = 2;

    private readonly List<string> loadedScenes = [];
    private SceneType current;
    private SceneType last;
    private string? currentPath;
    private Routine? change;
    private SceneChange? restart;

    /// <summary>A full change begins: the present scene is about to go.</summary>
    public event Action? UnloadingScene;

    /// <summary>On the way to the village all bundles were closed: what was read from them should be read anew.</summary>
    public event Action? UnloadedAllbundle;

    /// <summary>Set by a tutorial that takes the player somewhere else: the next start stays out of the village.</summary>
    public bool BlockVillageScene { get; set; }

    /// <summary>Set while a shark's close-up stage covers the village.</summary>
    public bool IsInStage { get; set; }

    /// <summary>Whether the way to a scene has begun and not ended.</summary>
    public bool IsSwitching => change is { HasEnded: false };

    /// <summary>How many full changes have begun.</summary>
    public int Changes { get; private set; }

    public SceneType GetCurrentScene() => current;

    public SceneType GetLastScene() => last;

    /// <param name="sceneType">Where to go.</param>
    /// <param name="add">Puts the scene beside the present one.</param>
    /// <param name="force">Loads the scene anew even if the player is there.</param>
    public void SwitchToScene(SceneType sceneType, bool add = false, bool force = false)
    {
        if (sceneType == SceneType.LOADING)
        {
            // A restart may come in the middle of a change, which must not bring its scene afterwards.
            change?.Stop();
            restart = Engine.Scenes.Load(LoadingScene);
            Enter(sceneType, null);
            return;
        }

        if (restart is { KeepWaiting: true })
        {
            // A last tap in the old scene, which is about to go, must not lead past the start.
            return;
        }

        if (!add && !force && sceneType == current)
        {
            Engine.Log.Warning($"SceneSwitchManager :: GameAlready in the Scene : {sceneType}");
            return;
        }

        if (!GlobalAssetbundleReference.GetInstance().Scenes.TryGetValue(sceneType, out string? path))
        {
            Engine.Log.Error($"There is no scene for {sceneType}.");
            return;
        }

        if (path == currentPath && !force)
        {
            Enter(sceneType, path);
            LoadingPageManager.Of(Engine).SetSceneLoaded();
            facade.SendMessageCommand(NotiConst.SCENE_LOADED);
            Engine.Part<AssetManager>().UnloadAllBundlesOfUnused(exceptprefab: true);
            return;
        }

        change?.Stop();
        Enter(sceneType, path);
        change = StartRoutine(Change(path, add));
    }

    /// <summary>Notes a scene that someone has loaded, so that its bundles are given back with the next full change.</summary>
    public void PushScene(string path)
    {
        if (!loadedScenes.Contains(path))
        {
            loadedScenes.Add(path);
        }
    }

    private static bool IsVillage(string path) => path == GlobalAssetbundleReference.GetInstance().Scenes.GetValueOrDefault(SceneType.VILLAGE);

    /// <summary>The village begins with nothing but the loading page; other scenes keep what is still held.</summary>
    private void ReleaseBundles(string next)
    {
        AssetManager assets = Engine.Part<AssetManager>();
        assets.UnloadAllBundlesOfUnused(exceptprefab: true);
        loadedScenes.ForEach(ResourceManager.UnloadResource);
        loadedScenes.Clear();
        if (IsVillage(next))
        {
            assets.UnloadAllBundles(Asset2BundlesManifestManager.Instance.GetBundleByPath(LoadingPageManager.PagePath));
            UnloadedAllbundle?.Invoke();
        }
    }

    private void Enter(SceneType type, string? path) => (last, current, currentPath) = (current, type, path);

    private IEnumerator<Wait?> Change(string path, bool add)
    {
        Changes++;
        uint stage = current is SceneType.ARENA or SceneType.RAID or SceneType.PARTY ? SecondDownloadStage : FirstDownloadStage;
        foreach (Wait? wait in IsVillage(path) ? [] : Engine.Part<BackgroundDownloadControl>().BlockUntilDownloadCompleted(stage))
        {
            LoadingPageManager.Of(Engine).ShowLoadingPage();
            yield return wait;
        }

        ProfilerLoading profiler = Engine.Part<ProfilerLoading>();
        profiler.BeginSample(ProfilerLoading.SwitchScene);
        UnloadingScene?.Invoke();
        facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.NULL);
        if (!add)
        {
            yield return Engine.Scenes.Load(EmptyScene);
            Engine.Part<CanvasSystem>().Pictures.MakeRoom();
            ReleaseBundles(path);
        }

        ResourceManager.LoadResource<SceneAsset>(path);
        PushScene(path);
        SceneChange load = Engine.Scenes.Load(path, add);
        yield return load;
        if (load.HasFailed)
        {
            Engine.Log.Error($"The scene \"{path}\" cannot be loaded.");
            SwitchToScene(SceneType.LOADING);
            yield break;
        }

        double patience = Engine.Time.RealNow + LongestWait;
        ISceneContent[] contents = [.. Engine.Objects.Roots.SelectMany(static r => r.GetScriptsInTree<ISceneContent>())];
        yield return Wait.Until(() => Engine.Time.RealNow > patience || contents.All(static c => !c.Alive() || c.IsReady));
        Engine.Platform.GiveBackMemory();
        profiler.EndSample(ProfilerLoading.SwitchScene);
        profiler.LogAll();
        LoadingPageManager.Of(Engine).SetSceneLoaded();
    }
}
