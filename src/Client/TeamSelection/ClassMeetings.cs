using ZOLT.Client;

namespace ZOLT;

/// <summary>How a fight is likely to end.</summary>
/// <param name="Won">Rounds of the team.</param>
/// <param name="Lost">Rounds of its rivals.</param>
/// <param name="Power">What is left to the team, less what is left to the rivals.</param>
public readonly record struct FightOutlook(int Won, int Lost, double Power);

/// <summary>What would make a team do better against known rivals. The winner of a round stays and meets the next one with the life that is left.</summary>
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

    /// <summary>The team after the one change that is likely to do most: a shark takes another one's place, or two of the team change theirs.</summary>
    /// <param name="team">In its order.</param>
    /// <param name="rivals">In theirs; nobody when they are not known.</param>
    /// <param name="choice">Who could fight.</param>
    /// <returns>Null when the present team is likely to do about as well.</returns>
    public static IReadOnlyList<FishData>? Improve(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals, IEnumerable<FishData> choice)
    {
        double plain = PlainGain * (rivals.Count > 0 ? rivals : team).Sum(PowerOf), now = Foresee(team, rivals).Power;
        if (rivals.Count > 0 && now * PlainGain > SureWin * plain)
        {
            return null;
        }

        List<(FishData[] Team, FightOutlook End)> better = [.. ChangesOf(team, [.. choice.Except(team)])
            .Select(changed => (Team: changed, End: Foresee(changed, rivals))).Where(step => step.End.Power > now + plain)];

        // Of changes that are about as good, the one with the better score: it is what the player reads.
        double most = better.Select(static step => step.End.Power).DefaultIfEmpty().Max();
        return better.Where(step => step.End.Power > most - plain)
            .OrderByDescending(static step => (step.End.Won - step.End.Lost, step.End.Power)).Select(static step => step.Team).FirstOrDefault();
    }

    private static IEnumerable<FishData[]> ChangesOf(IReadOnlyList<FishData> team, IReadOnlyList<FishData> others)
    {
        for (int place = 0; place < team.Count; place++)
        {
            foreach (FishData next in others.Concat(team.Skip(place + 1)))
            {
                yield return [.. team.Select((shark, i) => i == place ? next : shark == next ? team[place] : shark)];
            }
        }
    }

    private static double PowerOf(FishData shark) => FishDataHelper.ComputeMatchmakingPower(shark);
}
