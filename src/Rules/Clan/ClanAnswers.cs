/*
 * Holds the answers of the clan service as serializable records. Those that can carry a refusal
 * implement IClanAnswer, so a caller can check the result without knowing the concrete class.
 * Answers with nothing else to say inherit both field and interface from ClanResult, while the
 * message and shark lists have no result at all.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.DTO.ClanNext;

/// <summary>An answer of the clan service. A refusal is no fault: it stands in the result.</summary>
public interface IClanAnswer
{
    /// <summary>
    /// The classes here implement this explicitly and return their serialized field, so it is
    /// reached through the interface only.
    /// </summary>
    ErrorCode Result { get; }
}

[SerializableDataClass("CreateClanResponseDTO")]
public sealed class CreateClanResponseDTO : SerializableDataBase, IClanAnswer
{
    [SerializableDataField("result")]
    public ErrorCode result;

    /// <summary>
    /// Starts as an empty record, not as null. Look at the result first, since an empty record
    /// doesn't show by itself that the clan is missing.
    /// </summary>
    [SerializableDataField("clan_info")]
    public ClanInfoDTO clanInfo = new();

    [SerializableDataField("costs")]
    public List<ItemDesc> costs = [];

    ErrorCode IClanAnswer.Result => result;
}

[SerializableDataClass("SetClanResponseDTO")]
public sealed class SetClanResponseDTO : SerializableDataBase, IClanAnswer
{
    [SerializableDataField("result")]
    public ErrorCode result;

    /// <summary>
    /// Serialized as clanInfo, while the answers for creating and joining use clan_info. Aligning
    /// the names would change the data format.
    /// </summary>
    [SerializableDataField("clanInfo")]
    public ClanInfoDTO clanInfo = new();

    ErrorCode IClanAnswer.Result => result;
}

[SerializableDataClass("JoinClanResponseDTO")]
public sealed class JoinClanResponseDTO : SerializableDataBase, IClanAnswer
{
    [SerializableDataField("result")]
    public ErrorCode result;

    [SerializableDataField("clan_info")]
    public ClanInfoDTO clanInfo = new();

    ErrorCode IClanAnswer.Result => result;
}

/// <summary>An answer that brings nothing but its result.</summary>
public abstract class ClanResult : SerializableDataBase, IClanAnswer
{
    [SerializableDataField("result")]
    public ErrorCode result;

    ErrorCode IClanAnswer.Result => result;
}

/// <summary>
/// The body stays empty because ClanResult supplies everything; the serialized class name is what
/// sets this answer apart from its siblings.
/// </summary>
[SerializableDataClass("QuitClanResponseDTO")]
public sealed class QuitClanResponseDTO : ClanResult;

[SerializableDataClass("CancelRequestResponseDTO")]
public sealed class CancelRequestResponseDTO : ClanResult;

[SerializableDataClass("HandleRequestResponseDTO")]
public sealed class HandleRequestResponseDTO : ClanResult;

[SerializableDataClass("KickMemberResponseDTO")]
public sealed class KickMemberResponseDTO : ClanResult;

[SerializableDataClass("SetMemberResponseDTO")]
public sealed class SetMemberResponseDTO : ClanResult;

/// <summary>
/// Not an IClanAnswer, so code that checks results through the interface can't take it.
/// </summary>
[SerializableDataClass("GetClanMsgResponseDTO")]
public sealed class GetClanMsgResponseDTO : SerializableDataBase
{
    [SerializableDataField("messages")]
    public List<ClubMessage> messages = [];
}

/// <summary>The species that somebody in the clan owns.</summary>
[SerializableDataClass("ClanMemberSharkListDTO")]
public sealed class ClanMemberSharkListDTO : SerializableDataBase
{
    /// <summary>
    /// Carries no owner, so the list alone doesn't tell whose sharks these are.
    /// </summary>
    [SerializableDataField("sharkList")]
    public List<string> sharkList = [];
}
