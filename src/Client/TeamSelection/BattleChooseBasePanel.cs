using Vantor;

namespace ZOLT;

/// <summary>Lets the player choose a team: places above, sharks below. Pages bring the sharks and say what the team is for.</summary>
public sealed class BattleChooseBasePanel : View
{
    private const float SlotsThatFit = 3;

    private bool showLevel = true;

    /// <summary>Hears of every other team, and of the first.</summary>
    public event Action<IReadOnlyList<FishData?>>? OnTeamDataChanged;

    public BattleChooseListView chooseReplaceList { get; set; } = null!;

    public Template slotPrefab { get; set; } = null!;

    /// <summary>The sharks fight one after the other, and free places say in which turn.</summary>
    public bool TakesTurns { get; set; }

    /// <summary>The row of places. It shrinks when a team has more than fit.</summary>
    public Placement slotRoot { get; set; } = null!;

    /// <summary>The places in the order of the team: as many as it needs.</summary>
    [NotAuthored]
    public BattleChooseSlot[] chooseSlots { get; private set; } = [];

    /// <summary>The page behind places and cards: a tap beside them ends what the player has begun.</summary>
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
        MakeSlots(teamFishCount);
        fillPageButton?.Clicked += EndModify;
        Status.InitSelectedTeam(selectedFishes);
        chooseReplaceList.Init(Status, allFishes);
        Status.ChoiceChanged += OnChoiceChanged;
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

    private void MakeSlots(int count)
    {
        chooseSlots = new BattleChooseSlot[count];
        for (int i = 0; i < count; i++)
        {
            chooseSlots[i] = slotPrefab.Copy<BattleChooseSlot>(slotRoot.SceneObject);
            chooseSlots[i].Init(i, Status);
            chooseSlots[i].orderView.SceneObject.Active = TakesTurns;
            if (TakesTurns)
            {
                chooseSlots[i].orderView.SetOrder(i);
            }

            chooseSlots[i].sharkCard.SceneObject.GetScript<SharkCardFace>()!.IsSmall = count > SlotsThatFit;
        }

        slotRoot.Transform.LocalScale = new(MathF.Min(1, SlotsThatFit / count));
    }

    private void OnChoiceChanged()
    {
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        RefreshSlots();
    }

    private void RefreshSlots() => Array.ForEach(chooseSlots, slot => slot.Refresh(showLevel));

    private void UpdateChooseData()
    {
        for (int i = 0; i < Status.SelectedTeam.Count; i++)
        {
            chooseSlots[i].SetData(Status.SelectedTeam[i], showLevel);
        }

        if (teamPower is not null)
        {
            TeamPowerValue = BattlePowerHelper.TeamPower(Status.SelectedTeam, BattleManager.Sources);
            teamPower.RunAnim(TeamPowerValue);
        }

        OnTeamDataChanged?.Invoke(Status.SelectedTeam);
    }
}
