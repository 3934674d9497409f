/*
 * Looks for record members whose value is lost or changed by serialization. FindFaults joins the
 * library's own list with the result of FindLosses for each type in Records. FindLosses fills a
 * record, sends it once through JSON text and once through a JSON tree, and lets Differences name
 * the path of each value that came back otherwise. NewRecord and NewValue call each other to fill
 * nested records until the depth limit stops them. MembersOf chooses the members for both filling
 * and comparing, so the two steps agree on what counts.
 */
using System.Collections;
using System.Reflection;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace ZOLT.Tests;

/// <summary>Fills, writes and reads back a record of every class that the process knows.</summary>
/// <remarks>
/// It finds members by their declarations alone, without the library's help, so a member that the library overlooks
/// counts as lost.
/// </remarks>
internal static class RecordSweep
{
    /// <summary>
    /// DeclaredOnly, because MembersOf climbs through the base types itself. Reflection on a
    /// derived type would leave out the private members of its bases.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// The outermost record has depth 0 and records inside it 1 and 2. At 3 null is given instead,
    /// which ends the recursion for classes that contain themselves.
    /// </summary>
    private const int MaxDepth = 3;

    /// <summary>
    /// Must stand above Records, since static fields are initialized in the order of the text.
    /// </summary>
    private static readonly SerializableDataLibrary Library = SerializableDataLibrary.Instance;

    /// <summary>
    /// Abstract classes are left out, as no instance of them can be created.
    /// </summary>
    private static readonly Type[] Records =
    [
        .. Library.RegisteredClassNames.Select(name => Library.GetDataClassHierarchy(name)!)
            .Where(entry => entry.ClassAttribute != null && !entry.ClassType!.IsAbstract)
            .Select(entry => entry.ClassType!),
    ];

    /// <summary>Every declared member that does not survive, and every other fault of a declaration.</summary>
    public static IEnumerable<string> FindFaults() => Library.Faults.Concat(Records.SelectMany(FindLosses)).Distinct();

    private static IEnumerable<string> FindLosses(Type type)
    {
        try
        {
            SerializableDataBase record = (SerializableDataBase)NewRecord(type, 0)!;
            Library.SerializeToJsonString(record, out string? text);
            Library.SerializeFromJsonString(text, type, out SerializableDataBase? fromText);
            Library.SerializeToJsonObject(record, out JObject? tree);
            Library.SerializeFromJsonObject(tree, type, out SerializableDataBase? fromTree);
            // The array is filled inside the try because Differences is lazy: an error in a getter
            // would otherwise come up outside the catch. A class that throws is reported as a
            // fault, and the sweep goes on with the next.
            return [.. Differences(record, fromText, type.Name), .. Differences(record, fromTree, type.Name)];
        }
        catch (Exception error)
        {
            return [$"{type}: {error}"];
        }
    }

    private static object? NewValue(Type type, int depth)
    {
        if (type.IsEnum)
        {
            // The values come in ascending unsigned order, so the last one differs from the
            // default 0 whenever the enum has another member.
            return Enum.GetValuesAsUnderlyingType(type).Cast<object>().Select(value => Enum.ToObject(type, value)).Last();
        }

        if (type.IsGenericType && type.IsAssignableTo(typeof(IList)))
        {
            IList list = (IList)Activator.CreateInstance(type)!;
            Add(type.GetGenericArguments()[0], value => list.Add(value));
            return list;
        }

        if (type.IsGenericType && type.IsAssignableTo(typeof(IDictionary)))
        {
            IDictionary map = (IDictionary)Activator.CreateInstance(type)!;
            // The fixed key presumes a map with string keys. With another key type Add throws, and
            // the class is reported.
            Add(type.GetGenericArguments()[1], value => map.Add("key", value));
            return map;
        }

        // The values differ from the defaults, so a dropped member shows. They also reveal
        // rounding: the long lies beyond what a double holds exactly, and 0.1 + 0.2 is
        // 0.30000000000000004. The string looks like a date, which a JSON reader may convert, and
        // has quotes and an accent to escape. For other types the first fitting record class is
        // used, so a member declared with an abstract type still gets a value.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => 2_000_000_011,
            TypeCode.Int64 => 9_000_000_000_000_000_011,
            TypeCode.Byte => (byte)201,
            TypeCode.Boolean => true,
            TypeCode.Single => 0.1f,
            TypeCode.Double => 0.1 + 0.2,
            TypeCode.String => "2019-05-01T10:00:00 \"é\"",
            _ => Array.Find(Records, type.IsAssignableFrom) is { } record ? NewRecord(record, depth) : null,
        };

        void Add(Type element, Action<object> add)
        {
            // Where no value can be made, as at the depth limit, the collection stays empty
            // instead of holding null.
            if (NewValue(element, depth) is { } value)
            {
                add(value);
            }
        }
    }

    private static object? NewRecord(Type type, int depth)
    {
        if (depth == MaxDepth)
        {
            return null;
        }

        object record = Activator.CreateInstance(type)!;
        foreach (MemberInfo member in MembersOf(type))
        {
            // Null is set as well, over whatever the constructor had put there.
            Set(member, record, NewValue(TypeOf(member), depth + 1));
        }

        return record;
    }

    private static IEnumerable<string> Differences(object? written, object? read, string path)
    {
        // Collections of different length and records of different class fall through to the
        // default case, where Equals compares references and so reports them. Two nulls count as
        // equal, and numbers are compared without tolerance.
        switch (written, read)
        {
            case (SerializableDataBase, SerializableDataBase) when written.GetType() == read.GetType():
                return MembersOf(written.GetType())
                    .SelectMany(member => Differences(Get(member, written), Get(member, read), $"{path}.{member.Name}"));
            case (IDictionary one, IDictionary other) when one.Count == other.Count:
                return one.Keys.Cast<object>().SelectMany(key => Differences(one[key], other[key], path));
            case (IList one, IList other) when one.Count == other.Count:
                return one.Cast<object>().Zip(other.Cast<object>()).SelectMany(pair => Differences(pair.First, pair.Second, path));
            default:
                return Equals(written, read) ? [] : [$"{path}: wrote {written}, read {read ?? "nothing"}"];
        }
    }

    private static IEnumerable<MemberInfo> MembersOf(Type type)
    {
        // The version of the concrete class decides for inherited members too.
        int version = Library.GetDataClassHierarchyByType(type)!.ClassAttribute!.NowVersion;
        for (Type? level = type; level != null; level = level.BaseType)
        {
            foreach (MemberInfo member in level.GetFields(Own).Concat<MemberInfo>(level.GetProperties(Own)))
            {
                // The attribute must stand on the member itself. Members without it, or not
                // available in this version, are neither filled nor compared.
                if (member.GetCustomAttribute<SerializableDataFieldAttribute>(inherit: false)?.IsAvailalbe(version) == true)
                {
                    yield return member;
                }
            }
        }
    }

    private static Type TypeOf(MemberInfo member) =>
        (member as FieldInfo)?.FieldType ?? ((PropertyInfo)member).PropertyType;

    private static object? Get(MemberInfo member, object record) =>
        member is FieldInfo field ? field.GetValue(record) : ((PropertyInfo)member).GetValue(record);

    private static void Set(MemberInfo member, object record, object? value)
    {
        if (member is FieldInfo field)
        {
            field.SetValue(record, value);
        }
        else
        {
            ((PropertyInfo)member).SetValue(record, value);
        }
    }
}
