/*
 * Fills one row of a list of lands and takes the player to that land when the row's button is
 * pressed. SetData stores the section id and paints the whole row from two proxies, one asked by
 * area and one mostly by section. GoToFarmLand reads the stored id at the click, so the button
 * acts on the land the row was given last.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

public sealed class TrailFarmlandItemView : UIListItemView<string>
{
    private string sectionID = "";

    public ITextWidget? nameView { get; set; }

    public ITextWidget? produceSpeedView { get; set; }

    public ITextWidget? sharkCollectionView { get; set; }

    public ITextWidget? lockText { get; set; }

    /// <summary>Faces of the land's family.</summary>
    public IconView[] faces { get; set; } = [];

    /// <summary>Turns the globe to the land.</summary>
    public Button? checkButton { get; set; }

    public override void SetData(string item)
    {
        sectionID = item;
        string area = FarmLand.AreaOf(item);
        FamilyFarmProxy family = DataManager.FamilyFarm!;
        TrialFarmProxy lands = DataManager.TrialFarm!;
        List<string> breeds = family.GetBreedsInArea(area);
        // Either unlock is enough: the area's in the family farm or the section's own in the trial
        // farm.
        bool isOpen = family.IsLandUnlocked(area) || lands.IsLandUnlocked(item);
        bool isNext = TrialManager?.GetNextLevel()?.Section == item;
        // Each source counts only while it produces: an area making 120 beside an idle island
        // gives 120.
        long speed = (family.IsAreaProducing(area) ? family.GetProduceSpeed(area) : 0)
            + (lands.IslandProducing(item) ? lands.GetProduceSpeed(item, lands.GetLandLevel(item)) : 0);
        nameView.SetRawText(FarmLand.NameOf(item));
        produceSpeedView.SetRawText(isOpen ? $"{Amounts.Write(speed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}" : "");
        sharkCollectionView.SetRawText($"{breeds.Count(DataManager.Fishes!.OwnsBreed)}/{breeds.Count}");
        lockText.SetRawText(isOpen ? "" : LumentaLocalization.TryGet(isNext ? "FARM_FIGHT_NEXT" : "FARM_LAND_CLOSED"));
        for (int i = 0; i < faces.Length; i++)
        {
            // Set both ways, so a refilled row hides faces it no longer needs: with 3 breeds, the
            // face at index 3 goes off.
            faces[i].SceneObject.Active = i < breeds.Count;
            if (i < breeds.Count && DataManager.Breeds.Find<Breed>(breeds[i]) is { } breed)
            {
                faces[i].Icon = DataManager.Fishes.OwnsBreed(breeds[i]) ? SharkPictures.Of(breed) : SharkPictures.PrintOf(breed);
            }
        }

        // A land that is neither open nor next to be fought gets no button.
        checkButton!.SceneObject.Active = isOpen || isNext;
        (checkButton.Skin, checkButton.Icon) = isOpen ? (Skin.Lagoon, "sign-next") : (Skin.Coral, "duel");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        checkButton.AddButtonClickEvent(GoToFarmLand);
    }

    private void GoToFarmLand()
    {
        // Asks for the area's unlock alone, so a land opened only through the trial farm raises no
        // flag.
        if (DataManager.FamilyFarm!.IsLandUnlocked(FarmLand.AreaOf(sectionID)))
        {
            facade.SendMessageCommand("GameplayBus", new GameplayBusMVCCommand_Trigger(
                GameplayBusMVCCommand_Trigger.eTriggerType.FLAG,
                new GameplayBusTriggerFlagParam { Flag = GameplayBusGameplayState_Flag.eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT }));
        }

        // Battle sections only send the camera message and stop here; the rest go on to the entry
        // page.
        if (DataManager.GameConfigCollection.GetTrialConfig().GetSection(sectionID)!.is_battle_mode)
        {
            facade.SendMessageCommand("TrialFocusCamera", new TrialWorldFocusData(sectionID));
            return;
        }

        // The home waters have no island on the globe.
        PageManager?.RemovePopupPage(PageEnum.TRIAL_FARMLAND_LSIT);
        // An entry page that is already open is removed first, then shown again with this
        // section's id.
        PageManager?.RemovePopupPage(PageEnum.TRIAL_FARM_ENTRY);
        PageManager?.PopUpPage(PageEnum.TRIAL_FARM_ENTRY, PageAnimationType.SHOW_WITHOUT_ANIM, new TrialFarmEntryParam(sectionID));
    }
}
