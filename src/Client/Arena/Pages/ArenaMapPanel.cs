/*
 * Lays the controls over the globe and keeps them in step with the state of its ExplorationGroup.
 * SetArg has to supply that group before OnStart calls RefreshUI. Later state messages call
 * RefreshUI again, which acts only on a real change, swaps the battle and exploring views and aims
 * the camera on entering IDLE. The end of a map story arrives by the same message path but opens a
 * pop-up instead.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The page over the arena's globe: the player chooses where to fight, or which area to open next.</summary>
public sealed class ArenaMapPanel : UIPanel
{
    /// <summary>
    /// The state last shown, not the globe's own. It begins as UNKNOWN so that the first refresh
    /// sees a difference once the group has a real state.
    /// </summary>
    private ExplorationGroupState uiState = ExplorationGroupState.UNKNOWN;

    public SceneObject battleView { get; set; } = null!;

    public SceneObject exploringView { get; set; } = null!;

    public SceneObject backObj { get; set; } = null!;

    [NotAuthored]
    public ExplorationGroup ExplorationGroup { get; private set; } = null!;

    public override void SetArg(object? argObj) =>
        ExplorationGroup = Need<ExplorationGroup>(argObj);

    /// <summary>The globe has turned to its first place.</summary>
    public bool HasFocused => uiState == ExplorationGroupState.IDLE;

    public override void OnMessage(IMessage message)
    {
        // The type of the body tells the two subscribed messages apart; whatever isn't a story
        // ending is treated as a change of state.
        if (message.Body is MapEventStoryEndingEvent ending)
        {
            facade.AskBus(GamePlayBusId.MapStoryEndPopUp, "show story end ui", () =>
                PageManager?.PopUpPage(PageEnum.MAPEVENT_STORY_END, PageAnimationType.SHOW_WITHOUT_ANIM, ending, single: true));
        }
        else
        {
            RefreshUI();
        }
    }

    /// <summary>Leaves for the village.</summary>
    public override void Back()
    {
        if (!IsValid)
        {
            return;
        }

        ArenaManager.AddButtonTracking(0);
        AudioManager.Play("ZOLTUIBackToMainOs");
        AudioManager.TransitionToSnapshot("SS_UI_CLOSE", 1);
        ArenaManager.DiscardSnapshot();
        ArenaWays.GoToVillage(this);
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ARENA_EXPLORATION_STATE_CHANGED, PlayerDataUpdateEventConst.MAP_STORY_END]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RefreshUI();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // When the page is enabled again in IDLE, RefreshUI would see no change and send no focus,
        // so the globe is asked to focus again here.
        if (uiState == ExplorationGroupState.IDLE)
        {
            StartTimer(nameof(ExplorationGroup.FocusAgain), 0, ExplorationGroup.FocusAgain);
        }
    }

    private void RefreshUI()
    {
        // Repeated messages with the same state stop here; otherwise each would pull the camera
        // back to its target.
        if (uiState == ExplorationGroup.GroupState)
        {
            return;
        }

        uiState = ExplorationGroup.GroupState;
        bool isExploring = uiState == ExplorationGroupState.EXPLORING;
        if (uiState == ExplorationGroupState.IDLE)
        {
            ArenaWorldFocusData target = new(ArenaWorldFocusData.Type.ArenaLevel, DataManager.Arena!.CurrentExploration);

            // An adventure waits until a new area is chosen: the choice would close its sheet.
            if (!ExplorationGroup.MustExplore())
            {
                // A buffered target takes precedence over the current area and is used once. If an
                // area must be chosen first, this block is skipped and the buffer is kept for a
                // later entry into IDLE.
                target = ArenaManager.BufferedFocusData ?? target;
                ArenaManager.BufferedFocusData = null;
            }

            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, target);
        }

        battleView.Active = backObj.Active = !isExploring;
        exploringView.Active = isExploring;
    }
}
