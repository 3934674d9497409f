/*
 * Lets the player page through the kinds of party, start preparing one, and cancel or speed up
 * that preparation. SetArg sorts the kinds and picks the first page; OnTargetPageChanged redraws
 * all that depends on the page, and RefreshUIState all that depends on the prepared party. A timer
 * and the successful actions call Refresh, which leaves the room once the party is ready or
 * running. The party is read anew from the player's data each time, so the panel's own state is
 * only the list and the page.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Party;
using static ZOLT.PartyStatusProxy;

namespace ZOLT.UI.Party;

/// <summary>Lets the player choose a kind of party and prepare it, and then wait, hurry or think again.</summary>
public sealed class PartyRoomPanel : PopupUIPanel
{
    private List<PartyConfigElement> allParties = [];
    private int page;

    public PartyAnimalThreeDItemView Animal { get; set; } = null!;

    public PressWidget leftButton { get; set; } = null!;

    public PressWidget rightButton { get; set; } = null!;

    public BreedingEntrancePagePointListView pagePointList { get; set; } = null!;

    public List<SceneObject> _nonePreparingViews { get; } = [];

    public List<SceneObject> _preparingViews { get; } = [];

    public Button _bPrepare { get; set; } = null!;

    public PressWidget _bCancel { get; set; } = null!;

    public CostButtonController _bSkip { get; set; } = null!;

    public CooldownTimeBar _coolDown { get; set; } = null!;

    public PartyRoomRewardDescription rewardDescription { get; set; } = null!;

    /// <summary>Says from which level on the kind is open.</summary>
    public Label lockView { get; set; } = null!;

    public Panel background { get; set; } = null!;

    /// <summary>One for each page; they repeat when there are more pages.</summary>
    public List<Rgba> backgroundColors { get; } = [];

    public Label partyNameText { get; set; } = null!;

    private static int Level => DataManager.PlayerStatus!.Level;

    private static PartyData? Prepared => DataManager.PartyStatus!.GetPlayerParty();

    /// <summary>
    /// Needs a filled list and a page within it, so it may be read only after SetArg;
    /// OnTargetPageChanged keeps the page in range.
    /// </summary>
    private PartyConfigElement Kind => allParties[page];

    public override void SetArg(object? argObj)
    {
        allParties = [.. DataManager.ConfigParty.GetAll().OrderByDescending(static kind => kind.level)];
        // A prepared party opens on its own kind, otherwise on the highest one the player's level
        // reaches. With kinds at 20, 10 and 5, a player at level 12 starts on the second page.
        int first = allParties.FindIndex(kind => Prepared is { } party ? kind.id == party.partyId : kind.level <= Level);
        // When no kind fits, the index is -1 and the last page is taken, which holds the lowest
        // level.
        OnTargetPageChanged(first < 0 ? allParties.Count - 1 : first);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _bPrepare.AddButtonClickEvent(Prepare);
        _bCancel.AddButtonClickEvent(Cancel);
        _bSkip.OnButtonClick = SkipPreparing;
        leftButton.AddButtonClickEvent(() => Turn(-1, "ZOLTUIScrollLeftButtonOs"));
        rightButton.AddButtonClickEvent(() => Turn(1, "ZOLTUIScrollRightButtonOs"));
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(Refresh), 0, Refresh, 1);
    }

    private void Turn(int by, string sound)
    {
        AudioManager.Play(sound);
        OnTargetPageChanged(page + by);
    }

    private void OnTargetPageChanged(int wanted)
    {
        // Turning past either end stays on the last valid page. The list must not be empty, since
        // Math.Clamp throws when the upper bound is below the lower.
        page = Math.Clamp(wanted, 0, allParties.Count - 1);
        Animal.Refresh(Kind);
        pagePointList.Init(allParties.Count);
        pagePointList.SetVisible(allParties.Count > 1);
        pagePointList.SetPage(page);
        partyNameText.SetLocalization($"PARTY_TYPE_{Kind.id}");
        // With three colours, page 4 takes colour 4 % 3 = 1. At least one colour must be set, or
        // the remainder divides by zero.
        Rgba color = backgroundColors[page % backgroundColors.Count];
        background.Skin = background.Skin with { Top = color };
        // The grey button can still be pressed; Prepare then answers with a hint instead of
        // starting a party.
        _bPrepare.Skin = Kind.IsOpenTo(Level) ? Skin.Coral : Skin.Grey;
        _bPrepare.Detail = $"[clock]{TimeManager.GetTimeStr(Kind.prepare_time)}";
        rewardDescription.SetData(Kind);
        rewardDescription.SceneObject.Active = Level >= Kind.level;
        lockView.SetRawText(LumentaLocalization.TryGet("PARTY_UNLOCK_MESSAGE_INROOM", ("LEVEL", Kind.level)));
        // The label's parent is switched, so whatever surrounds the text goes with it. The
        // condition is the opposite of the one for the rewards, so one of the two is on show.
        lockView.SceneObject.Parent!.Active = Level < Kind.level;
        RefreshUIState();
    }

    /// <summary>The room is for waiting only: when the party is ready, the ship takes over.</summary>
    private void Refresh()
    {
        if (DataManager.PartyStatus!.GetPlayerPartyState(TimeUtil.ServerTime) is ePartyState.READY or ePartyState.ONGOING)
        {
            Leave();
        }
        else
        {
            RefreshUIState();
        }
    }

    private void RefreshUIState()
    {
        PartyData? party = Prepared;
        _nonePreparingViews.ForEach(view => view.Active = party is null);
        _preparingViews.ForEach(view => view.Active = party is not null);
        // Hiding the arrows while a party is prepared keeps the page on that party's kind, and the
        // cooldown below depends on it, because it takes its full length from Kind.
        leftButton.SceneObject.Active = party is null && page > 0;
        rightButton.SceneObject.Active = party is null && page < allParties.Count - 1;
        if (party is not null)
        {
            // A start time that has just passed counts as zero, so neither the price nor the clock
            // gets a negative time.
            int left = (int)Math.Max(0, party.startTime - TimeUtil.ServerTime);
            _bSkip.SetData(SkipPreparePartyActionHelper.GetCost(left, DataManager.GameConfigCollection));
            _coolDown.UpdateCooldownView(left, Kind.prepare_time);
        }
    }

    private void Prepare()
    {
        if (!Kind.IsOpenTo(Level))
        {
            facade.ShowHint("PARTY_UNLOCK_MESSAGE_INROOM", ("LEVEL", Kind.level));
        }
        else if (IsValid && GameActionManager.TryRunAction(new PrepareParty { partyId = Kind.id }))
        {
            Leave();
        }
    }

    /// <summary>
    /// Only asks. The party is cancelled in the callback, and only on YES.
    /// </summary>
    private void Cancel() => PageManager?.PopUpPage(
        PopUpLayer.SYSTEM,
        PageEnum.BASIC_CONFIRM,
        PageAnimationType.SHOW_WITHOUT_ANIM,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet("PARTY_CANCEL_TITLE"), LumentaLocalization.TryGet("PARTY_CANCEL_CONTENT"), choice =>
        {
            // A party that became ready while the question was open has closed the room, and is kept.
            if (choice == ErrorHandlingUIView.Choose.YES && IsValid && GameActionManager.TryRunAction(new CancelParty()))
            {
                Refresh();
            }
        }),
        single: true);

    private void SkipPreparing()
    {
        if (IsValid && GameActionManager.TryRunAction(new SkipPrepareParty { partyUId = Prepared?.partyUid }))
        {
            // Updates the page at once instead of waiting for the timer, and leaves the room if
            // the party is now ready.
            Refresh();
        }
    }
}
