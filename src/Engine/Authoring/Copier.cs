using System.Collections;

namespace Vantor;

/// <summary>Copies trees and records by their authored members.</summary>
/// <remarks>
/// Lists and records belong to one owner and are copied with it; assets are shared; references to parts of the copied tree
/// lead to the same parts of the copy.
/// </remarks>
internal sealed class Copier
{
    private readonly CopyTwins twins = new();

    /// <summary>Copies a tree under a parent, without running any hook if that is not active.</summary>
    public static SceneObject CopyTree(SceneObject source, SceneObject parent) => CopyTrees([source], parent)[0];

    /// <summary>Copies several trees that may refer to each other.</summary>
    public static SceneObject[] CopyTrees(IReadOnlyList<SceneObject> sources, SceneObject parent)
    {
        var copier = new Copier();
        SceneObject[] copies = [.. sources.Select(source => copier.CopyObject(source, parent))];
        foreach ((Script from, Script to) in copier.twins.Scripts)
        {
            copier.CopyMembers(from, to, AuthoredType.Of(from.GetType()));
            (to as IAfterCopy)?.AfterCopy(from, copier.twins);
        }

        return copies;
    }

    /// <summary>A new record with the members of another, of the same class or of one built on it.</summary>
    public static object CopyRecord(object source, Type type) => new Copier().Copy(source, type);

    private SceneObject CopyObject(SceneObject source, SceneObject parent)
    {
        var copy = new SceneObject(source.Engine, source.Name, parent, source.Active)
        {
            Tag = source.Tag,
            Layer = source.Layer,
            SurvivesScenes = source.SurvivesScenes,
        };
        copy.Transform.LocalPose = source.Transform.LocalPose;
        twins.Add(source, copy);
        foreach (Script script in source.Scripts)
        {
            var twin = (Script)AuthoredType.Of(script.GetType()).Create();
            copy.Adopt(twin);
            twins.Add(script, twin);
        }

        foreach (SceneObject child in source.Children)
        {
            CopyObject(child, copy);
        }

        return copy;
    }

    private object Copy(object source, Type type)
    {
        AuthoredType model = AuthoredType.Of(type);
        if (model.Constructor is not null)
        {
            object?[] values = [.. model.Constructor.GetParameters()
                .Select(p => CopyValue(AuthoredType.Of(source.GetType()).Find(p.Name!)?.Get(source), p.ParameterType))];
            object made = model.Constructor.Invoke(values);
            CopyMembers(source, made, model);
            return made;
        }

        object copy = model.Create();
        CopyMembers(source, copy, AuthoredType.Of(source.GetType()));
        return copy;
    }

    private void CopyMembers(object from, object to, AuthoredType model)
    {
        foreach (AuthoredMember member in model.Members)
        {
            member.Set(to, CopyValue(member.Get(from), member.Type));
        }
    }

    private object? CopyValue(object? value, Type type)
    {
        if (value is null)
        {
            return null;
        }

        switch (ValueKinds.Of(type))
        {
            case ValueKind.List:
                return CopyList((IEnumerable)value, type);
            case ValueKind.Map:
                var map = (IDictionary)Activator.CreateInstance(value.GetType())!;
                foreach (DictionaryEntry entry in (IDictionary)value)
                {
                    map.Add(entry.Key, CopyValue(entry.Value, type.GetGenericArguments()[1]));
                }

                return map;
            case ValueKind.Record:
                return Copy(value, value.GetType());
            case ValueKind.TreePart:
                return twins.Of(value);
            default:
                return value;
        }
    }

    private object CopyList(IEnumerable values, Type type)
    {
        Type element = ValueKinds.ElementOf(type)!;
        object?[] copies = [.. values.Cast<object?>().Select(v => CopyValue(v, element))];
        Array array = Array.CreateInstance(element, copies.Length);
        copies.CopyTo(array, 0);
        return type.IsArray ? array : Activator.CreateInstance(typeof(List<>).MakeGenericType(element), array)!;
    }
}
