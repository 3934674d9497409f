using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Chooses the place of a battle and loads it beside the battle's scene, once.</summary>
/// <param name="owner">The stage.</param>
/// <param name="isRaid">Bosses may have places of their own.</param>
internal sealed class BattleLevel(Base owner, bool isRaid)
{
    /// <summary>The area number of the very first battle, which takes place in a scene of its own.</summary>
    private const int TutorialIntro = BattleSubService_EnergyPack.TUTORIAL_INTRO_HACK_AREA;

    /// <summary>The level that is shown; empty before.</summary>
    public string SceneAssetId { get; private set; } = "";

    /// <summary>What the level's row says; the defaults for a level without one.</summary>
    public BattleSceneLevelMapperItem Row { get; private set; } = new();

    public bool IsReady { get; private set; }

    public static string ScenePath(string id) => $"battle/stages/{id}.vantor";

    public static string LightPath(string id) => $"battle/stages/{id}_Light";

    /// <summary>Chooses at once; the scene follows.</summary>
    /// <param name="area">Its number.</param>
    /// <param name="chosen">Called when <see cref="Row"/> is known.</param>
    public IEnumerator<Wait?> Load(int area, Action chosen)
    {
        if (SceneAssetId.Length > 0 || !BattleVisualConfigData.Of(owner.Engine).BattleLevelActive)
        {
            IsReady = true;
            yield break;
        }

        SceneAssetId = (area == TutorialIntro ? 1 : area + 1).ToString("0000");
        Choose();
        chosen();
        string scene = area == TutorialIntro ? "intro_tutorial" : SceneAssetId;
        ResourceManager.LoadResource<SceneAsset>(ScenePath(scene));
        SceneChange load = owner.Engine.Scenes.Load(ScenePath(scene), add: true);
        yield return load;
        if (load.HasFailed)
        {
            owner.Engine.Log.Error($"The level \"{scene}\" cannot be loaded.");
        }

        owner.SceneSwitchManager.PushScene(ScenePath(scene));
        if (ResourceManager.LoadResource<BattleSceneRenderSettingData>(LightPath(scene)) is { } setting)
        {
            owner.Engine.Part<DrawingWorld>().Light = setting.Light;
        }

        IsReady = true;
    }

    private void Choose()
    {
        List<BattleSceneLevelMapperItem> rows = [.. owner.Engine.Assets.Load<BattleLevelAssetConfigData>(BattleLevelAssetConfigData.Path)!
            .BattleLevelAssetMapper.Where(row => row.Level == SceneAssetId)];
        if (rows.Count > 0)
        {
            // Rounded to the nearest row, so the first and the last come half as often as those between.
            int drawn = rows.Count == 1 ? 0 : owner.Engine.Random.Range(0, 100 * (rows.Count - 1));
            Row = rows[(int)MathF.Round(drawn / 100f)];
            SceneAssetId = isRaid && Row.PatchRaid.Length > 0 ? Row.PatchRaid : Row.Patch;
        }
    }
}
