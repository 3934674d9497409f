/*
 * Registers console commands that change battle settings or lead into a battle. Most settings go
 * through Set, which applies one change to the stored settings and to the running battle, if there
 * is one. The commands that start a battle or leave for the trial scene also close the log.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Commands that tune the running battle and those to come, until the game ends, and that start battles outside every mode.</summary>
internal static class BattleCheat
{
    public static void Register(ConsoleCommands commands, LogPanel log)
    {
        // The switches ignore arguments and flip each copy by itself: if the stored value is true
        // and the running one false, they end as false and true.
        commands["battle.charge"] = line => Set(line, static settings => settings.TeamShareSkillCharge ^= true);
        commands["battle.debug"] = line => Set(line, static settings => settings.BattleDebug ^= true);
        commands["battle.switch"] = line => Set(line, static settings => settings.IsSkillSwitchActive ^= true);
        commands["battle.level"] = line => BattleVisualConfigData.Of(line.Engine).BattleLevelActive ^= true;
        // A text that is no number throws during the first change in Set, so neither copy is
        // altered.
        commands["battle.cd"] = line => Set(line, settings => settings.BattleCountdown = line.Decimal);
        commands["battle.dmg"] = line => Set(line, settings => settings.DamageFactor = line.Decimal);
        // The cast cuts the fraction off: 2.9 becomes 2.
        commands["battle.hitspd"] = line => Set(line, settings => settings.HitRateFactor = (int)line.Decimal);
        commands["battle.movespd"] = line => Set(line, settings => settings.MoveRateFactor = (int)line.Decimal);
        commands["battle.anispd"] = line => Set(line, settings => settings.BattleAnimationSpeed = (int)line.Decimal);
        commands["battle.scene"] = line => Battles(line).DebugSceneId = (int)line.Decimal;
        commands["battle.virtual"] = line =>
        {
            // Number throws when the argument is missing or not whole, so no battle is launched
            // and the log stays open.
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

    /// <summary>Every battle has its own copy of the settings.</summary>
    private static void Set(ConsoleLine line, Action<BattleGlobalConfigData> change)
    {
        change(Battles(line).Sources.Settings);
        if (Battles(line).Service is { } running)
        {
            change(running.Settings);
        }
    }
}
