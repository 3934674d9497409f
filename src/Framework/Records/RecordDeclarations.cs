/*
 * Collects by reflection what a record class declares through attributes: its members, its static
 * upgrade routines, and the faults by which a member would be lost. MembersOf goes through
 * Declared, which walks from the class towards its bases, stops before object, sorts each level by
 * metadata token and leaves out inherited private members. FaultsOf walks the same levels without
 * that filter and compares them with the fields of a finished entry, so its tests must stay in
 * step with what MembersOf drops. Nothing is kept between calls.
 */
using System.Reflection;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Reads the declarations of one record class.</summary>
internal static class RecordDeclarations
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// The declared members by key, in the order in which they are written: own fields, inherited fields, own
    /// properties, inherited properties, each as declared.
    /// </summary>
    /// <remarks>The order is signed and sent, so it is taken from the metadata and not from reflection's habits.</remarks>
    public static OrderedDictionary<string, GameDataClassField> MembersOf(Type type)
    {
        OrderedDictionary<string, GameDataClassField> members = [];
        foreach ((MemberInfo field, SerializableDataFieldAttribute declaration) in Declared(type, level => level.GetFields(Own)))
        {
            // Levels run from the class to its bases, so when two fields share a key the derived
            // one stays and the later one is dropped without an error. FaultsOf then reports that
            // its key is taken.
            members.TryAdd(declaration.FieldName, new GameDataClassField(field, declaration));
        }

        HashSet<string> overridden = [];
        foreach ((MemberInfo member, SerializableDataFieldAttribute declaration) in Declared(type, level => level.GetProperties(Own)))
        {
            // The most derived declaration of a virtual property comes first and claims the name.
            // Base declarations of that name are skipped, so an override that repeats the
            // attribute is not mistaken for a duplicate key.
            if (IsVirtual(member) && !overridden.Add(member.Name))
            {
                continue;
            }

            // A property, unlike a field, may not repeat a key, not even one that a field already
            // holds.
            if (!members.TryAdd(declaration.FieldName, new GameDataClassField(member, declaration)))
            {
                throw new InvalidOperationException($"{type.FullName} declares the key \"{declaration.FieldName}\" twice");
            }
        }

        return members;
    }

    public static Dictionary<int, SerializableDataUpgradeDelegate> UpgradesOf(Type type)
    {
        Dictionary<int, SerializableDataUpgradeDelegate> upgrades = [];
        const BindingFlags Statics =
            BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (MethodInfo method in type.GetMethods(Statics).OrderBy(method => method.MetadataToken))
        {
            foreach (SerializableDataUpgradeAttribute declaration in method.GetCustomAttributes<SerializableDataUpgradeAttribute>())
            {
                var upgrade = method.CreateDelegate<SerializableDataUpgradeDelegate>();
                // Routines for the same version are joined and run in metadata order; through the
                // ref parameter each gets the record that the one before it left.
                upgrades[declaration.FromVersion] = upgrades.TryGetValue(declaration.FromVersion, out var earlier)
                    ? earlier + upgrade
                    : upgrade;
            }
        }

        return upgrades;
    }

    /// <summary>What the declarations of a class promise and the JSON would silently leave out.</summary>
    public static IEnumerable<string> FaultsOf(GameDataClassHierarchy entry, Func<Type, bool> isKnown)
    {
        foreach ((string key, GameDataClassField field) in entry.ClassFields)
        {
            if (SerializableDataLibrary.IsReserved(key))
            {
                yield return $"{entry.ClassType}.{field.Member.Name}: the key \"{key}\" is reserved";
            }

            if (field.Fault(isKnown) is { } fault)
            {
                yield return $"{entry.ClassType}.{field.Member.Name} {fault}";
            }
        }

        HashSet<MemberInfo> written = [.. entry.ClassFields.Values.Select(field => field.Member)];
        foreach (MemberInfo member in LevelsOf(entry.ClassType!).SelectMany(MembersOfLevel))
        {
            // Virtual properties are passed over because MembersOf skips a base declaration once
            // an override has claimed its name.
            if (member.IsDefined(typeof(SerializableDataFieldAttribute), inherit: false)
                && !written.Contains(member) && !IsVirtual(member))
            {
                yield return $"{entry.ClassType} does not write the inherited {member.DeclaringType!.Name}.{member.Name}: "
                    + (IsPrivate(member) ? "it is private" : "its key is taken");
            }
        }
    }

    /// <summary>
    /// Attributes are read without inheritance: an override that does not repeat the attribute is
    /// not listed, and the base declaration stands for it.
    /// </summary>
    private static IEnumerable<(MemberInfo Member, SerializableDataFieldAttribute Declaration)> Declared(
        Type type, Func<Type, IEnumerable<MemberInfo>> membersOf) =>
        from level in LevelsOf(type)
        from member in membersOf(level).OrderBy(member => member.MetadataToken)
        where level == type || !IsPrivate(member)
        let declaration = member.GetCustomAttributes<SerializableDataFieldAttribute>(inherit: false).FirstOrDefault()
        where declaration != null
        select (member, declaration);

    private static IEnumerable<MemberInfo> MembersOfLevel(Type level) => [.. level.GetFields(Own), .. level.GetProperties(Own)];

    private static bool IsVirtual(MemberInfo member) =>
        member is PropertyInfo property && property.GetAccessors(nonPublic: true).Any(accessor => accessor.IsVirtual);

    /// <summary>
    /// A property is private only when all its accessors are, so one with a public getter and a
    /// private setter is still inherited.
    /// </summary>
    private static bool IsPrivate(MemberInfo member) =>
        member is FieldInfo field ? field.IsPrivate : ((PropertyInfo)member).GetAccessors(nonPublic: true).All(one => one.IsPrivate);

    private static IEnumerable<Type> LevelsOf(Type type)
    {
        for (Type? level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            yield return level;
        }
    }
}
