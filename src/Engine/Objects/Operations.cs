using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor;

/// <summary>Calls public methods of scripts by name, for paths, clips and files that know code only by its names.</summary>
public static class Operations
{
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Known = new();

    /// <summary>
    /// Calls the method on every running script of an object that has it. A text is turned into what the method takes.
    /// </summary>
    /// <returns>False, with a line in the log, when no script has it.</returns>
    public static bool Call(this SceneObject target, string operation, object? argument = null)
    {
        bool found = false;
        for (int i = 0; i < target.Scripts.Count; i++)
        {
            Script script = target.Scripts[i];
            if (script.IsRunning && Find(script.GetType(), operation) is { } method)
            {
                found = true;
                target.Engine.Guard.Run(script, s => method.Invoke(s, BindingFlags.DoNotWrapExceptions, null, Arguments(method, argument), null));
            }
        }

        if (!found)
        {
            target.Engine.Log.Warning($"{target} has no operation \"{operation}\".");
        }

        return found;
    }

    /// <summary>Whether a class has an operation that takes one value or none.</summary>
    public static bool Has(Type script, string operation) => Find(script, operation) is not null;

    private static MethodInfo? Find(Type type, string name) => Known.GetOrAdd((type, name), static key => key.Item1
        .GetMethods(BindingFlags.Instance | BindingFlags.Public)
        .Where(m => m.Name == key.Item2 && m.GetParameters().Length <= 1)
        .MaxBy(static m => m.GetParameters().Length));

    private static object?[] Arguments(MethodInfo method, object? argument)
    {
        if (method.GetParameters() is not [{ } parameter])
        {
            return [];
        }

        return [argument is string text && PlainValues.Handles(parameter.ParameterType)
            ? PlainValues.Read(text, parameter.ParameterType)
            : argument];
    }
}
