using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player put one shark into a farmer's place: the ready ones come first, then those who have to grow, then those at work.</summary>
/// <remarks>When the player has nobody, a banner says where a fitting shark would come from.</remarks>
public sealed class TrialFarmerAssignerDetailPanel : PopupUIPanel
{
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
        List<List<FishData>> candidates = FarmerAssigner.FindFishes(farmer, arg.val1);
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
