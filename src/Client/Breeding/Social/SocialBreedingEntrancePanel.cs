using Vantor;

namespace ZOLT;

/// <summary>The choice of a pair whose first parent is borrowed, and the wait for it.</summary>
public sealed class SocialBreedingEntrancePanel : BreedingEntrancePanel
{
    private BreedingState shownState;

    public SharkCardSocialParent SocialParent { get; set; } = null!;

    /// <summary>Ticks a first parent that the player has.</summary>
    public Animator OwnedMark { get; set; } = null!;

    /// <summary>Says whether the first parent has to be borrowed. With a locked child the ways to unlock it stand there.</summary>
    public Label GuestNote { get; set; } = null!;

    /// <summary>Leads to where the request can be withdrawn.</summary>
    public PressWidget CancelButton { get; set; } = null!;

    protected override bool ForSocial => true;

    protected override string EnterMessage => NotiConst.SOCIAL_BREED_ENTER;

    protected override bool IsBreedable => IsWaiting || SocialParent.FindObstacle() is null;

    private bool IsWaiting => UIData!.state != BreedingEntranceUIDTO.State.Choosing;

    /// <summary>The parent has come while the player looked on.</summary>
    private bool IsLent => IsWaiting && shownState == BreedingState.CHOOSED;

    protected override void OnCreated()
    {
        base.OnCreated();
        CancelButton.AddButtonClickEvent(() => FeaturePages.PopUp(PageEnum.BREED_CANCEL_REQUEST, arg: new SimpleObject<string?>(step.GetBreedingRoomID())));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (UIData is not { } data || !IsWaiting)
        {
            return;
        }

        BreedingState state = BreedingHelper.GetState(data.breedingRoomID);
        if (state == BreedingState.NULL)
        {
            Refresh(BreedingEntranceUIDTOConverter.UpdateData(data.breedingRoomID, data.from, null));
        }
        else if (state != shownState)
        {
            Refresh();
        }
    }

    /// <remarks>Who has both parents need not ask anybody.</remarks>
    protected override void Refresh()
    {
        shownState = BreedingHelper.GetState(step.GetBreedingRoomID());
        SocialParent.Init(step, step.Current.GetParent(0).BreedId);
        SocialParent.UpdateState(UIData!.state);
        GuestNote.SceneObject.Active = BreedingHelper.IsUnlocked(step.Current.GetTarget().BreedId);
        bool isOwn = !IsWaiting && SocialParent.HasShark();
        OwnedMark.Set("HasParent", isOwn);
        GuestNote.SetLocalization(isOwn ? "SOCIAL_BREED_OWN" : "SOCIAL_BREED_GUEST");
        base.Refresh();
        CancelButton.SceneObject.Active = SocialParent.waitHelpCooldownTimeBar.SceneObject.Active = shownState == BreedingState.WAITING_HELP;
        goButton.SceneObject.Active = IsWaiting ? IsLent : step.Current.AreParentsAvailable;
        goButton.Disabled &= !IsLent;
    }

    protected override void OnCostButtonClicked()
    {
        if (IsLent)
        {
            BreedingRoomPages.OpenWheel(step.GetBreedingRoomID());
        }
        else
        {
            base.OnCostButtonClicked();
        }
    }
}
