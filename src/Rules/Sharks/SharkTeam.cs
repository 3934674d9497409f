using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Teams are lists of shark uids by slot, in which a free slot holds an empty text.</summary>
public static class SharkTeam
{
    /// <summary>The first uid of a team that is none of the player's sharks.</summary>
    public static string? FindUnknown(PlayerData playerData, List<string> team) =>
        team.Find(uid => !string.IsNullOrEmpty(uid) && playerData.GetFishes().Get(uid) is null);

    /// <summary>Takes a shark out of all teams. Its place stays free; the others keep theirs.</summary>
    public static void LeaveAll(PlayerData playerData, string sharkId)
    {
        foreach (List<string> team in new[] { playerData.GetArena().BattleFishes, playerData.GetTrial().BattleFishes })
        {
            int place = team.IndexOf(sharkId);
            if (place >= 0)
            {
                team[place] = "";
            }
        }
    }

    /// <summary>Puts other sharks in the place of those that stand in the team twice; the first place keeps its shark.</summary>
    /// <remarks>Where the player has no further adult, the place stays free.</remarks>
    public static List<string> WithoutDuplicates(PlayerData playerData, IReadOnlyList<string?> team)
    {
        List<string> mended = [.. team.Select(uid => uid ?? "")];
        for (int place = 1; place < mended.Count; place++)
        {
            if (mended[place].Length > 0 && mended.Count(uid => uid == mended[place]) > 1)
            {
                mended[place] = playerData.GetFishes().GetWithCondition(
                    shark => shark.IsAdult && !mended.Contains(shark.Id))?.Id ?? "";
            }
        }

        return mended;
    }
}
