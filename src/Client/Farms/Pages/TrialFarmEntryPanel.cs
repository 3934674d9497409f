/*
 * Shows one land with its working sharks, its hourly food, the waiting harvest and the button to
 * the next level. SetArg leads to Init, which unlocks and marks the land, puts its sharks into the
 * wander data and then draws the numbers. After that, a timer and the messages call Refresh, while
 * the sharks are chosen again only for another land, a food rush or a new level. The wander data
 * is shared: ShowSharks writes it and Refresh reads its shark count and state, so ShowSharks has
 * to come first.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.FamilyFarm;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>A land that was won: the player's sharks at work on it, what they bring, and the way deeper.</summary>
public sealed class TrialFarmEntryPanel : PopupUIPanel
{
    /// <summary>
    /// The waiting harvest depends on the server's time, so it has to be read again even when no
    /// message arrives.
    /// </summary>
    private const float RefreshSeconds = 0.5f;
    private const int MostSharks = 5;

    /// <summary>
    /// Empty until Init has run; Refresh does nothing while it is.
    /// </summary>
    private string sectionID = "";

    public ITextWidget nameView { get; set; } = null!;

    public TrialFarmlandLevelStateView levelStateView { get; set; } = null!;

    public TrialFarmWanderShow produceShow { get; set; } = null!;

    public TrialFarmSharkWanderSceneConfig sharkWanderSceneConfig { get; set; } = null!;

    public TrialFarmFoodRushViewController foodRushViewController { get; set; } = null!;

    /// <summary>What the land's farmers and its family bring in an hour.</summary>
    public ITextWidget produceSpeedView { get; set; } = null!;

    /// <summary>What the land has made and the player has not taken yet.</summary>
    public Button harvest { get; set; } = null!;

    /// <summary>Leads to the land's next level.</summary>
    public Button unlockLevel { get; set; } = null!;

    /// <summary>Leads to the species that work here.</summary>
    public PressWidget openFamilyFarm { get; set; } = null!;

    public Counter food { get; set; } = null!;

    /// <summary>Invites the player while nobody works here.</summary>
    public SceneObject unexploreGroup { get; set; } = null!;

    private static TrialFarmProxy Farm => DataManager.TrialFarm!;

    private string AreaID => FarmLand.AreaOf(sectionID);

    public override void SetArg(object? argObj) => Init(((TrialFarmEntryParam)argObj!).SectionId);

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.TRIAL_FARM_TRY_CREATE_FOOD_RUSH)
        {
            // The message only asks for a food rush. It is created when this land is among the
            // available ones, and the page is not redrawn for the request.
            if (Farm.GetAvailableFoodRushLands().Contains(sectionID))
            {
                facade.GetManager<TrialFarmFoodRushManager>(ManagerName.FoodRush)?.CreateFoodRush(sectionID);
            }

            return;
        }

        // Follows the camera to another land. When the focus is on the land already shown, Init is
        // skipped and only the Refresh at the end runs.
        if (message.Name == NotiConst.TRIAL_FOCUS_CAMERA_FINISH && message.Body is TrialWorldFocusData focus && focus.SectionId != sectionID)
        {
            // Only won lands open this page; whoever opened another one closes it.
            Init(focus.SectionId);
        }

        // The start of a food rush counts whatever its body holds, but a new level only when the
        // body names this land.
        if (message.Name == NotiConst.TRIAL_FARM_START_FOOD_RUSH
            || (message.Name == NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL && message.Body as string == sectionID))
        {
            foodRushViewController.Init(sectionID);
            ShowSharks();
            if (message.Name == NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL && sharkWanderSceneConfig.CurrentView is { } scene)
            {
                // ShowSharks only rewrites the data, so a scene that is already running must be
                // told to read it again.
                scene.RefreshWanderData();
            }
        }

        Refresh();
    }

    /// <summary>Shows a land.</summary>
    public void Init(string section)
    {
        // Set first, because AreaID, OpenLand and ShowSharks all read it.
        sectionID = section;
        // Comes before the drawing steps, so that they already see the land as unlocked.
        OpenLand();
        nameView.SetRawText(FarmLand.NameOf(section));
        levelStateView.Init(section);
        ShowSharks();
        produceShow.Open();
        foodRushViewController.Init(section);
        Refresh();
    }

    /// <summary>Leads to the choice of those who go deeper.</summary>
    public void UnlockLevel() => PageManager?.PopUpPage(
        PageEnum.TRIAL_EDIT_FARMER, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string>(sectionID), single: true);

    protected override void OnCreated()
    {
        // OnMessage has no branch of its own for the level progress message; it simply falls
        // through to Refresh.
        MessageList.AddRange([NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL, NotiConst.TRIAL_FARM_START_FOOD_RUSH, NotiConst.TRIAL_FARM_LEVEL_PROGRESS_UPDATE,
            NotiConst.TRIAL_FARM_TRY_CREATE_FOOD_RUSH, NotiConst.TRIAL_FOCUS_CAMERA_FINISH]);
        base.OnCreated();
        unlockLevel.AddButtonClickEvent(UnlockLevel);
        harvest.AddButtonClickEvent(Harvest);
        openFamilyFarm.AddButtonClickEvent(() => PageManager?.PopUpPage(PageEnum.FAMILYFARM_LIST, PageAnimationType.SHOW_FROM_RIGHT, single: true));
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(Refresh), 0, Refresh, RefreshSeconds);
    }

    /// <summary>A section that is won gives its land, and the family's area there is no longer new.</summary>
    private void OpenLand()
    {
        // The result of the action is not looked at. The next condition asks the farm again, so a
        // land that stayed locked is not marked as viewed and shows no landmark.
        if (!Farm.IsLandUnlocked(sectionID))
        {
            GameActionManager!.TryRunAction(new UnlockTrialFarm { section_id = sectionID });
        }

        if (Farm.IsLandUnlocked(sectionID) && !Farm.IsLandViewed(sectionID))
        {
            GameActionManager!.TryRunAction(new ViewTrialFarm { section_id = sectionID });

            // The home waters have always been the player's, and have no land mark to show.
            if (DataManager.GameConfigCollection.GetTrialConfig().GetSection(sectionID)!.is_battle_mode)
            {
                PageManager?.PopUpPage(PopUpLayer.NORMAL_HIGH, PageEnum.TRIAL_LANDMARK_UNLOCK, PageAnimationType.SHOW_WITHOUT_ANIM, sectionID, single: true);
            }
        }

        // The family's area has a viewed mark of its own, apart from that of the land.
        if (DataManager.FamilyFarm!.IsLandUnlocked(AreaID) && !DataManager.FamilyFarm.IsAreaViewed(AreaID))
        {
            GameActionManager!.TryRunAction(new ViewFamilyFarmAction { area_id = AreaID });
        }
    }

    /// <summary>Those who went down work in front; sharks of the land's family join them.</summary>
    private void ShowSharks()
    {
        // This object belongs to the scene configuration and is changed in place. A land at level
        // 0 is entered as level 1.
        TrialFarmWanderSceneData data = sharkWanderSceneConfig.CurrentWanderData;
        (data.SectionId, data.Level) = (sectionID, Math.Max(1, Farm.GetLandLevel(sectionID)));
        // OfType drops the IDs for which no shark is found, so a missing one leaves no gap.
        IEnumerable<string> farmers = Farm.GetAssignedFishes(sectionID).Select(DataManager.Fishes!.Get).OfType<FishData>().Select(static fish => fish.BreedId);
        // The family joins only while its area produces, and only with breeds the player owns.
        IEnumerable<string> family = DataManager.FamilyFarm!.IsAreaProducing(AreaID)
            ? DataManager.FamilyFarm.GetBreedsInArea(AreaID).Where(DataManager.Fishes.OwnsBreed)
            : [];
        data.Sharks.Clear();
        // Farmers come first, so they win the places. Farmers A, A, B and family B, C, D, E, F
        // give A, B, C, D, E: each breed stands once and F is beyond the limit of five.
        data.Sharks.AddRange(farmers.Concat(family).Distinct().Take(MostSharks).Select(static breed => new TrialFarmWanderSceneSharkData(breed)));
    }

    private void Refresh()
    {
        // The timer and messages can call this when the page is no longer valid or has no land
        // yet.
        if (!IsValid || sectionID.Length == 0)
        {
            return;
        }

        bool isProducing = Farm.IslandProducing(sectionID);
        long speed = isProducing ? Farm.GetProduceSpeed(sectionID, Farm.GetLandLevel(sectionID)) : 0;
        // The family's share is added on its own condition, so the total can be above zero while
        // the land itself is idle.
        speed += DataManager.FamilyFarm!.IsAreaProducing(AreaID) ? DataManager.FamilyFarm.GetProduceSpeed(AreaID) : 0;
        produceSpeedView.SetRawText($"{Amounts.Write(speed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}");
        // Counts the sharks in the scene, not the assigned farmers, so family members alone also
        // hide the invitation.
        unexploreGroup.Active = sharkWanderSceneConfig.CurrentWanderData.Sharks.Count == 0;
        unlockLevel.SetLocalization(isProducing ? "HUNT_BUTTON_DEEPER" : "HUNT_START_BUTTON");
        // Hidden at the deepest level: level 4 of 5 shows it, 5 of 5 does not.
        unlockLevel.SceneObject.Active = Farm.IsLandUnlocked(sectionID) && Farm.GetLandLevel(sectionID) < Farm.GetLevelAmount(sectionID);
        // Going deeper has to wait while the sharks in the scene are diving or hunting.
        unlockLevel.Disabled = sharkWanderSceneConfig.CurrentWanderData.State is TrialFarmSharkWanderView.eState.DIVING
            or TrialFarmSharkWanderView.eState.BOOST;
        long waiting = isProducing ? TrialFarmHarvest.GetProduct(DataManager.PlayerData!, sectionID, TimeManager!.ServerTime).Amount : 0;
        harvest.Disabled = waiting < 1;
        harvest.Detail = $"[food]{Amounts.Write(waiting)}";
        food.Value = ProduceManager!.GetFoodAmount(ItemTypeConfig.CurrencyFood);
        levelStateView.Refresh();
    }

    private void Harvest()
    {
        // Read before the action runs, because the action takes the harvest and the flying
        // currency still needs the amount.
        Item product = TrialFarmHarvest.GetProduct(DataManager.PlayerData!, sectionID, TimeManager!.ServerTime);
        if (IsValid && product.Amount > 0 && GameActionManager!.TryRunAction(new HarvestTrialFarm { sectionId = sectionID }))
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
                [product], harvest.Placement.ScreenMiddle, transFlyTarget: food.SceneObject));
            // Shows the emptied harvest at once instead of at the next tick of the timer.
            Refresh();
        }
    }
}
