namespace ZOLT;

/// <summary>Knows where pictures of the village are kept, and where the villages of friends are described.</summary>
public sealed class VillageShotManager : Manager
{
    public const string FriendsConfigRoot = "FriendData/Friend";

    public static string GetFirendsConfigPath(int index) => $"{FriendsConfigRoot}{index}/CONSTRUCTION.json";

    public static string GetSnapShotPath(int index) => Path.Combine(Vantor.GameEngine.Current.Platform.Directories.Persistent, "Saves", $"{index}.png");
}
