using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Prosperity;
using static ZOLT.ProsperityListItemData;

namespace ZOLT;

/// <summary>The player's way as a ladder: what each level has brought and will bring, with the next level in sight.</summary>
public sealed class ProsperityListPanel : PopupUIPanel, ICellSource
{
    private const float RowHeight = 252;
    private const float ClaimTime = 1;

    /// <summary>The highest level comes first.</summary>
    private List<ProsperityListItemDataUnlock> levels = [];

    public CellList Ladder { get; set; } = null!;

    public Template Row { get; set; } = null!;

    /// <summary>Takes what an old record still holds.</summary>
    public Button ClaimButton { get; set; } = null!;

    /// <summary>The player's portrait leads to its frames.</summary>
    public ClickArea avatarButton { get; set; } = null!;

    public ProgressBarWithText Bar { get; set; } = null!;

    public Label Words { get; set; } = null!;

    private static ProsperityProgressProxy Progress => DataManager.ProsperityProgress!;

    int ICellSource.CountCells(CellList list) => levels.Count;

    float ICellSource.SizeOfCell(CellList list, int index) => RowHeight;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        Cell cell = list.Take(Row, () => Row.Copy(list.Content).GetScript<Cell>()!);
        float now = Progress.GetCurrentprosperity();
        int Value(int at) => levels[Math.Clamp(at, 0, levels.Count - 1)].prosperity.GetValue();
        ((ProsperityLevelView)cell)
            .Init(levels[index], HalfWay(now, Value(index + 1), Value(index), upper: true), HalfWay(now, Value(index), Value(index - 1), upper: false));
        return cell;
    }

    protected override void OnStart()
    {
        base.OnStart();
        levels = [.. Progress.GetProsperities().OfType<LevelProsperity>().Select(static level => new ProsperityListItemDataUnlock(level)).Reverse()];
        ClaimButton.AddButtonClickEvent(Claim);
        avatarButton.Clicked += () => FeaturePages.PopUp(PageEnum.AVATAR_EDIT, PageAnimationType.SHOW_WITHOUT_ANIM);
        Refresh();
        int level = DataManager.PlayerStatus!.Level;
        Ladder.JumpTo(Math.Max(0, levels.FindIndex(data => ((LevelProsperity)data.prosperity).GetLevel() == level)), viewShare: 0.62f, cellShare: 0.5f);
    }

    /// <summary>How much of the half between two steps is behind the player.</summary>
    private static float HalfWay(float now, float from, float to, bool upper)
    {
        float share = to <= from ? 1 : Math.Clamp((now - from) / (to - from), 0, 1);
        return Math.Clamp(upper ? (share * 2) - 1 : share * 2, 0, 1);
    }

    private void Refresh()
    {
        foreach (ProsperityListItemDataUnlock level in levels)
        {
            int value = level.prosperity.GetValue();
            level.state = value <= Progress.GetLastClaimedProsperity() ? State.Claimed
                : value <= Progress.GetCurrentprosperity() ? State.Claimable
                : State.Lock;
        }

        Ladder.Source = this;
        PlayerStatusProxy status = DataManager.PlayerStatus!;
        ClaimButton.SceneObject.Active = Progress.CanClaim();
        Bar.SetProgress(status.Exp, status.GetCurrentExpMax());
        Words.SetRawText(LumentaLocalization.TryGet("PROSPERITY_NEXT", ("LEVEL", status.Level + 1)));
    }

    private void Claim()
    {
        if (Progress.GetClaimableProsperities() is not [{ } next, ..]
            || !GameActionManager!.TryRunAction(new ClaimProsperityReward { prosperityValue = next.GetValue() }, out List<Item>? rewards))
        {
            return;
        }

        AudioManager?.Play("ZOLT_UI_Prosperity_Unlocked_Os");
        facade.SendMessageCommand(NotiConst.ON_PROSPERITY_REWARD_CLAIM);
        if (rewards is { Count: > 0 })
        {
            PageManager!.PopUpPage(
                PopUpLayer.ECONOMY, PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam { rewardItems = rewards, chestVisual = eChestVisualType.QUEST });
        }

        StartTimer("Refresh", ClaimTime, Refresh);
    }
}
