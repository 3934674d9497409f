using Vantor;

namespace ZOLT;

/// <summary>One side of a duel on its result page.</summary>
public abstract class BattleResultTitleView : View
{
    public Label nameText { get; set; } = null!;

    /// <summary>The rounds that the side has won.</summary>
    public Label roundsText { get; set; } = null!;

    public AvatarFrameView frameView { get; set; } = null!;

    /// <summary>What only duels of the arena have.</summary>
    public List<SceneObject> ArenaGroup { get; } = [];

    protected void Init(BattleResultData data, string name, int rounds)
    {
        nameText.SetPlayerText(name);
        roundsText.Text = rounds.ToString();
        ArenaGroup.ForEach(part => part.Active = data.battleType == BattleEndCommand.eResultType.ARENA);
    }
}

/// <summary>The player's side, with the trophies that the duel has brought or cost.</summary>
public sealed class BattleResultPlayerGroupView : BattleResultTitleView
{
    public Label scoreText { get; set; } = null!;

    /// <summary>Around the score.</summary>
    public SceneObject Trophies { get; set; } = null!;

    /// <param name="isForTrophies">Adventures are fought in the arena too, but never for trophies.</param>
    public void Init(BattleResultData data, string name, long addScore, bool isForTrophies)
    {
        Init(data, name, rounds: data.playerScore);
        Trophies.Active = isForTrophies;
        frameView.SetOwn();
        scoreText.Text = (addScore > 0 ? "+" : addScore < 0 ? "-" : "") + Amounts.Write(Math.Abs(addScore));
        scoreText.Color = addScore > 0 ? Rgba.Hex(0xB8F56A) : addScore < 0 ? Rgba.Hex(0xFFB08A) : Rgba.White;
    }
}
