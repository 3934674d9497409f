/*
 * Shows a land mark as locked or unlocked by the player's level and passes taps on to the feature
 * behind it. Refresh runs at the start and again on the level-up message; it switches the two
 * views and, once the level is reached, copies the feature's template. OnClick then goes to the
 * view found on that copy, or shows a hint while there is none. The hint class at the end decides
 * when to point at the party building.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.Party;

/// <summary>What stands on a land mark once it is unlocked.</summary>
public interface ILandMarkFeatureView
{
    void OnClick();
}

/// <summary>The rock over the village on which the party ship lies: dark at first, alive from the level of parties on.</summary>
public sealed class PartyHouseLandMarkMountainView : View
{
    private const float TouchFxSeconds = 2;

    /// <summary>
    /// Null until Refresh has made the feature; OnClick decides by this field and not by the level.
    /// </summary>
    private ILandMarkFeatureView? unlockedFeatureView;

    public SceneObject LockedView { get; set; } = null!;

    public AreaSign LockedIcon { get; set; } = null!;

    public SceneObject UnlockedView { get; set; } = null!;

    public Template? touchFxPrefab { get; set; }

    public TouchEventListener touchArea { get; set; } = null!;

    public Template? oUnlockedFeaturePrefab { get; set; }

    public Animator anim { get; set; } = null!;

    /// <summary>
    /// The configuration must have an entry for this feature, since a missing one throws here.
    /// </summary>
    private static int UnlockLevel =>
        DataManager.GameConfigCollection.GetFeatureUnlockConfig().Get(FeatureUnlockConfigItem.eFeature.PartyBoat)!.min_player_level;

    /// <summary>Does what a tap does.</summary>
    public void OnClick()
    {
        if (unlockedFeatureView is null)
        {
            facade.ShowHint("PARTY_UNLOCK_MESSAGE", ("LEVEL", UnlockLevel));
        }
        else
        {
            unlockedFeatureView.OnClick();
        }

        // Effect and animation follow a tap in the locked state too. Each tap gets its own copy,
        // which goes after two seconds.
        touchFxPrefab?.Copy(SceneObject).Destroy(TouchFxSeconds);
        anim.SetTrigger("touch");
    }

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        touchArea.onClick += _ =>
        {
            // These conditions hold only for touches; a direct call of OnClick, as from
            // BuildingBehaviour_CallPartyUI, passes them by.
            if (CameraManager.IntroFinish && PutBuilding is not { Editing: true })
            {
                OnClick();
            }
        };
        Refresh();
    }

    private void Refresh()
    {
        // Without player data the views stay as they are until the next refresh.
        if (DataManager.PlayerStatus is not { } player)
        {
            return;
        }

        // The unlock level itself counts as open: if it were 5, level 4 would be locked and level
        // 5 open.
        bool isOpen = player.Level >= UnlockLevel;
        LockedView.Active = !isOpen;
        LockedIcon.Enabled = !isOpen;
        UnlockedView.Active = isOpen;
        (LockedIcon.Title, LockedIcon.Words) = (LumentaLocalization.TryGet("BUILDING_PARTY_SHIP"),
            LumentaLocalization.TryGet("VILLAGE_AREA_LEVEL", ("LEVEL", UnlockLevel)));
        if (isOpen)
        {
            // Later level-ups come through here again; the assignment keeps the view already made
            // instead of copying the template once more.
            unlockedFeatureView ??= oUnlockedFeaturePrefab?.Copy(SceneObject).GetScript<ILandMarkFeatureView>();
        }
    }
}

/// <summary>Points at the party ship while a go button or a lesson leads there.</summary>
public sealed class PartyHouseHintView : TutorialHint
{
    protected override bool IsWanted(TutorialStatusProxy tutorial) =>
        GoPlan.IsGoToBuildingHintActive(BuildingType.REEF_PARTY) || tutorial.IsBuildingHintActive(BuildingType.REEF_PARTY);
}
