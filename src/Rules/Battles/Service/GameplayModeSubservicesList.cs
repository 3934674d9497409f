/*
 * Chooses the parts of a battle by its mode. BattleService spreads the result into an array once,
 * at the end of its constructor, when Data and Log are set, and puts the observers behind it. The
 * order of the yields is therefore the order of updates and of command delivery.
 */
namespace ZOLT;

/// <summary>The parts of a battle by the way it is played, in the order in which they act.</summary>
internal static class GameplayModeSubservicesList
{
    public static IEnumerable<BattleSubServiceBase> GetSubServices(IBattleService service, BattleSubService_Input input)
    {
        yield return new BattleSubService_Random(service);
        // DUEL_SWITCH and DUEL_DEATH_MATCH both take the last arm.
        yield return service.GameplayMode switch
        {
            BattleService.eGameplayMode.DUEL_SOLO => new BattleSubService_Round_DUEL_SOLO(service),
            BattleService.eGameplayMode.RAID => new BattleSubService_Round_RAID(service),
            _ => new BattleSubService_Round_DUEL(service),
        };
        yield return new BattleSubService_DataProxy(service);
        yield return new BattleSubService_Action(service);
        yield return service.GameplayMode is BattleService.eGameplayMode.DUEL_SWITCH or BattleService.eGameplayMode.RAID
            ? new BattleSubService_SharkSkill(service)
            : new BattleSubService_SharkSkill_MUTE_SUB(service);
        // Switch and death match share one class and differ here only in the service name.
        yield return service.GameplayMode switch
        {
            BattleService.eGameplayMode.DUEL_SOLO => new BattleSubService_Traffic_DUEL_SOLO(service),
            BattleService.eGameplayMode.RAID => new BattleSubService_Traffic_RAID(service),
            BattleService.eGameplayMode.DUEL_DEATH_MATCH =>
                new BattleSubService_Traffic_DUEL_SWITCH(service, eServiceName.Traffic_DUEL_DEATH_MATCH),
            _ => new BattleSubService_Traffic_DUEL_SWITCH(service, eServiceName.Traffic_DUEL_SWITCH),
        };
        // Made beforehand, because the battle also offers it as its Input property.
        yield return input;
        // A raid gets no energy packs, even when its log allows bubbles.
        if (service.GameplayMode != BattleService.eGameplayMode.RAID && service.Log.IsBubbleAvailable)
        {
            yield return new BattleSubService_EnergyPack(service);
        }
    }
}
