/*
 * Launches a virtual match of one shark against one and shortens its timings, so that the bites
 * come almost at once.
 */
namespace ZOLT.Gallery;

/// <summary>The first bites of a duel without what comes before them, and great skills soon after.</summary>
public sealed class BiteEntry : PlayedGame
{
    public override string Name => "play-bite";

    public override string Summary => "two sharks bite at once and soon use great skills";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        BattleManager battles = facade.RequireManager<BattleManager>(ManagerName.Battle);
        battles.VirtualMatch.LaunchVirtualMatch(
            BattleService.eVirtualMode.CHEAT_PLAY,
            new BattleVirtualData { PlayerTeam = [Shark("100030")], OpponentTeam = [Shark("300020")] },
            skillChargeFactor: 5);
        // The settings are reached through the battle service after the launch, and the running
        // match is meant to pick them up from there.
        BattleGlobalConfigData times = battles.Service!.Settings;
        (times.PrepareTime, times.MoveRateFactor) = (0.2f, 1000);
        times.BattleSharkSlideSpeedDownDuration = 0.4f;
        times.BattleSharkSplashDuration = 0.2f;
        times.BattleSharkCrashSpeedUpDuration = 0.6f;

        // Both sides are built alike but for the species, so neither has an advantage in level or
        // skills.
        static BattleVirtualSharkConfig Shark(string species) => new() { BreedId = species, SharkLevel = 200, SkillLevel = [5, 1, 1] };
    }
}
