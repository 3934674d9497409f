using Vantor;

namespace ZOLT;

/// <summary>Below a team's cards: whom the first shark meets, whose class has the better of it, what would make the team better, and why.</summary>
public sealed class TeamMeetings : Base
{
    public TeamMeetingMark First { get; set; } = null!;

    /// <summary>Who should come, and where.</summary>
    public Label Change { get; set; } = null!;

    /// <summary>What that change is likely to bring; without one, how the rounds follow each other.</summary>
    public Label Reason { get; set; } = null!;

    /// <param name="team">By place; null in a free one.</param>
    /// <param name="rivals">In their order; nobody when they are not known before the fight.</param>
    /// <param name="choice">Who could fight for the player.</param>
    /// <param name="canSwap">The cards above change places when two are tapped.</param>
    public void Show(IReadOnlyList<FishData?> team, IReadOnlyList<FishData> rivals, IEnumerable<FishData> choice, bool canSwap = false)
    {
        First.Show(team.ElementAtOrDefault(0), rivals.ElementAtOrDefault(0));
        List<FishData> sharks = [.. team.OfType<FishData>()];
        IReadOnlyList<FishData>? advised = sharks.Count > 0 && sharks.Count == team.Count ? ClassMeetings.Improve(sharks, rivals, choice) : null;
        int place = advised?.Zip(sharks).TakeWhile(static pair => pair.First == pair.Second).Count() ?? 0;
        FishData? moved = advised?[place];
        string name = moved is null ? "" : SharkNames.Of(moved);
        Change.Text = moved is null || rivals.Count == 0 ? "" : LumentaLocalization.TryGet(
            !sharks.Contains(moved) ? "TEAM_SHOULD_JOIN" : place == 0 ? "TEAM_SHOULD_BEGIN" : "TEAM_SHOULD_FOLLOW",
            ("SHARK", name), ("OTHER", SharkNames.Of(sharks[place])));
        Reason.Text = (moved, rivals.Count) switch
        {
            (null, 0) => LumentaLocalization.TryGet("TEAM_RIVALS_UNKNOWN"),
            (null, _) => LumentaLocalization.TryGet("TEAM_WINNER_STAYS"),
            (_, 0) => LumentaLocalization.TryGet("TEAM_IS_STRONGER", ("SHARK", name)),
            _ => Compare(ClassMeetings.Foresee(sharks, rivals), ClassMeetings.Foresee(advised!, rivals)),
        };
        if (canSwap && rivals.Count > 0 && moved is not null && sharks.Contains(moved))
        {
            Reason.Text += " " + LumentaLocalization.TryGet("TEAM_SWAP_HOW");
        }
    }

    private static string Compare(FightOutlook now, FightOutlook then) => then.Won - then.Lost > now.Won - now.Lost
        ? LumentaLocalization.TryGet("TEAM_SCORES_BETTER", ("THEN", $"{then.Won}:{then.Lost}"), ("NOW", $"{now.Won}:{now.Lost}"))
        : LumentaLocalization.TryGet("TEAM_LASTS_LONGER");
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
