using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using static ZOLT.LandMarkExplorationProxy;

namespace ZOLT;

/// <summary>The marker of an area that the player has left behind: how its explorers are doing. It sparkles when they wait for him.</summary>
public sealed class ExplorationLandMarkView : Base
{
    private const float Calling = 0.06f;

    private ExplorationView? context;
    private SceneObject? doneObject;

    public GlobeMarker Marker { get; set; } = null!;

    public SceneObject? exploreDoneAnchor { get; set; }

    public void Register(ExplorationView view) => context = view;

    public void Tick()
    {
        eLandMarkExploreState state = context is { IsLandMarkOpen: true } && LMExploreControlPanel.IsFeatureUnlocked()
            ? DataManager.LandMarkExploration!.GetState(context.AreaId)
            : eLandMarkExploreState.LOCKED;
        bool isDone = state is eLandMarkExploreState.CAN_CLAIM or eLandMarkExploreState.EXPIRED;
        Marker.Enabled = context is { IsLandMarkOpen: true };
        (Marker.Skin, Marker.Beat) = isDone ? (Skin.Sun, Calling) : (Skin.Lagoon, 0);
        Marker.Icon = state switch
        {
            eLandMarkExploreState.FREE => "map",
            eLandMarkExploreState.CHEST_CD => "hourglass",
            eLandMarkExploreState.CAN_CLAIM => LMExploreChestPossibility.IconOf(LMExploreActionHelper.GetChestType(context!.AreaId)),
            eLandMarkExploreState.EXPIRED => "diamond",
            _ => "tick",
        };
        if (isDone && exploreDoneAnchor is not null)
        {
            doneObject ??= CommonVFXReferenceConfig.Instance.EventDone?.Copy(exploreDoneAnchor);
        }

        doneObject?.Active = isDone;
    }

    protected override void OnStart() => StartTimer(nameof(Tick), 0, Tick, 1);
}
