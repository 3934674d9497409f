/*
 * Gives fields and properties one way to be read and written by reflection, for file readers and
 * copiers alike. Of decides whether a member qualifies and returns null if it does not;
 * AuthoredType keeps those that pass. Set either assigns a value or, for a collection property
 * without a setter, refills the collection that the owner already holds.
 */
using System.Collections;
using System.Reflection;

namespace Vantor;

/// <summary>A field or property that files can set and copies take over.</summary>
internal sealed class AuthoredMember
{
    /// <summary>
    /// Exactly one of field and property is set, which each "property!" below relies on.
    /// </summary>
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    private AuthoredMember(MemberInfo member, Type type)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        Type = type;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>A list that is made by its owner: it is filled, never replaced.</summary>
    public bool IsFilled => property is { SetMethod: null };

    /// <summary>An object, script or asset that the member's type does not allow to be null.</summary>
    public bool IsRequiredPart => ValueKinds.Of(Type) is ValueKind.TreePart or ValueKind.Asset && Nullability.ReadState == NullabilityState.NotNull;

    private NullabilityInfo Nullability =>
        this.field is not null ? new NullabilityInfoContext().Create(this.field) : new NullabilityInfoContext().Create(property!);

    public static AuthoredMember? Of(MemberInfo member)
    {
        if (member.IsDefined(typeof(NotAuthoredAttribute)))
        {
            return null;
        }

        // A non-public field needs the attribute, and readonly or const ones do not pass. A
        // property with a private setter is refused even if it holds a list, since only a missing
        // setter lets it be filled.
        return member switch
        {
            FieldInfo { IsInitOnly: false, IsLiteral: false } f when f.IsPublic || f.IsDefined(typeof(AuthoredAttribute)) =>
                Make(f, f.FieldType),
            PropertyInfo { GetMethod.IsPublic: true } p when p.GetIndexParameters().Length == 0
                && (p.SetMethod is { IsPublic: true } || (p.SetMethod is null && IsFillable(p.PropertyType))) =>
                Make(p, p.PropertyType),
            _ => null,
        };
    }

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : property!.GetValue(owner);

    /// <summary>
    /// A struct as owner must come boxed, and the caller must go on with that same box, as the
    /// change is made inside it.
    /// </summary>
    public void Set(object owner, object? value)
    {
        if (IsFilled)
        {
            Fill(property!.GetValue(owner)!, (IEnumerable?)value);
        }
        else if (field is not null)
        {
            field.SetValue(owner, value);
        }
        else
        {
            property!.SetValue(owner, value);
        }
    }

    private static AuthoredMember? Make(MemberInfo member, Type type) =>
        ValueKinds.Of(type) == ValueKind.None ? null : new AuthoredMember(member, type);

    /// <summary>
    /// Fill can cast both of these types to IDictionary or IList; a collection type added here must
    /// allow that too.
    /// </summary>
    private static bool IsFillable(Type type) =>
        type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(List<>) || type.GetGenericTypeDefinition() == typeof(Dictionary<,>));

    /// <summary>
    /// Clears before it adds, so values must not be the collection itself, or it would end up
    /// empty. Null leaves it empty.
    /// </summary>
    private static void Fill(object collection, IEnumerable? values)
    {
        if (collection is IDictionary map)
        {
            map.Clear();
            foreach (DictionaryEntry entry in (IDictionary?)values ?? new Hashtable())
            {
                map.Add(entry.Key, entry.Value);
            }
        }
        else
        {
            var list = (IList)collection;
            list.Clear();
            foreach (object? value in values ?? Array.Empty<object>())
            {
                list.Add(value);
            }
        }
    }
}
