/*
 * Draws one level's row in the list of trials and starts the battle when it is tapped. Refresh
 * works out from the shared TrialListState whether the level is complete, next or locked, fills in
 * texts and pictures, and leaves the look to ShowState. During the list's walk, PlayComplete and
 * PlayUnlock set the state directly through Swell, until the next Refresh derives it anew. Fight
 * reads the same state to choose between a hint and a battle.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A level in the list: who waits there, how strong they are, and the way into the next battle.</summary>
public sealed class TrialLevelItemViewNormalLevel : TrialLevelItemView
{
    /// <summary>Degrees by which cards lean, to one side in one section and to the other in the next.</summary>
    private const float Lean = 1.2f;

    /// <summary>
    /// Set by Refresh and by Swell; ShowState has to run after a change, since the look does not
    /// follow by itself.
    /// </summary>
    private eState state;

    public enum eState
    {
        Null,
        Complete,
        Next,
        Lock,
    }

    public Label _tLevelId { get; set; } = null!;

    public Label _tPower { get; set; } = null!;

    public Button Number { get; set; } = null!;

    /// <summary>The opponents' pictures.</summary>
    public IconView[] _sharkCards { get; set; } = [];

    /// <summary>Their classes, each below its picture.</summary>
    public IconView[] _sharkTypes { get; set; } = [];

    public Button _bFight { get; set; } = null!;

    /// <summary>All of the card: whoever taps a level that can't be fought hears why.</summary>
    public ClickArea Touch { get; set; } = null!;

    public IconView Tick { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    /// <summary>
    /// The cast holds because the list's CellOf gives the level templates only to items of this
    /// type.
    /// </summary>
    private TrialLevelItemData_Level LevelData => (TrialLevelItemData_Level)Data!;

    public override void Refresh()
    {
        base.Refresh();
        Body.Transform.LocalAngles = new Vector3(0, 0, LevelData.SectionIndex % 2 == 1 ? -Lean : Lean);
        // Place 0 is the top, so a larger index lies lower. With the next level at 7, a completed
        // row at 9 shows as complete, while a completed one at 5 stays locked until the walk has
        // passed it.
        state = State.NextLevel == LevelData.LevelNode && !State.isFocusingOnTitle ? eState.Next
            : Data!.DataIndex > State.NextLevelDataIndex && LevelData.LevelNode.IsCompleted ? eState.Complete
            : eState.Lock;
        _tLevelId.SetRawText(TrialTexts.Title(LevelData.Level.Id));
        Number.Text = (LevelData.LevelIndex + 1).ToString();
        List<BattleVirtualSharkConfig> team = LevelData.Level.VirtualData.OpponentTeam;
        // With three cards, a team of two fills the first two and hides the third; opponents
        // beyond the last card are left out. Both arrays share the index, so a card and its class
        // must stand at the same place.
        for (int i = 0; i < _sharkCards.Length; i++)
        {
            _sharkCards[i].SceneObject.Active = i < team.Count;
            if (i < team.Count)
            {
                _sharkTypes[i].Icon = SharkPictures.ClassIcon(DataManager.Breeds.Get<Breed>(team[i].BreedId).SharkClass);
                _sharkCards[i].Icon = SharkPictures.Of(
                    DataManager.Breeds.GetBreedIdentifiable(team[i].BreedId), skin: LevelData.IsBoss ? SharkSkinID.Master.Visual : "");
            }
        }

        ShowState();
        // At 0.5 the pearls shine up to the middle of the row, which is where the enter animation
        // ends and the exit animation begins.
        SetLineState(state switch { eState.Next => 0.5f, eState.Complete => 1, _ => 0 });
    }

    protected override void PlayComplete(float duration) => StartRoutine(Swell(eState.Complete, duration));

    protected override void PlayUnlock(float duration) => StartRoutine(Swell(eState.Next, duration));

    protected override void OnCreated()
    {
        base.OnCreated();
        _bFight.AddButtonClickEvent(Fight);
        Number.AddButtonClickEvent(Fight);
        Touch.Clicked += Fight;
    }

    /// <summary>
    /// A swell that was cut short can leave the body enlarged, so it starts again at its own size.
    /// </summary>
    protected override void OnEnabled() => Body.Transform.LocalScale = Vector3.One;

    private IEnumerator<Wait?> Swell(eState to, float duration)
    {
        state = to;
        ShowState();
        // The sine rises from 0 to 1 and falls back, so the body reaches 1.05 at half time and
        // ends at 1.
        yield return Wait.Over(duration, Easing.Linear, share => Body.Transform.LocalScale = new Vector3(1 + (0.05f * MathF.Sin(share * MathF.PI))));
    }

    private void ShowState()
    {
        bool isLocked = state == eState.Lock;
        _tPower.SetRawText("[duel]" + (isLocked ? "?" : BattlePowerHelper.FormatPower(LevelData.Level.SuggestPower)));
        _bFight.SceneObject.Active = state == eState.Next;
        Tick.SceneObject.Active = state == eState.Complete;
        Number.Skin = state switch { eState.Next => Skin.Sun, eState.Complete => Skin.Kelp, _ => Skin.Grey };
        Ground.Skin = isLocked ? Skin.Imprint : Skin.Owned;
        foreach (IconView shark in _sharkCards)
        {
            shark.Tint = isLocked ? Rgba.Hex(0x5A4A3A) : null;
        }
    }

    private void Fight()
    {
        Base page = SceneObject.GetScriptInParents<TrialLevelListPanel>()!;
        if (state != eState.Next)
        {
            page.facade.ShowHint(state == eState.Complete ? "PVE_LEVEL_COMPLETE_HINT" : "PVE_LEVEL_LOCK_HINT");
        }
        else if (page.TrialManager.GetNextLevel() != State.NextLevel)
        {
            // During a walk the list shows an older next level than the trial manager holds; no
            // battle starts from such a row.
            Engine.Log.Error("Trial List UI Error, need refresh!");
        }
        else if (TrialRoad.GoToBattle(page))
        {
            // The list goes away only after GoToBattle has returned true; otherwise it stays open.
            page.PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_LIST);
        }
    }
}
