using Vantor;

namespace ZOLT;

/// <summary>A step in or about a battle. Without a battle manager it does nothing.</summary>
public abstract class TutorialBattleActionData : TutorialActionData
{
    public sealed override void Excute(IGameplayInfo info, Base call) => Excute(call.BattleManager, call);

    protected abstract void Excute(BattleManager battles, Base call);
}

/// <summary>Lets time stand still in the battle, or go on.</summary>
public sealed class TutorialActionData_BattlePause : TutorialBattleActionData
{
    public eModel Model;

    public enum eModel
    {
        PAUSE = 0,
        PLAY = 1,
    }

    protected override void Excute(BattleManager battles, Base call)
    {
        if (battles.Timer.IsBattlePaused == (Model == eModel.PLAY) && battles.PauseAndPlay())
        {
            TutorialBattleSettings.Of(call).HoldsBattle = Model == eModel.PAUSE;
            call.AudioManager.TransitionToSnapshot(Model == eModel.PLAY ? "SS_BATTLE_LEVEL01" : "SS_BATTLE_TUTORIAL_PAUSE", 0);
        }
    }
}

/// <summary>Makes all damage larger or smaller for as long as the lesson runs.</summary>
public sealed class TutorialActionData_BattleDamageFactor : TutorialBattleActionData
{
    public float Factor = 1;

    protected override void Excute(BattleManager battles, Base call) =>
        TutorialBattleSettings.Of(call).Change(battles, settings => settings.DamageFactor = Factor);
}

/// <summary>Gives the player more or less time before battles for as long as the lesson runs.</summary>
public sealed class TutorialActionData_BattlePrepareTime : TutorialBattleActionData
{
    /// <summary>Seconds.</summary>
    public float PrepareTime;

    protected override void Excute(BattleManager battles, Base call) =>
        TutorialBattleSettings.Of(call).Change(battles, settings => settings.PrepareTime = PrepareTime);
}

/// <summary>Lets a shark of the battle's stage shine, or no longer.</summary>
public sealed class TutorialActionData_FlashShark : TutorialBattleActionData
{
    public Template? FlashVFX;
    public Battle.BattleGroup Group;
    public int Index;
    public bool Display = true;

    protected override void Excute(BattleManager battles, Base call) =>
        battles.SendMVCCommand(new BattleTutorialFlashSharkCommand(FlashVFX, Group, Index, Display));
}

/// <summary>Starts a battle of invented sharks.</summary>
public sealed class TutorialActionData_LaunchVirtualBattle : TutorialBattleActionData
{
    public BattleVirtualData? VirtualData;
    public bool AIAvailable;
    public float SkillChargeFactor = 1;

    protected override void Excute(BattleManager battles, Base call)
    {
        BattleVirtualMatch match = battles.VirtualMatch;
        match.ReplayModel = BattleVirtualMatch.eReplayModel.BATTLE_CONFIG_SINGLE;
        match.VirtualIndex = 0;
        match.MuteVisual = false;
        match.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY, VirtualData, AIAvailable, SkillChargeFactor);
    }
}
