namespace ZOLT.Gallery;

/// <summary>The managers that the game's own pages and stages count on, for entries that show them without starting the game.</summary>
internal static class GameManagers
{
    private static readonly string[] Names = [ManagerName.Orientation, ManagerName.SceneSwitch, ManagerName.Audio, ManagerName.Remote];

    /// <param name="more">Names of those that only some scenes look for.</param>
    public static void Add(params string[] more)
    {
        foreach (string name in Names.Concat(more))
        {
            AppFacade.Instance.AddManager(name);
        }
    }
}
