/*
 * Works out by reflection which members of a class can be set and how an instance is made, and
 * keeps the answer for each type. RecordReader and Copier get the model from Of, make an instance
 * through Constructor if there is one and through Create if not, then set what Members or Find
 * gives them.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor;

/// <summary>What files can set on one class.</summary>
internal sealed class AuthoredType
{
    private static readonly ConcurrentDictionary<Type, AuthoredType> Known = new();

    private readonly Dictionary<string, AuthoredMember> byName = new(StringComparer.Ordinal);

    private AuthoredType(Type type)
    {
        Type = type;
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Each level is asked for its own members, because reflection on a derived class leaves
        // out the private fields of its bases. The most derived class comes first, so its member
        // wins over a base member of the same name.
        for (Type? level = type; level is not null && level != typeof(object); level = level.BaseType)
        {
            foreach (MemberInfo member in level.GetFields(Own).Concat<MemberInfo>(level.GetProperties(Own)))
            {
                if (!byName.ContainsKey(member.Name) && AuthoredMember.Of(member) is { } authored)
                {
                    byName.Add(member.Name, authored);
                }
            }
        }

        Members = [.. byName.Values];
        // For a record Point(int X, int Y) this is the public constructor with two parameters. A
        // class with an empty constructor, even a private one, gets null, because Create can make
        // it.
        Constructor = type.IsValueType || type.IsAbstract || HasEmptyConstructor(type)
            ? null
            : type.GetConstructors().MaxBy(static c => c.GetParameters().Length);
    }

    public Type Type { get; }

    public IReadOnlyList<AuthoredMember> Members { get; }

    /// <summary>Set for records that can only be made with their values.</summary>
    public ConstructorInfo? Constructor { get; }

    public static AuthoredType Of(Type type) => Known.GetOrAdd(type, static t => new AuthoredType(t));

    public AuthoredMember? Find(string name) => byName.GetValueOrDefault(name);

    public object Create() => Activator.CreateInstance(Type, nonPublic: true)!;

    private static bool HasEmptyConstructor(Type type) =>
        type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes) is not null;
}
