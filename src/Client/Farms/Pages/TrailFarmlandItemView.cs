/*
 * Fills one row of the land list from a section ID and handles its three buttons. SetData stores
 * the ID and draws the whole row; the click handlers, registered once in OnCreated, read the
 * stored ID at the time of the click, so they act on the land shown last. Two sources are
 * combined: the family farm is asked by area, the trial farm by section. Nothing here listens for
 * messages, so after a claim the row calls SetData on itself to show the new state.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

public sealed class TrailFarmlandItemView : UIListItemView<string>
{
    private string sectionID = "";

    public ITextWidget nameView { get; set; } = null!;

    public ITextWidget produceSpeedView { get; set; } = null!;

    public ITextWidget sharkCollectionView { get; set; } = null!;

    public ITextWidget lockText { get; set; } = null!;

    /// <summary>Faces of the land's family.</summary>
    public IconView[] faces { get; set; } = [];

    /// <summary>Turns the globe to the land.</summary>
    public Button checkButton { get; set; } = null!;

    /// <summary>Takes the reward for a complete family; stands in the other button's place until then.</summary>
    public PressWidget Reward { get; set; } = null!;

    /// <summary>Tells what a complete family brings.</summary>
    public PressWidget infoButton { get; set; } = null!;

    /// <summary>Shines while that reward waits.</summary>
    public SceneObject Shine { get; set; } = null!;

    /// <summary>
    /// Worked out at each read instead of being stored, so it follows sectionID when the row is
    /// given another land.
    /// </summary>
    private int FamilyID => DataManager.FamilyFarm!.GetFamilyID(FarmLand.AreaOf(sectionID));

    public override void SetData(string item)
    {
        sectionID = item;
        string area = FarmLand.AreaOf(item);
        FamilyFarmProxy family = DataManager.FamilyFarm!;
        TrialFarmProxy lands = DataManager.TrialFarm!;
        List<string> breeds = family.GetBreedsInArea(area);
        // Either unlock is enough: a section counts as open when its area is unlocked in the
        // family farm, even if the section itself is not.
        bool isOpen = family.IsLandUnlocked(area) || lands.IsLandUnlocked(item);
        bool isNext = TrialManager?.GetNextLevel()?.Section == item;
        // Each source adds its speed only while it produces. An area that makes 300 beside an idle
        // land gives 300 + 0.
        long speed = (family.IsAreaProducing(area) ? family.GetProduceSpeed(area) : 0)
            + (lands.IslandProducing(item) ? lands.GetProduceSpeed(item, lands.GetLandLevel(item)) : 0);
        nameView.SetRawText(FarmLand.NameOf(item));
        produceSpeedView.SetRawText(isOpen ? $"{Amounts.Write(speed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}" : "");
        sharkCollectionView.SetRawText($"{breeds.Count(DataManager.Fishes!.OwnsBreed)}/{breeds.Count}");
        lockText.SetRawText(isOpen ? "" : LumentaLocalization.TryGet(isNext ? "FARM_FIGHT_NEXT" : "FARM_LAND_CLOSED"));
        // The loop runs over the face widgets, not the breeds. With five faces and three breeds,
        // the last two are hidden; breeds beyond the last face get no picture but still count in
        // the text above.
        for (int i = 0; i < faces.Length; i++)
        {
            faces[i].SceneObject.Active = i < breeds.Count;
            if (i < breeds.Count && DataManager.Breeds.Find<Breed>(breeds[i]) is { } breed)
            {
                // Breeds the player does not own show their print instead of their picture.
                faces[i].Icon = DataManager.Fishes.OwnsBreed(breeds[i]) ? SharkPictures.Of(breed) : SharkPictures.PrintOf(breed);
            }
        }

        // Stricter than isOpen: the area itself must be unlocked, an open section alone does not
        // offer the reward.
        bool hasReward = family.IsLandUnlocked(area) && family.HasFamilyReward(area);
        Reward.SceneObject.Active = Shine.Active = hasReward;
        // Gives way to the reward button, so the two are not shown together. A closed land keeps
        // this button only if it is the next to fight, and then with the duel icon.
        checkButton.SceneObject.Active = (isOpen || isNext) && !hasReward;
        (checkButton.Skin, checkButton.Icon) = isOpen ? (Skin.Lagoon, "sign-next") : (Skin.Coral, "duel");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        checkButton.AddButtonClickEvent(GoToFarmLand);
        Reward.AddButtonClickEvent(ClaimReward);
        infoButton.AddButtonClickEvent(() => PageManager?.PopUpPage(
            PageEnum.SHARK_PEDIA_FAMILY_TIPS, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<int>(FamilyID), single: true));
    }

    private void ClaimReward()
    {
        if (GameActionManager!.TryRunAction(new CollectSharkFamilyReward { familyID = FamilyID }, out List<Item>? rewards))
        {
            PageManager?.PopUpPage(
                PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = rewards ?? [] }, single: true);
            // Filling the row again asks anew whether a reward waits, which brings the other
            // button back once it is taken.
            SetData(sectionID);
        }
    }

    private void GoToFarmLand()
    {
        if (DataManager.FamilyFarm!.IsLandUnlocked(FarmLand.AreaOf(sectionID)))
        {
            facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
                GameplayBusMVCCommand_Trigger.eTriggerType.FLAG,
                new GameplayBusTriggerFlagParam { Flag = GameplayBusGameplayState_Flag.eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT }));
        }

        // Battle sections are shown by moving the camera, and the method ends there. Other
        // sections open the entry page directly.
        if (DataManager.GameConfigCollection.GetTrialConfig().GetSection(sectionID)!.is_battle_mode)
        {
            facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(sectionID));
            return;
        }

        // The home waters have no island on the globe.
        PageManager?.RemovePopupPage(PageEnum.TRIAL_FARMLAND_LSIT);
        // An entry page that is already open is removed first, because the new one is opened with
        // its own section as argument.
        PageManager?.RemovePopupPage(PageEnum.TRIAL_FARM_ENTRY);
        PageManager?.PopUpPage(PageEnum.TRIAL_FARM_ENTRY, PageAnimationType.SHOW_WITHOUT_ANIM, new TrialFarmEntryParam(sectionID));
    }
}
