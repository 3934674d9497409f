/*
 * Lets the player leaf through the possible pairs of a room and start breeding one. SetArg or a
 * message brings a BreedingEntranceUIDTO, from which one Refresh builds a new PrepareStep; the
 * step holds the candidates and the index of the one on show. The other Refresh draws the page
 * from the step and ends with ShowWay, which decides what the player may press. StartBreeding runs
 * the action for the current pair and, if it succeeds, gives way to the wheel.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The choice of what to breed: the child that would come, its parents and its odds.</summary>
public sealed class BreedingEntrancePanel : PopupUIPanel
{
    /// <summary>
    /// Holds what SetArg was given. Its origin decides whether closing releases the camera and
    /// whether the first pair is marked, and it goes into the starting action.
    /// </summary>
    private BreedingEntranceUIDTO? UIData;
    private PrepareStep step = null!;
    /// <summary>
    /// Tells CloseSelf that the wheel follows. The camera then stays where it is, and the wheel's
    /// own CloseSelf releases it.
    /// </summary>
    private bool opensWheel;

    public PageShark Child { get; set; } = null!;

    public ITextWidget ChildName { get; set; } = null!;

    public StarRow Stars { get; set; } = null!;

    public ITextWidget PageNumber { get; set; } = null!;

    public SceneObject Previous { get; set; } = null!;

    public SceneObject Next { get; set; } = null!;

    /// <summary>What shows with a pair, and what without one.</summary>
    public SceneObject recipeGroup { get; set; } = null!;

    public SceneObject noRecipeGroup { get; set; } = null!;

    public List<ParentView> sharkParents { get; } = [];

    public WaterBar Possibility { get; set; } = null!;

    public ITextWidget Facts { get; set; } = null!;

    public ITextWidget lockedHintText { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    /// <summary>Leads to the page of the child's species.</summary>
    public PressWidget infoButton { get; set; } = null!;

    /// <summary>Marks the pair that the room suggests first.</summary>
    public SceneObject recommendMark { get; set; } = null!;

    /// <summary>Asks others for the missing parent; only the page of the room for borrowed sharks has it.</summary>
    public SharkCardSocialParent? socialParent { get; set; }

    /// <summary>
    /// Null when the room has no pair to offer, so it may be used only where step.Current has been
    /// checked, as Refresh does before it draws.
    /// </summary>
    private BreedingCandidate Current => step.Current!;

    private bool IsUnlocked => BreedFacade.IsUnlocked(DataManager.GameConfigCollection, DataManager.PlayerData!, Current.Recipe.Child);

    /// <summary>Takes a <see cref="BreedingEntranceUIDTO"/>, or just the room.</summary>
    public override void SetArg(object? argObj)
    {
        // Brings the accepted forms to one type. A SimpleObject with a null room matches none of
        // the patterns and throws like any unknown argument.
        UIData = argObj switch
        {
            BreedingEntranceUIDTO data => data,
            SimpleObject<BreedingEntranceUIDTO> holder => holder.val,
            SimpleObject<string?> { val: { } room } => new BreedingEntranceUIDTO(room),
            string room => new BreedingEntranceUIDTO(room),
            _ => throw new ArgumentException($"The choice of a pair got {argObj ?? "nothing"}", nameof(argObj)),
        };
        Refresh(UIData);
    }

    public override void OnMessage(IMessage message)
    {
        // Only the type of the body counts here, not the name of the message.
        if (message.Body is BreedingEntranceUIDTO data)
        {
            Refresh(data);
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Only a page opened from the house has the camera to give back, and not when the wheel
        // takes over.
        if (IsValid && !opensWheel && UIData?.from == BreedingEntranceUIDTO.House)
        {
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }

        base.CloseSelf(animType);
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BREED_RENTER);
        base.OnCreated();
        Previous.GetScript<PressWidget>().AddButtonClickEvent(() => Switch(-1));
        Next.GetScript<PressWidget>().AddButtonClickEvent(() => Switch(1));
        goButton.AddButtonClickEvent(StartBreeding);
        // A refused press has two possible reasons: with the species unlocked a parent is missing,
        // otherwise the species itself is still locked. The lock is asked at the moment of the
        // press, so the hint fits the pair on show.
        goButton.Refused += () => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(
            IsUnlocked ? "SHARK_RECIPE_NOSHARK" : "BREEDING_CHOOSE_SHARK_HINT"));
        infoButton.AddButtonClickEvent(() => SharkInfo.Open(PageManager!, Current.Recipe.Child));
        facade.SendMessageCommand(NotiConst.BREED_ENTER);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Counterpart of the BREED_ENTER sent in OnCreated; it goes out however the page came to
        // its end.
        facade.SendMessageCommand(NotiConst.BREED_EXIST);
    }

    private void Refresh(BreedingEntranceUIDTO data)
    {
        step = new PrepareStep(data.breedingRoomID, data.defaultParentsBreedIDs);
        // Exactly one of the two groups shows. Without a pair the drawing below is skipped,
        // because it reads Current.
        recipeGroup.Active = step.Current is not null;
        noRecipeGroup.Active = step.Current is null;
        if (step.Current is not null)
        {
            Refresh();
        }
    }

    private void Switch(int by)
    {
        // Stops at both ends instead of going round: with three pairs, a step on from index 2
        // stays at 2. It needs at least one pair, since Math.Clamp throws when the upper bound is
        // -1.
        step.CurrentIndex = Math.Clamp(step.CurrentIndex + by, 0, step.Candidates.Count - 1);
        AudioManager?.Play(by < 0 ? "ZOLTUIScrollLeftButtonOs" : "ZOLTUIScrollRightButtonOs");
        Refresh();
    }

    private void Refresh()
    {
        Breed child = Current.GetTarget();
        Child.Show(child, isBaby: false);
        ChildName.SetLocalization(LocalizeKeyEncoder.BreedName(child));
        GlobalAssetbundleReference.GetInstance().SharkStars.Get(child).ShowIn(Stars);
        Previous.Active = step.CurrentIndex > 0;
        Next.Active = step.CurrentIndex < step.Candidates.Count - 1;
        // Counts from one for the reader, so index 0 of three pairs reads "1 / 3"; a single pair
        // gets no number.
        PageNumber.SetRawText(step.Candidates.Count > 1 ? $"{step.CurrentIndex + 1} / {step.Candidates.Count}" : "");
        for (int i = 0; i < sharkParents.Count; i++)
        {
            sharkParents[i].Init(step, Current.GetParent(i));
        }

        // These odds already contain the bonus of the building, so it is taken off for the plain
        // part. Odds of 60 with a bonus of 10 fill the bar to 0.5, with 0.6 ahead, and the text
        // gets 50 and 10.
        int odds = BreedingHelper.ComputeTargetPossibility(step.RoomId, Current.Recipe);
        int bonus = BreedingHelper.ComputeTargetBonusPossibilityByBuilding(step.RoomId);
        (Possibility.Level, Possibility.Ahead) = ((odds - bonus) / 100f, odds / 100f);
        Possibility.Text = LumentaLocalization.TryGet(bonus > 0 ? "BREEDING_ODDS_BONUS" : "BREEDING_ODDS", ("NUM", odds - bonus), ("BONUS", bonus));
        // The mark relies on the order of the candidates, where index 0 is the suggested one. With
        // a single pair there is nothing to prefer, so it stays hidden.
        recommendMark.Active = step.CurrentIndex == 0 && UIData!.from == BreedingEntranceUIDTO.House && step.Candidates.Count > 1;
        Facts.SetRawText(LumentaLocalization.TryGet(
            "BREEDING_FACTS",
            ("TIME", TimeManager.GetTimeStr(child.BreedTimeS)),
            ("PRICE", ItemIcons.Price(BreedingActionHelper.GetBreedingCost(
                ItemService.CreateItemActionContext(), step.RoomId, child, BreedingHelper.ComputeDiscount(child.BreedId))))));
        // Comes with each redraw, because the lock and the missing parents differ from pair to
        // pair.
        ShowWay(child);
    }

    /// <summary>What the player can do now: breed, ask for a parent, or unlock the species first.</summary>
    private void ShowWay(Breed child)
    {
        bool isUnlocked = IsUnlocked;
        bool isMissing = !Current.AreParentsAvailable;
        Possibility.SceneObject.Active = isUnlocked;
        Facts.SceneObject.Active = isUnlocked;
        lockedHintText.SceneObject.Active = !isUnlocked;
        lockedHintText.SetRawText(string.Join('\n', BreedUnlockFilter.SelectBreeding(child.BreedId).Select(static (hint, i) => $"{i + 1}. {hint}")));
        // Borrowing needs an unlocked species, a page that has the social view, and a parent that
        // can be borrowed. The social view then takes the place of the go button, so the two never
        // show together.
        bool canBorrow = isUnlocked && socialParent is not null && Current.BreedToBorrow is not null;
        // On a page without the social view the assignment is skipped; canBorrow is false there,
        // and the go button shows.
        socialParent?.SceneObject.Active = canBorrow;
        goButton.SceneObject.Active = !canBorrow;
        // A disabled button still answers a press, with the hint from its Refused handler. While
        // borrowing is offered the button is hidden, and this value has no visible effect.
        goButton.Disabled = !isUnlocked || isMissing;
        if (canBorrow)
        {
            socialParent!.Init(step, TrackingAggregate.Instance?.GetTrackerBranchName(TrackingAggregate.BreedingStart));
        }
    }

    private void StartBreeding()
    {
        // The action comes first: if it fails, the page stays open with its pair, and neither the
        // wheel nor BREED_START follows.
        if (GameActionManager!.TryRunAction(step.StartWith(UIData!.from)))
        {
            // Must be set before CloseSelf, which reads it to decide about the camera.
            opensWheel = true;
            CloseSelf();
            PageManager?.PopUpPage(PageEnum.BREED_CIRCLE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(step.RoomId), single: true);
            facade.SendMessageCommand(NotiConst.BREED_START);
        }
    }
}
