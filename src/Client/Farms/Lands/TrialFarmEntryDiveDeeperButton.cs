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

    /// <summary>The scene whose dive is ordered or runs, until its sharks wander again.</summary>
    private TrialFarmSharkWanderView? diving;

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
        if (SO.IsDiveDeeperOrdered || scene.State == DIVING)
        {
            diving = SO.CurrentView;
        }
        else if (scene.State == WANDERING)
        {
            diving = null;
        }

        bool isShown = (diving is null || diving != SO.CurrentView) && scene.State != BOOST
            && DataManager.PlayerData is { } player
            && new UnlockTrialFarmLevelMaxLevelSpecification(DataManager.GameConfigCollection, player).IsSatisfiedBy(scene.SectionId);
        Transform.LocalScale = isShown ? Vector3.One : Vector3.Zero;
    }
}
