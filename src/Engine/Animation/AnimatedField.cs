/*
 * Lets clips drive a number in a script or scene object through a compiled getter and setter
 * instead of reflection on each write. Find resolves the owner, takes the accessors from a cache
 * that all owners of one type share, and binds the two together. The constructor reads the resting
 * value at once. AnimatedTree creates these objects while it is built, and its Apply later hands
 * the mixed values to Write.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Vantor;

/// <summary>A number in a script that clips can write, without a detour through boxes.</summary>
internal sealed class AnimatedField
{
    /// <summary>
    /// Keyed by the owner's runtime type and the track's field text. A null is stored too, so a
    /// name that does not fit is not searched for again.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Accessors?> Known = new();

    private readonly object owner;
    private readonly Accessors accessors;
    private float written;

    private AnimatedField(object owner, Accessors accessors)
    {
        this.owner = owner;
        this.accessors = accessors;
        // The resting value is whatever the owner holds at this moment, so Animator.Rebind puts
        // the old resting values back before it drops a tree.
        Rest = written = accessors.Get(owner);
    }

    /// <summary>The value while no clip says otherwise.</summary>
    public float Rest { get; }

    /// <summary>Finds the field of a track; null when the tree has none such.</summary>
    public static AnimatedField? Find(SceneObject top, ValueTrack track)
    {
        SceneObject? thing = track.Path.Length == 0 ? top : top.FindChild(track.Path);
        object? owner = track.Script.Length == 0 ? thing : thing?.Scripts.FirstOrDefault(s => s.GetType().Name == track.Script);
        return owner is not null && Known.GetOrAdd((owner.GetType(), track.Field), static k => Build(k.Item1, k.Item2)) is { } found
            ? new AnimatedField(owner, found)
            : null;
    }

    public void Write(float value)
    {
        // Compares with the last value sent, not with the owner's present one: a change made by a
        // script stays until the clip's value moves.
        if (value != written)
        {
            written = value;
            accessors.Set(owner, value);
        }
    }

    /// <summary>
    /// Takes "Speed" or a part such as "Offset.X". Null means that the name is missing, read-only
    /// or of a type that cannot be a number.
    /// </summary>
    private static Accessors? Build(Type type, string path)
    {
        string[] names = path.Split('.');
        ParameterExpression owner = Expression.Parameter(typeof(object));
        ParameterExpression number = Expression.Parameter(typeof(float));
        if (Member(Expression.Convert(owner, type), names[0]) is not { } member)
        {
            return null;
        }

        if (names.Length == 1)
        {
            return IsNumber(member.Type)
                ? Compile(FromNumber(member.Type) is { } value ? Expression.Assign(member, value) : null, member)
                : null;
        }

        // A part of a structure: read the whole, change the part, write the whole.
        ParameterExpression whole = Expression.Variable(member.Type);
        // Assigning to a part of a structure that a property returned would change only a copy,
        // hence the detour through a variable.
        return Member(whole, names[1]) is { } part && part.Type == typeof(float)
            ? Compile(
                Expression.Block([whole], Expression.Assign(whole, member), Expression.Assign(part, number), Expression.Assign(member, whole)),
                Member(member, names[1])!)
            : null;

        Accessors Compile(Expression? set, MemberExpression get) => new(
            Expression.Lambda<Func<object, float>>(ToNumber(get), owner).Compile(),
            Expression.Lambda<Action<object, float>>(set!, owner, number).Compile());

        // A bool turns true from 0.5 on. Integers and enums are rounded, halves to the even
        // neighbour: 2.5 gives 2, 3.5 gives 4.
        Expression FromNumber(Type to) => to == typeof(bool)
            ? Expression.GreaterThanOrEqual(number, Expression.Constant(0.5f))
            : to == typeof(float) ? number : Expression.Convert(Expression.Call(typeof(MathF), nameof(MathF.Round), null, number), to);
    }

    private static MemberExpression? Member(Expression owner, string name)
    {
        // A property wins over a field, and only public ones are found.
        MemberInfo? member = (MemberInfo?)owner.Type.GetProperty(name) ?? owner.Type.GetField(name);
        return member is PropertyInfo { CanWrite: true } or FieldInfo { IsInitOnly: false } ? Expression.MakeMemberAccess(owner, member) : null;
    }

    private static bool IsNumber(Type type) => type.IsEnum || type == typeof(bool) || type == typeof(float) || type == typeof(int);

    private static Expression ToNumber(Expression value) => value.Type == typeof(bool)
        ? Expression.Condition(value, Expression.Constant(1f), Expression.Constant(0f))
        : Expression.Convert(value, typeof(float));

    private sealed record Accessors(Func<object, float> Get, Action<object, float> Set);
}
