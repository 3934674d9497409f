/*
 * Begins a virtual match between the two teams of the first virtual battle setting, with Side
 * turning each team's configuration into an arena player.
 */
using ZOLT.Client;

namespace ZOLT.Gallery;

/// <summary>A duel that goes on and on, to look at its bites at leisure and to measure its frames.</summary>
public sealed class LongDuelEntry : PlayedGame
{
    public override string Name => "play-long-duel";

    public override string Summary => "two sharks whose bites hardly hurt, in the coliseum; the drawing benchmark measures it";

    /// <summary>
    /// No commands of its own, yet tutorial.close still runs, because HasLessons stays false.
    /// </summary>
    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        BattleManager battles = facade.RequireManager<BattleManager>(ManagerName.Battle);
        // Needs at least one configured pair of teams; an empty list would throw before the match
        // begins.
        BattleVirtualData teams = battles.Sources.Settings.BattleVirtualConfig[0];
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.CHEAT_PLAY, new BattleMatch(
            new BattleGame { BattleSession = "gallery" },
            new BattleMatch.Rule { isAIAvailable = false, BiteDamageFactor = 0.01f },
            Side("Player", teams.PlayerTeam, Battle.BattleGroup.PLAYER),
            Side("Foe", teams.OpponentTeam, Battle.BattleGroup.OPPONENT))
        {
            LevelId = 0,
        });

        static ArenaPlayer Side(string name, List<BattleVirtualSharkConfig> team, Battle.BattleGroup group) =>
            new(name, name) { sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(team, group, DataManager.Breeds) };
    }
}
