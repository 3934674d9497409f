/*
 * Holds one Farmer for each slot of the land's next level and turns the finished choice into an
 * UnlockTrialFarmLevel action. SetArg builds the farmers and fills the texts, and Refresh redraws
 * the cards and decides whether the go button shows. A tap on a card opens the detail page with
 * the same Farmer object, so the choice made there lands in this list, and the message sent
 * afterwards brings the panel to Refresh. A timer also calls Refresh, as the unlock's cost rule
 * depends on server time.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Lets the player choose who explores the next level of a land and farms there from then on.</summary>
public sealed class TrialFarmerAssignerPanel : PopupUIPanel
{
    private const int PlacesInRow = 3;

    private readonly List<Farmer> farmers = [];
    private string sectionID = "";

    public ITextWidget nameView { get; set; } = null!;

    public TrialFarmLevelsController levelsController { get; set; } = null!;

    /// <summary>One card for each place of the next level.</summary>
    public UIList slotsList { get; set; } = null!;

    /// <summary>What the divers catch now, and how much more they will.</summary>
    public Label produceSpeedText { get; set; } = null!;

    /// <summary>Stands in its place before the first dive.</summary>
    public Label firstSpeedText { get; set; } = null!;

    public ITextWidget targetDepthText { get; set; } = null!;

    public ITextWidget hintText { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    /// <summary>Chooses the least sharks that will do.</summary>
    public Button aiButton { get; set; } = null!;

    private static TrialFarmProxy Farm => DataManager.TrialFarm!;

    /// <summary>
    /// Skips free places, so its count equals that of the farmers only when each place has a shark.
    /// </summary>
    private List<string> Chosen => [.. farmers.Select(static farmer => farmer.AssignedFishID).OfType<string>()];

    public override void SetArg(object? argObj)
    {
        sectionID = Need<string>(argObj);
        int level = Farm.GetLandLevel(sectionID);
        // A fully explored land has no next level, and so no slots to build farmers from.
        if (level >= Farm.GetLevelAmount(sectionID))
        {
            throw new InvalidOperationException($"The land {sectionID} goes no deeper.");
        }

        nameView.SetRawText(FarmLand.NameOf(sectionID));
        levelsController.Init(sectionID);
        InitSharkList();
        InitProduceInfo(level);
        goButton.SetLocalization(level == 0 ? "HUNT_START_BUTTON" : "HUNT_BUTTON_DEEPER");
        hintText.SetLocalization(level == 0 ? "HUNT_UNASSIGN_TEXT" : "HUNT_NEED_ASSIGN_TEXT");
        aiButton.SceneObject.Active = DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.AutoAssign);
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

        // The land may become ready while the player chooses.
        StartTimer(nameof(Refresh), 1, Refresh, 1);
    }

    private void InitSharkList()
    {
        // The position in the list becomes SlotIndex, which later indexes both this list and the
        // recommended ids. Entries are appended, so this is meant to run once for a panel.
        farmers.AddRange(Farm.GetSlotsOfNextLevel(sectionID).Select((slot, place) => new Farmer(sectionID, place, slot)));
        // Up to three places share one row, and more are split over two, the upper taking the odd
        // one: 4 give 2 columns, 5 give 3, 7 give 4.
        slotsList.SceneObject.GetScript<Grid>()!.Columns = farmers.Count <= PlacesInRow ? farmers.Count : (farmers.Count + 1) / 2;
        slotsList.Fill(farmers.Select(farmer => new SharkCardFarmerView.DTO(farmer, OnSharkSelect)));
    }

    private void InitProduceInfo(int level)
    {
        targetDepthText.SetRawText(LumentaLocalization.TryGet("FARM_DEPTH", ("NUM", FarmLand.DepthOf(level + 1)), ("ALL", Farm.GetLevelAmount(sectionID))));
        (long now, long next) = (level > 0 ? Farm.GetProduceSpeed(sectionID, level) : 0, Farm.GetProduceSpeedOfNextLevel(sectionID));
        (produceSpeedText.SceneObject.Active, firstSpeedText.SceneObject.Active) = (level > 0, level == 0);
        // MORE is only the gain: a speed of 100 now and 150 on the next level gives 50.
        produceSpeedText.SetRawText(LumentaLocalization.TryGet(
            "FARM_SPEED_GAIN", ("NOW", FarmLand.PerHour(now)), ("MORE", ItemService.FormatFoodAmount(next - now))));
        firstSpeedText.SetRawText(LumentaLocalization.TryGet("FARM_SPEED_FIRST", ("NUM", FarmLand.PerHour(next))));
    }

    private UnlockTrialFarmLevel MakeAction() => new() { sectionID = sectionID, fishes = Chosen };

    private void OnSharkSelect(int slotIndex)
    {
        if (IsValid)
        {
            PageManager?.PopUpPage(
                PageEnum.TRIAL_ASSIGN_FARMER, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<Farmer, List<string>>(farmers[slotIndex], Chosen),
                single: true);
        }
    }

    private void Refresh()
    {
        // A message or the timer can call this before SetArg has named the land, or while there is
        // no player data.
        if (sectionID.Length == 0 || DataManager.PlayerData is null)
        {
            return;
        }

        for (int i = 0; i < slotsList.Count; i++)
        {
            slotsList[i].GetScript<SharkCardFarmerView>()!.Refresh();
        }

        goButton.SceneObject.Active = Chosen.Count == farmers.Count
            && new UnlockTrialFarmLevelCostSpecification(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime)
                .IsSatisfiedBy(sectionID);
    }

    private void ConfirmAssign()
    {
        if (!IsValid)
        {
            return;
        }

        // Comes before the action, since the produce speed depends on the level that the action is
        // to change.
        ProduceManager.SyncProduce();
        if (GameActionManager.TryRunAction(MakeAction()))
        {
            AudioManager.Play("ZOLTUINewAreaUnlockOs");
            // The reward is looked up only after the action has succeeded, so it belongs to the
            // level at which the land then stands.
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
                DataManager.ItemGenerator.SpawnItem(Farm.GetRewardOfCurrentLevel(sectionID)),
                slotsList.SceneObject.GetScript<Placement>()!.ScreenMiddle, flyingToHud: false));
            facade.SendMessageCommand(NotiConst.TRIAL_FARM_UNLOCK_NEXT_LEVEL, sectionID);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
        else
        {
            facade.ShowHint("HUNT_NOT_ENOUGH_SHARK");
        }
    }

    private void AutoAssign()
    {
        string?[] ids = FarmerAssigner.RecommendFishes(sectionID);
        // Replaces choices made by hand too, and a null id frees its place. There is one id for
        // each slot, in slot order, and no shark is recommended twice.
        farmers.ForEach(farmer => farmer.Assign(ids[farmer.SlotIndex]));
        // Assign sends no message, so the cards and the go button have to be refreshed here.
        Refresh();

        // Places that could be filled keep their sharks; the hint only tells that at least one
        // stayed empty.
        if (ids.Any(string.IsNullOrEmpty))
        {
            facade.ShowHint("HUNT_NO_PROPER_SHARK");
        }
    }
}
