namespace ZOLT;

/// <summary>What the message says with which a player asks everybody for a shark, and the one that answers it.</summary>
public static class BorrowSharkWorldWideMsgProps
{
    public const string SHARK_BREED_ID = "SharkBreedId";
    public const string PROFILE_ID = "ProfileId";
    public const string ROLE_NAME = "RoleName";
    public const string SESSION_ID = "SessionId";
}
