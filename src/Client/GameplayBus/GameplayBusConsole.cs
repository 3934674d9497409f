/*
 * Turns the game's messages into changes of the recorded situation and then has the bus react.
 * OnMessage passes requests straight to the bus and sends the rest as triggers through
 * OnTutorialTrigger, which updates the state a trigger concerns, refreshes the UI state and calls
 * the bus. As IGameplayInfo it also gives conditions the player's data and the states; the bus
 * holds those states, and this class only reaches them through it. Initialize therefore has to run
 * before the first message arrives or a state is read.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState;
using eTriggerType = ZOLT.GameplayBusMVCCommand_Trigger.eTriggerType;

namespace ZOLT;

/// <summary>Hears the game's messages to the gameplay bus and keeps the player's situation.</summary>
public sealed class GameplayBusConsole : View, IGameplayInfo
{
    /// <summary>The triggers that change a state, and the record that each must bring for it.</summary>
    private static readonly Dictionary<eTriggerType, Type> Records = new()
    {
        [eTriggerType.SCENE_SWITCH] = typeof(GameplayBusTriggerSceneSwitchParam),
        [eTriggerType.UI_PARAM_UPDATED] = typeof(GameplayBusTriggerUIChangeSubStateParam),
        [eTriggerType.BUILDING_EDIT_STATE_UPDATE] = typeof(GameplayBusTriggerBuildingEditStateParam),
        [eTriggerType.CLAN_STATE_UPDATE] = typeof(GameplayBusTriggerClanStateParam),
        [eTriggerType.FLAG] = typeof(GameplayBusTriggerFlagParam),
        [eTriggerType.DOWNLOAD_STATE_UPDATE] = typeof(GameplayBusTriggerDownloadStateParam),
        [eTriggerType.PLAYER_OTA_STAGE] = typeof(GameplayBusTriggerPlayerOTAStageParam),
    };

    private GameplayBusManager bus = null!;

    /// <summary>
    /// Fetched from DataManager at each use and not kept, so it follows a change of player.
    /// </summary>
    public PlayerData PlayerData => DataManager.PlayerData ?? throw new InvalidOperationException("No player is logged in.");

    public GameConfigCollection GameConfig => DataManager.GameConfigCollection;

    public IReadOnlyDictionary<eType, GameplayBusGameplayState> GameplayStates => bus.GamePlayState;

    public void Initialize(GameplayBusManager manager) => bus = manager;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.ADD_GAMEPLAYBUS_REQUEST:
                // A body of another type reaches the bus as null here, while the next case passes
                // over such a message altogether.
                bus.OnGameplayReuqestAdded(message.Body as GameplayBusRequestOrder);
                break;
            case NotiConst.GAMEPLAY_BUS when message.Body is GameplayBusMVCCommand_Trigger trigger:
                OnTutorialTrigger(trigger);
                break;
            case PlayerDataUpdateEventConst.PLAYER_LEVEL_UP_FINISH:
                // This trigger is not listed in Records, so it changes no state of its own, but it
                // still refreshes the UI state and makes the bus react to the new level.
                OnTutorialTrigger(new GameplayBusMVCCommand_Trigger(eTriggerType.PLAYER_RANK_UP));
                break;
        }
    }

    protected override void OnCreated()
    {
        // These names mirror the cases in OnMessage; a new case needs its name here too.
        MessageList.AddRange([NotiConst.ADD_GAMEPLAYBUS_REQUEST, NotiConst.GAMEPLAY_BUS, PlayerDataUpdateEventConst.PLAYER_LEVEL_UP_FINISH]);
        base.OnCreated();
    }

    private T State<T>(eType type)
        where T : GameplayBusGameplayState => this.StateOf<T>(type);

    private void OnTutorialTrigger(GameplayBusMVCCommand_Trigger trigger)
    {
        // The types must be identical: a listed trigger that brings no record, or one of a derived
        // type, ends here without touching a state or the bus. Triggers that are not listed go on.
        if (Records.TryGetValue(trigger.TriggerType, out Type? wanted) && trigger.Params?.GetType() != wanted)
        {
            return;
        }

        // For an unlisted trigger wanted is null, so whatever it carries is ignored and no case
        // applies, yet the steps after the switch still run.
        switch (wanted is null ? null : trigger.Params)
        {
            case GameplayBusTriggerSceneSwitchParam scene:
                // NULL is passed on as well, ahead of the early return, so the scene state hears
                // of the departure although the UI state and the bus do not.
                State<GameplayBusGameplayState_Scene>(eType.SCENE).Update(scene.MainScene, scene.SubScene);
                if (scene.MainScene == GameplayBusGameplayState_Scene.eScene.NULL)
                {
                    // On the way between scenes there is nothing to react to.
                    return;
                }

                break;
            case GameplayBusTriggerUIChangeSubStateParam page:
                State<GameplayBusGameplayState_UI>(eType.UI).UpdateSubState(page.page, page.subState);
                break;
            case GameplayBusTriggerBuildingEditStateParam edit:
                State<GameplayBusGameplayState_BuildingEdit>(eType.BUILDING_EDIT_STATE).Update(edit.state);
                break;
            case GameplayBusTriggerClanStateParam clan:
                State<GameplayBusGameplayState_Clan>(eType.CLAN).Update(clan.state);
                break;
            // The mode is part of the pattern, so a flag record with any other mode changes no
            // flag but still reaches the bus.
            case GameplayBusTriggerFlagParam { Mode: GameplayBusTriggerFlagParam.eMode.ADD } flag:
                State<GameplayBusGameplayState_Flag>(eType.FLAG).AddFlag(flag.Flag);
                break;
            case GameplayBusTriggerFlagParam { Mode: GameplayBusTriggerFlagParam.eMode.REMOVE } flag:
                State<GameplayBusGameplayState_Flag>(eType.FLAG).RemoveFlag(flag.Flag);
                break;
            case GameplayBusTriggerDownloadStateParam download:
                State<GameplayBusGameplayState_Download>(eType.DOWNLOAD).Update(download.checkpoint, download.pass);
                break;
            case GameplayBusTriggerPlayerOTAStageParam stage:
                State<GameplayBusGameplayState_OTAStage>(eType.OTASTAGE).Update(stage.otastage);
                break;
        }

        if (trigger.TriggerType == eTriggerType.UI_DISPLAYED)
        {
            // Whoever opens a page has found the way, or lost interest in it.
            GoPlan.ClearGoToBuilding();
        }

        // Has to come before the bus is called, so that conditions asked in reaction see the pages
        // as they are now. It runs for every trigger that gets this far, not only for those about
        // pages.
        State<GameplayBusGameplayState_UI>(eType.UI).Update(PageManager);
        bus.OnGameplayTrigger();
    }
}
