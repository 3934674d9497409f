using System.Reflection;
using System.Text.RegularExpressions;
using Dorvane.ClientSDK;

namespace ZOLT.Client.Tests.Messages;

/// <summary>Whoever listens for a message that nobody sends shows old news without any error.</summary>
public sealed partial class UnsentMessageTests
{
    /// <summary>Heard and never sent. A message leaves the list when it gets its sender or loses its last listener.</summary>
    private static readonly string[] Known =
    [
        // The village's camera follows fingers and buildings; these move it, hide it or take its picture for tools that don't exist yet.
        "EndShot",
        "PanCamera",
        "ResetCamera",
        "ShotVillage",
        "StartShot",

        // The stage sees by the shark's new level that it grows, and clears the food by itself.
        "ClearSharkFood",
        "FishAdultTransform",
        "FishGrowthTransform",

        // Whoever opens or changes these views holds them, and calls them without a message.
        "ArenaChestClaimVisual",
        "QuestRefreshButtonUpdate",
        "ShowBuildingFunction",
        "ShowSharkinfoInStageFeed",

        // Frames are told as gains, like all items.
        "AvatarUnlocked",

        // The server always sends the whole list of packs, as "NewPromotionPacks".
        "PromotionPackUpdated",
    ];

    [Fact]
    public void WhatIsHeardIsSent()
    {
        // Some constants are second names of others.
        Dictionary<string, string> messages = ((Type[])[typeof(NotiConst), typeof(PlayerDataUpdateEventConst), typeof(RemoteServiceMessageCommandConst)])
            .SelectMany(static type => type.GetFields(BindingFlags.Public | BindingFlags.Static).Where(static field => field.IsLiteral))
            .ToDictionary(static field => $"{field.DeclaringType!.Name}.{field.Name}", static field => (string)field.GetRawConstantValue()!);
        HashSet<string> inContent = [.. Repository.Files("content", "*").Where(static file => Path.GetExtension(file) is not (".md" or ".txt"))
            .SelectMany(static file => Word().Matches(File.ReadAllText(file)).Select(static word => word.Value))];

        string[] unsent =
        [
            .. Repository.Files("src", "*.cs").SelectMany(static file => Mentions(File.ReadAllText(file)))
                .Where(mention => messages.ContainsKey(mention.Name))
                .GroupBy(mention => messages[mention.Name])
                .Where(message => message.All(static mention => mention.Listens) && !inContent.Contains(message.Key))
                .Select(static message => message.Key),
        ];

        Assert.True(
            unsent.ToHashSet().SetEquals(Known),
            $"Heard and never sent: {string.Join(", ", unsent.Except(Known).Order())}\nNo longer so: {string.Join(", ", Known.Except(unsent))}");
    }

    /// <summary>A mention that is not plainly a listener's counts as a sender's, so that a message which is passed around raises no alarm.</summary>
    private static IEnumerable<(string Name, bool Listens)> Mentions(string source)
    {
        string code = Comment().Replace(source, "");
        foreach (Match mention in Constant().Matches(code))
        {
            string before = code[(code.LastIndexOfAny([';', '{', '}'], mention.Index) + 1)..mention.Index];
            string after = code.Substring(mention.Index + mention.Length, Math.Min(8, code.Length - mention.Index - mention.Length));
            if (!before.Contains("const string", StringComparison.Ordinal))
            {
                yield return (mention.Value, ListenerBefore().IsMatch(before) || ListenerAfter().IsMatch(after));
            }
        }
    }

    [GeneratedRegex(@"\b\w+Const\.\w+")]
    private static partial Regex Constant();

    [GeneratedRegex(@"MessageList\.Add|\[MessageCommand\($|Register\w*\(|Messages\s*=(?!\s*new\b)|(\b(case|or|is|not)|==|!=)[\s(]*$")]
    private static partial Regex ListenerBefore();

    [GeneratedRegex(@"^\s*(=>|or\b|when\b)")]
    private static partial Regex ListenerAfter();

    [GeneratedRegex(@"^\s*//.*", RegexOptions.Multiline)]
    private static partial Regex Comment();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
