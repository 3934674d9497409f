/*
 * Asks the player whether to raise a guest during a party, and plays the growth if the answer is
 * yes. SetArg fills the page from the offer, and the two buttons lead to Cancel or Select, of
 * which only the first press counts. A successful Select swaps the layout and runs the animation
 * before the page closes; the other answers close it at once. Unload is what releases the party,
 * by leaving the offer if that is still active.
 */
using Vantor;
using ZOLT.Party;

namespace ZOLT.UI.Party;

public sealed record PartyLevelUpSharkPanelParam(PartyBehaviourSharkLevelUpBubble Behaviour);

/// <summary>Offers to raise a guest. The party stands still behind it, so everything here runs in real time.</summary>
public sealed class PartyLevelUpSharkPanel : PopupUIPanel
{
    private PartyBehaviourSharkLevelUpBubble offer = null!;
    private bool isAnswered;

    public List<SceneObject> _objectsBeforeSelect { get; } = [];

    public List<SceneObject> _objectsAfterSelect { get; } = [];

    public PartyDancer _threeDShark { get; set; } = null!;

    public SharkCardController _sharkCard { get; set; } = null!;

    public PartySharkLevelUpBar _levelUpBar { get; set; } = null!;

    public PressWidget _bCancel { get; set; } = null!;

    public PressWidget _bSelect { get; set; } = null!;

    /// <summary>Says whom the page asks about.</summary>
    public Label Words { get; set; } = null!;

    public float _fDelaySecsAfterSelect { get; set; } = 2;

    public float _fLevelUpBarAnimDuration { get; set; } = 1;

    public override void SetArg(object? argObj)
    {
        offer = Need<PartyLevelUpSharkPanelParam>(argObj).Behaviour;
        _sharkCard.Init(offer.Shark);
        _levelUpBar.SetLevelInfo(offer.Shark.Level, offer.Raised.Level);
        // The bar runs to the target level and not from the old one: raising 5 to 7 starts it at 5
        // of 7.
        _levelUpBar.SetProgress(offer.Shark.Level, offer.Raised.Level);
        _threeDShark.Show(offer.Shark);
        Words.SetLocalizationParameter(("NAME", SharkNames.Of(offer.Shark)), ("LEVEL", offer.Shark.Level));
        UpdateLayout(isSelect: false);
    }

    /// <summary>However the page goes, the party goes on.</summary>
    public override void Unload()
    {
        // The pattern also fails on null, which covers a page unloaded before SetArg. An offer
        // that has ended already, or whose party is dying, is not exited again.
        if (offer is { IsActive: true, PartyInstance.Dying: false })
        {
            offer.Exit();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        _bCancel.AddButtonClickEvent(Cancel);
        _bSelect.AddButtonClickEvent(Select);
    }

    private void UpdateLayout(bool isSelect)
    {
        _objectsBeforeSelect.ForEach(thing => thing.Active = !isSelect);
        _objectsAfterSelect.ForEach(thing => thing.Active = isSelect);
    }

    private void Cancel()
    {
        if (!isAnswered)
        {
            // Set before the action runs, so that a second press, on either button, cannot answer
            // the offer twice.
            isAnswered = true;
            offer.RunSelectLevelUpFishAction(ignore: true);
            CloseSelf();
        }
    }

    private void Select()
    {
        if (isAnswered)
        {
            return;
        }

        isAnswered = true;
        // When the action is refused nothing was raised, so the page closes without a celebration.
        if (offer.RunSelectLevelUpFishAction(ignore: false))
        {
            UpdateLayout(isSelect: true);
            StartRoutine(PlayLevelUpAnim());
        }
        else
        {
            CloseSelf();
        }
    }

    private IEnumerator<Wait?> PlayLevelUpAnim()
    {
        // One raised fish is kept for the whole routine, so the model, the card and the bar agree
        // on it.
        FishData raised = offer.Raised;
        _threeDShark.Grow(raised);
        _sharkCard.Init(raised);
        // The bar has its own, shorter duration within the delay: with 2 seconds of delay and 1 of
        // bar, the factor reaches 1 at share 0.5, and the rest of the time leaves the full bar on
        // view. Real time is needed because the party stands still.
        yield return Wait.OverRealTime(_fDelaySecsAfterSelect, Easing.Linear, share =>
            _levelUpBar.SetProgress(Blend.Lerp(offer.Shark.Level, raised.Level, share * _fDelaySecsAfterSelect / _fLevelUpBarAnimDuration), raised.Level));
        CloseSelf();
    }
}

/// <summary>The way from one level to another.</summary>
public sealed class PartySharkLevelUpBar : View
{
    public Label _tOriginLevel { get; set; } = null!;

    public Label _tTargetLevel { get; set; } = null!;

    public ProgressBarWithText _levelBar { get; set; } = null!;

    public void SetLevelInfo(int originalLevel, int targetLevel) => (_tOriginLevel.Text, _tTargetLevel.Text) = ($"LV.{originalLevel}", $"LV.{targetLevel}");

    public void SetProgress(float now, float max) => _levelBar.SetProgress(now, max);
}
