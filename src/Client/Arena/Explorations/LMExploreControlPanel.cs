/*
 * Shows the exploration of one area and offers the step that fits its state: send sharks, wait,
 * claim a chest or say farewell. SetArg keeps the area's id, OnStart writes the texts that don't
 * depend on the state, and RefreshStateUI derives the rest. LMExploreActionHelper sends
 * LANDMARK_EXPLORATION_STATE_REFRESH after an action that ran, and OnMessage answers it with
 * RefreshStateUI, so the button handlers don't refresh anything themselves. An expired exploration
 * hides the window while ShowEnding brings up the farewell.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using static ZOLT.LandMarkExplorationProxy;

namespace ZOLT;

/// <summary>An area that the player has left behind: sharks are sent there, and their chests are taken.</summary>
public sealed class LMExploreControlPanel : GlobePopUp
{
    public ArenaLevelTitle arenaTitle { get; set; } = null!;

    /// <summary>All that shows of the page.</summary>
    public SceneObject Window { get; set; } = null!;

    public SceneObject stateFree { get; set; } = null!;

    public SceneObject stateChestCD { get; set; } = null!;

    public SceneObject stateCanClaim { get; set; } = null!;

    public SceneObject lockView { get; set; } = null!;

    public Button joinBtn { get; set; } = null!;

    public PressWidget claimBtn { get; set; } = null!;

    /// <summary>How many sharks may go, and for how long.</summary>
    public ITextWidget Offer { get; set; } = null!;

    /// <summary>Those who are out there.</summary>
    public UIList Explorers { get; set; } = null!;

    public CooldownTimeBar chestCoolDownTime { get; set; } = null!;

    public ChestIconView chestIcon { get; set; } = null!;

    public ITextWidget unlockCondition { get; set; } = null!;

    [NotAuthored]
    public int AreaId { get; private set; }

    private static LandMarkExplorationProxy Explorations => DataManager.LandMarkExploration!;

    public static bool IsFeatureUnlocked() => DataManager.PlayerStatus!.Level >= GetUnlockLevel();

    public override void SetArg(object? argObj) => AreaId = Need<ArenaBattleControlPanelData>(argObj).explorationView.AreaId;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name == NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH && IsValid)
        {
            RefreshStateUI();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        arenaTitle.Init(AreaId);
        LandMarkExplorationAreaElement area = DataManager.ConfigLandMarkExploration.GetByAreaId(AreaId)!;
        Offer.SetRawText(LumentaLocalization.TryGet("EXPLORATION_OFFER", ("NUM", area.max_shark), ("DAYS", area.duration_day)));
        unlockCondition.SetRawText(GetLockedHint());
        joinBtn.AddButtonClickEvent(OnJoinClicked);
        // A disabled button still answers a tap, with the level that the player needs.
        joinBtn.Refused += () => facade.SendMessageCommand(NotiConst.SHOW_HINT, GetLockedHint());
        claimBtn.AddButtonClickEvent(() => LMExploreActionHelper.RunClaimChestAction(AreaId));
        RefreshStateUI();
    }

    private static int GetUnlockLevel() =>
        FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, FeatureUnlockConfigItem.eFeature.LandmarkExploration);

    private static string GetLockedHint() => LumentaLocalization.TryGet("EXPLORATION_UNLOCK_LEVEL", ("PLAYERLEVEL", GetUnlockLevel()));

    private void RefreshStateUI()
    {
        // Null covers a player whose level is too low. It differs from LOCKED: null shows the lock
        // view and a disabled join button, while LOCKED closes the page.
        eLandMarkExploreState? state = IsFeatureUnlocked() ? Explorations.GetState(AreaId) : null;
        Window.Active = state != eLandMarkExploreState.EXPIRED;
        lockView.Active = joinBtn.Disabled = state is null;
        stateFree.Active = state == eLandMarkExploreState.FREE;
        stateChestCD.Active = state == eLandMarkExploreState.CHEST_CD;
        stateCanClaim.Active = claimBtn.SceneObject.Active = state == eLandMarkExploreState.CAN_CLAIM;
        // The join button stays visible behind the lock, since its Refused event is what explains
        // the lock.
        joinBtn.SceneObject.Active = lockView.Active || stateFree.Active;
        joinBtn.SceneObject.Parent!.Active = !stateChestCD.Active;
        // Stopped before the switch, so that a countdown from an earlier state does not run on in
        // a state that has none. CHEST_CD starts it afresh.
        chestCoolDownTime.Stop();
        switch (state)
        {
            case eLandMarkExploreState.LOCKED:
                CloseSelf();
                break;
            case eLandMarkExploreState.CHEST_CD:
                Explorers.Fill(LMExploreEndingPanel.CardsOf(Explorations.GetStatusData(AreaId)!));
                // The bar gets a function and not a number: each call looks up the status and the
                // server's time anew.
                chestCoolDownTime.Init(() => GetNextChestCD(Explorations.GetStatusData(AreaId)!, TimeUtil.ServerTime), TimeSpan.SecondsPerDay);
                break;
            case eLandMarkExploreState.CAN_CLAIM:
                chestIcon.ChangeType(LMExploreActionHelper.GetChestType(AreaId));
                break;
            case eLandMarkExploreState.EXPIRED:
                StartRoutine(ShowEnding());
                break;
        }
    }

    /// <summary>The last chest is seen first. Who puts the farewell off has nothing to do here.</summary>
    private IEnumerator<Wait?> ShowEnding()
    {
        PageManager pages = PageManager!;
        // RunClaimChestAction sends the refresh before it pops up the reward page. Without this
        // pause the next line could look too early, find no reward page and let the farewell cover
        // the last chest.
        yield return null;
        yield return Wait.Until(() => pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is null);
        pages.PopUpPage(PageEnum.LMEXPLORE_ENDING, PageAnimationType.SHOW_WITHOUT_ANIM, AreaId, single: true);
        yield return Wait.Until(() => pages.GetPopUpPageInfo(PageEnum.LMEXPLORE_ENDING) is null);
        // Selling sends a refresh while the farewell is still open. If the area is no longer
        // EXPIRED after it, the window is active again and the page stays for a new team. If the
        // player put the farewell off, the window is still hidden, and a page that shows nothing
        // must close.
        if (!Window.Active)
        {
            CloseSelf();
        }
    }

    private void OnJoinClicked()
    {
        PageManager?.transferToNewPage(PageEnum.LMEXPLORE_CHOOSE_SHARK, PageAnimationType.SHOW_WITHOUT_ANIM, AreaId);
        CloseSelf();
    }
}
