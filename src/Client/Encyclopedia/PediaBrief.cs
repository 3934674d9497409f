/*
 * Sorts a new species' family into one of three types by what the player owns, and steps through
 * the presentation with a state machine. SetArg prepares the content up front: texts, shark, the
 * list of faces and the opened portrait, in which the new species is still a shadow. The machine's
 * actions then reveal it: the family view with its faces, the new member in portrait and faces
 * together, and the buttons. OnStateExited chooses the trigger for the next state. Go leads to the
 * species' farm section, or shows a hint when there is none.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;
using ZOLT.UI.State;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>Presents a species that the player has just got: the shark, its family, and the way to the family's farm.</summary>
public sealed class PediaBrief : PopupUIPanel, IStateMachineDelegate
{
    private Breed newBreed = null!;
    private Type type;
    private List<FamilyFace> faces = [];
    private SharkPediaCloseUpFamilyView closeUpView = null!;

    public enum Type
    {
        NewShark = 0,

        /// <summary>All of the family that the book names are there.</summary>
        FoundHidden = 1,

        /// <summary>Even those that it hides.</summary>
        FamilyCollection = 2,
    }

    public StateMachineController stateMachine { get; set; } = null!;

    public PageShark Shark { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public ITextWidget BreedName { get; set; } = null!;

    public ITextWidget familyTitleText { get; set; } = null!;

    public ITextWidget familyCollectionText { get; set; } = null!;

    /// <summary>The family's faces.</summary>
    public UIList Family { get; set; } = null!;

    /// <summary>Shows the family in its waters.</summary>
    public ScenePicture CloseUp { get; set; } = null!;

    /// <summary>All about the family; it comes after the shark.</summary>
    public SceneObject FamilyView { get; set; } = null!;

    public SceneObject Buttons { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    private static PlayerData Player => DataManager.PlayerData!;

    /// <summary>The section of the farms where the species works, once the player has opened it.</summary>
    private string? Farm => Player.GetFamilyFarm().GetAreaWithBreedID(newBreed.Id) is var area
        && Player.GetFamilyFarm().IsLandUnlocked(area.ToString(System.Globalization.CultureInfo.InvariantCulture))
            ? Player.GetTrial().GetSectionIDWithAreaID(area)
            : null;

    /// <param name="argObj">The species' id.</param>
    public override void SetArg(object? argObj)
    {
        // The argument must be a SimpleObject that holds the id; null or another type throws here,
        // before anything is set.
        newBreed = DataManager.Breeds.Get<Breed>(((SimpleObject<string>)argObj!).val);
        // Species that are only announced are left out, so they neither hold back a complete
        // family nor count in the numbers of the text.
        List<Breed> family = DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => breed.FamilyID == newBreed.FamilyID && !breed.IsComingSoonType);
        // An open species still missing settles it as NewShark. Past that test only secret ones
        // can be missing, so the second test tells FamilyCollection from FoundHidden.
        type = !family.TrueForAll(static breed => breed.IsHidenType || IsOwned(breed)) ? Type.NewShark
            : family.TrueForAll(IsOwned) ? Type.FamilyCollection : Type.FoundHidden;
        string name = LumentaLocalization.TryGet(LocalizeKeyEncoder.FamilyName(newBreed.FamilyID));
        Title.SetLocalization(type == Type.NewShark ? "PEDIA_BRIEF_NEW" : type == Type.FoundHidden ? "PEDIA_BRIEF_FOUND" : "PEDIA_BRIEF_ALL");
        BreedName.SetLocalization(LocalizeKeyEncoder.BreedName(newBreed));
        familyTitleText.SetRawText(name);
        // ALL counts a secret species only once it is owned, so the numbers do not give away that
        // one is missing. In a family of four open species and a secret one, owning three open
        // ones gives NUM 3 and ALL 4; with the secret one owned as well it is 4 and 5.
        familyCollectionText.SetRawText(LumentaLocalization.TryGet(
            type == Type.NewShark ? "PEDIA_BRIEF_NEW_TEXT" : type == Type.FoundHidden ? "PEDIA_BRIEF_FOUND_TEXT" : "PEDIA_BRIEF_ALL_TEXT",
            ("FAMILY", name), ("NUM", family.Count(IsOwned)), ("ALL", family.Count(static breed => !breed.IsHidenType || IsOwned(breed)))));
        Shark.Show(newBreed);
        faces = SharkPediaCloseUpFamilyView.KnownMembers(newBreed.FamilyID).ConvertAll(breed => new FamilyFace(breed, IsOwned(breed), breed == newBreed));
        closeUpView = CloseUp.Open().GetScript<SharkPediaCloseUpFamilyView>()!;
        closeUpView.Init(newBreed.FamilyID, newBreed.Id);
        goButton.Disabled = Farm is null;
        // The callbacks use type, faces and closeUpView, so the machine starts only after all
        // three are set.
        stateMachine.Init(this);
    }

    void IStateMachineDelegate.OnAction(string name)
    {
        switch (name)
        {
            case "show_new_shark":
                AudioManager?.Play("ZOLT_UI_UnlockSecretShark_Os");
                break;
            case "show_close_up":
                FamilyView.Active = true;
                Family.Fill(faces);
                break;
            case "show_new_close_up":
                AudioManager?.Play("ZOLT_UI_Prosperity_Unlocked_Os");
                closeUpView.ShowNew();
                // Runs over the items that show_close_up filled in, so that action has to come
                // earlier; with an empty list the loop does nothing. Each item must carry a
                // FamilyFaceView.
                for (int i = 0; i < Family.Count; i++)
                {
                    Family[i].GetScript<FamilyFaceView>()!.ShowNew();
                }

                break;
            case "show_button":
                Buttons.Active = true;
                break;
        }
    }

    void IStateMachineDelegate.OnStateExited(string name)
    {
        // The type matters only on leaving new_shark: FamilyCollection takes the detour by
        // enter_collect_all, and both ways meet at enter_close_up.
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
        if (Farm is not { } section)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("BREEDING_GO_CHECK_HINT"));
            return;
        }

        // With no SceneSwitchManager the comparison is still true, but the switch is skipped and
        // the plan is scheduled all the same.
        if (SceneSwitchManager?.GetCurrentScene() != SceneType.Trial)
        {
            SceneSwitchManager?.SwitchToScene(SceneType.Trial);
        }

        GoPlan.ScheduleGoToTrial(section);
        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
            GameplayBusMVCCommand_Trigger.eTriggerType.FLAG,
            new GameplayBusTriggerFlagParam { Flag = eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, Mode = GameplayBusTriggerFlagParam.eMode.ADD }));
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }
}
