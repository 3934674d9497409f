using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The opponents of the next level: a row of sharks, or the master and its companions.</summary>
public sealed class TrialOpponentTeamView : View
{
    public TrialNormalOpponentView _normalOpponentView { get; set; } = null!;

    public TrialMasterOpponentView _masterOpponentView { get; set; } = null!;

    /// <summary>The sharks as they come to the battle.</summary>
    public static IReadOnlyList<FishData> TeamOf(TrialBattleLevelConfig level) => BattleVirtualTeam
        .GenerateVirtualSharkTeam(level.VirtualData.OpponentTeam, Battle.BattleGroup.OPPONENT, DataManager.Breeds).battleFishes;

    /// <summary>Puts the opponents on cards, from one of them on.</summary>
    internal static void Show(TrialBattleLevelConfig level, TrialNormalOpponentCardView[] cards, int first)
    {
        IReadOnlyList<FishData> team = TeamOf(level);
        for (int i = 0; i < cards.Length; i++)
        {
            SceneObject card = cards[i].SceneObject;
            card.Active = first + i < team.Count;
            if (card.Active)
            {
                card.GetScript<SharkCardController>()!.Init(team[first + i]);
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TrialBattleLevelConfig? level = TrialManager.GetNextLevelConfig();
        _normalOpponentView.SceneObject.Active = level?.LevelType == TrialBattleLevelConfig.eLevelType.NORMAL;
        _masterOpponentView.SceneObject.Active = level?.LevelType == TrialBattleLevelConfig.eLevelType.MASTER;
        if (_masterOpponentView.SceneObject.Active)
        {
            _masterOpponentView.Init(level!);
        }
        else if (level is not null)
        {
            _normalOpponentView.Init(level);
        }
    }
}

/// <summary>The cards of an ordinary level.</summary>
public sealed class TrialNormalOpponentView : View
{
    public TrialNormalOpponentCardView[] _cards { get; set; } = [];

    public Label? _tPower { get; set; }

    public void Init(TrialBattleLevelConfig level)
    {
        TrialOpponentTeamView.Show(level, _cards, first: 0);
        _tPower?.SetRawText(BattlePowerHelper.FormatPower(level.SuggestPower));
    }
}

/// <summary>Lets an opponent's card show power or level, as the player's own cards do.</summary>
public sealed class TrialNormalOpponentCardView : View
{
    public override void OnMessage(IMessage message)
    {
        if (message.Body is bool showLevel)
        {
            SceneObject.GetScript<SharkCardFace>()!.ShowsPower = !showLevel;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SWITCH_SHARK_CARD_POWER_OR_LEVEL);
        base.OnCreated();
    }
}

/// <summary>The master of a section in its golden skin, with its name.</summary>
public sealed class TrialMasterOpponentView : View
{
    public SharkCardController _card { get; set; } = null!;

    public Label _tMasterSharkName { get; set; } = null!;

    /// <summary>The sharks that come with the master.</summary>
    public TrialNormalOpponentCardView[] Companions { get; set; } = [];

    public Label? _tPower { get; set; }

    public void Init(TrialBattleLevelConfig level)
    {
        FishData master = TrialOpponentTeamView.TeamOf(level)[0];
        _card.Init(master.BreedId, new SharkCardControllerExtra(SharkSkinID.Master.Visual));
        _card.SceneObject.GetScript<SharkCardPowerController>()!.Init(master);
        _card.SceneObject.GetScript<SharkCardLevelController>()!.Init(master);
        _tPower?.SetRawText(BattlePowerHelper.FormatPower(level.SuggestPower));
        _tMasterSharkName.SetRawText(TrialTexts.Master(level.Id));
        TrialOpponentTeamView.Show(level, Companions, first: 1);
    }
}
