using System.Globalization;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A level in the list: who waits there, how strong they are, and the way into the next battle.</summary>
public sealed class TrialLevelItemViewNormalLevel : TrialLevelItemView
{
    private const float SwellSeconds = 0.25f;

    private eState state;
    private float swell = 1;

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

    public IconView Tick { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    private TrialLevelItemData_Level Level => (TrialLevelItemData_Level)Data!;

    public override void PlayComplete() => Swell(eState.Complete);

    public override void PlayUnlock() => Swell(eState.Next);

    public override void Refresh()
    {
        state = State.NextLevel == Level.LevelNode && !State.isFocusingOnTitle ? eState.Next
            : Data!.DataIndex > State.NextLevelDataIndex && Level.LevelNode.IsCompleted ? eState.Complete
            : eState.Lock;
        _tLevelId.SetRawText(TrialTexts.Title(Level.Level.Id));
        Number.Text = (Level.LevelIndex + 1).ToString(CultureInfo.InvariantCulture);
        List<BattleVirtualSharkConfig> team = Level.Level.VirtualData.OpponentTeam;
        for (int i = 0; i < _sharkCards.Length; i++)
        {
            _sharkCards[i].SceneObject.Active = i < team.Count;
            if (i < team.Count)
            {
                _sharkTypes[i].Icon = SharkPictures.ClassIcon(DataManager.Breeds.Get<Breed>(team[i].BreedId).SharkClass);
                _sharkCards[i].Icon = SharkPictures.Of(
                    DataManager.Breeds.GetBreedIdentifiable(team[i].BreedId), skin: Level.IsBoss && i == 0 ? SharkSkinID.Master.Visual : "");
            }
        }

        ShowState();
        _line.Level = state switch { eState.Next => 0.5f, eState.Complete => 1, _ => 0 };
    }

    protected override void OnCreated()
    {
        _bFight.AddButtonClickEvent(Fight);
        Number.AddButtonClickEvent(Fight);
    }

    protected override void OnUpdate()
    {
        if (swell < 1)
        {
            swell = MathF.Min(1, swell + (Engine.Time.FrameTime / SwellSeconds));
            Ground.Transform.LocalScale = new System.Numerics.Vector3(1 + (0.05f * MathF.Sin(swell * MathF.PI)));
        }
    }

    private void Swell(eState to)
    {
        (state, swell) = (to, 0);
        ShowState();
    }

    private void ShowState()
    {
        bool isLocked = state == eState.Lock;
        _tPower.SetRawText("[duel]" + (isLocked ? "?" : BattlePowerHelper.FormatPower(Level.Level.SuggestPower)));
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
            TrialRoad.Hint(page, LumentaLocalization.TryGet(state == eState.Complete ? "PVE_LEVEL_COMPLETE_HINT" : "PVE_LEVEL_LOCK_HINT"));
        }
        else if (page.TrialManager!.GetNextLevel() != State.NextLevel)
        {
            Engine.Log.Error("Trial List UI Error, need refresh!");
        }
        else if (TrialRoad.GoToBattle(page))
        {
            page.PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_LIST);
        }
    }
}
