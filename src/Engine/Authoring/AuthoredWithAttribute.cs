namespace Vantor;

/// <summary>Files that may name an assembly's types may also name those that lie beside this one, which is made ready for them.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class AuthoredWithAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}
