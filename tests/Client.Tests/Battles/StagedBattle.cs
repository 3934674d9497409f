/*
 * Brings a fight on a real stage to the point where a test can work with it. Duel and Raid build
 * the opposing side and hand it to Fight, which resets the battle manager, starts the match and
 * steps the game until the round is in its fighting state. Fire and VisualOf read that running
 * battle, so one of the two must have been called before them.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.Tests.Battles;

/// <summary>Puts invented teams on the real stages, with bites so soft that a fight lasts as long as a test needs it.</summary>
public abstract class StagedBattle : ServedGame
{
    /// <summary>
    /// The camera is looked up at each access, so the result fits the scene that is loaded at that
    /// moment.
    /// </summary>
    protected Camera BattleCamera => Run.Engine.Objects.FindWithTag("MainCamera")!.GetScript<Camera>()!;

    /// <param name="model">The name of the species' model.</param>
    protected static BattleVirtualSharkConfig Shark(string model, int level = 100, int skillLevel = 1) => new()
    {
        BreedId = DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => breed.VisualId == model)[0].BreedId,
        SharkLevel = level,
        SkillLevel = [skillLevel, 0, 0],
    };

    /// <summary>Runs until the first bite is near.</summary>
    protected void Duel(BattleVirtualSharkConfig[] players, BattleVirtualSharkConfig[] foes, float skillCharge = 1) =>
        Fight(players, Team(foes, Battle.BattleGroup.OPPONENT), BattleService.eGameplayMode.DUEL_SWITCH, skillCharge);

    /// <inheritdoc cref="Duel"/>
    protected void Raid(BattleVirtualSharkConfig[] players, string boss, float skillCharge = 1) => Fight(
        players,
        new ArenaBoss(DataManager.Breeds.GetBreedsWithConditon<BossBreed>(breed => breed.VisualId == boss)[0], 160, [1, 1, 1]),
        BattleService.eGameplayMode.RAID,
        skillCharge);

    /// <summary>
    /// The visual is matched by its shark's data; Single throws if none or several carry it.
    /// </summary>
    protected BattleSharkVisualDisplayController VisualOf(BattleUIData_SHARK shark) =>
        Run.Engine.Objects.FindScripts<BattleSharkVisualDisplayController>().Single(visual => visual.SharkData == shark.Shark);

    /// <summary>Fires a skill of the player's team as soon as it is charged.</summary>
    protected void Fire(int place)
    {
        BattleUIData_SHARK shark = Battles.Display!.SharkSO_PlayerTeam[place];
        // The trigger is sent again at each check, since one that comes before the charge is
        // complete starts nothing. The wait ends when the shark's state holds a skill.
        Run.RunUntil(() =>
        {
            Battles.Excute(new BattleInputBehaviour_SKILL_TRIGGER(shark.InstanceId, 0));
            return shark.SkillTriggeringState.SkillSO is not null;
        });
    }

    /// <summary>
    /// Messages with "has no " count at every log level, so a missing thing that was merely noted
    /// fails the test too. Comparing texts with an empty list puts them into the failure report.
    /// </summary>
    protected void AssertNothingWentWrong() => Assert.Equal(
        [],
        Run.Game.Entries.Where(static entry => entry.Level >= LogLevel.Error || entry.Message.Contains("has no ", StringComparison.Ordinal))
            .Select(static entry => $"{entry.Message}\n{entry.Failure}"));

    private static ArenaPlayer Team(BattleVirtualSharkConfig[] sharks, Battle.BattleGroup group) =>
        new($"{group}", $"{group}") { sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(sharks, group, DataManager.Breeds) };

    private void Fight(BattleVirtualSharkConfig[] players, ArenaParticipable foe, BattleService.eGameplayMode mode, float skillCharge)
    {
        BattleMatch.Rule rule = new() { isAIAvailable = false, isBubbleAvailable = false, BiteDamageFactor = 0.02f, SkillChargeFactor = skillCharge };
        // The reset has to precede MatchGame, or it would hit the match that was just started.
        Battles.ResetManager();
        Battles.VirtualMatch.MatchGame(
            BattleService.eVirtualMode.CHEAT_PLAY,
            new BattleMatch(new BattleGame { BattleSession = "stage" }, rule, Team(players, Battle.BattleGroup.PLAYER), foe) { GameplayModel = mode });
        // Duels and raids have separate fighting states, and either one ends the wait.
        Run.RunUntil(() => Battles.Display!.RoundSO_Current.State is BattleRoundState.eState.FIGHT or BattleRoundState.eState.RAID_FIGHT);
        Run.Game.Frame();
    }
}
