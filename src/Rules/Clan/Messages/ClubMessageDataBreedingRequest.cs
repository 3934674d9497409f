using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A member asks the clan to lend a grown shark of a species.</summary>
[SerializableDataClass("ClubMessageDataBreedingRequest")]
public sealed class ClubMessageDataBreedingRequest : ClubMessageData
{
    [SerializableDataField("breeding_session_id")]
    public string breedingSessionId = "";

    [SerializableDataField("breed_id")]
    public string breedId = "";

    [SerializableDataField("state")]
    public State state;

    [SerializableDataField("helper_profile_id")]
    public string? helperProfileId;

    [SerializableDataField("helper_player_name")]
    public string? helperPlayerName;

    [SerializableDataField("request_profile_id")]
    public string requestProfileId = "";

    [SerializableDataField("request_player_name")]
    public string? requestPlayerName;

    public enum State
    {
        WAITING = 0,

        /// <summary>A member has lent one.</summary>
        RESPONSED = 1,

        /// <summary>The request is done with.</summary>
        BREEDED = 2,

        /// <summary>Nobody has answered in time, and the game has lent one.</summary>
        TIMEOUT = 3,
    }

    public override string Owner => requestProfileId;

    public void Response() => state = State.RESPONSED;

    public void Breed() => state = State.BREEDED;
}

/// <summary>The message that tells a member that the clan has lent the shark.</summary>
public static class SocialBreedingReceiptMsgProps
{
    public const string SHARK_BREED_ID = "sharkBreedId";
    public const string CREDITOR_NAME = "creditorPlayerName";
    public const string SESSION_ID = "SessionId";
}
