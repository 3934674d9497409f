using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantor;

/// <summary>The classes that content files may name. Whatever is not in it, no file can make.</summary>
public sealed class TypeCatalog
{
    private readonly Dictionary<string, Type> types = new(StringComparer.Ordinal);

    public IEnumerable<Type> Types => types.Values;

    /// <summary>Adds every scriptable and authored class of an assembly, and of those it is <see cref="AuthoredWithAttribute">authored with</see>.</summary>
    public void Add(Assembly assembly)
    {
        foreach (AuthoredWithAttribute other in assembly.GetCustomAttributes<AuthoredWithAttribute>())
        {
            RuntimeHelpers.RunClassConstructor(other.Type.TypeHandle);
            Add(other.Type.Assembly);
        }

        foreach (Type type in assembly.GetTypes())
        {
            if (type is { IsAbstract: false, IsGenericTypeDefinition: false } && IsAuthored(type) && !types.TryAdd(type.Name, type)
                && types[type.Name] != type)
            {
                throw new InvalidOperationException($"Files could not tell {type} from {types[type.Name]}.");
            }
        }
    }

    public Type? Find(string name) => types.GetValueOrDefault(name);

    /// <summary>The classes that may stand where a field asks for <paramref name="wanted"/>, by name.</summary>
    public IEnumerable<string> NamesFor(Type wanted) =>
        types.Values.Where(wanted.IsAssignableFrom).Select(static t => t.Name).Order(StringComparer.Ordinal);

    internal static bool IsAuthored(Type type) =>
        typeof(Script).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute), inherit: true);
}
