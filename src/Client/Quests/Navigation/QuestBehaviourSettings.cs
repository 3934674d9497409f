using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>In which scenes each kind of quest can be done. Kinds that stand nowhere are done in the village.</summary>
public sealed class QuestBehaviourSettings : DataAsset
{
    public Dictionary<SceneType, List<int>> Scenes { get; set; } = [];

    public Dictionary<SceneType, List<int>> DailyScenes { get; set; } = [];

    public SceneType GetMilestoneSetting(MilestoneQuestConfig.Type type) => SceneOf(Scenes, (int)type);

    public SceneType GetDailySetting(DailyQuestConfig.Type type) => SceneOf(DailyScenes, (int)type);

    private static SceneType SceneOf(Dictionary<SceneType, List<int>> scenes, int type)
    {
        foreach ((SceneType scene, List<int> types) in scenes)
        {
            if (types.Contains(type))
            {
                return scene;
            }
        }

        return SceneType.VILLAGE;
    }
}
