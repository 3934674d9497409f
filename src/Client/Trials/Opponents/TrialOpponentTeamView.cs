using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Who waits in the next level: a row of sharks, or the master alone.</summary>
public sealed class TrialOpponentTeamView : View
{
    public SceneObject _oNormalLevel { get; set; } = null!;

    public SceneObject _oMasterLevel { get; set; } = null!;

    public SharkCardController[] _cards { get; set; } = [];

    public SharkCardController _masterCard { get; set; } = null!;

    public Label? _tMasterSharkName { get; set; }

    /// <summary>The opponents' power.</summary>
    public Label? _tPower { get; set; }

    /// <summary>The sharks as they come to the battle.</summary>
    public static IReadOnlyList<FishData> TeamOf(TrialBattleLevelConfig level) => BattleVirtualTeam
        .GenerateVirtualSharkTeam(level.VirtualData.OpponentTeam, Battle.BattleGroup.OPPONENT, DataManager.Breeds).battleFishes;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is bool showLevel)
        {
            foreach (SharkCardFace face in _cards.Select(static card => card.SceneObject.GetScript<SharkCardFace>()!))
            {
                face.ShowsPower = !showLevel;
            }
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SWITCH_SHARK_CARD_POWER_OR_LEVEL);
        base.OnCreated();
        TrialManager trials = TrialManager!;
        TrialBattleLevelConfig? level = trials.GetNextLevel() is { } next ? trials.TrialBattleConfiguration.GetLevelConfig(next.Section, next.Level) : null;
        bool isMaster = level?.LevelType == TrialBattleLevelConfig.eLevelType.MASTER;
        _oNormalLevel.Active = level is not null && !isMaster;
        _oMasterLevel.Active = isMaster;
        _tPower?.SetRawText(level is null ? "" : BattlePowerHelper.FormatPower(level.SuggestPower));
        if (isMaster)
        {
            _masterCard.Init(TeamOf(level!)[0].BreedId, new SharkCardControllerExtra(SharkSkinID.Master.Visual));
            _tMasterSharkName?.SetRawText(TrialTexts.Master(level!.Id));
        }
        else if (level is not null)
        {
            ShowTeam(TeamOf(level));
        }
    }

    private void ShowTeam(IReadOnlyList<FishData> team)
    {
        for (int i = 0; i < _cards.Length; i++)
        {
            _cards[i].SceneObject.Active = i < team.Count;
            if (i < team.Count)
            {
                _cards[i].Init(team[i]);
            }
        }
    }
}
