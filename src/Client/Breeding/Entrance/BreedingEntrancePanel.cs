/*
 * Starts breeding with the pair that the current step holds. SetArg picks the look that fits the
 * room, and Refresh fills the parents' cards and sets the button. Both events of the button end in
 * OnCostButtonClicked, which deals with a lost pair, hints at an obstacle, or runs the start
 * action and opens the wheel.
 */
using Vantor;

namespace ZOLT;

/// <summary>The choice of a pair of the player's own. It stays below the wheel, so that who gives up is back here.</summary>
public class BreedingEntrancePanel : BreedingEntranceBasePanel
{
    public Button goButton { get; set; } = null!;

    /// <summary>The looks of a plain nest, a premium one and the one for borrowed sharks.</summary>
    public List<SceneObject> groups { get; } = [];

    protected virtual string EnterMessage => NotiConst.BREED_ENTER;

    public override void SetArg(object? argObj)
    {
        base.SetArg(argObj);
        RefreshGroup();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        goButton.AddButtonClickEvent(OnCostButtonClicked);
        goButton.Refused += OnCostButtonClicked;
        facade.SendMessageCommand(EnterMessage);
    }

    protected override void Refresh()
    {
        for (int i = 0; i < sharkParents.Count; i++)
        {
            if (sharkParents[i].SceneObject.Active)
            {
                sharkParents[i].Init(step, step.Current.GetParent(i).BreedId);
            }
        }

        base.Refresh();
        goButton.Disabled = !step.CanBreed;
    }

    protected virtual void OnCostButtonClicked()
    {
        if (ReplaceLostPair())
        {
            return;
        }

        // Only the first obstacle gives a hint. The wheel opens after TryRunAction has returned
        // true, so a refused start leaves the player here.
        if (!BreedingHelper.IsUnlocked(step.Current.GetTarget().BreedId))
        {
            facade.ShowHint("BREEDING_CHOOSE_SHARK_HINT");
        }
        else if (!step.Current.AreParentsAvailable)
        {
            facade.ShowHint("SHARK_RECIPE_NOSHARK", GoBreedingStrategy.NameParents(step.Current.ParentBreedIds));
        }
        else if (GameActionManager.TryRunAction(StartBreedingAssembler.ConvertGameAction(step, UIData!.from)))
        {
            BreedingRoomPages.OpenWheel(step.GetBreedingRoomID());
            facade.SendMessageCommand(NotiConst.BREED_START);
        }
    }

    private void RefreshGroup()
    {
        // The number of the room's kind is an index into groups, so the list must keep that order;
        // a kind beyond its end hides every look.
        int kind = (int)BreedingHelper.GetRoomKind(step.GetBreedingRoomID());
        for (int i = 0; i < groups.Count; i++)
        {
            groups[i].Active = i == kind;
        }
    }
}
