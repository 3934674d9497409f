using Vantor;

namespace ZOLT;

/// <summary>Below a team's cards: whom each shark meets first, whose class has the better of it, and whether another order would help.</summary>
public sealed class TeamMeetings : Base
{
    public SceneObject Marks { get; set; } = null!;

    public List<TeamMeetingMark> Places { get; } = [];

    public Label Advice { get; set; } = null!;

    /// <param name="team">By place; null in a free one.</param>
    /// <param name="rivals">In their order; nobody when they are not known before the fight.</param>
    public void Show(IReadOnlyList<FishData?> team, IReadOnlyList<FishData> rivals)
    {
        Marks.Active = rivals.Count > 0;
        for (int i = 0; i < Places.Count; i++)
        {
            Places[i].Show(team.ElementAtOrDefault(i), rivals.ElementAtOrDefault(i));
        }

        Advice.SetRawText(rivals.Count == 0 ? LumentaLocalization.TryGet("TEAM_RIVALS_UNKNOWN")
            : team.Contains(null) ? ""
            : Advise([.. team.OfType<FishData>()], rivals));
    }

    /// <summary>Names the classes in their better order: sharks of one class may stand in for each other.</summary>
    private static string Advise(List<FishData> team, IReadOnlyList<FishData> rivals) => ClassMeetings.CanImprove(team, rivals)
        ? LumentaLocalization.TryGet("TEAM_ORDER_BETTER", ("ORDER", string.Join(" ", ClassMeetings.Arrange(team, rivals).Select(TeamMeetingMark.ClassOf))))
        : LumentaLocalization.TryGet("TEAM_ORDER_BEST");
}

/// <summary>Says which class comes, and whether the shark in this place beats it.</summary>
public sealed class TeamMeetingMark : Base
{
    public Panel Ground { get; set; } = null!;

    public Label Words { get; set; } = null!;

    /// <summary>The picture of a shark's class, as texts take it.</summary>
    public static string ClassOf(FishData shark) => $"[{SharkPictures.ClassIcon(shark.Breed.SharkClass)}]";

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
            Words.SetRawText(LumentaLocalization.TryGet(words, ("CLASS", ClassOf(rival))));
        }
    }
}
