using Dorvane.BaseGame.Core.World;

namespace ZOLT.Client;

/// <summary>Turns each change of the player's records into a message that reaches the views in the next frame.</summary>
/// <param name="sendMessage">Queues a message with its body on the game's bus.</param>
/// <param name="logError">A view's fault must not fail the action that changed the record, so it is only logged.</param>
public sealed class LocalPlayerDataObserver(Action<string, object?> sendMessage, Action<string> logError) : IPlayerDataObserver
{
    public void OnPlayerDataUpdated(PlayerData playerData, string eventType, PlayerDataUpdateEventParameter? eventParameter)
    {
        try
        {
            sendMessage(eventType, BodyOf(eventType, eventParameter));
        }
        catch (Exception error)
        {
            logError($"OnPlayerDataUpdated met error:{error}");
        }
    }

    public void OnPostLoad(PlayerData playerData)
    {
    }

    /// <summary>Each message has one kind of body; those not listed have none, whatever the event carries.</summary>
    private static object? BodyOf(string eventType, PlayerDataUpdateEventParameter? parameter) => eventType switch
    {
        PlayerDataUpdateEventConst.PLAYER_LEVEL_UP_START
            or PlayerDataUpdateEventConst.PLAYER_LEVEL_UP_FINISH
            or PlayerDataUpdateEventConst.CREATE_MILESTONE_QUEST
            or PlayerDataUpdateEventConst.UPDATE_MILESTONE_QUEST
            or PlayerDataUpdateEventConst.REMOVE_MILESTONE_QUEST
            or PlayerDataUpdateEventConst.UPDATE_DAILY_QUEST
            or PlayerDataUpdateEventConst.LANDMARK_UNLOCK => Require(parameter).IntParameter,
        PlayerDataUpdateEventConst.PLAYER_LEVEL_UP
            or PlayerDataUpdateEventConst.PLAYER_EXP_CHANGE
            or PlayerDataUpdateEventConst.CURRENCY_CHANGE
            or PlayerDataUpdateEventConst.FISH_LEVEL_UP
            or PlayerDataUpdateEventConst.MAP_STORY_END
            or PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY => Require(parameter).ObjParameter,
        PlayerDataUpdateEventConst.FIRST_SHARK
            or PlayerDataUpdateEventConst.BUILDING_SOLD
            or PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED
            or PlayerDataUpdateEventConst.BUILDING_UPGRADE_START
            or PlayerDataUpdateEventConst.BUILDING_CLAIMED
            or PlayerDataUpdateEventConst.FOOD_FACTORY_UNLOCKED
            or PlayerDataUpdateEventConst.FISH_UNLOCK
            or PlayerDataUpdateEventConst.AVATAR_UNLOCKED
            or PlayerDataUpdateEventConst.TRIAL_LAND_UNLOCK => Require(parameter).StrParameter,
        _ => null,
    };

    private static PlayerDataUpdateEventParameter Require(PlayerDataUpdateEventParameter? parameter) =>
        parameter ?? throw new ArgumentException("The event carries nothing");
}
