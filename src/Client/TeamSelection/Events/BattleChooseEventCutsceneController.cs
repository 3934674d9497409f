using Vantor;

namespace ZOLT;

/// <summary>Lets a page see its sharks off when they leave without a battle.</summary>
public sealed class BattleChooseEventCutsceneController : Base
{
    private BattleChooseEventCutscene? cutscene;

    public Template cutSceneTemplate { get; set; } = null!;

    /// <summary>The parts of the page that its picture stands in for.</summary>
    public SceneObject[] FadeOutUIList { get; set; } = [];

    /// <param name="fishes">Those who leave.</param>
    /// <param name="finished">They have gone.</param>
    public void LaunchCutscene(IReadOnlyList<FishData> fishes, Action finished)
    {
        cutscene.OrNull()?.SceneObject.Destroy();
        cutscene = cutSceneTemplate.Copy<BattleChooseEventCutscene>(SceneObject);
        cutscene.PrintUIScreen(() =>
        {
            Array.ForEach(FadeOutUIList, static part => part.Active = false);
            cutscene.ReleaseSharks(finished, fishes);
        });
    }
}
