/*
 * Holds the two teams of a battle and hands out the same lists in two ways, as BattleSharkData
 * and, through IMembers, as IBattleSharkDataInfo. Both views share the shark objects, so a death
 * shows in each at once. Survivor lists are built anew on each read, so one taken earlier still
 * holds sharks that died since.
 */
namespace ZOLT;

/// <summary>Both teams, in team order. Who belongs to them never changes during a battle.</summary>
public sealed class Members(IReadOnlyList<BattleSharkData> players, IReadOnlyList<BattleSharkData> opponents) : IMembers
{
    public IReadOnlyList<BattleSharkData> Players => players;

    public IReadOnlyList<BattleSharkData> Opponents => opponents;

    /// <summary>The player's sharks, then the opponent's.</summary>
    public IReadOnlyList<BattleSharkData> All { get; } = [.. players, .. opponents];

    public IReadOnlyList<IBattleSharkDataInfo> PlayersInfo => players;

    public IReadOnlyList<IBattleSharkDataInfo> OpponentsInfo => opponents;

    public IReadOnlyList<IBattleSharkDataInfo> PlayerSurvivors => Survivors(players);

    public IReadOnlyList<IBattleSharkDataInfo> OpponentSurvivors => Survivors(opponents);

    /// <summary>
    /// Whatever isn't PLAYER gets the opponents, so an undefined group value doesn't throw here.
    /// </summary>
    public IReadOnlyList<BattleSharkData> Get(Battle.BattleGroup group) => group == Battle.BattleGroup.PLAYER ? players : opponents;

    /// <remarks>Looks at the player's team first.</remarks>
    public BattleSharkData? Get(string sharkId) => All.FirstOrDefault(shark => shark.StaticData.EqualTo(sharkId));

    public IReadOnlyList<IBattleSharkDataInfo> GetInfo(Battle.BattleGroup group) => Get(group);

    public IBattleSharkDataInfo? GetInfo(string sharkId) => Get(sharkId);

    private static List<BattleSharkData> Survivors(IReadOnlyList<BattleSharkData> team) =>
        [.. team.Where(shark => !shark.IsDead)];
}
