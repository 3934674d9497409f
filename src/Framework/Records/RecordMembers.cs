/*
 * Holds the member formats of a record class in declared order, with a lookup by key and a
 * constructor, so that RecordFormat can walk, guess or search members by one shared index.
 */
namespace Dorvane.BaseGame.SerializableData;

/// <summary>The compiled members of one record class.</summary>
internal sealed class RecordMembers
{
    private readonly MemberFormat[] all;
    private readonly MemberFormat[] current;
    private readonly Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> byKey;
    private readonly Func<SerializableDataBase>? construct;

    public RecordMembers(GameDataClassHierarchy entry, SerializableDataLibrary library)
    {
        // Fields for which Create gives null drop out before places are counted, so an index
        // always means a place in this array.
        all = [.. entry.ClassFields.Values.Select(field => MemberFormat.Create(field, library)).OfType<MemberFormat>()];
        current = [.. all.Where(member => member.Declaration.IsAvailalbe(entry.NowVersion))];
        byKey = all.Select((member, index) => (member.Key, index))
            .ToDictionary(member => member.Key, member => member.index)
            .GetAlternateLookup<ReadOnlySpan<char>>();
        // Entries without a class attribute, such as the one for object, and abstract classes get
        // no constructor; Construct then throws, and RecordFormat wraps that error.
        construct = entry.ClassAttribute == null || entry.ClassType!.IsAbstract
            ? null
            : MemberAccess.Constructor(entry.ClassType);
    }

    public ReadOnlySpan<MemberFormat> All => all;

    /// <summary>The members that the present version of the class has.</summary>
    public ReadOnlySpan<MemberFormat> Current => current;

    public SerializableDataBase Construct() =>
        construct == null ? throw new InvalidOperationException("the class is abstract") : construct();

    public string? KeyAt(int index) => index < all.Length ? all[index].QuotedKey : null;

    /// <summary>Finds the place of a member by its key, or -1.</summary>
    public int IndexOf(ReadOnlySpan<char> key) => byKey.TryGetValue(key, out int index) ? index : -1;
}
