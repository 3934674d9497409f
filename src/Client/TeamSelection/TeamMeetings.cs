using Vantor;

namespace ZOLT;

/// <summary>Below a team's cards: whom the first shark meets, whose class has the better of it, and what would make the team better.</summary>
public sealed class TeamMeetings : Base
{
    /// <summary>Who waits outside the team is worth a word when one of its members has less than this share of its power.</summary>
    private const double MuchWeaker = .8;

    public TeamMeetingMark First { get; set; } = null!;

    public Label Advice { get; set; } = null!;

    /// <summary>All of it can be tapped, and leads to what the advice says.</summary>
    public ClickArea Area { get; set; } = null!;

    /// <summary>Who should begin, or join the team; null when nobody is missed.</summary>
    [NotAuthored]
    public FishData? Advised { get; private set; }

    /// <param name="team">By place; null in a free one.</param>
    /// <param name="rivals">In their order; nobody when they are not known before the fight.</param>
    /// <param name="choice">Whom the page offers for the team.</param>
    public void Show(IReadOnlyList<FishData?> team, IReadOnlyList<FishData> rivals, IEnumerable<FishData> choice)
    {
        First.Show(team.ElementAtOrDefault(0), rivals.ElementAtOrDefault(0));
        List<FishData> sharks = [.. team.OfType<FishData>()];
        bool isWhole = sharks.Count > 0 && sharks.Count == team.Count;
        FishData? beginner = isWhole && rivals.Count > 0 && ClassMeetings.BeginsBadly(sharks, rivals) ? ClassMeetings.Arrange(sharks, rivals)[0] : null;
        Advised = beginner ?? (isWhole ? FindStronger(sharks, choice) : null);
        string words = beginner is not null ? "TEAM_SHOULD_BEGIN"
            : Advised is not null ? "TEAM_STRONGER_WAITS"
            : rivals.Count == 0 ? "TEAM_RIVALS_UNKNOWN" : "TEAM_WINNER_STAYS";
        Advice.SetRawText(LumentaLocalization.TryGet(words, ("SHARK", Advised is null ? "" : SharkNames.Of(Advised))));
    }

    private static FishData? FindStronger(List<FishData> team, IEnumerable<FishData> choice) =>
        choice.Where(shark => !team.Contains(shark)).MaxBy(FishDataHelper.ComputeMatchmakingPower) is { } best
        && team.Min(FishDataHelper.ComputeMatchmakingPower) < MuchWeaker * FishDataHelper.ComputeMatchmakingPower(best) ? best : null;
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
