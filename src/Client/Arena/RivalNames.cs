namespace ZOLT;

/// <summary>Remembers whom the player has met: a team keeps its name when it comes back, and nobody else bears that name soon.</summary>
public sealed class RivalNames
{
    /// <summary>Rivals whose names are taken. An endless battle alone brings ten.</summary>
    private const int Remembered = 20;

    /// <summary>A short list of names may have none left.</summary>
    private const int Draws = 100;

    private readonly List<(string Team, string Name)> met = [];

    /// <summary>Gives a rival whom the computer plays the name under which the player knows the team, or one that is free.</summary>
    public void Settle(ArenaPlayer rival)
    {
        string team = string.Join(' ', rival.GetTeamMembers().Select(static shark => $"{shark.BreedId}:{shark.Level}"));
        string name = met.Find(one => one.Team == team).Name ?? rival.Name;
        for (int draws = 0; draws < Draws && met.Exists(one => one.Name == name && one.Team != team); draws++)
        {
            name = ArenaLocalMatchMaking.GetRandomNPCName();
        }

        met.RemoveAll(one => one.Team == team);
        met.Add((team, name));
        met.RemoveRange(0, Math.Max(0, met.Count - Remembered));
        rival.Rename(name);
    }
}
