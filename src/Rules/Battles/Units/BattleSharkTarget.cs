using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>Picks sharks as seen from one of them: the foe in the field, all allies, the weakest.</summary>
[Authored]
public sealed class BattleSharkTarget
{
    private const string MissingTarget = "Missing target!";

    public eTarget Type;
    public eSharkClassFilterModel SharkClassFilterModel;
    public BattleSharkData.eSharkClass SharkClassForFilter;

    /// <summary>Places in the team, from 0. Empty: all.</summary>
    public List<int> MatchGroupIndexFilter = [];

    public enum eTarget
    {
        SELF = 0,

        /// <summary>The foe in the field.</summary>
        OPPONENT = 1,

        /// <summary>The ally in the field.</summary>
        ALL_IN_LEVEL = 2,
        ALLY = 3,
        FOE = 4,
        ALLY_IN_LEVEL = 5,
        OPPONENT_LIFE_HIGH = 6,
        OPPONENT_LIFE_LOW = 7,
        ALLY_LIFE_HIGH = 8,
        ALLY_LIFE_LOW = 9,

        /// <summary>Foes that wait.</summary>
        OPPONENT_SUB = 10,
        ALLY_SUB = 11,
        ALLY_OTHER = 12,
    }

    public enum eSharkClassFilterModel
    {
        NULL = 0,
        INCLUDE = 1,
        EXCLUDE = 2,
    }

    /// <param name="trigger">Missing for what nobody triggered: such a target names nobody.</param>
    public List<BattleSharkData> GetSharks(BattleSharkData? trigger, IBattle data)
    {
        if (trigger is null)
        {
            ShareLog.Instance.Debug(Type == eTarget.SELF ? "null target!" : MissingTarget);
            return [];
        }

        IReadOnlyList<BattleSharkData> allies = data.GetSharks(trigger.Group);
        IReadOnlyList<BattleSharkData> foes = data.GetSharks(trigger.Group.Other());
        IEnumerable<BattleSharkData> candidates = Type switch
        {
            eTarget.SELF => [trigger],
            eTarget.OPPONENT => InField(foes),
            eTarget.ALL_IN_LEVEL or eTarget.ALLY_IN_LEVEL => InField(allies),
            eTarget.ALLY => allies,
            eTarget.FOE => foes,
            eTarget.OPPONENT_LIFE_HIGH => ByLife(foes, high: true),
            eTarget.OPPONENT_LIFE_LOW => ByLife(foes, high: false),
            eTarget.ALLY_LIFE_HIGH => ByLife(allies, high: true),
            eTarget.ALLY_LIFE_LOW => ByLife(allies, high: false),
            eTarget.OPPONENT_SUB => foes.Where(shark => !shark.InBattleField),
            eTarget.ALLY_SUB => allies.Where(shark => !shark.InBattleField),
            eTarget.ALLY_OTHER => allies.Where(shark => shark.Id != trigger.Id),
            _ => [],
        };
        return [.. candidates.Where(Passes)];
    }

    private static IEnumerable<BattleSharkData> InField(IEnumerable<BattleSharkData> side)
    {
        if (side.FirstOrDefault(shark => shark.InBattleField) is { } found)
        {
            return [found];
        }

        ShareLog.Instance.Debug(MissingTarget);
        return [];
    }

    /// <summary>The living shark with the most or the least life; the first of equal ones.</summary>
    private static IEnumerable<BattleSharkData> ByLife(IEnumerable<BattleSharkData> sharks, bool high) =>
        sharks.Where(shark => !shark.IsDead).OrderBy(shark => high ? -shark.Life : shark.Life).Take(1);

    private bool Passes(BattleSharkData shark) =>
        SharkClassFilterModel switch
        {
            eSharkClassFilterModel.NULL => true,
            eSharkClassFilterModel.INCLUDE => shark.SharkClass == SharkClassForFilter,
            eSharkClassFilterModel.EXCLUDE => shark.SharkClass != SharkClassForFilter,
            _ => false,
        }
        && (MatchGroupIndexFilter.Count == 0 || MatchGroupIndexFilter.Contains(shark.Index));
}

/// <summary>Whom a single bite of a rhythm hits, if not the current foe.</summary>
[Authored]
public struct BattleSharkTargetData
{
    public bool Available;
    public BattleSharkTarget? TargetData;
}
