/*
 * Picks one of three presentations by how much of the new species' family the player owns, then
 * lets a state machine play it. SetArg fills in the texts and pictures and starts the machine.
 * From then on the machine calls back: OnAction shows one piece, with a sound for some, and
 * OnStateExited names the trigger that leads to the next state. The group view draws the family
 * and keeps its own state between those calls. Go sends the player to the farm section and closes
 * the popup, or shows a hint when there is no section to go to.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.UI.State;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>Presents a species that the player has just got: the shark, its family, and the way to the family's farm.</summary>
public sealed class PediaBrief : PopupUIPanel, IStateMachineDelegate
{
    private Breed newBreed = null!;

    public enum Type
    {
        NewShark = 0,

        /// <summary>All of the family that the book names are there.</summary>
        FoundHidden = 1,

        /// <summary>Even those that it hides.</summary>
        FamilyCollection = 2,
    }

    public StateMachineController stateMachine { get; set; } = null!;

    /// <summary>
    /// Needs an entry for each type that SetArg can choose, or SetArg throws; of two entries for
    /// one type the first is used.
    /// </summary>
    public List<Setting> settings { get; } = [];

    public PageShark Shark { get; set; } = null!;

    public Label titleImage { get; set; } = null!;

    /// <summary>The light behind the shark.</summary>
    public Glow backgoundImage { get; set; } = null!;

    public ITextWidget BreedName { get; set; } = null!;

    public PediaBriefGroupView groupView { get; set; } = null!;

    public ITextWidget familyTitleText { get; set; } = null!;

    public Label familyCollectionText { get; set; } = null!;

    public SceneObject Buttons { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    public Type type { get; private set; }

    /// <summary>The section where the species works, once the player has opened it.</summary>
    private string? Farm =>
        DataManager.FamilyFarm!.Areas.Find(area => area.unlocked && DataManager.FamilyFarm.GetBreedsInArea(area.id).Contains(newBreed.Id)) is { } land
            ? DataManager.Trial!.GetSectionIDWithAreaID(int.Parse(land.id))
            : null;

    /// <param name="argObj">The species' id.</param>
    public override void SetArg(object? argObj)
    {
        newBreed = DataManager.Breeds.Get<Breed>(Need<string>(argObj));
        List<Breed> family = DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => breed.FamilyID == newBreed.FamilyID);
        // The full collection is tested first, because a family owned whole passes the second test
        // too. With three open species and a secret one, owning the three open ones gives
        // FoundHidden, owning all four gives FamilyCollection, and owning just two gives NewShark.
        type = family.TrueForAll(IsOwned) ? Type.FamilyCollection
            : family.TrueForAll(static breed => breed.IsHidenType || IsOwned(breed)) ? Type.FoundHidden
            : Type.NewShark;
        Setting setting = settings.Find(one => one.type == type) ?? throw new InvalidOperationException("No Setting");
        string name = LumentaLocalization.TryGet(LocalizeKeyEncoder.FamilyName(newBreed.FamilyID));
        titleImage.SetLocalization(setting.title);
        (titleImage.BottomColor, backgoundImage.Color) = (setting.titleColor, setting.backgound);
        BreedName.SetRawText(SharkNames.Of(newBreed));
        familyTitleText.SetRawText(name);
        familyCollectionText.SetRawText(LumentaLocalization.TryGet(setting.content, ("FAMILY", name)));
        Shark.Show(newBreed);
        groupView.Init(newBreed);
        goButton.Disabled = Farm is null;
        // Comes last: the callbacks read the type and call the group view, so both must be ready
        // before the machine runs.
        stateMachine.Init(this);
    }

    /// <summary>
    /// The order of actions matters. show_shark_list fills in the cards that show_new_shark and
    /// show_sharkcard_light work on, and show_close_up opens the portrait that show_new_close_up
    /// needs. Names without a case do nothing.
    /// </summary>
    void IStateMachineDelegate.OnAction(string name)
    {
        switch (name)
        {
            case "show_shark_list":
                groupView.ShowSharkList();
                break;
            case "show_new_shark":
                AudioManager.Play("ZOLT_UI_UnlockSecretShark_Os");
                groupView.ShowNewShark();
                break;
            case "show_sharkcard_light":
                AudioManager.Play("ZOLT_Bonus_LevelUp");
                groupView.ShowSharkCardLight();
                break;
            case "show_close_up":
                groupView.ShowCloseUp();
                break;
            case "show_new_close_up":
                AudioManager.Play("ZOLT_UI_Prosperity_Unlocked_Os");
                groupView.ShowNewCloseUp();
                break;
            case "show_family_collection":
                familyCollectionText.SceneObject.Active = true;
                break;
            case "show_button":
                Buttons.Active = true;
                break;
        }
    }

    void IStateMachineDelegate.OnStateExited(string name)
    {
        // Only a full collection goes by way of enter_collect_all, and it rejoins the common way
        // at enter_close_up. A state that is not listed triggers nothing here.
        string? way = name switch
        {
            "new_shark" => type == Type.FamilyCollection ? "enter_collect_all" : "enter_close_up",
            "collect_all" => "enter_close_up",
            "new_close_up" => "enter_family_collection",
            "family_collection" => "enter_button",
            _ => null,
        };
        if (way is not null)
        {
            stateMachine.Trigger(way);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        goButton.AddButtonClickEvent(Go);

        // A refused press says why.
        goButton.Refused += Go;
    }

    private static bool IsOwned(Breed breed) => DataManager.Fishes!.OwnsBreed(breed.Id);

    private void Go()
    {
        // Farm is worked out again at the press, not kept from SetArg, and a refused press lands
        // here too. Without a section the player gets the hint and the popup stays open.
        if (Farm is not { } section)
        {
            facade.ShowHint("BREEDING_GO_CHECK_HINT");
            return;
        }

        if (SceneSwitchManager.GetCurrentScene() != SceneType.Trial)
        {
            SceneSwitchManager.SwitchToScene(SceneType.Trial);
        }

        GoPlan.ScheduleGoToTrial(section);
        facade.SetBusFlag(eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: true);
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }

    /// <summary>How one type of presentation looks.</summary>
    [Authored]
    public sealed class Setting
    {
        public Type type { get; set; }

        /// <summary>A key of the texts.</summary>
        public string title { get; set; } = "";

        public Rgba titleColor { get; set; }

        public Rgba backgound { get; set; }

        /// <summary>The key of what is said of the family.</summary>
        public string content { get; set; } = "";
    }
}
