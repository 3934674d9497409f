using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>
/// One battle: its teams, its record and its parts. It runs in frames of 0.1 s, and the same record gives the same battle
/// on every machine.
/// </summary>
/// <remarks>Battles share nothing that changes, so many can run at once. A battle itself belongs to one thread.</remarks>
public sealed class BattleService : IBattleService
{
    /// <summary>Seconds of a frame, however fast the battle is shown.</summary>
    public const float FrameTime = 0.1f;

    private readonly BattleServiceCommandPool<BattleServiceCommand> serviceCommands = new();
    private readonly BattleServiceCommandPool<BattleCommand> battleCommands = new();
    private readonly BattleSubServiceBase[] subServices;

    /// <param name="log">Says who fights; a battle that is played adds its inputs.</param>
    /// <param name="observers">Makes the parts that tell the outside; they act after all others.</param>
    /// <exception cref="ArgumentException">The record cannot be played.</exception>
    public BattleService(
        BattleServiceMode serviceMode,
        BattleLog log,
        BattleServiceConfigSourceCollection sources,
        eVirtualMode virtualMode,
        eGameplayMode gameplayMode,
        Func<IBattleService, IEnumerable<BattleSubServiceBase>>? observers = null)
    {
        BattleServiceHelper.Check(log);
        ServiceMode = serviceMode;
        VirtualMode = virtualMode;
        GameplayMode = gameplayMode;
        Configs = sources.Configs;
        Assets = sources.Assets;
        Settings = sources.Settings.ForOneBattle();
        if (gameplayMode == eGameplayMode.RAID)
        {
            Settings.BattleHintConfigData = Settings.RaidHintConfigData ?? Settings.BattleHintConfigData;
        }

        Rhythms = new BattleSharkFightAnimationController(Assets);
        BattleLogInfo record = new(log);
        Log = record;
        Data = new Battle(
            BattleDataScoreCounter.GetScoreCounter(gameplayMode),
            new Members(
                BattleServiceHelper.GetSharkDatasFromLogs(
                    this, Battle.BattleGroup.PLAYER, log.PlayerTeam, log.PlayerTeamLife, log.PlayerAddionalSkills, log.PlayerSharkPatches),
                BattleServiceHelper.GetSharkDatasFromLogs(
                    this,
                    Battle.BattleGroup.OPPONENT,
                    log.OpponentTeam,
                    log.OpponentTeamLife,
                    log.OpponentAddionalSkills,
                    log.OpponentSharkPatches)));
        Input = new BattleSubService_Input(this, record);
        subServices = [.. GameplayModeSubservicesList.GetSubServices(this, Input), .. observers?.Invoke(this) ?? []];
        Diary = GetService<BattleSubService_ServiceLog>();
    }

    public enum eVirtualMode
    {
        /// <summary>A real battle.</summary>
        NULL = 0,

        /// <summary>A trial, or a battle of the developers' tools.</summary>
        CHEAT_PLAY = 1,

        /// <summary>An automatic test, or a replay.</summary>
        AUTO_TEST = 2,

        /// <summary>A short silent run that measures a team's power.</summary>
        POWER_CHECK = 3,
    }

    public enum eGameplayMode
    {
        /// <summary>The winner stays; benched sharks charge their skills and may switch in.</summary>
        DUEL_SWITCH = 0,

        /// <summary>The winner stays; the bench rests.</summary>
        DUEL_DEATH_MATCH = 1,

        /// <summary>Sharks of the same place meet once.</summary>
        DUEL_SOLO = 2,

        /// <summary>A whole team against one boss.</summary>
        RAID = 3,
    }

    public Battle Data { get; }

    public IBattleLogInfo Log { get; }

    public int Frame { get; private set; }

    public BattleServiceMode ServiceMode { get; }

    public eVirtualMode VirtualMode { get; }

    public eGameplayMode GameplayMode { get; }

    public BattleGlobalConfigData Settings { get; }

    public GameConfigCollection Configs { get; }

    public IBattleAssets Assets { get; }

    public BattleSharkFightAnimationController Rhythms { get; }

    public BattleSubService_ServiceLog? Diary { get; }

    /// <summary>Takes what the player does.</summary>
    public BattleSubService_Input Input { get; }

    /// <summary>The last round is over. Teams and record stay readable.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The first part of this kind; null when the battle has none.</summary>
    public T? GetService<T>()
        where T : BattleSubServiceBase => (T?)Array.Find(subServices, static service => service is T);

    /// <summary>Runs one logic frame.</summary>
    public void Update()
    {
        Frame++;
        foreach (BattleSubServiceBase subService in subServices)
        {
            subService.Update(FrameTime);
        }
    }

    public void SendServiceCommand(BattleServiceCommand command)
    {
        IsOver |= command is BattleServiceCommand_ON_BATTLE_END;
        try
        {
            foreach (BattleSubServiceBase subService in subServices)
            {
                subService.OnBattleServiceCommandTriggered(command);
            }
        }
        finally
        {
            command.Recycle();
            serviceCommands.Recyle(command);
        }
    }

    public void SendServiceCommand<T>(Action<T> initialize)
        where T : BattleServiceCommand, new()
    {
        T command = serviceCommands.GetCommand<T>();
        initialize(command);
        SendServiceCommand(command);
    }

    public T GetBattleServiceCommand<T>()
        where T : BattleServiceCommand, new() => serviceCommands.GetCommand<T>();

    public void SendMVCCommand(BattleCommand command)
    {
        try
        {
            foreach (BattleSubServiceBase subService in subServices)
            {
                subService.OnBattleMVCCommandTriggered(command);
            }
        }
        finally
        {
            command.Recyle();
            battleCommands.Recyle(command);
        }
    }

    public void SendMVCCommand<T>(Action<T> initialize)
        where T : BattleCommand, new()
    {
        T command = battleCommands.GetCommand<T>();
        initialize(command);
        SendMVCCommand(command);
    }
}
