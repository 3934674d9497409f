using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Trial;

namespace ZOLT;

/// <summary>The section in which the player fights: its levels, who waits in the next one, and the way into battle.</summary>
/// <remarks>It lies before the globe, which can still be turned. After a victory it shows the way to the next level and hands out what was won.</remarks>
public sealed class TrialLevelEntryPanel : PopupUIPanel
{
    private readonly List<TrialLevelPoint> points = [];
    private TrialLevelEntryPanelParam param = null!;

    public SceneObject oLockView { get; set; } = null!;

    public TrialLevelBossView lockBossView { get; set; } = null!;

    public Label tUnlockLevel { get; set; } = null!;

    public SceneObject oStartView { get; set; } = null!;

    public PressWidget bStart { get; set; } = null!;

    public TrialLevelBossView introBossView { get; set; } = null!;

    public Label tIntroHint { get; set; } = null!;

    public PressWidget bBattle { get; set; } = null!;

    public TrialSectionNameView sectionNameView { get; set; } = null!;

    public Label tLevelIndex { get; set; } = null!;

    public UIList levelList { get; set; } = null!;

    /// <summary>Where a species that was won is handed over.</summary>
    public SceneObject oPrizeAnchor { get; set; } = null!;

    /// <summary>Levels and opponents: hidden while the section is closed or new.</summary>
    public SceneObject Content { get; set; } = null!;

    public List<SceneObject> hiddenObjectsDuringAnim { get; } = [];

    /// <summary>Seconds of the way from one level to the next.</summary>
    public float fLevelForwardAnimDuration { get; set; } = 0.3f;

    /// <summary>Show the section's picture.</summary>
    public IconView[] backgrounds { get; set; } = [];

    private string Section => param.SectionData.Section.Id;

    private GlobalStateData State => param.State;

    public override void SetArg(object? argObj) => param = Need<TrialLevelEntryPanelParam>(argObj);

    public override void OnMessage(IMessage message)
    {
        if (message.Name == PlayerDataUpdateEventConst.PLAYER_LEVEL_UP)
        {
            CheckUnlock();
            CheckStart();
        }
        else if ((message.Body as TrialWorldFocusData)?.SectionId != Section)
        {
            CloseSelf();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.TRIAL_FOCUS_CAMERA_FINISH, PlayerDataUpdateEventConst.PLAYER_LEVEL_UP]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        facade.SendMessageCommand(NotiConst.TRIAL_SET_TOGGLE_BAR_STYLE, TrialEventToggleBar.UIStyle.Battle);
        bBattle.AddButtonClickEvent(() => TrialRoad.GoToBattle(this));
        bStart.AddButtonClickEvent(StartSection);
        sectionNameView.Init(Section);
        Array.ForEach(backgrounds, picture => picture.Icon = param.SectionData.Section.UIEntrySprite);
        foreach (TrialLevelItemData_Level level in param.LevelData)
        {
            TrialLevelPoint point = levelList.Add(level).GetScript<TrialLevelPoint>()!;
            point.SetData(State, level, isLast: level == param.LevelData[^1], oPrizeAnchor);
            points.Add(point);
        }

        CheckUnlock();
        CheckStart();
        CheckViewed();
        StartRoutine(LevelForward());
    }

    private void CheckUnlock()
    {
        bool isLocked = !DataManager.Trial!.IsSectionUnlocked(Section);
        oLockView.Active = isLocked;
        if (isLocked)
        {
            int level = DataManager.GameConfigCollection.GetTrialConfig().GetPlayerUnlockLevel(Section);
            tUnlockLevel.SetRawText(LumentaLocalization.TryGet("TRIAL_OPENS_AT", ("LEVEL", level)));
            lockBossView.Init(Section);
        }
    }

    private void CheckStart()
    {
        bool isNew = !DataManager.Trial!.IsSectionStarted(Section);
        oStartView.Active = isNew && !oLockView.Active;
        Content.Active = !isNew && !oLockView.Active;
        if (isNew)
        {
            tIntroHint.SetRawText(TrialTexts.Intro(Section));
            introBossView.Init(Section);
        }
    }

    private void CheckViewed()
    {
        if (DataManager.Trial!.IsSectionUnlocked(Section) && !DataManager.Trial.IsSectionViewed(Section)
            && GameActionManager.TryRunAction(new ViewTrialSection { section = Section }))
        {
            PageManager?.PopUpPage(PageEnum.TRIAL_BATTLE_SECTION_UNLOCK, PageAnimationType.SHOW_WITHOUT_ANIM, Section, single: true);
        }
    }

    private void StartSection()
    {
        GameActionManager.TryRunAction(new StartTrialSection { section = Section });
        CheckStart();
    }

    /// <summary>Runs from the level shown at the last visit to the real next one, and offers every species that was won on the way.</summary>
    private IEnumerator<Wait?> LevelForward()
    {
        hiddenObjectsDuringAnim.ForEach(static part => part.Active = false);

        // Whoever has won here by way of the list is welcomed before he gets his prizes.
        yield return Wait.Until(() => !oStartView.Active);
        int end = State.LogicNextLevelDataIndex < 0 ? int.MaxValue : State.LogicNextLevelDataIndex;
        foreach (TrialLevelPoint point in points)
        {
            bool isNext = point.Level.DataIndex == State.NextLevelDataIndex && State.NextLevelDataIndex < end;
            if (isNext)
            {
                yield return Wait.Until(() => PageManager?.GetPopUpPageInfo(PageEnum.TRIAL_BATTLE_SECTION_UNLOCK) is null);
                yield return Wait.Over(fLevelForwardAnimDuration, Easing.Linear, share => point.SetProgress(share));
                AudioManager.Play("ZOLT_UI_Collectable_OS");
            }

            // The last level leads out of the section: whoever leaves before he has taken its species finds both when he comes back.
            if (isNext && !point.IsLast)
            {
                State.ForwardNextLevel();
            }

            // Levels won elsewhere, or just before the game was closed, may have something left too.
            if (point.HasRewardToClaim)
            {
                yield return StartRoutine(point.ClaimReward());
            }

            if (isNext && point.IsLast)
            {
                State.ForwardNextLevel();
            }
        }

        if (State.NextLevelDataIndex < 0 || State.NextLevelDataIndex > points[^1].Level.DataIndex)
        {
            ConcludeSection();
        }
        else
        {
            ShowNextLevel();
        }
    }

    private void ShowNextLevel()
    {
        int place = points.FindIndex(point => point.Level.DataIndex == State.NextLevelDataIndex);
        if (place >= 0)
        {
            points[place].SetAsCurrentLevel();
        }

        hiddenObjectsDuringAnim.ForEach(static part => part.Active = true);
        tLevelIndex.SetRawText(LumentaLocalization.TryGet("TRIAL_LEVEL_INDEX", ("NUM1", place + 1), ("NUM2", points.Count)));
    }

    /// <summary>The section is won: the globe shows what it has become.</summary>
    private void ConcludeSection()
    {
        if (DataManager.Trial!.CanClaimSection(Section))
        {
            GameActionManager.TryRunAction(new ClaimTrialSectionReward { section = Section });
        }

        TrialManager.TrialBattleConfiguration.GetSectionProgressNode(Section)!.IsClaimed =
            DataManager.Trial.IsSectionClaimed(Section);

        // Sections that were won and claimed since then need not be walked through again.
        while (State.NextLevel is { } shown && DataManager.Trial.IsSectionClaimed(shown.Section) && shown != State.LogicNextLevel
            && !TrialManager.HasPrizeWaiting(shown.Section))
        {
            State.ForwardNextLevel();
        }

        facade.SendMessageCommand(NotiConst.TRIAL_REFRESH_AREA_VIEW);
        facade.SendAsynMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(Section));
        PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_ENTRY);
    }
}
