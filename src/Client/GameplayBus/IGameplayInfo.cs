using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's situation, as conditions see it.</summary>
public interface IGameplayInfo
{
    /// <summary>The records of whoever is logged in now.</summary>
    PlayerData PlayerData { get; }

    GameConfigCollection GameConfig { get; }

    IReadOnlyDictionary<GameplayBusGameplayState.eType, GameplayBusGameplayState> GameplayStates { get; }
}

public static class GameplayInfoExtension
{
    /// <summary>The state of one kind.</summary>
    public static T StateOf<T>(this IGameplayInfo info, GameplayBusGameplayState.eType type)
        where T : GameplayBusGameplayState => (T)info.GameplayStates[type];

    public static bool IsMatch(this IGameplayInfo info, GameplayBusGameplayState.eType type, object input) =>
        info.GameplayStates[type].Match(input);
}
