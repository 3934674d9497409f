using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Makes the rhythms of all classes out of a few patterns.</summary>
/// <remarks>
/// A class bites as often in a loop as its hit speed says, so damage per second stays what the shark's power promises;
/// patterns only move the bites and their weight.
/// </remarks>
public sealed class BattleRhythmRules : DataAsset, IAuthoredCheck
{
    /// <summary>Seconds of the rhythm's clock in a loop.</summary>
    public float Length = 7.2f;

    /// <summary>Bites in a loop.</summary>
    public Dictionary<BattleSharkData.eSharkClass, int> Bites = [];

    /// <summary>Each fight draws one of them for both sharks.</summary>
    public List<BattleRhythmPattern> Duels = [];

    /// <summary>A boss plays them in this order.</summary>
    public List<BattleRhythmPattern> Bosses = [];

    public BattleSharkFightAnimationCollection MakeDuels()
    {
        BattleSharkData.eSharkClass[] classes = [.. Bites.Keys];
        return new BattleSharkFightAnimationCollection
        {
            Name = Name,
            confrontation =
            [
                .. from first in classes
                   from second in classes
                   where first <= second
                   select new BattleSharkFightAnimationConfrontation
                   {
                       Members = [first, second],
                       AnimationGroup = Duels.ConvertAll(pattern => MakeDuel(pattern, first, second)),
                   },
            ],
        };
    }

    /// <param name="teamSize">Every place in the team has a rhythm of its own, so that bites follow each other.</param>
    public RaidBossFightAnimationCollection MakeRaid(int teamSize = 3) => new()
    {
        Name = Name,
        raidBossFightAnimationGroup =
        [
            new() { Animations = Bosses.ConvertAll(pattern => Make(pattern, BattleSharkData.eSharkClass.SmallBoss, 0.5f)) },
        ],
        raidSharkFightAnimationGroup =
        [
            .. Bites.Keys.Select(sharkClass => new BattleSharkFightAnimationConfrontation
            {
                Members = [sharkClass, BattleSharkData.eSharkClass.SmallBoss],
                AnimationGroup =
                [
                    new()
                    {
                        Animations =
                        [
                            .. Enumerable.Range(0, teamSize).Select(place => Make(Duels[0], sharkClass, (place + 0.5f) / teamSize)),
                        ],
                    },
                ],
            }),
        ],
    };

    public void Check(Action<string> report)
    {
        foreach (BattleSharkData.eSharkClass sharkClass in Enum.GetValues<BattleSharkData.eSharkClass>()[1..])
        {
            if (Bites.GetValueOrDefault(sharkClass) < 1)
            {
                report($"a {sharkClass} would never bite");
            }
        }

        if (Duels.Count == 0 || Bosses.Count == 0)
        {
            report("duels and bosses need a pattern each");
        }
    }

    /// <remarks>Sharks of one class take turns; who begins depends on the pattern.</remarks>
    private BattleSharkFightAnimationGroup MakeDuel(
        BattleRhythmPattern pattern, BattleSharkData.eSharkClass first, BattleSharkData.eSharkClass second)
    {
        (float player, float opponent) = first != second ? (0.5f, 0.5f) : pattern.OpponentBegins ? (0.75f, 0.25f) : (0.25f, 0.75f);
        BattleSharkFightAnimationData one = Make(pattern, first, player), other = Make(pattern, second, opponent);
        (one.targetClass, other.targetClass) = (second, first);
        other.triggerBattleGroup = Battle.BattleGroup.OPPONENT;
        return new BattleSharkFightAnimationGroup { Animations = [one, other] };
    }

    /// <param name="place">Where in its share of the time each bite falls, 0 to 1.</param>
    private BattleSharkFightAnimationData Make(BattleRhythmPattern pattern, BattleSharkData.eSharkClass sharkClass, float place)
    {
        int bites = Bites[sharkClass];
        float share = (pattern.To - pattern.From) * Length / bites;
        return new BattleSharkFightAnimationData
        {
            Name = $"{sharkClass}_{pattern.Name}",
            triggerClass = sharkClass,
            animationTrigger = $"Bite_{sharkClass}_{pattern.Name}",
            damageReleaseTimestampConfigs =
            [
                .. Enumerable.Range(0, bites).Select(bite => new BattleFightAnimationDamageReleaseConfig
                {
                    timeStamp = (pattern.From * Length) + ((bite + place) * share),
                    attackFactor = bites == 1 ? 1 : 1 + (pattern.Rise * ((2f * bite / (bites - 1)) - 1)),
                    attackTarget = new BattleSharkTargetData
                    {
                        Available = pattern.Target is not null,
                        TargetData = pattern.Target is { } target ? new BattleSharkTarget { Type = target } : null,
                    },
                }),
                new BattleFightAnimationDamageReleaseConfig { timeStamp = Length },
            ],
        };
    }
}

/// <summary>How the bites of a loop lie in time.</summary>
[Authored]
public sealed class BattleRhythmPattern
{
    /// <summary>Part of the animation's name.</summary>
    public required string Name;

    /// <summary>The part of the loop in which the bites fall, 0 to 1.</summary>
    public float From;
    public float To = 1;

    /// <summary>How much more than an average bite the last one takes, and the first one less.</summary>
    public float Rise;

    /// <summary>Among sharks of one class the opponent's bites first.</summary>
    public bool OpponentBegins;

    /// <summary>Whom the bites hit, if not the foe in the field.</summary>
    public BattleSharkTarget.eTarget? Target;
}
