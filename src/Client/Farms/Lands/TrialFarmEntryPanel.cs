/*
 * Shows one land at a time, the one held in sectionID, and changes to another when the camera has
 * come to it. SetArg and the focus message both lead to Init, which opens the land through game
 * actions, sets name and backgrounds, and calls Refresh. Refresh first writes section, level and
 * sharks into the wander data shared with the scene, then lets each smaller view load the same
 * section. A timer keeps the food counter current apart from all this.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>A land that was won: the player's sharks at work on it, what its family and its divers bring, and the way deeper.</summary>
public sealed class TrialFarmEntryPanel : PopupUIPanel
{
    private const float RefreshSeconds = 0.5f;

    private string sectionID = "";

    public ITextWidget nameView { get; set; } = null!;

    public TrialFarmProduceDefaultSpeedView defaultSpeedView { get; set; } = null!;

    public TrialFarmlandLockView lockView { get; set; } = null!;

    public TrialFarmlandLevelStateView levelStateView { get; set; } = null!;

    public TrialFarmWanderShow produceShow { get; set; } = null!;

    public TrialFarmSharkWanderSceneConfig sharkWanderSceneConfig { get; set; } = null!;

    public TrialFarmFoodRushViewController foodRushViewController { get; set; } = null!;

    /// <summary>Leads to the land's next level.</summary>
    public Button unlockLevel { get; set; } = null!;

    /// <summary>Leads to the species that work here.</summary>
    public PressWidget openFamilyFarm { get; set; } = null!;

    public Counter food { get; set; } = null!;

    /// <summary>Covers the living scene while nobody works here.</summary>
    public SceneObject unexploreGroup { get; set; } = null!;

    /// <summary>Show the land's island meanwhile.</summary>
    public IconView[] backgrounds { get; set; } = [];

    private static TrialFarmProxy Farm => DataManager.TrialFarm!;

    public override void SetArg(object? argObj) => Init(Need<TrialFarmEntryParam>(argObj).SectionId);

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            // The land already on show is skipped, so a camera that returns to it does not open
            // and redraw it again.
            case NotiConst.TRIAL_FOCUS_CAMERA_FINISH when message.Body is TrialWorldFocusData focus && focus.SectionId != sectionID && IsValid:
                Init(focus.SectionId);
                break;
            case NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL when message.Body as string == sectionID:
                // Refresh writes the new level into the wander data, so it must run before the
                // scene's view is told to refresh from there. Name and backgrounds belong to the
                // section and can stay.
                Refresh();
                sharkWanderSceneConfig.CurrentView?.RefreshWanderData();
                break;
            case NotiConst.TRIAL_FARM_START_FOOD_RUSH:
                foodRushViewController.Init(sectionID);
                break;
        }
    }

    /// <summary>Shows a land.</summary>
    public void Init(string section)
    {
        sectionID = section;
        // Comes before Refresh, since unlocking can change the land's state that Refresh goes on
        // to show.
        OpenLand();
        nameView.SetRawText(FarmLand.NameOf(section));
        string picture = TrialManager.TrialBattleConfiguration.GetSectionConfig(section)?.UIEntrySprite ?? "";
        Array.ForEach(backgrounds, background => background.Icon = picture);
        Refresh();
        produceShow.Open();
    }

    /// <summary>Leads to the choice of those who go deeper.</summary>
    public void UnlockLevel() => PageManager?.PopUpPage(
        PageEnum.TRIAL_EDIT_FARMER, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string>(sectionID), single: true);

    public void OpenFamilyFarm() => PageManager?.PopUpPage(PageEnum.FAMILYFARM_LIST, PageAnimationType.SHOW_FROM_RIGHT, single: true);

    /// <summary>The globe behind it is there at once.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL) => base.CloseSelf(PageAnimationType.NULL);

    protected override void OnCreated()
    {
        // The names are added before base.OnCreated runs, an order that the other listening views
        // here keep too.
        MessageList.AddRange([NotiConst.TRIAL_FOCUS_CAMERA_FINISH, NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL, NotiConst.TRIAL_FARM_START_FOOD_RUSH]);
        base.OnCreated();
        unlockLevel.AddButtonClickEvent(UnlockLevel);
        openFamilyFarm.AddButtonClickEvent(OpenFamilyFarm);
    }

    protected override void OnStart()
    {
        base.OnStart();
        facade.SendMessageCommand(NotiConst.TRIAL_SET_TOGGLE_BAR_STYLE, TrialEventToggleBar.UIStyle.Farm);
        food.Shorten = static amount => Amounts.ShortFrom(Amounts.LongestNumber, amount);
        food.Show(ProduceManager.GetFoodAmount(ItemTypeConfig.CurrencyFood));
        // The first call comes without delay, the next ones every half second.
        StartTimer(nameof(ShowFood), 0, ShowFood, RefreshSeconds);
    }

    /// <summary>A section that is won gives its land.</summary>
    private void OpenLand()
    {
        if (!Farm.IsLandUnlocked(sectionID))
        {
            GameActionManager.TryRunAction(new UnlockTrialFarm { section_id = sectionID });
        }

        // Asks for the lock again instead of using the first answer: a land unlocked a moment ago
        // is marked as viewed in the same call, while one whose unlocking failed is left alone.
        // Lands already viewed cause no further action.
        if (Farm.IsLandUnlocked(sectionID) && !Farm.IsLandViewed(sectionID))
        {
            GameActionManager.TryRunAction(new ViewTrialFarm { section_id = sectionID });
        }
    }

    private void Refresh()
    {
        // Must come first, because the cover below counts the sharks that this puts into the
        // wander data. With no producing family member and no assigned diver the count is 0, and
        // the cover shows.
        ShowSharks();
        defaultSpeedView.Init(sectionID);
        lockView.Init(sectionID);
        levelStateView.Init(sectionID);
        unexploreGroup.Active = sharkWanderSceneConfig.CurrentWanderData.Sharks.Count == 0;
        unlockLevel.SetLocalization(Farm.IslandExplored(sectionID) ? "HUNT_BUTTON_DEEPER" : "HUNT_START_BUTTON");
        foodRushViewController.Init(sectionID);
    }

    /// <summary>The family swims here, and with it those who have dived: a dive or a rush must have somebody to show.</summary>
    private void ShowSharks()
    {
        string area = FarmLand.AreaOf(sectionID);
        // This object is shared with the scene and is changed in place, not replaced. Its level is
        // never below 1: a land where nobody has dived has level 0 and is shown as level 1.
        TrialFarmWanderSceneData data = sharkWanderSceneConfig.CurrentWanderData;
        (data.SectionId, data.Level) = (sectionID, Math.Max(1, Farm.GetLandLevel(sectionID)));
        // OfType drops the ids for which no fish is found, so only breeds of known fish remain.
        IEnumerable<string> farmers = Farm.GetAssignedFishes(sectionID).Select(DataManager.Fishes!.Get).OfType<FishData>().Select(static fish => fish.BreedId);
        // The family counts only while its area produces, and then only with the breeds that the
        // player owns.
        IEnumerable<string> family = DataManager.FamilyFarm!.IsAreaProducing(area)
            ? DataManager.FamilyFarm.GetBreedsInArea(area).Where(DataManager.Fishes.OwnsBreed)
            : [];
        data.Sharks.Clear();
        // Union keeps the family in front and drops repeated breeds: a family of A and B with
        // divers B, C and C gives A, B, C, one shark for each breed.
        data.Sharks.AddRange(family.Union(farmers).Select(static breed => new TrialFarmWanderSceneSharkData(breed)));
    }

    private void ShowFood()
    {
        if (IsValid)
        {
            food.Value = ProduceManager.GetFoodAmount(ItemTypeConfig.CurrencyFood);
        }
    }
}
