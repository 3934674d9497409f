namespace ZOLT;

/// <summary>The messages by which the game talks to its gameplay bus.</summary>
public static class NotiConst
{
    public const string ADD_GAMEPLAYBUS_REQUEST = "AddGameplayBusRequest";
    public const string GAMEPLAY_BUS = "GameplayBus";
}
