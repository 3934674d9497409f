namespace ZOLT.Gallery;

/// <summary>A whole duel of the arena, three against three, as a player sees it.</summary>
public sealed class DuelEntry : PlayedGame
{
    public override string Name => "play-duel";

    public override string Summary => "a duel of three sharks against three, from the first dash to its result";

    protected override IEnumerable<string> Preparations => ["exp.add 1500", "shark.add 100010 110", "shark.add 300001 100", "shark.add 200001 100"];

    protected override void Show(AppFacade facade) => facade.RequireManager<ArenaManager>(ManagerName.Arena).StartLocalMatchMakingBattle();
}
