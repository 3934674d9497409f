using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player choose a team: places above, sharks below. Pages bring the sharks and say what the team is for.</summary>
public sealed class BattleChooseBasePanel : View
{
    private bool showLevel = true;

    /// <summary>Hears of every other team, and of the first.</summary>
    public event Action<IReadOnlyList<FishData?>>? OnTeamDataChanged;

    public BattleChooseListView chooseReplaceList { get; set; } = null!;

    /// <summary>The places in the order of the team. Those that a team doesn't need are hidden.</summary>
    public BattleChooseSlot?[] chooseSlots { get; set; } = [];

    /// <summary>Lies behind places and cards: a tap beside them ends what the player has begun.</summary>
    public ClickArea? fillPageButton { get; set; }

    /// <summary>Counts to the team's power; a page without it doesn't reckon.</summary>
    public NumberChangeAnimation? teamPower { get; set; }

    /// <summary>Lets the cards show levels or power.</summary>
    public Button? switchButton { get; set; }

    [NotAuthored]
    public BattleChooseStatus Status { get; private set; } = null!;

    [NotAuthored]
    public int TeamPowerValue { get; private set; }

    /// <param name="allFishes">Groups of sharks to choose from, in the order in which they show.</param>
    /// <param name="selectedFishes">The team at the beginning; null where a place is free.</param>
    /// <param name="teamFishCount">Sharks in a team.</param>
    /// <param name="customData">For the page's own slots and cards.</param>
    /// <param name="showLevel">Whether cards begin with levels rather than power.</param>
    public void Init(
        List<List<FishData>> allFishes, IReadOnlyList<FishData?> selectedFishes, int teamFishCount, object? customData = null, bool showLevel = false)
    {
        Status = new(teamFishCount, customData);
        for (int i = 0; i < chooseSlots.Length; i++)
        {
            chooseSlots[i]!.Init(i, Status);
            chooseSlots[i]!.SceneObject.Active = i < teamFishCount;
        }

        fillPageButton?.Clicked += EndModify;
        Status.InitSelectedTeam(selectedFishes);
        chooseReplaceList.Init(Status, allFishes);
        Status.ChoiceChanged += RefreshSlots;
        Status.TeamChanged += UpdateChooseData;
        SwitchBetweenLvAndPower(showLevel);
        UpdateChooseData();
    }

    public void EndModify() => Status.EndModify();

    public void SwitchBetweenLvAndPower(bool hasLevel)
    {
        showLevel = hasLevel;
        switchButton?.SetLocalization(hasLevel ? "TEAM_SHOWS_LEVEL" : "TEAM_SHOWS_POWER");
        RefreshSlots();
        chooseReplaceList.SwitchState(hasLevel);
        facade.SendMessageCommand(NotiConst.SWITCH_SHARK_CARD_POWER_OR_LEVEL, hasLevel);
    }

    /// <summary>A card was pulled to a point of the screen and let go there.</summary>
    /// <param name="fish">The shark on it.</param>
    /// <param name="from">Its place in the team, or -1 for a card of the list.</param>
    public void Drop(FishData fish, int from, Vector2 point)
    {
        int to = Array.FindIndex(chooseSlots, slot => slot!.SceneObject.IsActive && IsOver(slot, point));
        if (to >= 0 && chooseSlots[to] is { } slot && (slot.fishData is null || slot.CanMove()))
        {
            AudioManager?.Play("ZOLTUIPediaSwitchOs");
            if (from >= 0)
            {
                Status.Swap(from, to);
            }
            else
            {
                Status.Place(fish, to);
            }
        }
        else
        {
            Status.EndModify();
            if (to < 0 && from >= 0)
            {
                Status.RemoveFish(fish);
            }
        }
    }

    /// <summary>A shark has been raised on its own page.</summary>
    public override void OnMessage(IMessage message)
    {
        if (Status is not null)
        {
            UpdateChooseData();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.FISH_LEVEL_UP);
        base.OnCreated();
        switchButton.AddButtonClickEvent(() => SwitchBetweenLvAndPower(!showLevel));
        if (teamPower is not null)
        {
            teamPower.FormatNumber = BattlePowerHelper.FormatPower;
        }
    }

    private static bool IsOver(BattleChooseSlot slot, Vector2 point)
    {
        Placement place = slot.SceneObject.GetScript<Placement>()!;
        Vector2 low = place.ScreenPoint(Vector2.Zero);
        Vector2 high = place.ScreenPoint(Vector2.One);
        return point.X >= low.X && point.X <= high.X && point.Y >= low.Y && point.Y <= high.Y;
    }

    private void RefreshSlots()
    {
        foreach (BattleChooseSlot? slot in chooseSlots[..Status.SelectedTeam.Count])
        {
            slot!.Refresh(showLevel);
        }
    }

    private void UpdateChooseData()
    {
        for (int i = 0; i < Status.SelectedTeam.Count; i++)
        {
            chooseSlots[i]!.SetData(Status.SelectedTeam[i], showLevel);
        }

        if (teamPower is not null)
        {
            TeamPowerValue = BattlePowerHelper.TeamPower(Status.SelectedTeam, BattleManager!.Sources);
            teamPower.RunAnim(TeamPowerValue);
        }

        OnTeamDataChanged?.Invoke(Status.SelectedTeam);
    }
}
