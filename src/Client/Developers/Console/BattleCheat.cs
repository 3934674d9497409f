using ZOLT.Client;

namespace ZOLT;

/// <summary>Commands that tune the battles to come, until the game ends, and that start battles outside every mode.</summary>
internal static class BattleCheat
{
    public static void Register(ConsoleCommands commands, LogPanel log)
    {
        commands["battle.charge"] = line => Settings(line).TeamShareSkillCharge ^= true;
        commands["battle.debug"] = line => Settings(line).BattleDebug ^= true;
        commands["battle.switch"] = line => Settings(line).IsSkillSwitchActive ^= true;
        commands["battle.level"] = line => BattleVisualConfigData.Of(line.Engine).BattleLevelActive ^= true;
        commands["battle.cd"] = line => Settings(line).BattleCountdown = line.Decimal;
        commands["battle.dmg"] = line => Settings(line).DamageFactor = line.Decimal;
        commands["battle.hitspd"] = line => Settings(line).HitRateFactor = (int)line.Decimal;
        commands["battle.movespd"] = line => Settings(line).MoveRateFactor = (int)line.Decimal;
        commands["battle.anispd"] = line => Settings(line).BattleAnimationSpeed = (int)line.Decimal;
        commands["battle.scene"] = line => Battles(line).DebugSceneId = (int)line.Decimal;
        commands["battle.virtual"] = line =>
        {
            Battles(line).VirtualMatch.VirtualIndex = line.Number();
            Battles(line).VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY);
            log.CloseLog();
        };
        commands["battle.trial"] = line =>
        {
            line.Manager<SceneSwitchManager>(ManagerName.SceneSwitch).SwitchToScene(SceneType.SharkTrial);
            log.CloseLog();
        };
        commands["battle.replay"] = _ => log.CloseLog();
        commands["battle.print"] = static _ => { };
        commands["battle.ui"] = line => line.Log($"battle ui abtest:{DataManager.ABGroupData?.GetGroupId("battle_ui")}");
    }

    private static BattleManager Battles(ConsoleLine line) => line.Manager<BattleManager>(ManagerName.Battle);

    private static BattleGlobalConfigData Settings(ConsoleLine line) => Battles(line).Sources.Settings;
}
