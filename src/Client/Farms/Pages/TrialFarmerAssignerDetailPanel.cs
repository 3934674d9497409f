using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows who could take a farmer's place: those who are ready, those who still have to grow, and those who work elsewhere.</summary>
/// <remarks>When the player has nobody, the page says where a fitting shark would come from.</remarks>
public sealed class TrialFarmerAssignerDetailPanel : PopupUIPanel
{
    private Farmer farmer = null!;
    private Action? goOn;

    /// <summary>Those who stand in the land's other places.</summary>
    private List<string> taken = [];

    public FarmCandidateListController chooseList { get; set; } = null!;

    public ITextWidget wanted { get; set; } = null!;

    public GoDeeperRequirementController requirement { get; set; } = null!;

    /// <summary>Stands below the list while nobody in it can take the place, now or later.</summary>
    public SceneObject noSharkGroup { get; set; } = null!;

    public ITextWidget description { get; set; } = null!;

    /// <summary>The species that is suggested.</summary>
    public IconView SharkAvatar { get; set; } = null!;

    /// <summary>How long a fitting shark still needs to be born.</summary>
    public CooldownTimeBar TimeBar { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    /// <summary>Frees the place.</summary>
    public PressWidget clear { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        SimpleObject<Farmer, List<string>> arg = (SimpleObject<Farmer, List<string>>)argObj!;
        (farmer, taken) = (arg.val0, arg.val1.FindAll(id => id != arg.val0.AssignedFishID));
        wanted.SetRawText(SharkCardFarmerView.TitleOf(farmer.Slot));
        requirement.Refresh(farmer);
        clear.SceneObject.Parent!.Active = farmer.AssignedFishID is not null;
        ShowSharks();
    }

    /// <summary>A shark that was too young may have been fed meanwhile.</summary>
    public override void OnMessage(IMessage message) => ShowSharks();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.FISH_LEVEL_UP);
        base.OnCreated();
        clear.AddButtonClickEvent(() => OnConfirm(null));
        goButton.AddButtonClickEvent(() => goOn?.Invoke());
    }

    private void ShowSharks()
    {
        int wanted = farmer.Slot.breed_level;
        List<FishData> fitting = FarmerAssigner.GetSharks(farmer.SectionID, farmer.Slot, taken);
        FishData[] ready = [.. fitting.Where(fish => fish.Level >= wanted).OrderBy(FarmerAssigner.ComputeAvailableSortWeight)];
        FishData[] growing = [.. fitting.Where(fish => fish.Level < wanted && fish.Breed.MaxLevel >= wanted).OrderByDescending(static fish => fish.Level)];
        FishData[] busy = [.. FarmerAssigner.GetOccupiedSharks(farmer.SectionID, farmer.Slot).Where(fish => fish.Level >= wanted)];
        chooseList.Show(farmer, [("", ready), ("FARM_STILL_GROWING", growing), ("FARM_WORKS_ELSEWHERE", busy)], OnConfirm);
        noSharkGroup.Active = ready.Length + growing.Length == 0;
        TimeBar.Stop();
        TimeBar.SetVisiable(false);
        if (noSharkGroup.Active)
        {
            Suggest();
        }
    }

    private void OnConfirm(FishData? shark)
    {
        if (IsValid)
        {
            farmer.Assign(shark?.Id);
            AudioManager?.Play("ZOLTUISharkSelectOs");
            facade.SendMessageCommand(NotiConst.TRIAL_FARM_ASSIGN_SHARK, farmer.SlotIndex);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }

    /// <summary>Somebody may be on the way, or a pair may be waiting to be asked.</summary>
    private void Suggest()
    {
        if (FarmerAssigner.GetRoomsWithUnbornSharks(farmer.Slot) is [var room, ..])
        {
            string child = DataManager.BreedingStatuses!.Find(room)!.child_breed!;
            CountDown(room);
            Offer("FARM_TO_NEST", child, () =>
            {
                PageManager!.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
                GoBreedingHelper.GoToBreedingRoom(child);
            });
        }
        else if (FarmerAssigner.GetSuggestRecipe(farmer.Slot) is { } recipe)
        {
            description.SetRawText(LumentaLocalization.TryGet("GENERAL_FARM_ASSIGN_SUGGEST_RECIPE"));
            Offer("FARM_BREED", recipe.Child, () => GoBreedingHelper.OpenUI(recipe.Child, "idle"));
            goButton.Disabled = !GoBreedingHelper.CanOpenUI(recipe.Child);
        }
        else
        {
            description.SetRawText(LumentaLocalization.TryGet("GENERAL_FARM_ASSIGN_SUGGEST_NULL"));
            goButton.SceneObject.Active = false;
        }

        void Offer(string text, string species, Action way)
        {
            SharkAvatar.Icon = SharkPictures.Of(DataManager.Breeds.Get<Breed>(species));
            goButton.SetLocalization(text);
            goOn = way;
        }
    }

    private void CountDown(string room)
    {
        ShowWaiting(BreedingHelper.GetLeftTime(room) > 0);
        TimeBar.OnCooldownFinished = () => ShowWaiting(false);
        TimeBar.Init(
            () => BreedingHelper.GetLeftTime(room),
            BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room));
    }

    private void ShowWaiting(bool isWaiting)
    {
        description.SetLocalization(isWaiting ? "HUNT_RECOMMEND_IN_BREEDING" : "HUNT_RECOMMEND_READY");
        TimeBar.SetVisiable(isWaiting);
    }
}
