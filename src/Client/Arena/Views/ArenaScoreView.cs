using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's tier and the way to the next one. After a battle the water runs to the new score.</summary>
public sealed class ArenaScoreView : View
{
    private bool animPlayed;
    private Routine? filling;

    public WaterBar scoreBar { get; set; } = null!;

    public ArenaTierView tierView { get; set; } = null!;

    public Label score { get; set; } = null!;

    public Animator anim { get; set; } = null!;

    /// <summary>Seconds of the way to a new score.</summary>
    public float fillDuration { get; set; } = 0.8f;

    /// <summary>Lets the next views run from the beginning of the tier and from empty chests, for whoever works on their looks.</summary>
    public void CreateHackSnapShotForTest()
    {
        ArenaManager.CreateSnapshot();
        ProgressSnapshot before = ArenaManager.PreBattleSnapshot!;
        before.Score = DataManager.Arena!.GetRoomConfig().score;
        before.ChestState = before.DeluxeChestState = ArenaProxy.ChestState.Collecting;
        before.ChestClaim = before.DeluxeChestClaim = 0;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
    }

    /// <summary>Water that another page has covered on its way doesn't run on: it has arrived.</summary>
    protected override void OnEnabled()
    {
        if (filling is not null)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        score.Color = null;
        ArenaProxy arena = DataManager.Arena!;
        int tier = arena.Tier;
        int from = arena.CurrentScore;
        int to = arena.CurrentScore;
        if (!animPlayed && ArenaManager.PreBattleSnapshot is { IsScoreExpired: false } before)
        {
            before.IsScoreExpired = true;
            (tier, from) = (before.Tier, before.Score);
        }

        tierView.Refresh(tier);
        if (DataManager.ConfigArena.Get(tier + 1) is not { } next)
        {
            scoreBar.Show(1);
            (scoreBar.Text, score.Text) = ("", Amounts.Write(to));
            return;
        }

        int start = DataManager.ConfigArena.Get(tier)!.score;
        Show(from, start, next.score);
        scoreBar.Text = from == to ? $"{Amounts.Write(to - start)}/{Amounts.Write(next.score - start)}" : "";
        if (from != to)
        {
            filling = StartRoutine(AddScoreAnim(from, to, start, next.score));
        }
    }

    private void Show(float value, int start, int end)
    {
        scoreBar.Show(Math.Clamp((value - start) / Math.Max(1, end - start), 0, 1));
        score.Text = Amounts.Write((long)value);
    }

    private IEnumerator<Wait?> AddScoreAnim(int from, int to, int start, int end)
    {
        anim.SetTrigger(from < to ? "TrophyInc" : "TrophyDec");
        score.Color = from < to ? HouseColors.Gain : HouseColors.Missing;
        yield return Wait.Over(fillDuration, Easing.Linear, share => Show(float.Lerp(from, to, share), start, end));
        animPlayed = true;
        Refresh();
    }
}
