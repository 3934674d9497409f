using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;
using ZOLT.GameAction.Actions.Battle;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.Trial;

namespace ZOLT.Server;

/// <summary>Bounds that no honest client reaches. They keep one player from growing the server without end.</summary>
internal static class Limits
{
    /// <summary>Letters of all records of a player. A thousand sharks take a tenth of it.</summary>
    public const long LongestProfile = 2_000_000;

    /// <summary>Letters of the actions of one session; then the client has to log in again, which empties the journal.</summary>
    public const long LongestJournal = 64_000_000;

    private const int LongestText = 4096;

    /// <summary>Letters of all texts of an action, with <see cref="EntryWeight"/> for each entry of a list.</summary>
    private const int HeaviestAction = 64_000;

    private const int EntryWeight = 32;

    /// <summary>The accounts of battles are bounded by the size of a request alone: they go into no profile.</summary>
    private static readonly MemberInfo[] BattleAccounts =
    [
        .. typeof(FinishBattle).GetMember(nameof(FinishBattle.battleLog)),
        .. typeof(FinishTrial).GetMember(nameof(FinishTrial.log)),
        .. typeof(BattleProgress).GetMember(nameof(BattleProgress.data)),
    ];

    private static readonly ConcurrentDictionary<Type, Member[]> Members = [];

    /// <exception cref="BaseActionException">The action is too large, or has null where its class promises a value.</exception>
    public static void Check(BaseAction action)
    {
        if (Weigh(action) > HeaviestAction)
        {
            throw Exceeded("The action");
        }
    }

    public static BaseActionException Exceeded(string what) => new((int)CoreActionExceptionCode.RequestCorrupt, $"{what} is too long");

    private static long Weigh(object? value) => value switch
    {
        null => throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, "A value is missing"),
        string text => text.Length <= LongestText ? text.Length : throw Exceeded("A text"),
        IDictionary map => Weigh(map.Keys) + map.Values.OfType<object>().Sum(Weigh),
        IEnumerable list => list.Cast<object?>().Sum(static entry => EntryWeight + Weigh(entry)),
        SerializableDataBase record => Members.GetOrAdd(record.GetType(), MembersOf).Sum(member =>
            member.Read(record) is var held && held is null && member.MayBeNull ? 0 : Weigh(held)),
        _ => 0,
    };

    /// <summary>The members that can be long or missing.</summary>
    private static Member[] MembersOf(Type type)
    {
        NullabilityInfoContext promises = new();
        object fresh = Activator.CreateInstance(type)!;
        return
        [
            .. from field in SerializableDataLibrary.Instance.GetDataClassHierarchyByType(type)!.ClassFields.Values
               let promise = field.DataFieldInfo is { } plain ? promises.Create(plain) : promises.Create(field.DataPropertyInfo!)
               where !promise.Type.IsValueType && !BattleAccounts.Contains((MemberInfo?)field.DataFieldInfo ?? field.DataPropertyInfo)
               let read = field.DataFieldInfo is { } plain ? plain.GetValue : (Func<object?, object?>)field.DataPropertyInfo!.GetValue
               select new Member(read, promise.WriteState != NullabilityState.NotNull || read(fresh) is null),
        ];
    }

    private sealed record Member(Func<object?, object?> Read, bool MayBeNull);
}
