using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A stop on the journey of an endless battle. The one that comes next is large, and a dotted way winds from each to the next.</summary>
public sealed class MapEventWinPointEndlessMode : MapEventWinPoint
{
    public Animator anim { get; set; } = null!;

    /// <summary>The way to the next stop.</summary>
    public SceneObject oConnectionView { get; set; } = null!;

    /// <summary>Gilds a way that has been swum.</summary>
    public SceneObject oConnectionCover { get; set; } = null!;

    public IconView iEventIcon { get; set; } = null!;

    protected override void RefreshCustomView(MapEventBattlePointParam item)
    {
        tPointId.SetRawText($"{item.index}/{item.totolPointCount}");
        oConnectionCover.Active = item.index < item.activeIndex;
        oConnectionView.Active = item.index < item.totolPointCount;
        oConnectionView.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, item.index % 2 == 1 ? 0 : MathF.PI);
        iEventIcon.Icon = $"story-{item.e.StoryConfig.story_icon}";
        anim.SetTrigger((item.index - item.activeIndex, item.hasReward, item.hasPoint) switch
        {
            ( < 0, _, _) => "SmallRewardFiniish",
            ( > 0, _, _) => "Small",
            (_, false, _) => "BigNoReward",
            (_, _, true) => "BigRewardFinish",
            _ => "BigReward",
        });
    }
}

/// <summary>Dots in an arch from the middle of the left edge to the middle of the right one.</summary>
public sealed class DottedArch : Widget
{
    private const int Dots = 7;

    public Rgba Color { get; set; }

    protected override void Paint(Painter painter)
    {
        for (int i = 1; i <= Dots; i++)
        {
            float share = i / (Dots + 1f);
            Vector2 place = new(Bounds.Left + (Bounds.Width * share), Bounds.Centre.Y - (MathF.Sin(share * MathF.PI) * Bounds.Height / 2));
            painter.Disc(place, 8, Skin.Flat(Color));
        }
    }
}
