/*
 * Starts a raid directly as a virtual match. The first configured virtual battle supplies the
 * player's team and the first boss breed supplies the opponent, so the fight does not draw on
 * sharks the player owns.
 */
using ZOLT.Client;

namespace ZOLT.Gallery;

/// <summary>Three sharks against a giant squid.</summary>
public sealed class RaidEntry : PlayedGame
{
    public override string Name => "play-raid";

    public override string Summary => "a boss fight, from the team's way in to its result";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        BattleManager battles = facade.RequireManager<BattleManager>(ManagerName.Battle);
        // Index 0 needs at least one configured virtual battle. Only its PlayerTeam is used here,
        // since the boss takes the opponent's place.
        BattleVirtualData teams = battles.Sources.Settings.BattleVirtualConfig[0];
        BossBreed boss = DataManager.Breeds.GetBreedsWithConditon<BossBreed>(static _ => true)[0];

        // Without a session nothing is paid, but the result is shown.
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.NULL, new BattleMatch(
            new BattleGame { BattleSession = "" },
            new BattleMatch.Rule(),
            new ArenaPlayer("gallery", "gallery")
            {
                sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(teams.PlayerTeam, Battle.BattleGroup.PLAYER, DataManager.Breeds),
            },
            new ArenaBoss(boss, 160, [1, 1, 1]))
        { GameplayModel = BattleService.eGameplayMode.RAID });
    }
}
