using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player put one shark into a farmer's place: the ready ones come first, then those who have to grow, then those at work.</summary>
/// <remarks>When the player has nobody, a banner says where a fitting shark would come from.</remarks>
public sealed class TrialFarmerAssignerDetailPanel : PopupUIPanel
{
    /// <summary>The id of the placeholder that stands for no suggestion at all.</summary>
    public const string FARMER_ASSIGNER_NULL_DISPLAY_DUMMY = "FarmerAssignerNullDisplayDummy";

    private Farmer farmer = null!;

    public BattleChooseBasePanel chooseBasePanel { get; set; } = null!;

    public ITextWidget wanted { get; set; } = null!;

    public GoDeeperRequirementController requirementController { get; set; } = null!;

    public PressWidget[] cancel { get; set; } = [];

    public PressWidget finishChoose { get; set; } = null!;

    /// <summary>Takes the shark out of the line-up.</summary>
    public PressWidget clear { get; set; } = null!;

    /// <summary>Shows when there is nobody to list, not even a suggestion.</summary>
    public SceneObject noSharkGroup { get; set; } = null!;

    private FishData? Chosen => chooseBasePanel.Status.SelectedTeam[0];

    /// <summary>The candidates in three groups, each of which begins a row: free sharks, a suggestion, sharks of other lands.</summary>
    /// <param name="selectedFishes">Those in all places of the land.</param>
    public static List<List<FishData>> FindFishes(Farmer farmer, List<string> selectedFishes)
    {
        int level = farmer.GetLevel();
        List<FishData> fitting = FarmerAssigner.GetSharks(farmer.SectionID, farmer.Slot, selectedFishes.FindAll(id => id != farmer.AssignedFishID));
        List<FishData> free =
        [
            .. fitting.Where(fish => fish.Level >= level).OrderBy(FarmerAssigner.ComputeAvailableSortWeight),
            .. fitting.Where(fish => fish.Level < level && fish.Breed.MaxLevel >= level).OrderByDescending(static fish => fish.Level),
        ];
        return
        [
            free,
            free.Count == 0 && Suggest(farmer.Slot) is { } suggestion ? [suggestion] : [],
            FarmerAssigner.GetOccupiedSharks(farmer.SectionID, farmer.Slot).FindAll(fish => fish.Level >= level),
        ];
    }

    public override void SetArg(object? argObj)
    {
        SimpleObject<Farmer, List<string>> arg = Need<SimpleObject<Farmer, List<string>>>(argObj);
        farmer = arg.val0;
        wanted.SetRawText(WantedFarmer.TitleOf(farmer.Slot));
        requirementController.Refresh(farmer);
        chooseBasePanel.OnTeamDataChanged += team =>
        {
            clear.SceneObject.Active = team[0] is not null;
            TellLessons(isLinedUp: team[0] is not null);
        };
        List<List<FishData>> candidates = FindFishes(farmer, arg.val1);
        noSharkGroup.Active = candidates.TrueForAll(static group => group.Count == 0);
        chooseBasePanel.Init(candidates, [DataManager.Fishes!.Get(farmer.AssignedFishID)], 1, farmer, showLevel: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Array.ForEach(cancel, button => button.AddButtonClickEvent(Leave));
        finishChoose.AddButtonClickEvent(OnConfirm);
        clear.AddButtonClickEvent(() =>
        {
            chooseBasePanel.EndModify();
            chooseBasePanel.Status.InitSelectedTeam([null]);
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TellLessons(isLinedUp: false);
    }

    private static FishData? Suggest(TrialFarmConfigElementSlot slot) =>
        FarmerAssigner.GetUnbornSharks(slot).FirstOrDefault()
        ?? FarmerAssigner.GetSuggestRecipe(slot)
        ?? (DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static _ => true) is [var any, ..]
            ? FarmerAssigner.Placeholder(FARMER_ASSIGNER_NULL_DISPLAY_DUMMY, "Dummy", any)
            : null);

    private void TellLessons(bool isLinedUp) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.TRIAL_FARM_DIVER_LINED_UP, isLinedUp);

    private void OnConfirm()
    {
        if (IsValid)
        {
            farmer.Assign(Chosen?.Id);
            facade.SendMessageCommand(NotiConst.TRIAL_FARM_ASSIGN_SHARK, farmer.SlotIndex);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
