/*
 * Draws rising hearts and lets a finger burst them. A heart's place, size and opacity follow from
 * its index and the clock alone; the one thing stored for it is when it was last burst. Painting
 * and touching both use HeartAt, so a press is tested against the path that is drawn. A hit hides
 * the heart for the rest of its rise, plays a sound and shows the next effect.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What a heart bursts into.</summary>
[Authored]
public sealed class SharkStageBreedTouchVFXConfig
{
    public Template VFXAsset { get; set; } = null!;

    /// <summary>Seconds.</summary>
    public float Lifetime { get; set; }
}

/// <summary>Hearts that rise while sharks are in love. Fingers burst them.</summary>
public sealed class SharkStageBreedVFXHandler : Widget, IPointerDown
{
    private const int Count = 11;

    private readonly double[] burstAt = new double[Count];

    public SharkStageBreedVFXHandler()
    {
        TakesTouches = true;
        // Negative infinity lies in no real rise, so no heart starts out burst. A zero would hide
        // those still in the rise they had at time 0.
        Array.Fill(burstAt, double.NegativeInfinity);
    }

    /// <summary>The hearts take them in turn.</summary>
    public List<SharkStageBreedTouchVFXConfig> TouchVFXConfigs { get; } = [];

    public int CurrentTouchConfigIndex { get; private set; }

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        Vector2 finger = Engine.Part<CanvasSystem>().ToWidget(Placement, e.Position);
        for (int i = 0; i < Count; i++)
        {
            (Vector2 place, float size, _) = HeartAt(i, Now);
            // The reach is 0.7 of the size, 37.8 for a heart of 54. Burst hearts are passed over,
            // and the first hit ends the search, so one press bursts one heart.
            if (Vector2.Distance(place, finger) < size * .7f && !IsBurst(i, Now))
            {
                burstAt[i] = Now;
                Burst(place - Bounds.Centre);
                AppFacade.Instance.RequireManager<AudioManager>(ManagerName.Audio).Play("ZOLTSFXFXTouchOs");
                return;
            }
        }
    }

    protected override void Paint(Painter painter)
    {
        for (int i = 0; i < Count; i++)
        {
            (Vector2 place, float size, float alpha) = HeartAt(i, painter.Now);
            if (!IsBurst(i, painter.Now))
            {
                painter.Icon("heart", place, size, new IconTweak(alpha, Turn: 9 * MathF.Sin((float)painter.Now + i)));
            }
        }
    }

    /// <summary>A burst heart comes again with its next rise.</summary>
    private static double RiseOf(int index, double now) => (now / (9 + (index % 4))) + (index * .37);

    private void Burst(Vector2 fromMiddle)
    {
        if (TouchVFXConfigs.Count > 0)
        {
            // Three configs are used in the order 0, 1, 2, 0. With an empty list the heart still
            // bursts, without an effect.
            SharkStageBreedTouchVFXConfig config = TouchVFXConfigs[CurrentTouchConfigIndex];
            CurrentTouchConfigIndex = (CurrentTouchConfigIndex + 1) % TouchVFXConfigs.Count;
            SceneObject effect = config.VFXAsset.Copy(SceneObject);
            // The horizontal place counts from the middle but Top from the upper edge, so the
            // centre is added back and half the effect's height taken off.
            Placement place = effect.GetScript<Placement>()!;
            (place.CentreX, place.Top) = (fromMiddle.X, Bounds.Centre.Y + fromMiddle.Y - (place.Height / 2));
            effect.Destroy(config.Lifetime);
        }
    }

    /// <summary>
    /// Compares whole rises. Heart 0 takes 9 seconds for one: burst at 10, it is in rise 1 and
    /// stays hidden until 18, when rise 2 begins.
    /// </summary>
    private bool IsBurst(int index, double now) => Math.Floor(RiseOf(index, now)) == Math.Floor(RiseOf(index, burstAt[index]));

    private (Vector2 Place, float Size, float Alpha) HeartAt(int index, double now)
    {
        // The fraction of the rise done. It carries the heart from 1.05 of the height, below the
        // lower edge, to -0.10, above the upper one. Opacity grows over the first eighth, peaks at
        // 0.85 and fades over the last fifth.
        float way = (float)(RiseOf(index, now) % 1);
        // Multiples of 0.618 spread the hearts across the width: index 2 gives 0.236, so 0.268 of
        // the width, with a sway of up to 30 to either side.
        float x = Bounds.Width * (.06f + (.88f * (index * .618f % 1))) + (30 * MathF.Sin((way * 9) + index));
        float size = 54 + (index % 3 * 21);
        return (new Vector2(x, Bounds.Height * (1.05f - (1.15f * way))), size, .85f * MathF.Min(1, MathF.Min(way * 8, (1 - way) * 5)));
    }
}
