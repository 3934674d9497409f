/*
 * Builds an action of a given type by reflection and fills it with plausible values. The
 * constructor collects the members marked with ActionParameterAttribute once; Next then creates a
 * fresh action each time and asks Guess for a value for each of them. A type that Guess does not
 * know keeps the value that the action's constructor gave it.
 */
using System.Reflection;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server.Tests.Replay;

/// <summary>Fills the parameters of any action with ids and numbers that the player might send.</summary>
internal sealed class GuessedAction(Type type)
{
    /// <summary>
    /// Fields and properties are reduced to a type and a setter, so Next can treat them alike.
    /// GetFields and GetProperties without flags find public members, so a marked private one is
    /// not filled.
    /// </summary>
    private readonly List<(Type Type, Action<object, object?> Set)> parameters =
    [
        .. type.GetFields().Where(field => field.IsDefined(typeof(ActionParameterAttribute)))
            .Select(field => (field.FieldType, (Action<object, object?>)field.SetValue)),
        .. type.GetProperties().Where(property => property.IsDefined(typeof(ActionParameterAttribute)))
            .Select(property => (property.PropertyType, (Action<object, object?>)property.SetValue)),
    ];

    public ReplayAction Next(PlayerData player, Random dice)
    {
        // Gathered anew for each action, as the player's belongings change. All kinds share one
        // pool, so a shark parameter may get a building's id. The numbers 1 to 9 keep the pool
        // from being empty.
        List<string> ids =
        [
            .. player.GetFishes().GetAll().Select(fish => fish.Id),
            .. player.GetFishes().GetAllFishBreed().Select(breed => breed.BreedId),
            .. player.GetBuildings().GetAll().Select(building => building.Id!),
            .. player.GetProduceOrders().GetAll().Select(order => order.id),
            .. player.GetStorage().GetAll().Keys,
            .. Enumerable.Range(1, 9).Select(number => $"{number}"),
        ];
        // The action type needs a public constructor without parameters.
        ReplayAction action = (ReplayAction)Activator.CreateInstance(type)!;
        foreach ((Type kind, Action<object, object?> set) in parameters)
        {
            if (Guess(kind, ids, dice) is { } value)
            {
                set(action, value);
            }
        }

        return action;
    }

    /// <summary>
    /// Returns null for a type it has no guess for, which Next takes as a sign to leave the member
    /// alone.
    /// </summary>
    private static object? Guess(Type kind, List<string> ids, Random dice)
    {
        if (kind.IsEnum)
        {
            Array values = Enum.GetValues(kind);
            return values.GetValue(dice.Next(values.Length));
        }

        // An int lies between 0 and 11 and a long between 0 and 999. Lists have up to three
        // entries, may be empty, and may hold the same entry twice.
        return kind switch
        {
            _ when kind == typeof(string) => ids[dice.Next(ids.Count)],
            _ when kind == typeof(int) => dice.Next(12),
            _ when kind == typeof(long) => (long)dice.Next(1000),
            _ when kind == typeof(bool) => dice.Next(2) == 0,
            _ when kind == typeof(List<string>) => Enumerable.Range(0, dice.Next(4)).Select(_ => ids[dice.Next(ids.Count)]).ToList(),
            _ when kind == typeof(List<int>) => Enumerable.Range(0, dice.Next(4)).Select(_ => dice.Next(12)).ToList(),
            _ => null,
        };
    }
}
