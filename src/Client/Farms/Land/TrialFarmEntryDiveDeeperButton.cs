using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>Offers the way deeper while there is one and the sharks have time. It asks for the touch only when they could go at once.</summary>
public sealed class TrialFarmEntryDiveDeeperButton : Base
{
    private const float CheckSeconds = 0.1f;

    public TrialFarmSharkWanderSceneConfig SO { get; set; } = null!;

    public Button button { get; set; } = null!;

    public TrialFarmlandLevelStateView levelStateView { get; set; } = null!;

    protected override void OnStart() => StartTimer(nameof(Check), 0, Check, CheckSeconds);

    private void Check()
    {
        TrialFarmWanderSceneData scene = SO.CurrentWanderData;
        button.SceneObject.Active = DataManager.PlayerData is { } player
            && player.GetTrialFarm().IsLandUnlocked(scene.SectionId)
            && new UnlockTrialFarmLevelMaxLevelSpecification(DataManager.GameConfigCollection, player).IsSatisfiedBy(scene.SectionId)
            && scene.State is not (DIVING or BOOST);
        button.Skin = levelStateView.CanDive ? Skin.Coral : Skin.Lagoon;
    }
}
