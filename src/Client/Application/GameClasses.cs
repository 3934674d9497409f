/*
 * Scans the assembly's types once, before a property is first read, and sorts them by attribute or
 * base class into tables of types; it creates no instances.
 */
using System.Reflection;

namespace ZOLT;

/// <summary>The commands, managers and processors of messages that name themselves, so that a new feature changes no list.</summary>
internal static class GameClasses
{
    static GameClasses()
    {
        foreach (Type type in typeof(GameClasses).Assembly.GetTypes())
        {
            foreach (MessageCommandAttribute command in type.GetCustomAttributes<MessageCommandAttribute>(inherit: false))
            {
                // A message that is already taken makes Add throw; the static constructor then
                // fails, and the tables stay unusable.
                Commands.Add(command.Message, type);
            }

            if (type.GetCustomAttribute<ManagerKeyAttribute>(inherit: false) is { } manager)
            {
                Managers.Add(manager.Key, type);
            }

            // True for indirect subclasses too, but not for PlayerMessageProcessor itself.
            if (type.IsSubclassOf(typeof(PlayerMessageProcessor)))
            {
                MessageProcessors.Add(type);
            }
        }
    }

    public static Dictionary<string, Type> Commands { get; } = [];

    public static Dictionary<string, Type> Managers { get; } = [];

    public static List<Type> MessageProcessors { get; } = [];
}
