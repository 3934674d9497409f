/*
 * Lets the player pick a team for one area and sends it off. SetArg finds the area's config,
 * OnStart hooks up the events and fills the list, and a change of the team leads to
 * UpdateChooseData, which works out the power, the best chest and whether the button may be
 * pressed. Confirming only opens a question; its YES runs the action.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The choice of sharks that explore an area. They do not come back, so the player is asked once more.</summary>
public sealed class LMExploreChooseSharkPanel : UIPanel
{
    private LandMarkExplorationAreaElement config = null!;

    public BattleChooseBasePanel chooseBasePanel { get; set; } = null!;

    public LMExploreChestProgressBar progressBar { get; set; } = null!;

    public Button confirmButton { get; set; } = null!;

    public ITextWidget sharkCountTxt { get; set; } = null!;

    /// <summary>
    /// Empty places in the team are null, and OfType drops them, so this counts sharks and not
    /// places.
    /// </summary>
    private List<FishData> Chosen => [.. chooseBasePanel.Status.SelectedTeam.OfType<FishData>()];

    public override void SetArg(object? argObj) => config = DataManager.ConfigLandMarkExploration.GetByAreaId(Need<int>(argObj))
        ?? throw new ArgumentException($"Area {argObj} cannot be explored", nameof(argObj));

    protected override void OnStart()
    {
        base.OnStart();
        if (!IsValid)
        {
            return;
        }

        confirmButton.AddButtonClickEvent(OnConfirm);
        confirmButton.Refused += () => facade.ShowHint(Chosen.Count == 0 ? "EXPLORATION_TEAM_EMPTY" : "EXPLORATION_TEAM_WEAK");
        SceneObject.GetScript<ArenaLevelTitle>()!.Init(config.area_id);
        // Hooked up before Init, so a change that Init itself reports is not missed.
        chooseBasePanel.OnTeamDataChanged += UpdateChooseData;
        // ToLookup keeps the comparer's order within both groups, and a group without sharks comes
        // out empty instead of failing.
        ILookup<bool, FishData> adults = DataManager.Fishes!.GetAdults().Order(new LandMarkExplorationComparer()).ToLookup(LMExploreChooseListView.IsFree);
        chooseBasePanel.Init([[.. adults[true]], [.. adults[false]]], [], config.max_shark);
    }

    /// <summary>Sharks that would find no chest stay at home.</summary>
    private void UpdateChooseData(IReadOnlyList<FishData?> team)
    {
        List<FishData> chosen = Chosen;
        int bestChest = DataManager.LandMarkExploration!.CalcChestPossibilityIndex(config.area_id, chosen);
        sharkCountTxt.SetRawText($"{chosen.Count}/{team.Count}");
        progressBar.Refresh(config, chosen.Sum(FishDataHelper.ComputeMatchmakingPower), bestChest);
        // An index of -1 means that not even the least chest is in reach; the Refused handler then
        // tells an empty team from a weak one.
        confirmButton.Disabled = chosen.Count == 0 || bestChest < 0;
    }

    private void OnConfirm() => PageManager?.PopUpPage(
        PageEnum.LMEXPLORE_START_CONFIRM, PageAnimationType.SHOW_WITHOUT_ANIM, new ErrorHandlingUIViewParam(null, null, OnDoubleConfirm), single: true);

    private void OnDoubleConfirm(ErrorHandlingUIView.Choose choose)
    {
        if (choose != ErrorHandlingUIView.Choose.YES)
        {
            return;
        }

        // The team is read again at the moment of the YES. If the rules refuse it, the page stays
        // open with a hint.
        List<FishData> sharks = Chosen;
        if (LMExploreActionHelper.RunStartExploreAction(config.area_id, sharks.ConvertAll(static fish => fish.Id)))
        {
            SceneObject.GetScript<BattleChooseEventCutsceneController>()!.LaunchCutscene(sharks, Back);
        }
        else
        {
            facade.ShowHint("EXPLORATION_NOT_NOW");
        }
    }
}
