using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets the levels that were drawn fly from the strip to their skill's card, one icon for each.</summary>
public sealed class TrainingFlySkillView : Script
{
    /// <summary>An icon.</summary>
    public Template skillPrefab { get; set; } = null!;

    /// <summary>The icons start from its middle.</summary>
    public Placement startAnchor { get; set; } = null!;

    /// <summary>Seconds of one flight.</summary>
    public float duration { get; set; } = 1;

    /// <summary>Seconds between two icons.</summary>
    public float step { get; set; } = 0.5f;

    /// <param name="target">The card.</param>
    /// <param name="count">Levels.</param>
    /// <param name="landed">Called when the last icon has arrived.</param>
    public void Play(TrainingSkillIconView target, int count, Action landed)
    {
        for (int i = 0; i < count; i++)
        {
            StartRoutine(Fly(target, i + 1, i + 1 == count ? landed : null));
        }
    }

    private IEnumerator<Wait?> Fly(TrainingSkillIconView target, int level, Action? landed)
    {
        yield return Wait.Seconds(step * (level - 1));
        IconView icon = skillPrefab.Copy(startAnchor.SceneObject).GetScript<IconView>()!;
        icon.Icon = target.Data.Icon;
        Vector2 way = Engine.Part<CanvasSystem>().ToWidget(startAnchor, target.IconPlace) - (startAnchor.Size / 2);
        yield return Wait.Over(duration, Easing.CubicInOut, share =>
        {
            (icon.Placement.CentreX, icon.Placement.CentreY) = (way.X * share, way.Y * share);
            icon.Transform.LocalScale = new Vector3(1 - (0.4f * share) + (0.4f * MathF.Sin(MathF.PI * share)));
        });

        icon.SceneObject.Destroy();
        target.ShowGain(level);
        landed?.Invoke();
    }
}
