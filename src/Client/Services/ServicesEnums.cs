namespace OrbekServices;

public enum ConfigureResult
{
    Success = 0,
    ApplicationIdNotValid = 1,
    ApplicationBuildIdNotValid = 2,
    EnvironmentNotValid = 3,
    FirstPartyModulesNotLoaded = 4,
}

/// <summary>What became of events that were sent.</summary>
public enum EventNotificationType
{
    None = 0,
    SendingSuccessful = 1,
    SendingFailure = 2,
    EventClientDegradedMode = 2,
    EventConfigSuccess = 3,
    EventConfigFailure = 4,
    EventDlcFailure = 5,
}

/// <summary>Events that the services know themselves.</summary>
public enum EventType
{
    PlayerAchievement = 0,
    GameStart = 1,
    GameSuspendedStart = 2,
    GameSuspendedStop = 3,
    HardwareSpecs = 4,
    PlayerStart = 5,
    PlayerStop = 6,
    ContextStart = 7,
    ContextStop = 8,
    GameLocalization = 9,
    PlayerProgression = 10,
    PlayerPosition = 11,
    PlayerPrimaryStore = 12,
    PlayerNewsAction = 13,
    PlayerNewsImpression = 14,
    PlayerStatsPlayTime = 15,
    Custom = 16,
    Service = 17,
}

/// <summary>Whether an event was taken; only <see cref="Success"/> means that it will be sent.</summary>
public enum PushEventResult
{
    Success = 0,
    ContextCreationInvalid = 1,
    ContextCreationButAlreadyExist = 2,
    ContextDeletionButDoesNotExist = 3,
    PopEndOfGameCalled = 4,
}
