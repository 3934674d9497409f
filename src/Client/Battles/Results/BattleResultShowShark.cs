using Vantor;

namespace ZOLT;

/// <summary>A fighter of the last battle in its pose as a winner or a loser. It sits beside a <see cref="PageShark"/>; bosses pose in the same way.</summary>
public sealed class BattleResultShowShark : Base
{
    public Battle.BattleGroup Group { get; set; }

    /// <summary>Its place in the picture: those who have survived come first. Nothing shows when the team is smaller.</summary>
    public int Rank { get; set; }

    public string AniTrigger { get; set; } = "Att_Success";

    protected override void OnStart()
    {
        if (BattleManager.Service?.Data.GetSharks(Group).OrderBy(static shark => shark.IsDead).ElementAtOrDefault(Rank)?.StaticData is { } unit)
        {
            PageShark holder = SceneObject.GetScript<PageShark>()!;
            (holder.Mood, holder.Skin) = (AniTrigger, unit.Skin > 0 ? SharkSkinID.Master.Visual : "");
            holder.Show(unit.VisualId);
        }
    }
}

/// <summary>Lets the poses follow the shape of the window: on a narrow one they are smaller and stand higher.</summary>
public sealed class BattleReusltSharkHolderScaleHelper : Base
{
    private const float UsualAspect = 9 / 16f;
    private const float MostLift = 20;

    protected override void OnStart()
    {
        // Pages keep their size in windows that are wider than usual, so the poses must not grow there.
        float aspect = MathF.Min(UsualAspect, Engine.Platform.Window.Width / (float)Engine.Platform.Window.Height);
        Transform.LocalScale = new(aspect / UsualAspect);
        SceneObject.GetScript<Placement>()!.CentreY = -MathF.Min((UsualAspect - aspect) * 16 * MostLift, MostLift);
    }
}
