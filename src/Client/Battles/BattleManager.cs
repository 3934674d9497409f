using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Prepares, clocks and ends the player's battles. Views hear what happens as "BattleEvent" messages.</summary>
/// <remarks>
/// <see cref="Match"/> prepares a battle while the old scene still shows; the battle's scene calls <see cref="StartBattle"/>.
/// </remarks>
[ManagerKey(ManagerName.Battle)]
public sealed class BattleManager : Manager
{
    private const float FixedStep = 0.02f;

    private BattleServiceConfigSourceCollection? sources;
    private float fixedUpdateTimeCount;
    private bool isNextTestDue;

    /// <summary>The prepared, running or last battle.</summary>
    public BattleService? Service { get; private set; }

    /// <summary>What the battle was made from; null for a replay.</summary>
    public BattleMatch? CurrentMatch { get; private set; }

    /// <summary>The heads-up display's view of the battle.</summary>
    public UISourceMapper? Display => Service?.GetService<BattleSubService_UISource>()?.SOMapper;

    public bool InBattle { get; private set; }

    /// <summary>The picture of the battle, for views that draw over it.</summary>
    public BattleManagerVisualBridge VisualBridge { get; } = new();

    public BattleManagerTimeController Timer => field ??= new BattleManagerTimeController(Engine);

    /// <summary>Battles of invented sharks: lessons, tests, replays.</summary>
    public BattleVirtualMatch VirtualMatch => field ??= new BattleVirtualMatch(this);

    /// <summary>What battles read, for pages that look at skills or ask for a team's power.</summary>
    public BattleServiceConfigSourceCollection Sources =>
        sources?.Configs == DataManager.GameConfigCollection
            ? sources
            : sources = BattleSources.Of(Engine.Assets, DataManager.GameConfigCollection);

    /// <summary>A developer's choice of the stage for the next battle; −1 for none.</summary>
    public int DebugSceneId { get; set; } = -1;

    public override void Restart() => ResetManager();

    /// <summary>The stage to show, as its number. A developer's choice is used up by it.</summary>
    public int TakeLevelId()
    {
        int chosen = DebugSceneId;
        DebugSceneId = -1;
        return chosen != -1 ? chosen : CurrentMatch?.LevelId ?? Service?.Log.BattleFieldId ?? 0;
    }

    /// <summary>Prepares a battle. While one is running, nothing happens.</summary>
    public void Match(BattleMatch match, BattleService.eVirtualMode virtualMode = BattleService.eVirtualMode.NULL)
    {
        if (!InBattle)
        {
            Prepare(match, BattleServiceMode.RECORD, CreateLog(match, virtualMode), virtualMode, match.GameplayModel);
        }
    }

    /// <summary>Prepares a battle that was played before. While one is running, nothing happens.</summary>
    /// <exception cref="ArgumentException">The record cannot be played.</exception>
    public void Replay(BattleLog record)
    {
        if (!InBattle)
        {
            BattleService.eGameplayMode mode = record.Model == BattleGame.BattleMode.BOSS_FIGHT
                ? BattleService.eGameplayMode.RAID
                : BattleService.eGameplayMode.DUEL_SWITCH;
            Prepare(null, BattleServiceMode.REPLAY, record, BattleService.eVirtualMode.AUTO_TEST, mode);
        }
    }

    /// <summary>Lets the prepared battle run.</summary>
    public void StartBattle()
    {
        if (Service is null or { IsOver: true })
        {
            throw new InvalidOperationException("No battle has been prepared.");
        }

        InBattle = Engine.Platform.Window.KeepsScreenAwake = true;
        Engine.Time.FixedStep = FixedStep;
        RegisterFixedUpdateScript();
        if (!VirtualMatch.MuteVisual)
        {
            SwitchTutorialScene(GameplayBusGameplayState_Scene.eSubScene.NULL);
        }
    }

    /// <summary>Stops the battle. Its teams and its record stay readable until the next one.</summary>
    public void EndBattle()
    {
        InBattle = Engine.Platform.Window.KeepsScreenAwake = false;
        Timer.Reset();
    }

    /// <summary>Forgets the battle.</summary>
    public void ResetManager()
    {
        EndBattle();
        fixedUpdateTimeCount = 0;
        isNextTestDue = false;
        Service = null;
        CurrentMatch = null;
    }

    /// <summary>Does something for the player in the next logic frame.</summary>
    public void Excute(BattleInputBehaviour input)
    {
        if (InBattle)
        {
            Service!.Input.Excute(input);
        }
    }

    /// <summary>Collects the bubble that the player has tapped.</summary>
    public void Collect(BattleEnergyPack bubble)
    {
        if (InBattle && Service!.CurrentRound() is { } round)
        {
            Service!.SendMVCCommand(new BattleEnergyCommand(
                BattleEnergyCommand.eCmdType.PACK_CLICK, bubble, round.MembersInfo.PlayerInfo));
            Excute(new BattleInputBehaviour_ENERGY_PACK_COLLECTED(bubble.InstanceId));
        }
    }

    /// <returns>False outside a battle.</returns>
    public bool PauseAndPlay()
    {
        if (InBattle)
        {
            Timer.PauseAndPlay();
        }

        return InBattle;
    }

    /// <returns>False outside a battle.</returns>
    public bool SetTimeScale(float scale)
    {
        if (InBattle)
        {
            Timer.SetTimeScale(scale);
        }

        return InBattle;
    }

    /// <summary>Tells the views. The sharks' first move brings back the pace that the player likes.</summary>
    public void SendMVCCommand(BattleCommand command)
    {
        if (command is BattleMoveCommand)
        {
            SetTimeScale(Timer.LastBattleTimeScale);
        }

        facade.SendMessageCommand(NotiConst.BATTLE_EVENT, command);
    }

    public void SwitchTutorialScene(GameplayBusGameplayState_Scene.eSubScene subScene) =>
        facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.BATTLE, subScene);

    /// <summary>Turns fixed steps into logic frames; at most one batch a step.</summary>
    public override void ManageFixedUpdate()
    {
        if (isNextTestDue)
        {
            isNextTestDue = false;
            VirtualMatch.LaunchNextTest();
        }

        if (!InBattle)
        {
            return;
        }

        // A replay keeps the pace of its record, cut to four decimals.
        BattleMatch.Rule? rule = CurrentMatch?.GetRule();
        float step = rule?.updateTimeStep ?? 10000 / Service!.Log.FPS / 10000f;
        if ((fixedUpdateTimeCount += Engine.Time.FixedStep) < step)
        {
            return;
        }

        fixedUpdateTimeCount -= step;
        for (int frame = 0; frame < (rule?.updateSpeedFactor ?? 1) && InBattle; frame++)
        {
            Update(Service!);
        }
    }

    /// <summary>Lets the next battle of a series follow.</summary>
    internal void ContinueTests() => isNextTestDue = true;

    private void Update(BattleService battle)
    {
        try
        {
            battle.Update();
        }
        catch (Exception fault)
        {
            // A battle that has lost its thread has no result. The player hears of it and can leave.
            EndBattle();
            Engine.Log.Error($"Battle {battle.Log.Session} breaks off in frame {battle.Frame}: {ExceptionUtil.FlattenException(fault)}");
            facade.ShowHint("BATTLE_BROKEN_OFF");
        }
    }

    private void Prepare(
        BattleMatch? match,
        BattleServiceMode serviceMode,
        BattleLog log,
        BattleService.eVirtualMode virtualMode,
        BattleService.eGameplayMode gameplayMode)
    {
        ResetManager();
        CurrentMatch = match;
        Service = new BattleService(
            serviceMode, log, Sources, virtualMode, gameplayMode, battle => BattleObservers.Of(battle, this));
    }

    private static BattleLog CreateLog(BattleMatch match, BattleService.eVirtualMode virtualMode)
    {
        int field = match.GetRule().battleFieldId;
        if (match.BattleGameData is { Mode: BattleGame.BattleMode.BATTLE_EVENT or BattleGame.BattleMode.ENDLESS_BATTLE_EVENT } game
            && DataManager.MapEvent!.GetByInstanceId(game.EventInstanceId)?.Point is { } point)
        {
            field = point.AreaId;
        }

        return match.CreateLog(
            DataManager.ProfileId ?? "",
            DataManager.ProfileName ?? "",
            field >= 0 || field == BattleSubService_EnergyPack.TUTORIAL_INTRO_HACK_AREA ? field : DataManager.Arena!.CurrentExploration,
            virtualMode == BattleService.eVirtualMode.NULL ? DataManager.BattleStatus!.GetPlayerCollectedBubbles(TimeUtil.ServerTime) : NoRewardsLeft());
    }

    /// <summary>Only the arena pays for bubbles. In trials and lessons the day's limits count as reached, so that none promises a reward.</summary>
    private static Dictionary<string, int> NoRewardsLeft() => DataManager.GameConfigCollection.GetBattleAreaConfig().Bubbles
        .Where(static bubble => bubble.Value.reward_id.Length > 0)
        .ToDictionary(static bubble => bubble.Key, static bubble => bubble.Value.limit_per_day);
}
