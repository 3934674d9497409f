using System.Reflection;

namespace ZOLT.Rules.Tests;

internal static class Samples
{
    /// <summary>An object of a class, made with its only constructor from "x", zeros and nothing.</summary>
    public static object Of(Type type)
    {
        ConstructorInfo constructor = type.GetConstructors().Single();
        return constructor.Invoke([.. constructor.GetParameters().Select(parameter => ValueOf(parameter.ParameterType))]);
    }

    private static object? ValueOf(Type type) =>
        type == typeof(string) ? "x" : type.IsValueType ? Activator.CreateInstance(type) : null;
}
