/*
 * Builds the rows of the list of trials and, when the next level has moved on since the last
 * snapshot, walks up to it row by row. OnStart first lets RefreshAll fill the items and the shared
 * TrialListState, then JumpToDefaultLevel chooses between the walk and a plain jump. Both end in
 * OnDefaultLevelFocused, which frees touches and scrolling and renews the snapshot. Rows read the
 * shared state when they refresh and play their animations on commands sent as messages. Place 0
 * is the top, so walking up means counting down.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>All sections and levels from the first at the bottom upwards. After victories it walks to the new next level.</summary>
public sealed class TrialLevelListView : Base
{
    private const float UnClampDelay = 0.2f;

    /// <summary>
    /// From top to bottom once RefreshAll has reversed it; from then on an item's DataIndex equals
    /// its place here.
    /// </summary>
    private readonly List<TrialLevelItemData> items = [];
    /// <summary>
    /// One object handed to all rows, so a change to it shows after the list is refreshed.
    /// </summary>
    private readonly TrialListState state = new();

    public CellList _listScroller { get; set; } = null!;

    public ScrollArea _scrollRect { get; set; } = null!;

    /// <summary>Keeps touches away during the walk.</summary>
    public SceneObject _inputBlocker { get; set; } = null!;

    public TrialSectionBackgroundController _backGroundController { get; set; } = null!;

    public TrialLevelListOverlayView _overlayView { get; set; } = null!;

    public Template _oSectionTitlePrefab { get; set; } = null!;

    public Template _oNormalLevelPrefab { get; set; } = null!;

    public Template _oBossLevelPrefab { get; set; } = null!;

    public Template _oComingSoonPrefab { get; set; } = null!;

    public float _fSectionTitleHeight { get; set; } = 100;

    public float _fFirstSectionTitleHeight { get; set; } = 150;

    public float _fNormalLevelHeight { get; set; } = 300;

    public float _fBossLevelHeight { get; set; } = 500;

    public float _fComingSoonHeight { get; set; } = 300;

    public float _fLevelAnimPrepareDuartion { get; set; } = 0.1f;

    public float _fLevelCompletedDuration { get; set; } = 0.2f;

    /// <summary>
    /// The pearls take 0.9 of this time, so they have arrived before the walk goes on.
    /// </summary>
    public float _fLevelForwardDuration { get; set; } = 1;

    public float _fLevelUnlockedDuration { get; set; } = 0.2f;

    /// <summary>By how many of its heights a row that the list jumps to lies above the middle.</summary>
    public float _fLevelFocusOffset { get; set; }

    /// <summary>While the list walks, nothing may open over it.</summary>
    public static void TellWalk(AppFacade facade, bool isWalking) => facade.SetBusFlag(eFlag.TRIAL_LIST_ANIMATION, isWalking);

    /// <summary>Whether a level lies above what the list shows now.</summary>
    public bool IsAbove(TrialProgressLevelNode level) => _listScroller.ActiveCells.All(cell => TrialLevelItemData_Level.Find(items, level) < cell.Index);

    /// <summary>Brings a level to the middle; without one, the lower end.</summary>
    public void JumpToLevel(TrialProgressLevelNode? level, float duration)
    {
        // The order matters: the spring is off before the jump moves the list, and comes back only
        // after a delay.
        ClampScroll();
        JumpToDataIndex(level is null ? items.Count - 1 : TrialLevelItemData_Level.Find(items, level), duration);
        UnClampScroll();
    }

    protected override void OnStart()
    {
        _inputBlocker.Active = false;
        // The jump looks up places in the items and reads the snapshot, and RefreshAll provides
        // both.
        RefreshAll();
        JumpToDefaultLevel();
    }

    /// <summary>
    /// RefreshAll adds up these same heights to place the backgrounds, so rows and backgrounds
    /// agree only while both use this method.
    /// </summary>
    private float HeightOf(TrialLevelItemData item) => item switch
    {
        TrialLevelItemData_Level level => level.IsBoss ? _fBossLevelHeight : _fNormalLevelHeight,
        TrialLevelItemData_SectionTitle title => title.SectionIndex == 0 ? _fFirstSectionTitleHeight : _fSectionTitleHeight,
        _ => _fComingSoonHeight,
    };

    private Cell CellOf(TrialLevelItemData item)
    {
        (Template template, string name) = item switch
        {
            TrialLevelItemData_Level level =>
                (level.IsBoss ? _oBossLevelPrefab : _oNormalLevelPrefab, $"level_{level.LevelNode.Section}_{level.LevelNode.Level}"),
            TrialLevelItemData_SectionTitle title => (_oSectionTitlePrefab, $"section_{title.Section.Id}"),
            _ => (_oComingSoonPrefab, "coming_soon"),
        };
        return _listScroller.Take<TrialLevelItemView>(template, cell =>
        {
            cell.SceneObject.Name = name;
            cell.SetData(state, item);
        });
    }

    /// <summary>
    /// A duration of 0 moves the list at once; a longer one moves it evenly, like the pearls that
    /// light up meanwhile.
    /// </summary>
    private void JumpToDataIndex(int index, float duration) =>
        _listScroller.JumpTo(index, 0.5f, 0.5f + _fLevelFocusOffset, duration > 0 ? Easing.Linear : Easing.Immediate, duration);

    /// <summary>A jump to either end must not spring back.</summary>
    private void ClampScroll()
    {
        // A timer left from an earlier jump would otherwise turn the spring on again in the middle
        // of this one.
        StopTimer(nameof(UnClampScroll));
        _scrollRect.Elastic = false;
    }

    private void UnClampScroll() => StartTimer(nameof(UnClampScroll), UnClampDelay, () => _scrollRect.Elastic = true);

    /// <summary>
    /// Builds from the lowest row upwards, because backgrounds are measured from the lower end, and
    /// then turns the order round for the list. It adds to the items without emptying them, so it
    /// relies on being run once.
    /// </summary>
    private void RefreshAll()
    {
        TrialBattleConfiguration trials = TrialManager.TrialBattleConfiguration;
        List<SectionBackgroundLocation> locations = [];
        float height = _listScroller.Padding;
        for (int section = 0; section < trials.Sections.Count; section++)
        {
            TrialBattleSectionConfig config = trials.Sections[section];
            // Taken before the title is added, so that the title belongs to its section's stretch.
            // With a padding of 50, a first section of title 150, three levels of 300 and a boss
            // of 500 runs from 50 to 1600.
            float start = height;
            Add(new TrialLevelItemData_SectionTitle { Section = config, SectionIndex = section });
            TrialLevelItemData_Level.AllOf(trials, config, section).ForEach(Add);
            locations.Add(new SectionBackgroundLocation(config.Id, start, height, config.UIBackground));
        }

        Add(new TrialLevelItemData_ComingSoon());
        height += _listScroller.Padding;
        // The last section's water also covers the closing row and the upper padding, and the
        // first one's the lower padding. Both lines need at least one section.
        locations[^1] = locations[^1] with { EndPosition = height };
        locations[0] = locations[0] with { StartPosition = 0 };
        items.Reverse();
        for (int i = 0; i < items.Count; i++)
        {
            items[i].DataIndex = i;
        }

        // Without a snapshot there is nothing to walk from, so the present next level becomes the
        // starting point.
        if (TrialManager.LevelSnapShot is null)
        {
            TrialManager.CreateLevelSnapshot(TrialManager.GetNextLevel());
        }

        // The rows first appear as they were at the snapshot, not as they are now, so that the
        // walk can show the change.
        state.RefreshNextLevel(items, TrialManager.LevelSnapShot);
        _backGroundController.Init(locations, height);
        _listScroller.Show(items, HeightOf, CellOf);

        void Add(TrialLevelItemData item)
        {
            items.Add(item);
            height += HeightOf(item);
        }
    }

    private void JumpToDefaultLevel()
    {
        TellWalk(facade, isWalking: true);
        ClampScroll();
        TrialProgressLevelNode? next = TrialManager.GetNextLevel();
        // When no level is left to play, the walk leads to the closing row at the top.
        int end = next is null ? 0 : TrialLevelItemData_Level.Find(items, next);
        int start = TrialLevelItemData_Level.Find(items, TrialManager.LevelSnapShot);
        // A won section whose master is still unclaimed pulls the start down to its topmost level,
        // so that the walk passes the handover again. With snapshot and next level both at 4 and
        // that topmost level at 6, the walk runs from 6 to 4. If no row is found, the -1 loses
        // against the start.
        if ((TrialManager.GetUnclaimedSection() ?? TrialManager.GetSectionWithPrize()) is { } won && !DataManager.Trial!.IsSectionClaimed(won))
        {
            int last = items.FindIndex(item => item is TrialLevelItemData_Level level && level.LevelNode.Section == won);
            start = Math.Max(start, last);
        }

        StartRoutine(start > end ? PlayLevelForwardAnim(start, end) : HandlerWithoutPlayingLevelForwardAnim(next, end));
    }

    private IEnumerator<Wait?> HandlerWithoutPlayingLevelForwardAnim(TrialProgressLevelNode? next, int endDataIndex)
    {
        Show(next);
        JumpToDataIndex(endDataIndex, 0);
        // Without a walk nothing else would introduce the section, for instance when the list is
        // opened for the first time.
        if (next is not null && TrialManager.TrialBattleConfiguration.GetSectionProgressNode(next.Section) is { IsIntroTriggered: false })
        {
            yield return StartRoutine(Introduce(next.Section));
        }

        OnDefaultLevelFocused();
    }

    private void OnDefaultLevelFocused()
    {
        _inputBlocker.Active = false;
        // The next walk starts from here, so the snapshot is renewed only after this one has been
        // shown.
        TrialManager.CreateLevelSnapshot(TrialManager.GetNextLevel());
        _overlayView.Init(this, TrialManager.GetNextLevel());
        UnClampScroll();
        TellWalk(facade, isWalking: false);
    }

    /// <summary>Shows a level as the next one.</summary>
    private void Show(TrialProgressLevelNode? next)
    {
        // Flag and level are both set before the refresh, as the rows work out their look from the
        // two together.
        state.isFocusingOnTitle = false;
        state.RefreshNextLevel(items, next);
        _listScroller.Refresh();
    }

    /// <summary>Upwards row by row. Where it leaves a section, the section's master is handed over; where it enters one, that is introduced.</summary>
    private IEnumerator<Wait?> PlayLevelForwardAnim(int start, int end)
    {
        _inputBlocker.Active = true;
        Show(((TrialLevelItemData_Level)items[start]).LevelNode);
        JumpToDataIndex(start, 0);
        yield return Wait.Seconds(_fLevelAnimPrepareDuartion);
        for (int i = start; i > end; i--)
        {
            if (items[i] is TrialLevelItemData_Level left)
            {
                // Commands report nothing back, so the walk waits for the same duration that it
                // sends along.
                Command(new TriallevelItemViewCommandData_LevelCompleteAnim(_fLevelCompletedDuration, i));
                yield return Wait.Seconds(_fLevelCompletedDuration);
                // A row above that is no level means that this was the section's last one.
                if (items[i - 1] is not TrialLevelItemData_Level)
                {
                    yield return StartRoutine(Conclude(left.LevelNode.Section));
                }
            }

            Command(new TriallevelItemViewCommandData_LineForwardAnim(_fLevelForwardDuration, i, i - 1));
            JumpToDataIndex(i - 1, _fLevelForwardDuration);
            yield return Wait.Seconds(_fLevelForwardDuration);
            if (items[i - 1] is TrialLevelItemData_Level entered)
            {
                Command(new TriallevelItemViewCommandData_LevelUnlockAnim(_fLevelUnlockedDuration, i - 1));
                yield return Wait.Seconds(_fLevelUnlockedDuration);
                // The command only animated the row; this brings the shared state into line, so
                // that later refreshes keep the result.
                Show(entered.LevelNode);
                continue;
            }

            (state.isFocusingOnTitle, state.NextLevelDataIndex) = (true, i - 1);
            // The state still names the level just left as the next one. The flag keeps its row
            // from showing so, and the title's smaller index lets it count as complete.
            _listScroller.Refresh();
            if (items[i - 1] is TrialLevelItemData_SectionTitle title)
            {
                yield return StartRoutine(Introduce(title.Section.Id));
            }
        }

        OnDefaultLevelFocused();
    }

    private void Command(TriallevelItemViewCommandData command) => facade.SendMessageCommand(NotiConst.TRIAL_LEVEL_UI_COMMAND, command);

    private IEnumerator<Wait?> Conclude(string section)
    {
        TrialProgressSectionNode node = TrialManager.TrialBattleConfiguration.GetSectionProgressNode(section)!;
        if (!node.IsClaimed && PageManager is { } pages)
        {
            pages.PopUpPage(
                PopUpLayer.NORMAL_HIGH, PageEnum.TRIAL_GET_MASTER_SHARK, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(section), single: true);
            // The walk rests until the player has closed the page.
            yield return Wait.Until(() => pages.GetPopUpPageInfo(PageEnum.TRIAL_GET_MASTER_SHARK) is null);
            // Closing the page need not mean that the master was claimed, so the answer is read
            // from the player's data.
            node.IsClaimed = DataManager.Trial!.IsSectionClaimed(section);
        }
    }

    private IEnumerator<Wait?> Introduce(string section)
    {
        if (TrialManager.TrialBattleConfiguration.GetSectionConfig(section)!.TriggerSectionIntroDialog && PageManager is { } pages)
        {
            pages.PopUpPage(PageEnum.TRIAL_SECTION_INTRO, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(section), single: true);
            yield return Wait.Until(() => pages.GetPopUpPageInfo(PageEnum.TRIAL_SECTION_INTRO) is null);
        }

        // Set only after the page is closed, and also for sections without a dialog, so that the
        // introduction is not asked for again.
        TrialManager.TrialBattleConfiguration.GetSectionProgressNode(section)!.IsIntroTriggered = true;
    }
}
