/*
 * Reacts to taps on one species' card according to the status that SharkPediaDataCache works out
 * anew at each read. Click stops at a hint or a page for species that are announced or still
 * secret, and otherwise goes on to the base class. Select marks the card, sends the species' id
 * out as a message and clears its "new" state. An unlock message redraws the card only while it is
 * the chosen one.
 */
using Vantor;
using ZOLT.GameAction.Pedia;

namespace ZOLT;

/// <summary>A species in the book. A tap chooses it, and its buttons appear: one leads to its page, the other unlocks it.</summary>
public sealed class SharkPediaFamilyCardView : SharkCardListItemController
{
    private const float UnlockSeconds = 2;

    public SceneObject selectedGroup { get; set; } = null!;

    public Template unlockVfxPrefab { get; set; } = null!;

    public SharkPediaUnlockBreedButtonView unlockBreedButton { get; set; } = null!;

    public string BreedID => Data.GetBreedId();

    private BreedStatus Status => SharkPediaDataCache.Instance.Get(BreedID);

    public void UpdateSelectedGroup(bool selected)
    {
        selectedGroup.Active = Face.Chosen = selected;
        if (selected)
        {
            unlockBreedButton.Init(BreedID);
        }
    }

    public override void Click()
    {
        BreedStatus status = Status;
        // An id without a breed comes back as coming soon with IsFound true, so the first test
        // alone catches it; a secret species gets the hint only while it has not been found.
        if (status.IsComingSoon || (status.IsHidden && !status.IsFound))
        {
            facade.ShowHint(status.IsComingSoon ? "SHARKPEDIA_SHARK_COMING_SOON" : "SHARK_UNLOCK_FAMILY");
        }
        else if (status.IsHidden)
        {
            PageManager?.PopUpPage(PageEnum.SHARK_FIND_NEW_SPECIE_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(BreedID), single: true);
        }
        else
        {
            base.Click();
        }
    }

    public override void Select()
    {
        AudioManager.Play("ZOLT_UI_GeneralSwitch_02_Os");
        base.Select();
        UpdateSelectedGroup(true);
        facade.SendMessageCommand(NotiConst.ON_SELECT_SHARK_PEDIA_CARD, BreedID);
        if (Status.IsUnlocked)
        {
            // Both steps are needed before the redraw: the status counts a species as new while
            // either the player's record or the cache's own set of unseen ids holds it.
            GameActionManager.TryRunAction(new ViewPedia { breedIds = [BreedID] });
            SharkPediaDataCache.Instance.View(BreedID);
            Refresh();
        }
    }

    public override void Unselect()
    {
        base.Unselect();
        UpdateSelectedGroup(false);
    }

    /// <summary>Nothing on it follows the levels of sharks.</summary>
    public override void OnMessage(IMessage message)
    {
        if (message.Name == PlayerDataUpdateEventConst.FISH_UNLOCK && selectedGroup.Active && message.Body as string == BreedID)
        {
            UnlockBreed();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.FISH_UNLOCK);
        base.OnCreated();
    }

    private void UnlockBreed()
    {
        OnInit();
        OnReset();
        Face.Arrive();
        unlockVfxPrefab.Copy(SceneObject).Destroy(UnlockSeconds);
    }
}
