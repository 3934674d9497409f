using Newtonsoft.Json;
using ZOLT.Client;
using ZOLT.GameAction.Actions.Battle;

namespace ZOLT;

/// <summary>The parts of a battle that tell the game about it.</summary>
internal static class BattleObservers
{
    /// <remarks>The order matters at the end: first the result, then the statistics, then the diary and the files.</remarks>
    public static IEnumerable<BattleSubServiceBase> Of(IBattleService battle, BattleManager manager)
    {
        yield return new BattleSubService_UISource(battle);
        yield return new BattleSubService_MVCManager(battle, manager);
        if (battle.VirtualMode == BattleService.eVirtualMode.NULL
            || (battle.VirtualMode == BattleService.eVirtualMode.CHEAT_PLAY && manager.TrialManager.InBattle))
        {
            yield return new BattleSubService_Tracker(battle, id => DataManager.Fishes!.Get(id) is not null, ClientTracker.Send);
        }

        yield return new BattleSubService_ServiceLog(battle, diary =>
        {
            if (battle.VirtualMode == BattleService.eVirtualMode.NULL)
            {
                manager.GameActionManager.TryRunAction(new BattleProgress { data = JsonConvert.SerializeObject(diary) });
            }

            BattleFiles.Save(manager.Engine, battle, diary, manager.VirtualMatch.VirtualIndex);
        });
    }
}
