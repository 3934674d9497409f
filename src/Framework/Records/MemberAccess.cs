/*
 * Emits small IL methods that read a member, set a member or create an object, and hands them out
 * as typed delegates. Getter and Setter take the record as its base class and cast it before
 * touching the member. No conversion is emitted, so T must be exactly the member's type. Nothing
 * is cached here: each call compiles anew, so callers should keep the delegate.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Compiles direct access to one member, so that no reflection runs while records are written or read.</summary>
internal static class MemberAccess
{
    public static Func<SerializableDataBase, T> Getter<T>(MemberInfo member)
    {
        DynamicMethod method = NewMethod("get_" + member.Name, typeof(T), [typeof(SerializableDataBase)]);
        ILGenerator code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        // The declaring class may be a base of the record's own class; a record of an unrelated
        // class ends in an InvalidCastException.
        code.Emit(OpCodes.Castclass, member.DeclaringType!);
        if (member is FieldInfo field)
        {
            code.Emit(OpCodes.Ldfld, field);
        }
        else
        {
            // Callvirt reaches an override in the record's own class, and nonPublic also finds a
            // private accessor.
            code.Emit(OpCodes.Callvirt, ((PropertyInfo)member).GetGetMethod(nonPublic: true)!);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<SerializableDataBase, T>>();
    }

    public static Action<SerializableDataBase, T> Setter<T>(MemberInfo member)
    {
        DynamicMethod method = NewMethod("set_" + member.Name, null, [typeof(SerializableDataBase), typeof(T)]);
        ILGenerator code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, member.DeclaringType!);
        code.Emit(OpCodes.Ldarg_1);
        if (member is FieldInfo field)
        {
            code.Emit(OpCodes.Stfld, field);
        }
        else
        {
            code.Emit(OpCodes.Callvirt, ((PropertyInfo)member).GetSetMethod(nonPublic: true)!);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<SerializableDataBase, T>>();
    }

    public static Func<SerializableDataBase> Constructor(Type type)
    {
        DynamicMethod method = NewMethod("new_" + type.Name, typeof(SerializableDataBase), []);
        ILGenerator code = method.GetILGenerator();
        // Finds only a public constructor without parameters; lacking one, building the delegate
        // fails, not its first call.
        code.Emit(OpCodes.Newobj, type.GetConstructor(Type.EmptyTypes)!);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<SerializableDataBase>>();
    }

    /// <summary>
    /// Skipping visibility checks lets the emitted code reach private members.
    /// </summary>
    private static DynamicMethod NewMethod(string name, Type? result, Type[] arguments) =>
        new(name, result, arguments, typeof(SerializableDataBase).Module, skipVisibility: true);
}
