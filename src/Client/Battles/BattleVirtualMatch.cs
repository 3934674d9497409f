using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Starts battles between invented sharks, alone or in a series, and shows recorded ones.</summary>
public sealed class BattleVirtualMatch(BattleManager manager)
{
    public const string OpponentId = "trial_id";
    public const string OpponentName = "Trail Name";

    public enum eReplayModel
    {
        BATTLE_CONFIG_SINGLE = 0,

        /// <summary>All battles of the settings, one after the other.</summary>
        BATTLE_CONFIG_ALL = 1,

        /// <summary>A row of the test tables.</summary>
        INPUT_CSV_SINGLE = 2,
        INPUT_CSV_ALL = 3,
    }

    public eReplayModel ReplayModel { get; set; }

    /// <summary>Which battle of the settings, or which row of the test tables.</summary>
    public int VirtualIndex { get; set; }

    /// <summary>Fights without a scene, as fast as it can.</summary>
    public bool MuteVisual { get; set; }

    private GameEngine Engine => manager.Engine;

    /// <param name="data">The battle; null takes that of the settings.</param>
    /// <returns>False, with the reason in the log, when there is no such battle.</returns>
    public bool LaunchVirtualMatch(
        BattleService.eVirtualMode mode, BattleVirtualData? data = null, bool isAIAvailable = true, float skillChargeFactor = 1)
    {
        if (ReplayModel is eReplayModel.INPUT_CSV_SINGLE or eReplayModel.INPUT_CSV_ALL)
        {
            return BattleTestTables.Read(Engine, VirtualIndex) is { } test
                && Launch(mode, test.Teams, isAIAvailable, test.SkillChargeFactor, test.Gameplay);
        }

        data ??= manager.Sources.Settings.BattleVirtualConfig.ElementAtOrDefault(VirtualIndex);
        if (data is null)
        {
            Engine.Log.Error($"BattleVirtualMatch.ERROR : Can not find so virtual config. {VirtualIndex}");
            return false;
        }

        return Launch(mode, data, isAIAvailable, skillChargeFactor, BattleService.eGameplayMode.DUEL_SWITCH);
    }

    /// <summary>Prepares a battle and goes to its scene.</summary>
    public void MatchGame(BattleService.eVirtualMode mode, BattleMatch match)
    {
        manager.Match(match, mode);
        Show(match.GameplayModel);
    }

    /// <summary>Shows a battle that was played on this machine; the last one is "LastBattle".</summary>
    /// <returns>False, with the reason in the log, when it cannot be shown.</returns>
    public bool LaunchBattleRecord(string recordName)
    {
        try
        {
            if (BattleFiles.Load(Engine, recordName) is not { } record)
            {
                return false;
            }

            Engine.Log.Debug(record.ToJson());
            manager.Replay(record);
            Show(manager.Service!.GameplayMode);
            return true;
        }
        catch (Exception fault)
        {
            Engine.Log.Failure(fault, $"The battle record \"{recordName}\" cannot be played");
            return false;
        }
    }

    /// <summary>Goes on with automatic tests: a series as long as it has battles, a single battle again and again.</summary>
    internal void LaunchNextTest()
    {
        if (ReplayModel is eReplayModel.BATTLE_CONFIG_ALL or eReplayModel.INPUT_CSV_ALL)
        {
            VirtualIndex++;
        }

        LaunchVirtualMatch(BattleService.eVirtualMode.AUTO_TEST);
    }

    private bool Launch(
        BattleService.eVirtualMode mode,
        BattleVirtualData data,
        bool isAIAvailable,
        float skillChargeFactor,
        BattleService.eGameplayMode gameplay)
    {
        BreedRepository breeds = manager.Sources.Configs.GetBreedRepository();
        ArenaParticipable opponent = gameplay == BattleService.eGameplayMode.RAID
            ? BattleVirtualTeam.GenerateVirualSharkBossTeam(data.OpponentTeam[0], breeds)
            : new ArenaPlayer(OpponentId, OpponentName)
            {
                sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(data.OpponentTeam, Battle.BattleGroup.OPPONENT, breeds),
            };
        MatchGame(mode, new BattleMatch(
            new BattleGame { BattleSession = $"Virtual{Guid.NewGuid()}" },
            new BattleMatch.Rule
            {
                isAIAvailable = isAIAvailable,
                SkillChargeFactor = skillChargeFactor,
            },
            new ArenaPlayer(DataManager.ProfileId ?? "", DataManager.ProfileName ?? "")
            {
                sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(data.PlayerTeam, Battle.BattleGroup.PLAYER, breeds),
            },
            opponent)
        {
            GameplayModel = gameplay,
            LevelId = data.LevelId,
        });
        return true;
    }

    private void Show(BattleService.eGameplayMode gameplay)
    {
        if (MuteVisual)
        {
            manager.StartBattle();
            return;
        }

        manager.OrientationManager.SetOrientationLockPortrait(true);
        manager.SceneSwitchManager.SwitchToScene(
            gameplay == BattleService.eGameplayMode.RAID ? SceneType.RAID : SceneType.BATTLE, force: true);
    }
}
