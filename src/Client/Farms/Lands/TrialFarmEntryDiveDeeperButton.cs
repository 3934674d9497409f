using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>Offers the way deeper while there is one and the sharks have time.</summary>
public sealed class TrialFarmEntryDiveDeeperButton : Base
{
    private const float CheckSeconds = 0.1f;

    public TrialFarmSharkWanderSceneConfig SO { get; set; } = null!;

    /// <remarks>The first picture comes before the first timer.</remarks>
    protected override void OnStart()
    {
        Check();
        StartTimer(nameof(Check), CheckSeconds, Check, CheckSeconds);
    }

    /// <remarks>It keeps its place meanwhile, or its neighbour would move below the player's finger.</remarks>
    private void Check()
    {
        TrialFarmWanderSceneData scene = SO.CurrentWanderData;
        bool isShown = scene.State is not (DIVING or BOOST)
            && DataManager.PlayerData is { } player
            && new UnlockTrialFarmLevelMaxLevelSpecification(DataManager.GameConfigCollection, player).IsSatisfiedBy(scene.SectionId);
        Transform.LocalScale = isShown ? Vector3.One : Vector3.Zero;
    }
}
