using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace ZOLT.Architecture.Tests;

/// <summary>With many hands the likeliest fault is a second version of a type that the game already has.</summary>
public sealed class TypeNames
{
    private static readonly string[] Projects =
    [
        "Dorvane.BaseGame", "ZOLT.Rules", "Dorvane.ClientSDK", "Vantor", "Vantor.Desktop", "ZOLT.Widgets", "ZOLT.Art", "ZOLT.Client",
        "ZOLT.Server", "ZOLT.Game",
    ];

    /// <summary>Names that stand twice on purpose, each with its reason.</summary>
    private static readonly HashSet<string> Allowed =
    [
        "Program", // every program has one
    ];

    [Fact]
    public void EachNameIsDeclaredOnce()
    {
        var doubled = Projects
            .SelectMany(name => Assembly.Load(name).GetTypes())
            .Where(type => !type.IsNested && !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.Name.StartsWith('<'))
            .Where(type => type.Namespace is { } space && !space.StartsWith("System") && !space.StartsWith("Microsoft"))
            .GroupBy(type => type.Name)
            .Where(group => group.Count() > 1 && !Allowed.Contains(group.Key))
            .Select(group => string.Join(" and ", group.Select(type => $"{type.FullName} ({type.Assembly.GetName().Name})")))
            .Order()
            .ToList();

        Assert.True(doubled.Count == 0, "Declared twice:\n" + string.Join("\n", doubled));
    }

    /// <summary>What knows sharks belongs to `src/Widgets`, `src/Art` or the game itself.</summary>
    [Fact]
    public void TheEngineNamesNothingOfTheGame()
    {
        const BindingFlags Own =
            BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        Regex words = new("Shark|Fish|Breed|Clan|Club|Village|Reef|Building|Arena|Coin|Crystal|Chest");

        Assert.DoesNotContain(
            new[] { "Vantor", "Vantor.Desktop" }.SelectMany(static name => Assembly.Load(name).GetTypes()).SelectMany(
                static type => type.GetMembers(Own).Select(member => $"{type.Name}.{member.Name}")),
            name => words.IsMatch(name));
    }
}
