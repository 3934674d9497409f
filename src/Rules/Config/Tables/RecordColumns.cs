/*
 * Turns the text of cells into typed member values of records. Setter looks up a member by name
 * and Bind picks a parser by the member's type; the result is a delegate that can be used for row
 * after row. A member that is itself a record, or a list of records, is handled by another
 * RecordColumns made for that class, whose Parse splits the cell further. Spaces separate the
 * entries of a list and colons the members of a nested record.
 */
using System.Globalization;
using System.Reflection;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Sets one member of a record from a cell.</summary>
internal delegate void CellSetter(object record, ReadOnlySpan<char> cell);

/// <summary>The members of a record class that cells can fill.</summary>
/// <remarks>
/// Members are set through typed delegates: setting them by reflection would compile a method for each at its second
/// use, which takes longer than reading all tables.
/// </remarks>
internal abstract class RecordColumns
{
    /// <summary>The member with this name.</summary>
    public abstract CellSetter Setter(string member);

    /// <summary>A setter for a member of <typeparamref name="TOwner"/> that holds a record of this class.</summary>
    public abstract CellSetter ForRecord<TOwner>(PropertyInfo member);

    /// <summary>A setter for a member of <typeparamref name="TOwner"/> that holds a list of such records.</summary>
    public abstract CellSetter ForList<TOwner>(PropertyInfo member);

    /// <summary>
    /// The record class is known only at run time, so the generic type is closed by reflection. It
    /// must be a class with a public constructor without parameters, or MakeGenericType throws.
    /// Each call makes a new instance.
    /// </summary>
    public static RecordColumns Of(Type record) =>
        (RecordColumns)Activator.CreateInstance(typeof(RecordColumns<>).MakeGenericType(record))!;
}

/// <summary>
/// Does the work for one record class; the base class lets callers hold it without knowing TRecord
/// at compile time.
/// </summary>
internal sealed class RecordColumns<TRecord> : RecordColumns
    where TRecord : class, new()
{
    /// <summary>
    /// Setters in the order of the cells of a nested record, made at the first Parse.
    /// </summary>
    private CellSetter[]? inOrder;

    /// <summary>
    /// Finds public members, inherited ones too, and does not ask for the attribute that Parse
    /// requires. An unknown name throws, so a misspelt column is noticed at once.
    /// </summary>
    public override CellSetter Setter(string member) =>
        Bind(typeof(TRecord).GetProperty(member)
            ?? throw new MissingMemberException(typeof(TRecord).Name, member));

    /// <summary>
    /// TOwner is the class that has the member and TRecord the class of its value, which is why the
    /// owner's Bind calls this on the other instance.
    /// </summary>
    public override CellSetter ForRecord<TOwner>(PropertyInfo member)
    {
        Action<TOwner, TRecord> set = Delegate<TOwner, TRecord>(member);
        return (owner, cell) => set((TOwner)owner, Parse(cell));
    }

    public override CellSetter ForList<TOwner>(PropertyInfo member) => ListSetter<TOwner, TRecord>(member, Parse);

    /// <summary>
    /// The delegate takes the owner as its first argument, so one serves for each record. The
    /// member needs a set or init accessor.
    /// </summary>
    private static Action<TOwner, TValue> Delegate<TOwner, TValue>(PropertyInfo member) =>
        member.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

    /// <summary>
    /// The list is new for each cell and replaces what the member held. Two spaces in a row make an
    /// empty entry, which the number parsers reject.
    /// </summary>
    private static CellSetter ListSetter<TOwner, TValue>(PropertyInfo member, Func<ReadOnlySpan<char>, TValue> parse)
    {
        Action<TOwner, List<TValue>> set = Delegate<TOwner, List<TValue>>(member);
        return (owner, cell) =>
        {
            List<TValue> values = [];
            foreach (Range entry in cell.Split(' '))
            {
                values.Add(parse(cell[entry]));
            }

            set((TOwner)owner, values);
        };
    }

    private static CellSetter ValueSetter<TValue>(PropertyInfo member, Func<ReadOnlySpan<char>, TValue> parse)
    {
        Action<TRecord, TValue> set = Delegate<TRecord, TValue>(member);
        return (record, cell) => set((TRecord)record, parse(cell));
    }

    /// <summary>
    /// The order of the tests matters. Lists of strings and of numbers come before the general
    /// list, because string and int cannot be a TRecord, and whatever matches no test is taken for
    /// a record.
    /// </summary>
    private static CellSetter Bind(PropertyInfo member)
    {
        Type type = member.PropertyType;
        if (type == typeof(string))
        {
            return ValueSetter(member, Text);
        }

        if (type == typeof(int))
        {
            return ValueSetter(member, Int);
        }

        if (type == typeof(long))
        {
            return ValueSetter(member, cell => long.Parse(cell, NumberStyles.AllowLeadingSign));
        }

        if (type == typeof(bool))
        {
            return ValueSetter(member, bool.Parse);
        }

        if (type == typeof(float))
        {
            return ValueSetter(member, cell => float.Parse(cell, NumberStyles.Float));
        }

        if (type == typeof(double))
        {
            return ValueSetter(member, cell => double.Parse(cell, NumberStyles.Float));
        }

        if (type == typeof(List<string>))
        {
            return ListSetter<TRecord, string>(member, Text);
        }

        if (type == typeof(List<int>))
        {
            return ListSetter<TRecord, int>(member, Int);
        }

        // The enum type is known only at run time, so this setter goes through reflection instead
        // of a typed delegate. The cell may hold a name, in its exact case, or a number.
        if (type.IsEnum)
        {
            return (record, cell) => member.SetValue(record, Enum.Parse(type, cell));
        }

        // The list's element class gets its own columns: a cell like "a:1 b:2" makes two records,
        // each filled from two parts.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            return Of(type.GetGenericArguments()[0]).ForList<TRecord>(member);
        }

        return Of(type).ForRecord<TRecord>(member);
    }

    /// <summary>
    /// Two quotation marks in a cell stand for an empty string.
    /// </summary>
    private static string Text(ReadOnlySpan<char> cell) => cell is "\"\"" ? "" : cell.ToString();

    private static int Int(ReadOnlySpan<char> cell) =>
        int.Parse(cell, NumberStyles.AllowLeadingSign);

    /// <summary>
    /// Binding waits until the first cell, so a record class that contains itself does not make
    /// instances without end. Later cells reuse the setters.
    /// </summary>
    private TRecord Parse(ReadOnlySpan<char> cell)
    {
        inOrder ??= [.. InheritedFirst(typeof(TRecord)).Select(Bind)];
        TRecord record = new();
        BuiltInRows.Fill(record, cell, ':', inOrder);
        return record;
    }

    /// <summary>
    /// Goes up to the root class first, so inherited members take the leading cells. DeclaredOnly
    /// keeps them from appearing again with the derived class, and members without the attribute
    /// take no cell. Adding or moving a marked member shifts the meaning of nested cells.
    /// </summary>
    private static IEnumerable<PropertyInfo> InheritedFirst(Type type)
    {
        IEnumerable<PropertyInfo> own = type
            .GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(member => member.IsDefined(typeof(SerializableDataFieldAttribute)));
        return type.BaseType is { } parent ? InheritedFirst(parent).Concat(own) : own;
    }
}
