using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>Offers the way deeper while there is one and the sharks have time. It asks for the touch only when they could go at once.</summary>
public sealed class TrialFarmEntryDiveDeeperButton : Base
{
    private const float CheckSeconds = 0.1f;

    private bool isBusy;
    private string section = "";

    public TrialFarmSharkWanderSceneConfig SO { get; set; } = null!;

    public Button button { get; set; } = null!;

    public TrialFarmlandLevelStateView levelStateView { get; set; } = null!;

    /// <summary>Says in the button's place what the sharks do meanwhile.</summary>
    public Label Busy { get; set; } = null!;

    /// <remarks>The first picture comes before the first timer.</remarks>
    protected override void OnStart()
    {
        Check();
        StartTimer(nameof(Check), CheckSeconds, Check, CheckSeconds);
    }

    private void Check()
    {
        TrialFarmWanderSceneData scene = SO.CurrentWanderData;

        // In the middle of a dive new sharks are loaded: the button must not come back for that moment. Another land loads its own.
        isBusy &= scene.SectionId == section;
        section = scene.SectionId;
        isBusy = SO.IsDiveDeeperOrdered || scene.State is DIVING or BOOST || (isBusy && scene.State is LOADING_SHARK_RES or INITIALIZING);
        button.SceneObject.Active = DataManager.PlayerData is { } player
            && player.GetTrialFarm().IsLandUnlocked(scene.SectionId)
            && new UnlockTrialFarmLevelMaxLevelSpecification(DataManager.GameConfigCollection, player).IsSatisfiedBy(scene.SectionId);

        // It keeps its place meanwhile, or its neighbour would move below the player's finger.
        button.Transform.LocalScale = isBusy ? Vector3.Zero : Vector3.One;
        Busy.SceneObject.Active = isBusy && button.SceneObject.Active;
        if (Busy.SceneObject.Active)
        {
            Busy.SetRawText(scene.State is BOOST ? LumentaLocalization.TryGet("FARM_HUNT_OVER") : TellOfDive());
        }

        button.Skin = levelStateView.CanDive ? Skin.Coral : Skin.Lagoon;
    }

    /// <summary>The offer of a food rush is hidden for the moments of a dive, but still stands.</summary>
    private string TellOfDive() => LumentaLocalization.TryGet(TrialFarmFoodRushManager.GetOffer(section) is null ? "FARM_DIVING" : "FARM_DIVING_RUSH");
}
