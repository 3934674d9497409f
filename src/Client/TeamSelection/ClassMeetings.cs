using ZOLT.Client;

namespace ZOLT;

/// <summary>How a fight is likely to end.</summary>
/// <param name="Won">Rounds of the team.</param>
/// <param name="Lost">Rounds of its rivals.</param>
/// <param name="Power">What is left to the team, less what is left to the rivals.</param>
public readonly record struct FightOutlook(int Won, int Lost, double Power);

/// <summary>Which team does best against known rivals. The winner of a round stays and meets the next one with the life that is left.</summary>
public static class ClassMeetings
{
    /// <summary>A change is worth a tap when it gains more than this share of the rivals' power: chance decides about less.</summary>
    private const double PlainGain = .1;

    /// <summary>A team that is likely to keep as much as this share of the rivals' power wins nearly always and needs no advice.</summary>
    private const double SureWin = .65;

    /// <summary>Whoever taps bubbles and skills, as players do, fights as if the rivals were so much weaker.</summary>
    private const double PlayersHand = 1.35;

    /// <summary>What a bite of one species does to another: 1 is plain, more is an advantage.</summary>
    public static float FactorOf(FishData attacker, FishData victim) =>
        AppFacade.Instance.RequireManager<BattleManager>(ManagerName.Battle).Sources.Assets.GetGlobalConfig()
            .GetSharkClassDamageFactor(BattleSharkData.ClassOf(attacker.Breed.BattleTag), BattleSharkData.ClassOf(victim.Breed.BattleTag));

    /// <summary>
    /// How a fight is likely to end. Power grows with bite and life alike, so the winner of a round loses as much of it as the other had,
    /// more or less by what their bites do to each other.
    /// </summary>
    /// <param name="team">In its order.</param>
    /// <param name="rivals">In theirs; nobody when they are not known.</param>
    public static FightOutlook Foresee(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals)
    {
        double[] own = [.. team.Select(PowerOf)], theirs = [.. rivals.Select(static rival => PowerOf(rival) / PlayersHand)];
        (int i, int j) = (0, 0);
        while (i < own.Length && j < theirs.Length)
        {
            double advantage = FactorOf(team[i], rivals[j]) / FactorOf(rivals[j], team[i]);
            double left = own[i] - (theirs[j] / advantage);
            if (left > 0)
            {
                own[i] = left;
                theirs[j++] = 0;
            }
            else
            {
                theirs[j] = -left * advantage;
                own[i++] = 0;
            }
        }

        return new FightOutlook(j, i, own.Sum() - theirs.Sum());
    }

    /// <summary>The team and the order that are likely to do best. Between equal ones the choice's own order decides.</summary>
    /// <param name="choice">Who could fight.</param>
    /// <param name="rivals">In their order; nobody when they are not known.</param>
    /// <param name="count">Sharks in the team, as far as there are so many.</param>
    public static IReadOnlyList<FishData> Choose(IReadOnlyCollection<FishData> choice, IReadOnlyList<FishData> rivals, int count)
    {
        // Of one class only the strongest can be of use.
        List<FishData> able = [.. choice.Intersect(
            choice.GroupBy(static shark => shark.Breed.BattleTag).SelectMany(kind => kind.OrderByDescending(PowerOf).Take(count)))];
        IEnumerable<FishData[]> teams = [[]];
        for (int place = 0; place < Math.Min(count, able.Count); place++)
        {
            teams = teams.SelectMany(team => able.Except(team), static (team, next) => (FishData[])[.. team, next]);
        }

        return teams.MaxBy(team => Foresee(team, rivals).Power)!;
    }

    /// <summary>The best team and order for the sharks at hand.</summary>
    /// <returns>Null when the present team is likely to do about as well.</returns>
    public static IReadOnlyList<FishData>? Improve(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals, IEnumerable<FishData> choice)
    {
        IReadOnlyList<FishData> best = Choose([.. team.Union(choice)], rivals, team.Count);
        double whole = (rivals.Count > 0 ? rivals : team).Sum(PowerOf), end = Foresee(team, rivals).Power;
        bool isSure = rivals.Count > 0 && end > SureWin * whole;
        return !isSure && Foresee(best, rivals).Power > end + (PlainGain * whole) ? best : null;
    }

    private static double PowerOf(FishData shark) => FishDataHelper.ComputeMatchmakingPower(shark);
}
