using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The choice of what to breed: the child that would come, its parents and its odds.</summary>
public abstract class BreedingEntranceBasePanel : PopupUIPanel
{
    private const string IsShowed = "IsShowed";

    private SharkStageBg? waters;
    private bool needRefresh;

    /// <summary>Shows the child of one pair at a time.</summary>
    public ThreeDSharkListController childList { get; set; } = null!;

    public Template ChildItem { get; set; } = null!;

    /// <summary>Shows the waters of its family behind the child.</summary>
    public ScenePicture Backdrop { get; set; } = null!;

    /// <summary>The open water, where the child can be touched.</summary>
    public ClickArea Water { get; set; } = null!;

    public BreedingEntrancePossibility possibility { get; set; } = null!;

    public PressWidget recipeButton { get; set; } = null!;

    /// <summary>Leads to the page of the child's species.</summary>
    public PressWidget infoButton { get; set; } = null!;

    public ITextWidget lockedHintText { get; set; } = null!;

    /// <summary>Marks the pair that the room suggests first.</summary>
    public Animator recommendAnim { get; set; } = null!;

    public Animator breedableAnim { get; set; } = null!;

    public List<Animator> unbreedableAnims { get; } = [];

    /// <summary>What shows with a pair, and what without one.</summary>
    public SceneObject recipeGroup { get; set; } = null!;

    public SceneObject noRecipeGroup { get; set; } = null!;

    /// <summary>What shows with a locked child, and what with any other.</summary>
    public SceneObject lockGroup { get; set; } = null!;

    public SceneObject unlockGroup { get; set; } = null!;

    public List<ParentView> sharkParents { get; } = [];

    [NotAuthored]
    public PrepareStep step { get; private set; } = null!;

    protected BreedingEntranceUIDTO? UIData { get; private set; }

    protected bool fromBuilding => UIData?.from == BreedingEntranceUIDTO.House;

    /// <summary>The first parent may be borrowed.</summary>
    protected virtual bool ForSocial => false;

    /// <summary>Nothing that the player lacks keeps the pair from breeding.</summary>
    protected virtual bool IsBreedable => step.Current.AreParentsAvailable;

    /// <summary>Takes a <see cref="BreedingEntranceUIDTO"/>.</summary>
    public override void SetArg(object? argObj) => Refresh(Need<BreedingEntranceUIDTO>(argObj));

    /// <remarks>The info button of a species needs no listener here.</remarks>
    public override void OnMessage(IMessage message)
    {
        switch (message.Name, message.Body)
        {
            case (NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, FishData fish):
                SharkInfoPanelCustomizer page = new();
                SharkInfo.Open(PageManager!, DataManager.Fishes!.Get(fish.Id) is null ? page.Display(fish.BreedId) : page.Display(fish));
                break;
            case (NotiConst.BREED_RENTER, BreedingEntranceUIDTO data):
                Refresh(data);
                break;
            case (NotiConst.BREED_GIVEUP, _):
                needRefresh = true;
                break;
        }
    }

    /// <summary>A player who came from the room returns to the village; anybody else to the page below.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && fromBuilding)
        {
            PageManager?.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
        else
        {
            base.CloseSelf(animType);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, NotiConst.BREED_GIVEUP, NotiConst.BREED_RENTER]);
        base.OnCreated();
        childList.itemPrefab = ChildItem;
        Water.Clicked += childList.Touch;
        recipeButton.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.SHOW_HINT, "Comming Soon!"));
        infoButton.AddButtonClickEvent(() => SharkInfo.Open(PageManager!, step.Current.GetTarget().BreedId));
    }

    protected override void OnUpdate()
    {
        // Below the wheel the waters keep their last picture, which costs nothing.
        waters?.Camera.Enabled = PageManager?.GetCurrentPopupPage(PopUpLayer.NORMAL) == Page?.type;
        if (needRefresh && step.HasCandidate)
        {
            needRefresh = false;
            if (!ReplaceLostPair())
            {
                Refresh();
            }
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        facade.SendMessageCommand(NotiConst.BREED_EXIST);
    }

    protected void Refresh(BreedingEntranceUIDTO data)
    {
        (UIData, step) = (data, new PrepareStep(data.breedingRoomID));
        step.Init(ForSocial, data.defaultParentsBreedIDs);
        (recipeGroup.Active, noRecipeGroup.Active) = (step.HasCandidate, !step.HasCandidate);
        if (step.HasCandidate)
        {
            childList.Init(step.GetBreedingCandidates().GetDisplayableTargets(), 0, OnTargetPageChanged);
            Refresh();
        }
    }

    /// <summary>Shows the pairs that the room suggests, when the event that let the present one breed is over.</summary>
    /// <returns>False when the present one stays.</returns>
    protected bool ReplaceLostPair()
    {
        if (step.HasRecipe)
        {
            return false;
        }

        Refresh(UIData!);
        return true;
    }

    /// <summary>Shows the current pair.</summary>
    protected virtual void Refresh()
    {
        Breed child = step.Current.GetTarget();
        bool isUnlocked = BreedingHelper.IsUnlocked(child.BreedId);
        waters ??= Backdrop.Open().GetScript<SharkStageBg>()!;
        waters.Refresh(child.BreedId);
        recommendAnim.Set(IsShowed, step.IsRecommended && fromBuilding && UIData!.state == BreedingEntranceUIDTO.State.Choosing);
        breedableAnim.Set(IsShowed, isUnlocked && IsBreedable);
        unbreedableAnims.ForEach(marker => marker.Set(IsShowed, isUnlocked && !IsBreedable));
        (unlockGroup.Active, lockGroup.Active) = (isUnlocked, !isUnlocked);
        lockedHintText.SetRawText(string.Join('\n', BreedUnlockFilter.SelectBreeding(child.BreedId).Select(static (hint, i) => $"{i + 1}. {hint}")));
        possibility.Init(step.GetBreedingRoomID(), step.Current.ParentBreedIds, step.GetBreedingEventID(step.Current.ParentBreedIds));
    }

    private void OnTargetPageChanged(int page)
    {
        step.GetBreedingCandidates().Switch(page);
        Refresh();
    }
}
