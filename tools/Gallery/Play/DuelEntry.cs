using ZOLT.Client;

namespace ZOLT.Gallery;

/// <summary>A whole duel, three against three, as a player sees it.</summary>
public sealed class DuelEntry : PlayedGame
{
    public override string Name => "play-duel";

    public override string Summary => "a duel of three sharks against three, from the first dash to the last bite";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade) =>
        facade.GetManager<BattleManager>(ManagerName.Battle)!.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY);
}
