using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Clouds over a part of a globe that nobody has seen yet. They drift, and part when told. Stands as <see cref="GlobeShape"/> says.</summary>
public sealed class CloudBank : SparkleRenderer
{
    private const float PartingSeconds = 1.6f;

    private static readonly Lazy<PictureTexture> Painted = new(static () => new PictureTexture(CloudPainter.Paint()));
    private static readonly Vector3 Dusk = Tone.Hex("bcc8f4");

    /// <summary>Where on the chart, how high above the water, and how tall.</summary>
    private static readonly Vector4[] Heaps =
    [
        new(-1.1f, -2.7f, 0.5f, 1.9f), new(1.3f, -2.4f, 0.5f, 2.1f), new(-2.3f, -1.1f, 0.6f, 2), new(2.4f, -0.7f, 0.6f, 1.9f), new(0, -0.8f, 1, 2.9f),
        new(-1.7f, 0.9f, 0.7f, 2.3f), new(1.5f, 1.2f, 0.7f, 2.4f), new(-0.3f, 2.5f, 0.6f, 2.1f), new(2.3f, 2.9f, 0.4f, 1.1f),
    ];

    private static readonly Comparer<Sparkle> HighestFirst = Comparer<Sparkle>.Create(static (a, b) => b.Position.Y.CompareTo(a.Position.Y));

    private float parted;

    /// <summary>Makes banks differ from each other.</summary>
    public int Seed { get; set; }

    public bool IsParting { get; private set; }

    /// <summary>The clouds drift apart and are gone a moment later.</summary>
    public void Part() => IsParting = true;

    /// <summary>The clouds are there at once, or gone at once.</summary>
    public void Set(bool isClosed) => (parted, IsParting, SceneObject.Active) = (0, false, isClosed);

    public override void Collect(List<Sparkle> into, float time)
    {
        if (SharedMaterial!.Values.GetTexture("picture") is null || Engine.Part<GlobeViewer>().Camera is not { } camera)
        {
            return;
        }

        Vector3 middle = Transform.PointToWorld(new Vector3(0, 0, -GlobeShape.Radius));
        float apart = Easing.CubicIn.At(parted);
        int first = into.Count;
        for (int i = 0; i < Heaps.Length; i++)
        {
            Vector4 heap = Heaps[i];
            float own = (Seed * 2.1f) + (i * 1.7f);
            float x = (heap.X * (Seed % 2 == 0 ? 1 : -1)) + (0.3f * MathF.Sin((time * 0.25f) + own));
            Vector3 place = Transform.PointToWorld(GlobeShape.Bent(new Vector3(x + (MathF.CopySign(3, x) * apart), heap.Y + (0.2f * MathF.Sin(own)), heap.Z)));
            Add(into, camera, place, Vector3.Normalize(place - middle), heap.W, (Seed + i) % CloudPainter.Kinds, 1 - apart);
        }

        // Lower ones lie in front, however the globe is turned.
        into.Sort(first, into.Count - first, HighestFirst);
    }

    protected override void OnCreated()
    {
        Material clouds = new(Shaders.Sparkle);
        clouds.Switch("COVERS", on: true);
        clouds.Values.SetVector("cells", new Vector4(1, CloudPainter.Kinds, 0, 0));
        (SharedMaterial, Reach) = (clouds, 6);
        Engine.Work.Run(this, static () => Painted.Value, picture => clouds.Values.SetTexture("picture", picture));
    }

    protected override void OnUpdate()
    {
        if (IsParting && (parted += Engine.Time.FrameTime / PartingSeconds) >= 1)
        {
            Set(isClosed: false);
        }
    }

    private static void Add(List<Sparkle> into, Camera camera, Vector3 place, Vector3 outward, float height, int kind, float strength)
    {
        Vector3 toEye = camera.Transform.Position - place;
        float facing = Vector3.Dot(outward, Vector3.Normalize(toEye));
        if (facing < -0.3f)
        {
            return;
        }

        // A flat picture would cut into the ball: it comes nearer and shrinks to look the same. Behind the horizon the ball may hide it.
        float nearer = 2.5f * Blend.Step(-0.05f, 0.2f, facing) / toEye.Length();
        height *= (1 - nearer) * float.Lerp(0.55f, 1, Blend.Step(-0.2f, 0.6f, facing));
        float lean = -0.7f * Vector3.Dot(outward, camera.Transform.Right) * Vector3.Dot(outward, camera.Transform.Up);
        Vector3 along = Vector3.Normalize(camera.Transform.Right + (camera.Transform.Up * lean));
        Vector3 light = Tone.Mix(Dusk, Vector3.One, Blend.Step(-0.9f, 0.1f, outward.Y - (0.5f * outward.X)));
        into.Add(new Sparkle(
            place + (toEye * nearer), height, Color32.FromVector(new Vector4(light, strength)), kind, Along: along * height * CloudPainter.Stretch));
    }
}
