namespace Dorvane.BaseGame.Core.Actions;

/// <summary>The server refuses a request before it looks at a player.</summary>
public enum CoreActionExceptionCode
{
    Unkonwn = ExceptionCode.CoreExceptionCodeStart,
    UnknownActionType,
    InMaintenance,
    InvalidClientVersion,
    InvalidActionType,
    CheatAction,
    IncompatibleLogin,
    InvalidSignature,
    IpFenceBlock,
    InvalidDevicePlatform,
    RequireLoginToken,
    InvalidActionRoute,
    LoginTokenBroken,
    RequestCorrupt,
    RequestIsEmpty,
}

/// <summary>One server could not have its answer from another.</summary>
public enum InterServiceExceptionCode
{
    Unknown = ExceptionCode.InterServiceExceptionCodeStart,
    SharkActionFilterProtocolError,
    SharkActionFilterExecutingError,
}

/// <summary>A server has nobody to run an action.</summary>
public enum InternalServiceExceptionCode
{
    Unknown = ExceptionCode.InternalServiceExceptionCodeStart,
    ActorCluterUnavailable,
    ActionMissedPerformer,
    ActionMissedResponse,
    EmptyAction,
    ActorUnavailable,
}

/// <summary>A session is missing, has ended, or its actions came out of order.</summary>
public enum SessionServiceExceptionCode
{
    Unknown = ExceptionCode.SessionServiceExceptionCodeStart,
    ForwardNetworkError,
    ForwardServerError,
    ForwardCallError,
    LoginRequireDeviceIdError,
    LoginExtractProfileIdError,
    LoginSetProfileIdError,
    SessionNotOpen,
    SessionExpired,
    SessionCreateError,
    SessionCheckError,
    SequenceAhead,
    SequenceDuplicated,
    ActionRequireSessionId,
    ActionInvalid,
    DispatchServiceError,
    DispatchServiceTimeout,
    LoginRequireLoginTokenError,
    LoginTokenInvalid,
    LoginActionInvalid,
    ActionChannelEmpty,
    ActionChannelMismatched,
    PreviousReplayActionError,
    ActionNotRegistered,
    SessionEndForRelogin,
    SessionDuplicateCreation,
    ActionDisallowed,
    LoginRequireDeviceIdError2,
    LoginCacheFailed,
    SessionTaskTimeout,
}

/// <summary>The server could not replay an action or reach the player.</summary>
public enum GameActionExceptionCode
{
    Unkonwn = ExceptionCode.GameExceptionCodeStart,
    PlayerLoadProfileFailed,
    PlayerStartSessionFailed,
    PlayerInvalidSession,
    PlayerActionRequireSessionId,
    PlayerActionRequireProfileId,
    ProcessMessageRequireMessageId,
    ProcessMessageInternalError,
    ProcessMessageMismatchItems,
    ProcessMessageMismatchItemLength,
    ProcessMessageMismatchItem,
    PlayerProfileNameIsEmpty,
    PlayerOutofSyncTest,
    PlayerActionOutofSync,
    ProcessMessageInvalidMessageId,
    GameConfigMismatched,
    InvalidMessageCategory,
    IllegalBatchMessageCategory,
    ProcessMessageAlreadyRead,
    ProcessMessageStatusInvalid,
    ProcessMessageReadError,
    ProcessMessageClaimError,
    ProfileIdInvalid,
    PlayerNewProfileFailed,
    ActionPreHandleError,
    PlayerActionInvalidActionTime,
    RequireActorAction,
    RequireReplayAction,
    ReplayHandlerRequireReplayAction,
    PlayerDataCorrupt,
    PlayerDataCorruptType2,
    PlayerDataCorruptType3,
    ActionTaskTimeout,
    PlayerProfileStoreFailed,
}

/// <summary>A clan refuses a request.</summary>
public enum ClanActionExceptionCode
{
    Unkonwn = ExceptionCode.ClanExceptionCodeStart,
    InvalidParameter,
    InvalidClan,
    NotJoinClanYet,
    AlreadyJoinedClan,
    InviteFriendJoinClanAlreadyJoinedSame,
    InviteFriendJoinClanAlreadyJoinedOther,
    InviteFriendJoinClanFullMember,
}

/// <summary>A switch to another set of live events was refused.</summary>
public enum LiveEventExceptionCode
{
    Unkonwn = ExceptionCode.LiveEventExceptionCodeStart,
    ActiveLiveEventRevIsZero,
    ActiveLiveEventRevInvalid,
}

/// <summary>Faults that the client itself finds: no connection, or an answer that makes no sense.</summary>
public enum ClientActionProtocolExceptionCode
{
    Unknow = ExceptionCode.ClientActionProtocolExceptionCodeStart,
    HTTPConnectionFailed,
    HTTPReponseCorrupt,
    ProtocolCorrupt,
    ProtocolError,
    ProtocolDataCorrupt,
    ProtocolActionMismatch1,
    ProtocolActionMismatch2,
    ProtocolActionMismatch3,
    ProtocolOrderChannelError,
    ProtocolLoginResponseInvalid,
    RemoteServiceModeError,
    HTTPReponseStatusError,
    HTTPUnknownError,
    HTTPSystemShutdown,
    HTTPPrepareError,
    HTTPWriteFileError,
    HTTPRecvError,
}

/// <summary>The redirection service refuses a request.</summary>
public enum ExtenedServiceExceptionCode
{
    Unkonwn = ExceptionCode.ExtenedServiceExceptionCodeStart,
    RedirectionRequireGameMainVersion,
    RedirectionRequireGameBuildId,
    RedirectionRequirePlatformEnum,
    RedirectionNoActions,
    RedirectionActionsFormatInvalid,
    RedirectionNoAction,
    RedirectionRequireDeviceId,
}
