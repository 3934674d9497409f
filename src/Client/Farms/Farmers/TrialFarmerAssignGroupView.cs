using Vantor;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>A single place with one button, which does the next thing that the place needs.</summary>
public sealed class TrialFarmerAssignGroupView : Base
{
    private Farmer? farmer;

    public SharkCardFarmerView card { get; set; } = null!;

    public Button button { get; set; } = null!;

    public ITextWidget descText { get; set; } = null!;

    public List<StatusWords> settings { get; } = [];

    public void Init(Farmer place)
    {
        farmer = place;
        card.SetData(new(place, _ => ClickSelectButton()));
        Refresh();
    }

    public void Refresh()
    {
        if (farmer?.ComputeStatus() is { } status && settings.Find(setting => setting.type == status) is { } words)
        {
            button.SetLocalization(words.button);
            descText.SetLocalization(words.desc);
        }
    }

    public void ClickSelectButton()
    {
        switch (farmer?.ComputeStatus())
        {
            // A place that names no species is best explained by one that would fit.
            case Farmer.Status.NoShark or Farmer.Status.Breedable when FarmerAssigner.GetBreeds(farmer.Slot) is [var breed, ..]:
                SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(breed.Id));
                break;
            case Farmer.Status.LowLevel:
                SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(farmer.GetShark()!));
                break;
            case Farmer.Status.Assignable:
                GameActionManager.TryRunAction(new AssignFarmer { sectionId = farmer.SectionID, slot = farmer.SlotIndex, fish = farmer.GetShark()!.Id });
                facade.SendMessageCommand(NotiConst.TRIAL_FARM_ASSIGN_SHARK, farmer.SlotIndex);
                HideAssignGroup();
                break;
        }
    }

    public void HideAssignGroup() => SceneObject.Active = false;

    protected override void OnCreated()
    {
        base.OnCreated();
        button.AddButtonClickEvent(ClickSelectButton);
    }

    /// <summary>The keys of what the group says in one state of its place.</summary>
    [Authored]
    public sealed class StatusWords
    {
        public Farmer.Status type;
        public string button = "";
        public string desc = "";
    }
}
