namespace ZOLT;

/// <summary>In which scenes each kind of quest can be done. Kinds that stand nowhere are done wherever the player is.</summary>
public sealed class QuestBehaviourSettings : DataAsset
{
    public Dictionary<SceneType, List<int>> Scenes { get; set; } = [];

    public Dictionary<SceneType, List<int>> DailyScenes { get; set; } = [];

    public List<SceneType> GetMilestoneSetting(MilestoneQuestConfig.Type type) => ScenesOf(Scenes, (int)type);

    public List<SceneType> GetDailySetting(DailyQuestConfig.Type type) => ScenesOf(DailyScenes, (int)type);

    private static List<SceneType> ScenesOf(Dictionary<SceneType, List<int>> scenes, int type) =>
        [.. scenes.Where(scene => scene.Value.Contains(type)).Select(static scene => scene.Key)];
}
