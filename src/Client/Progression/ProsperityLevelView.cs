using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A level on the ladder, with what it brings.</summary>
public sealed class ProsperityLevelView : Cell
{
    private const float RewardScale = 0.62f;
    private const float RowWidth = 1150;
    private const float RoomFor = 4;

    public ProsperityMark Mark { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public SceneObject Rewards { get; set; } = null!;

    public Template RewardPrefab { get; set; } = null!;

    /// <summary>Said of levels that bring nothing but fame.</summary>
    public SceneObject Nothing { get; set; } = null!;

    /// <param name="level">The level.</param>
    /// <param name="below">How much of the line below the level is behind the player.</param>
    /// <param name="above">The same for the line above.</param>
    public void Init(ProsperityListItemDataUnlock level, float below, float above)
    {
        Mark.Level = ((LevelProsperity)level.prosperity).GetLevel();
        (Mark.Below, Mark.Above, Mark.IsReached) = (below, above, level.state != ProsperityListItemData.State.Lock);
        Ground.Skin = level.state == ProsperityListItemData.State.Lock ? Skin.Card : Skin.Owned;
        foreach (SceneObject old in Rewards.Children.ToArray())
        {
            old.Destroy();
        }

        RewardListGenerator.Fill(Rewards, RewardPrefab, level);
        int count = RewardListGenerator.RewardsOf(level).Count();
        Nothing.Active = count == 0;

        // More rewards than the card has room for shrink together.
        float crowding = MathF.Max(1, count / RoomFor);
        Rewards.Transform.LocalScale = new Vector3(RewardScale / crowding);
        Rewards.GetScript<Placement>()!.Width = RowWidth * crowding;
    }
}

/// <summary>A level's number on the line that the player climbs.</summary>
public sealed class ProsperityMark : Widget
{
    private const float LineWidth = 27;

    public int Level { get; set; }

    public float Below { get; set; }

    public float Above { get; set; }

    public bool IsReached { get; set; }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        Area line = new(area.Centre.X - (LineWidth / 2), 0, LineWidth, area.Height);
        painter.Panel(line, Skin.SandWell with { Radius = 0, OutlineWidth = 0 });
        float half = area.Height / 2;
        Fill(half + (half * (1 - Below)), half * Below);
        Fill(half * (1 - Above), half * Above);
        painter.Disc(area.Centre, 54, (IsReached ? Skin.Sun : Skin.Pearl) with { LipHeight = 8 });
        painter.Text(Amounts.Write(Level), area.Centre - new Vector2(0, 4), IsReached ? TextLook.Scene(48) : TextLook.Page(48), .5f);

        void Fill(float top, float height)
        {
            if (height > 0)
            {
                painter.Panel(new(line.Left + 3, top, LineWidth - 6, height), Skin.Flat(Rgba.Hex(0x2FB9D6)));
            }
        }
    }
}
