using Vantor;

namespace ZOLT;

/// <summary>Below a team's cards: whom the first shark meets, whose class has the better of it, and how the fight goes on.</summary>
public sealed class TeamMeetings : Base
{
    public TeamMeetingMark First { get; set; } = null!;

    public Label Advice { get; set; } = null!;

    /// <param name="team">By place; null in a free one.</param>
    /// <param name="rivals">In their order; nobody when they are not known before the fight.</param>
    public void Show(IReadOnlyList<FishData?> team, IReadOnlyList<FishData> rivals)
    {
        First.Show(team.ElementAtOrDefault(0), rivals.ElementAtOrDefault(0));
        Advice.SetLocalization(rivals.Count == 0 ? "TEAM_RIVALS_UNKNOWN" : "TEAM_WINNER_STAYS");
    }
}

/// <summary>Says which class comes, and whether the shark in this place beats it.</summary>
public sealed class TeamMeetingMark : Base
{
    public Panel Ground { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public void Show(FishData? own, FishData? rival)
    {
        SceneObject.Active = rival is not null;
        if (rival is not null)
        {
            (Ground.Skin, string words) = (own is null ? 1 : ClassMeetings.FactorOf(own, rival)) switch
            {
                > 1 => (Skin.Kelp, "TEAM_MEETS_WEAKER"),
                < 1 => (Skin.Coral, "TEAM_MEETS_STRONGER"),
                _ => (Skin.Deep, "TEAM_MEETS_EQUAL"),
            };
            Words.SetRawText(LumentaLocalization.TryGet(words, ("CLASS", $"[{SharkPictures.ClassIcon(rival.Breed.SharkClass)}]")));
        }
    }
}
