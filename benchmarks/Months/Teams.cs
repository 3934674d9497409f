using Dorvane.BaseGame.Core.World;

namespace ZOLT.Benchmarks;

internal static class Teams
{
    /// <summary>The strongest shark of each class, and the strongest others in the places of classes that the player lacks.</summary>
    /// <param name="canFight">Which sharks may take part; all when it is left out.</param>
    public static List<FishData> Best(PlayerData player, Predicate<FishData>? canFight = null) => Choose(player, PowerOf, canFight);

    /// <param name="worthOf">What counts in place of the present power.</param>
    public static List<FishData> Choose(PlayerData player, Func<FishData, int> worthOf, Predicate<FishData>? canFight = null)
    {
        List<FishData> byPower = [.. player.GetFishes().GetAll().FindAll(canFight ?? (static _ => true)).OrderByDescending(worthOf)];
        List<FishData> leaders = [.. byPower.DistinctBy(static shark => shark.Breed.SharkClass)];
        return [.. leaders.Concat(byPower.Except(leaders)).Take(ArenaProxy.GroutMemberCount)];
    }

    public static int PowerOf(FishData shark) => shark.Breed.ComputePower(shark.Level);

    public static int PowerOf(IEnumerable<FishData> team) => team.Sum(PowerOf);
}
