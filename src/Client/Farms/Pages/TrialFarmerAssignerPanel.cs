/*
 * Builds a team for the next level of a land and sends it off. SetArg makes one Farmer for each
 * place and hands it to a card; a click on the card passes the same object to the page that lists
 * the candidates. That page assigns a shark to it and sends a message, which comes back here as a
 * Refresh. ConfirmAssign then turns the chosen IDs into the action that unlocks the level.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Lets the player choose who explores the next level of a land and farms there from then on.</summary>
public sealed class TrialFarmerAssignerPanel : PopupUIPanel
{
    /// <summary>
    /// These objects are shared with the cards and the selection page, which changes them in place.
    /// </summary>
    private readonly List<Farmer> farmers = [];
    private string sectionID = "";

    public ITextWidget nameView { get; set; } = null!;

    public TrialFarmLevelsController levelsController { get; set; } = null!;

    /// <summary>One card for each place of the next level.</summary>
    public UIList slotsList { get; set; } = null!;

    /// <summary>What the land makes now, and what it will make.</summary>
    public ITextWidget produceSpeedText { get; set; } = null!;

    public ITextWidget hintText { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    /// <summary>Chooses the least sharks that will do.</summary>
    public PressWidget aiButton { get; set; } = null!;

    private static TrialFarmProxy Farm => DataManager.TrialFarm!;

    /// <summary>
    /// Built anew at each read and without the empty places, so it is shorter than farmers until
    /// every place is filled.
    /// </summary>
    private List<string> Chosen => [.. farmers.Select(static farmer => farmer.AssignedFishID).OfType<string>()];

    public override void SetArg(object? argObj)
    {
        sectionID = ((SimpleObject<string>)argObj!).val;
        int level = Farm.GetLandLevel(sectionID);
        // Guards the reads of the next level below, which a land at its deepest level does not
        // have.
        if (level >= Farm.GetLevelAmount(sectionID))
        {
            throw new InvalidOperationException($"The land {sectionID} goes no deeper.");
        }

        nameView.SetRawText(LumentaLocalization.TryGet("FARM_NEXT_LEVEL", ("NAME", FarmLand.NameOf(sectionID)), ("NUM", level + 1)));
        levelsController.Init(sectionID);
        farmers.AddRange(Farm.GetSlotsOfNextLevel(sectionID).Select((slot, place) => new Farmer(sectionID, place, slot)));
        slotsList.Fill(farmers.Select(farmer => new FarmerPlace(farmer, () => OnSharkSelect(farmer))));
        long next = Farm.GetProduceSpeedOfNextLevel(sectionID);
        string words = $"{Amounts.Write(next)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}";
        // A land at level 0 makes nothing yet to compare with, so only the coming speed is shown.
        produceSpeedText.SetRawText(level == 0 ? words : $"{Amounts.Write(Farm.GetProduceSpeed(sectionID, level))}  →  <color=gain>{words}</color>");
        goButton.SetLocalization(level == 0 ? "HUNT_START_BUTTON" : "HUNT_BUTTON_DEEPER");
        Refresh();
    }

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FISH_LEVEL_UP, NotiConst.TRIAL_FARM_ASSIGN_SHARK]);
        base.OnCreated();
        goButton.AddButtonClickEvent(ConfirmAssign);
        aiButton.AddButtonClickEvent(AutoAssign);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Checked once when the page starts, not at each Refresh.
        aiButton.SceneObject.Active = FeatureUnlockSpecification.SatisfyBy(
            DataManager.GameConfigCollection, DataManager.PlayerData!, FeatureUnlockConfigItem.eFeature.AutoAssign);
    }

    private UnlockTrialFarmLevel MakeAction() => new() { sectionID = sectionID, fishes = Chosen };

    private void OnSharkSelect(Farmer farmer)
    {
        if (IsValid)
        {
            // The list holds the shark of this place too; the selection page takes it out, so that
            // only the other places count as taken.
            PageManager?.PopUpPage(
                PageEnum.TRIAL_ASSIGN_FARMER, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<Farmer, List<string>>(farmer, Chosen), single: true);
        }
    }

    private void Refresh()
    {
        if (sectionID.Length == 0)
        {
            return;
        }

        // The cards do not learn of a changed Farmer by themselves, so each one is told to redraw.
        for (int i = 0; i < slotsList.Count; i++)
        {
            slotsList[i].GetScript<SharkCardFarmerView>()!.Refresh();
        }

        bool hasAll = Chosen.Count == farmers.Count;
        goButton.Disabled = !hasAll || !IsFed();
        // The first reason that applies wins: too little made comes before a full team, and only
        // then does the text depend on whether the land has been explored.
        hintText.SetRawText(LumentaLocalization.TryGet(
            !IsFed() ? "FARM_NOT_READY" : hasAll ? "FARM_TEAM_READY" : Farm.GetLandLevel(sectionID) == 0 ? "HUNT_UNASSIGN_TEXT" : "HUNT_NEED_ASSIGN_TEXT"));
    }

    /// <summary>The land has made enough to go deeper.</summary>
    private bool IsFed() => new UnlockTrialFarmLevelCostSpecification(
        DataManager.GameConfigCollection, DataManager.PlayerData!, TimeManager!.ServerTime).IsSatisfiedBy(sectionID);

    private void ConfirmAssign()
    {
        if (!IsValid)
        {
            return;
        }

        ProduceManager?.SyncProduce();
        if (GameActionManager!.TryRunAction(MakeAction()))
        {
            AudioManager?.Play("ZOLTUINewAreaUnlockOs");
            // The entry page compares this body with its own land and, if they match, chooses its
            // sharks again.
            facade.SendMessageCommand(NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL, sectionID);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
        else
        {
            // The page stays open with the chosen sharks, so the player can change them and try
            // again.
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("HUNT_NOT_ENOUGH_SHARK"));
        }
    }

    private void AutoAssign()
    {
        string?[] ids = FarmerAssigner.RecommendFishes(sectionID);
        // Overwrites what the player chose. The IDs ["a", null] put shark a in place 0 and empty
        // place 1, and the hint below then tells that somebody is missing.
        farmers.ForEach(farmer => farmer.Assign(ids[farmer.SlotIndex]));
        Refresh();
        if (ids.Contains(null))
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("HUNT_NO_PROPER_SHARK"));
        }
    }
}
