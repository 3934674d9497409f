using System.Reflection;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>What a member holds: one value, a map from text to values, or a list of values.</summary>
public enum SerializableDataFieldCollectionType
{
    None = 0,
    Single = 1,
    Hash = 2,
    Array = 3,
}

/// <summary>One declared member of a record class.</summary>
public sealed class GameDataClassField
{
    internal GameDataClassField(MemberInfo member, SerializableDataFieldAttribute declaration)
    {
        Member = member;
        DataFieldAttribute = declaration;
        (CollectionType, FieldSingleType) = KindOf(MemberType);
    }

    public SerializableDataFieldCollectionType CollectionType { get; }

    /// <summary>The class of a single value, of a list's elements or of a map's values.</summary>
    public Type FieldSingleType { get; }

    public SerializableDataFieldAttribute DataFieldAttribute { get; }

    public FieldInfo? DataFieldInfo => Member as FieldInfo;

    public PropertyInfo? DataPropertyInfo => Member as PropertyInfo;

    internal MemberInfo Member { get; }

    internal Type MemberType => DataFieldInfo?.FieldType ?? DataPropertyInfo!.PropertyType;

    internal bool CanGetAndSet => DataFieldInfo is { IsInitOnly: false } || DataPropertyInfo is { CanRead: true, CanWrite: true };

    /// <summary>Why the member can be neither written nor read, or null when it can.</summary>
    internal string? Fault(Func<Type, bool> isKnown) =>
        !CanGetAndSet
            ? "cannot be both read and set"
            : CollectionType == SerializableDataFieldCollectionType.None || !isKnown(FieldSingleType)
                ? $"is of a kind that records do not hold: {MemberType}"
                : FieldSingleType.IsEnum
                    ? EnumText.Fault(FieldSingleType, DataFieldAttribute.EnumSerializeMethod)
                    : null;

    private static (SerializableDataFieldCollectionType Kind, Type Single) KindOf(Type type)
    {
        if (!type.IsGenericType)
        {
            return (SerializableDataFieldCollectionType.Single, type);
        }

        Type[] arguments = type.GetGenericArguments();
        Type definition = type.GetGenericTypeDefinition();
        return definition == typeof(List<>) ? (SerializableDataFieldCollectionType.Array, arguments[0])
            : definition == typeof(Dictionary<,>) && arguments[0] == typeof(string)
                ? (SerializableDataFieldCollectionType.Hash, arguments[1])
                : (SerializableDataFieldCollectionType.None, type);
    }
}
