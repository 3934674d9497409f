using Dorvane.BaseGame.Core.Utils;
using Vantor;

namespace ZOLT;

/// <summary>A step on the player's way, and the server's time at which it was taken.</summary>
public sealed record UserPathNode(string name, long timestamp);

/// <summary>Remembers by which way the player has come.</summary>
public sealed class UserPath
{
    private const string Pages = "UI";

    public static UserPath Instance => GameEngine.Current.Part<UserPath>();

    /// <summary>The steps of each kind of way, the latest on top.</summary>
    public Dictionary<string, Stack<UserPathNode>> paths { get; } = [];

    /// <summary>The shark was tapped where it swims, and not chosen from the list.</summary>
    public bool IsPediaAccessFromVillage { get; set; }

    public void Add(string key, string value)
    {
        paths.TryAdd(key, []);
        paths[key].Push(new UserPathNode(value, TimeUtil.ServerTime));
    }

    /// <summary>Takes the latest step back, if there is one.</summary>
    public void Remove(string key) => paths.GetValueOrDefault(key)?.TryPop(out _);

    public void EnterUI(string name) => Add(Pages, name);

    /// <summary>Leaves the latest page, whichever it is.</summary>
    public void ExitUI() => Remove(Pages);
}
