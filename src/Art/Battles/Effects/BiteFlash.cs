/*
 * Draws a short burst of sparkles that plays once each time the script is enabled. OnEnabled
 * stores the start, and Collect works out the whole picture anew from the age since then, so no
 * sparkle is kept between frames. Viewer picks the camera whose right and up axes span the plane
 * in which the local functions place rays, ring and teeth. All strengths come from one value that
 * fades to zero.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The moment in which jaws meet: a white core, rays, a ring that grows, and two rows of teeth made of light.</summary>
public sealed class BiteFlash : SparkleRenderer
{
    private double begin;

    /// <summary>Radius of the ring at its end.</summary>
    public float Size { get; set; } = 1.6f;

    public float Seconds { get; set; } = 0.45f;

    public int Rays { get; set; } = 14;

    /// <summary>Teeth of a row; none for blows without a bite.</summary>
    public int Teeth { get; set; } = 5;

    public Color32 Core { get; set; } = new(0xff, 0xf0, 0xd0);

    public Color32 Ring { get; set; } = new(0x90, 0xe8, 0xff);

    /// <summary>
    /// Adds nothing before the start, from the end on, or while no camera sees the object.
    /// </summary>
    public override void Collect(List<Sparkle> into, float time)
    {
        float age = (float)((Engine.Time.Now - begin) / Seconds);
        if (age is < 0 or >= 1 || Viewer() is not { } camera)
        {
            return;
        }

        // Flat before the viewer, whatever the fight does.
        Vector3 right = camera.Transform.Right, up = camera.Transform.Up;
        // Pulled towards the camera by 0.6 of the size, so that the flash stands before what it
        // hits.
        Vector3 middle = Transform.Position - (camera.Transform.Forward * (Size * 0.6f));
        // Falls faster than the age rises: at half time about 0.38 is left.
        float left = MathF.Pow(1 - age, 1.4f);
        into.Add(new Sparkle(middle, Size * (0.9f + age), Tinted(Ring, 0.35f * left)));
        into.Add(new Sparkle(middle, Size * (0.75f - (0.4f * age)), Tinted(Core, left)));
        for (int i = 0; i < Rays; i++)
        {
            // Each ray stays within the first half of its own sector, so the rays look uneven but
            // cannot swap places.
            Vector3 way = Way((i + (0.5f * Uneven(i))) / Rays * MathF.Tau);
            float from = Size * (0.2f + (0.75f * age));
            float length = Size * (0.25f + (0.75f * Uneven(i + 50))) * (0.4f + age) * (1 - (0.6f * age));
            // A streak is placed by its middle, hence the half length; its inner end then lies at
            // from.
            into.Add(new Sparkle(middle + (way * (from + (length / 2))), Size * 0.09f * left, Tinted(i % 3 == 0 ? Ring : Core, left), (int)SparkleShape.Streak,
                Along: way * length));
        }

        // The power below 1 makes the ring burst out and slow down: at a tenth of the time it has
        // 28 percent of its radius.
        AddRing(into, middle, Size * MathF.Pow(age, 0.55f), Size * 0.13f * left, left);
        AddTeeth(into, middle, MathF.Min(1, age / 0.35f), left);

        Vector3 Way(float angle)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            return (right * cos) + (up * sin);
        }

        void AddRing(List<Sparkle> sparkles, Vector3 place, float radius, float width, float strength)
        {
            const int parts = 22;
            for (int i = 0; i < parts; i++)
            {
                // Each chord spans 1.7 steps, so neighbours overlap and the ring shows no gaps.
                Vector3 from = Way(i * MathF.Tau / parts), to = Way((i + 1.7f) * MathF.Tau / parts);
                sparkles.Add(new Sparkle(
                    place + ((from + to) * (radius / 2)), width, Tinted(Ring, 0.75f * strength), (int)SparkleShape.Streak, Along: (to - from) * radius));
            }
        }

        // The first half of the indices is the upper row, the second the lower. At shut 0 the
        // middle tips stand 0.2 sizes from the centre line; at 1 they have passed it by 0.3, so
        // the rows bite through each other.
        void AddTeeth(List<Sparkle> sparkles, Vector3 place, float shut, float strength)
        {
            for (int i = 0; i < Teeth * 2; i++)
            {
                float side = i < Teeth ? 1 : -1;
                // Runs from -1 to 1 across the row; a single tooth would divide zero by zero and
                // is put in the middle.
                float along = Teeth == 1 ? 0 : ((i % Teeth / (Teeth - 1f)) - 0.5f) * 2;
                float height = Size * (0.42f - (0.16f * along * along));
                Vector3 root = place + (right * (along * Size * 0.52f)) + (up * (side * Size * (0.62f - (0.5f * shut) - (0.12f * along * along))));
                Vector3 tip = root - (up * (side * height));
                for (int stroke = -2; stroke <= 2; stroke++)
                {
                    // Strokes that meet in the tip fill the tooth.
                    Vector3 foot = root + (right * (stroke * Size * 0.045f));
                    sparkles.Add(
                        new Sparkle((foot + tip) / 2, Size * 0.07f, Tinted(Core, 0.7f * strength), (int)SparkleShape.Streak, Along: (tip - foot) * 1.25f));
                }
            }
        }
    }

    protected override void OnEnabled()
    {
        SharedMaterial ??= new Material(Shaders.Sparkle);
        begin = Engine.Time.Now;
        base.OnEnabled();
    }

    /// <summary>The stage has one camera for its sharks, the scene of a skill another.</summary>
    private Camera? Viewer()
    {
        // The first camera that sees the object wins, should several do so.
        IReadOnlyList<Camera> cameras = Engine.Part<DrawingWorld>().Cameras;
        for (int i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].Sees(SceneObject))
            {
                return cameras[i];
            }
        }

        return null;
    }

    /// <summary>0 to 1, the same for each ray in every frame.</summary>
    private static float Uneven(int ray) => ray * 0.618034f % 1;

    /// <summary>
    /// Replaces the colour's own alpha; the clamp keeps the product within a byte.
    /// </summary>
    private static Color32 Tinted(Color32 color, float strength) => color with { A = (byte)(255 * Math.Clamp(strength, 0, 1)) };
}
