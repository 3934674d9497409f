namespace ZOLT;

/// <summary>The order of running actions: higher type first, then higher data level, then the earlier begin.</summary>
public readonly record struct BattleActionPriority(int TypeLevel, float DataLevel, int TimeLevel);

/// <remarks>Equal priorities compare as equal, so a stable sort keeps the order in which the actions were added.</remarks>
public sealed class CompareBattleActionPriority : IComparer<BattleAction>
{
    public static readonly CompareBattleActionPriority Instance = new();

    public int Compare(BattleAction? sourceAction, BattleAction? targetAction)
    {
        BattleActionPriority source = sourceAction!.GetPriority, target = targetAction!.GetPriority;
        int order = target.TypeLevel.CompareTo(source.TypeLevel);
        order = order != 0 ? order : target.DataLevel.CompareTo(source.DataLevel);
        return order != 0 ? order : source.TimeLevel.CompareTo(target.TimeLevel);
    }
}
