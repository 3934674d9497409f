/*
 * Lets the player pick a shark for a farm slot, or empty it. SetArg receives the farmer and the
 * ids already taken, sorts the sharks into three groups and hands them to the list with OnConfirm
 * as callback. If all groups are empty, Suggest offers a breeding room or a recipe instead.
 * Choosing and clearing both end in OnConfirm, which assigns, sends a message and closes the page.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows who could take a farmer's place: those who are ready, those who still have to grow, and those who work elsewhere.</summary>
/// <remarks>When the player has nobody, the page says where a fitting shark would come from.</remarks>
public sealed class TrialFarmerAssignerDetailPanel : PopupUIPanel
{
    private Farmer farmer = null!;
    /// <summary>
    /// Set by Offer and read at the click, so one handler from OnCreated serves whichever
    /// suggestion is showing.
    /// </summary>
    private Action? goOn;

    public FarmCandidateListController? chooseList { get; set; }

    public ITextWidget? requirement { get; set; }

    /// <summary>Stands where the list would, when it is empty.</summary>
    public SceneObject? noSharkGroup { get; set; }

    public ITextWidget? description { get; set; }

    public Button? goButton { get; set; }

    /// <summary>Frees the place.</summary>
    public PressWidget? clear { get; set; }

    public override void SetArg(object? argObj)
    {
        // The argument must be exactly this pair; null or another type throws here.
        SimpleObject<Farmer, List<string>> arg = (SimpleObject<Farmer, List<string>>)argObj!;
        (farmer, List<string> taken) = (arg.val0, arg.val1);
        requirement.SetRawText(string.Join("   ", SharkCardFarmerView.ConditionsOf(farmer.Slot).Prepend(SharkCardFarmerView.TitleOf(farmer.Slot))));
        // The button's parent is switched, so what surrounds the button goes with it when the
        // place is empty.
        clear!.SceneObject.Parent!.Active = farmer.AssignedFishID is not null;
        int wanted = farmer.Slot.breed_level;
        // The farmer's present shark is dropped from the taken ids, so its own place does not
        // count against it.
        List<FishData> fitting = FarmerAssigner.GetSharks(farmer.SectionID, farmer.Slot, [.. taken.Where(id => id != farmer.AssignedFishID)]);
        FishData[] ready = [.. fitting.Where(fish => fish.Level >= wanted).OrderBy(FarmerAssigner.ComputeAvailableSortWeight)];
        // Sharks that can never reach the level are left out: with 10 wanted, a level 7 shark that
        // can reach 20 is listed, one that ends at 8 is not. The nearest to the goal come first.
        FishData[] growing = [.. fitting.Where(fish => fish.Level < wanted && fish.Breed.MaxLevel >= wanted).OrderByDescending(static fish => fish.Level)];
        // Sharks at work elsewhere that are below the level appear in no group.
        FishData[] busy = [.. FarmerAssigner.GetOccupiedSharks(farmer.SectionID, farmer.Slot).Where(fish => fish.Level >= wanted)];
        chooseList!.Show(farmer, [("", ready), ("FARM_STILL_GROWING", growing), ("FARM_WORKS_ELSEWHERE", busy)], OnConfirm);
        // Counts the groups, not the fitting sharks: these may exist and still all be too limited
        // to list.
        noSharkGroup!.Active = ready.Length + growing.Length + busy.Length == 0;
        if (noSharkGroup.Active)
        {
            Suggest();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Null stands for no shark, which frees the place.
        clear.AddButtonClickEvent(() => OnConfirm(null));
        goButton.AddButtonClickEvent(() => goOn?.Invoke());
    }

    private void OnConfirm(FishData? shark)
    {
        if (IsValid)
        {
            // Assigned before the message goes out, so its receivers come after the change.
            farmer.Assign(shark?.Id);
            AudioManager?.Play("ZOLTUISharkSelectOs");
            facade.SendMessageCommand("TrialFarmAssignShark", farmer.SlotIndex);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }

    /// <summary>Somebody may be on the way, or a pair may be waiting to be asked.</summary>
    private void Suggest()
    {
        // Only the first room counts, and it goes before any recipe.
        if (FarmerAssigner.GetRoomsWithUnbornSharks(farmer.Slot) is [var room, ..])
        {
            // Anything below 1 is ready, so 0 is and 1 is not.
            bool isReady = BreedingHelper.GetLeftTime(room) < 1;
            description.SetRawText(LumentaLocalization.TryGet(isReady ? "HUNT_RECOMMEND_READY" : "HUNT_RECOMMEND_IN_BREEDING"));
            Offer("FARM_TO_NEST", () =>
            {
                PageManager!.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
                GoBreedingHelper.GoToBreedingRoom(DataManager.BreedingStatuses!.Find(room)!.child_breed!);
            });
        }
        else if (FarmerAssigner.GetSuggestRecipe(farmer.Slot) is { } recipe)
        {
            description.SetRawText(LumentaLocalization.TryGet("GENERAL_FARM_ASSIGN_SUGGEST_RECIPE"));
            Offer("FARM_BREED", () => GoBreedingHelper.OpenUI(recipe.Child, "idle"));
            // The button stays in sight but disabled when the breeding page can't be opened for
            // this child.
            goButton!.Disabled = !GoBreedingHelper.CanOpenUI(recipe.Child);
        }
        else
        {
            description.SetRawText(LumentaLocalization.TryGet("GENERAL_FARM_ASSIGN_SUGGEST_NULL"));
            goButton!.SceneObject.Active = false;
        }

        void Offer(string text, Action way)
        {
            // Label and action are set together, so the button does what it says.
            goButton!.SetLocalization(text);
            goOn = way;
        }
    }
}
