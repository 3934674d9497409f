/*
 * Builds objects from YAML mappings and collects faults in the ReadContext instead of stopping at
 * the first. Read settles the class with FindType, lets Begin provide a record (a copy of a base
 * or of the present one, or a new one) and hands it to ReadMembers, which sets what the file
 * names. Values of members and constructor parameters come from ValueReader. When Read returns
 * null, a fault has been reported.
 */
using System.Reflection;
using YamlDotNet.RepresentationModel;

namespace Vantor;

/// <summary>Reads classes with named members: scripts, data assets and the records inside them.</summary>
internal static class RecordReader
{
    /// <summary>
    /// Begin takes this key for itself, so a member of this name cannot be set from a file.
    /// </summary>
    private const string BaseKey = "base";

    /// <summary>Makes a record. A tag such as <c>!Camera</c> chooses the kind where the field allows several.</summary>
    /// <param name="begun">Hears of the record before its members are read, so that they can refer to it.</param>
    public static object? Read(
        YamlNode node, Type type, ReadContext context, object? present = null, Action<object>? begun = null)
    {
        if (FindType(node, type, context) is not { } kind)
        {
            return null;
        }

        // An empty value, such as a tag with nothing after it, is an empty scalar. It passes on
        // and becomes a record for which no members are given.
        if (node is YamlScalarNode named && !string.IsNullOrEmpty(named.Value))
        {
            return FindPreset(named, kind, context);
        }

        if (node is not (YamlMappingNode or YamlScalarNode))
        {
            context.Report(node, $"the members of a {kind.Name} are expected");
            return null;
        }

        var members = node as YamlMappingNode ?? new YamlMappingNode();
        // The present record is a start only if it has exactly the chosen class; a tag that picks
        // another kind begins without it.
        object? record = Begin(members, kind, context, present?.GetType() == kind ? present : null);
        if (record is not null)
        {
            // Constructor values have been read by now, so only members set from here on can refer
            // to the record.
            begun?.Invoke(record);
            ReadMembers(members, record, context);
        }

        return record;
    }

    /// <summary>Sets the members of something that exists.</summary>
    public static void ReadMembers(YamlMappingNode members, object record, ReadContext context)
    {
        AuthoredType model = AuthoredType.Of(record.GetType());
        foreach ((YamlNode key, YamlNode value) in members.Children)
        {
            string name = key.ToString();
            // Without this test the base key would be reported as an unknown member.
            if (name == BaseKey || IsConstructed(model, name))
            {
                continue;
            }

            if (model.Find(name) is { } member)
            {
                Set(member, record, value, context);
            }
            else
            {
                context.Report(key, $"{model.Type.Name} has no \"{name}\"{Suggest(name, model)}");
            }
        }

        // Waits until the file has no fatal fault so far, as a check would otherwise judge a
        // record with members that could not be set.
        if (!context.Failed && record is IAuthoredCheck check)
        {
            try
            {
                check.Check(message => context.Report(members, message));
            }
            catch (FormatException fault)
            {
                context.Report(members, fault.Message);
            }
        }
    }

    private static void Set(AuthoredMember member, object record, YamlNode value, ReadContext context) =>
        context.In(member.Name, () =>
        {
            // Null can come from a failed read or from a null in the file, and a grown fault count
            // tells them apart. After a failed read the member keeps its value and no second fault
            // is added. A nested record with faults inside is not null and is still set.
            int faults = context.Faults.Count;
            object? present = ValueKinds.Of(member.Type) == ValueKind.Record ? member.Get(record) : null;
            object? read = ValueReader.Read(value, member.Type, context, present);
            if (context.Faults.Count > faults && read is null)
            {
                return 0;
            }

            // An int? can take null, an int cannot.
            if (read is null && member.Type.IsValueType && Nullable.GetUnderlyingType(member.Type) is null)
            {
                context.Report(value, "a value is expected");
                return 0;
            }

            try
            {
                // Reflection wraps what a setter throws, so the inner message is the one worth
                // showing. It becomes a fault at this value, and reading goes on.
                member.Set(record, read);
            }
            catch (TargetInvocationException refusal)
            {
                context.Report(value, refusal.InnerException!.Message);
            }

            // In wants a function with a result; nobody uses the 0.
            return 0;
        });

    private static Type? FindType(YamlNode node, Type wanted, ReadContext context)
    {
        // "!Camera" gives "Camera". A tag that does not begin with an exclamation mark counts as
        // none.
        string? tag = node.Tag.IsEmpty || !node.Tag.Value.StartsWith('!') ? null : node.Tag.Value[1..];
        if (tag is null)
        {
            // An abstract class cannot be made, so the file has to choose a kind by tag.
            if (wanted.IsAbstract)
            {
                context.Report(node, $"say which {wanted.Name} it is: {string.Join(", ", context.Assets.Types.NamesFor(wanted))}");
                return null;
            }

            return wanted;
        }

        Type? type = context.Assets.Types.Find(tag);
        if (type is null || !wanted.IsAssignableFrom(type))
        {
            context.Report(node, type is null ? $"there is no type \"{tag}\"" : $"a {tag} is no {wanted.Name}");
            return null;
        }

        return type;
    }

    /// <summary>A word in place of members names one of the type's own ready values.</summary>
    private static object? FindPreset(YamlScalarNode name, Type type, ReadContext context)
    {
        const BindingFlags Static = BindingFlags.Public | BindingFlags.Static;
        // Static members inherited from a base class are not found with these flags. The value's
        // class must also match exactly, so one of a derived class is refused.
        object? preset = type.GetProperty(name.Value!, Static)?.GetValue(null) ?? type.GetField(name.Value!, Static)?.GetValue(null);
        if (preset?.GetType() == type)
        {
            return preset;
        }

        context.Report(name, $"{type.Name} has no ready value \"{name.Value}\"");
        return null;
    }

    /// <summary>
    /// A named base goes before the present record, and a new record is made only without either.
    /// </summary>
    private static object? Begin(YamlMappingNode members, Type type, ReadContext context, object? present)
    {
        if (members.Children.TryGetValue(BaseKey, out YamlNode? named))
        {
            object? from = context.In(BaseKey, () => typeof(DataAsset).IsAssignableFrom(type)
                ? FindBase(named, type, context)
                : FindPreset((YamlScalarNode)named, type, context));
            // Copied, so that the members set next do not change the asset or ready value it
            // begins from. A null here has already been reported.
            return from is null ? null : Copier.CopyRecord(from, type);
        }

        if (present is not null)
        {
            // Members that the file leaves out keep their present values: with A = 1 and B = 2, a
            // file that gives only B as 5 yields 1 and 5.
            return Copier.CopyRecord(present, type);
        }

        AuthoredType model = AuthoredType.Of(type);
        return model.Constructor is null ? model.Create() : Construct(model.Constructor, members, context);
    }

    /// <summary>
    /// The asset's class must be that of the new record or one it derives from, because each of the
    /// asset's members is then set on the new record.
    /// </summary>
    private static object? FindBase(YamlNode node, Type type, ReadContext context)
    {
        object? from = context.Assets.LoadReference(context.Resolve(node.ToString()), typeof(DataAsset));
        if (from is null)
        {
            context.Report(node, $"there is no \"{node}\" to begin from");
        }
        else if (!from.GetType().IsAssignableFrom(type))
        {
            context.Report(node, $"a {type.Name} cannot begin as a {from.GetType().Name}");
            return null;
        }

        return from;
    }

    private static object? Construct(ConstructorInfo constructor, YamlMappingNode members, ReadContext context)
    {
        ParameterInfo[] parameters = constructor.GetParameters();
        var values = new object?[parameters.Length];
        // Counting from here keeps earlier faults in the file from stopping this record. The loop
        // goes through all parameters before giving up, so one reading shows each that is missing
        // or wrong.
        int faults = context.Faults.Count;
        for (int i = 0; i < values.Length; i++)
        {
            ParameterInfo parameter = parameters[i];
            if (members.Children.TryGetValue(parameter.Name!, out YamlNode? given))
            {
                values[i] = context.In(parameter.Name!, () => ValueReader.Read(given, parameter.ParameterType, context));
            }
            else if (parameter.HasDefaultValue)
            {
                values[i] = parameter.DefaultValue;
            }
            else
            {
                context.Report(members, $"\"{parameter.Name}\" is missing");
            }
        }

        return context.Faults.Count > faults ? null : constructor.Invoke(values);
    }

    private static bool IsConstructed(AuthoredType model, string name) =>
        model.Constructor?.GetParameters().Any(p => p.Name == name) ?? false;

    /// <summary>
    /// Compares without case and leading underscores: "Speed" brings up "_speed", while "sped"
    /// brings up nothing.
    /// </summary>
    private static string Suggest(string name, AuthoredType model)
    {
        string? near = model.Members.Select(static m => m.Name)
            .FirstOrDefault(n => string.Equals(n.TrimStart('_'), name.TrimStart('_'), StringComparison.OrdinalIgnoreCase));
        return near is null ? "" : $"; \"{near}\" is meant?";
    }
}
