/*
 * Paints two decorations straight from the clock, without keeping an object for each piece.
 * ConfettiFall derives a paper's place, speed, turn and colour from its index and the time, so it
 * stores nothing between frames. IconBurst keeps only its starting moment and computes its age
 * from it; unless it repeats, it destroys its scene object once its time is up.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.UI.Party;

/// <summary>Coloured paper that tumbles down the page for ever.</summary>
public sealed class ConfettiFall : Widget
{
    private static readonly Skin[] Papers = [
        .. ((uint[])[0xFFD84A, 0xFF6F9C, 0x5BE8E2, 0xB48CFF, 0xA6EE58, 0xFF9A52]).Select(static color => Skin.Flat(Rgba.Hex(color), 3))];

    public int Count { get; set; } = 60;

    public float Size { get; set; } = 20;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        for (int i = 0; i < Count; i++)
        {
            // The remainder is taken before the cast to float, which would lose fine steps on a
            // large clock value. Adding the index sets the papers apart in time.
            float time = (float)(painter.Now % 3600) + i;
            float near = 0.55f + (0.6f * SteadyChance.At(i, 1));
            // The remainder by 1 sends a paper back to the top: a start of 0.2 plus a way of 0.9
            // gives 0.1.
            float fallen = (SteadyChance.At(i, 2) + (time * near * 190 / area.Height)) % 1;
            Vector2 place = new(area.Width * SteadyChance.At(i, 3) + (Size * 1.6f * MathF.Sin(time * 1.7f)), area.Height * fallen);
            float tumble = 0.15f + (0.85f * MathF.Abs(MathF.Sin(time * (2.5f + (3 * SteadyChance.At(i, 4))))));
            using (painter.With(painter.Pose.Turn(place, time * (SteadyChance.At(i, 5) - 0.5f) * 400, near)))
            {
                // The strength falls to zero within the first and last fourteenth of the way, so
                // the jump from bottom to top is not seen.
                painter.Panel(Area.Around(place, Size * 1.5f, Size * tumble), Papers[i % Papers.Length], MathF.Min(1, MathF.Min(fallen, 1 - fallen) * 14));
            }
        }
    }
}

/// <summary>A flash, out of which icons fly to all sides, in real time.</summary>
public sealed class IconBurst : Widget
{
    private double begunAt;

    public string Icon { get; set; } = "spark";

    public Rgba Color { get; set; } = Rgba.White;

    public int Count { get; set; } = 12;

    public float Size { get; set; } = 96;

    public float Reach { get; set; } = 480;

    public float Seconds { get; set; } = 1.2f;

    /// <summary>It plays again and again. Otherwise it goes when it has played.</summary>
    public bool Repeats { get; set; }

    protected override void OnStart() => begunAt = Now;

    protected override void OnUpdate()
    {
        if (!Repeats && Now > begunAt + Seconds)
        {
            SceneObject.Destroy();
        }
    }

    protected override void Paint(Painter painter)
    {
        float played = Math.Max(0, (float)(painter.Now - begunAt) / Seconds);
        // At 1.8 seconds with a length of 1.2, played is 1.5: a repeating burst is at 0.5 of its
        // second round, a single one stays at 1.
        float age = Repeats ? played % 1 : Math.Min(1, played);
        float way = Reach * Easing.CubicOut.At(age);
        painter.Glow(Bounds.Centre, (Reach * 0.7f) + way, Color.Fade((1 - age) * (1 - age)), adds: true);
        for (int i = 0; i < Count; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * MathF.Tau / Count) + (age * 0.6f));
            // Odd icons go only 0.72 of the way and are drawn smaller, which makes two rings.
            Vector2 place = Bounds.Centre + (new Vector2(cos, sin) * way * (i % 2 == 0 ? 1 : 0.72f));
            painter.Icon(Icon, place, Size, new IconTweak(MathF.Min(1, (1 - age) * 3), Zoom: i % 2 == 0 ? 1 : 0.7f));
        }
    }
}
