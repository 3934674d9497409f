using System.Numerics;

namespace Vantor;

/// <summary>Watches numbered spheres through a camera and tells when one comes into view, leaves it, or changes its distance band.</summary>
public sealed class VisibilityWatch : IDisposable
{
    private readonly GameEngine engine;
    private readonly List<Sphere> spheres = [];

    public VisibilityWatch(GameEngine engine)
    {
        this.engine = engine;
        engine.Part<VisibilitySystem>().Watches.Add(this);
    }

    /// <summary>Hears each change once.</summary>
    public event Action<VisibilityChange>? Changed;

    /// <summary>Without a camera nothing changes.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Distances from the camera at which the second, third … band begins.</summary>
    public float[] Bands { get; set; } = [];

    /// <summary>Only spheres with lower numbers are watched.</summary>
    public int Count
    {
        get => spheres.Count;
        set
        {
            while (spheres.Count < value)
            {
                spheres.Add(default);
            }

            spheres.RemoveRange(value, spheres.Count - value);
        }
    }

    /// <summary>Moves a sphere. New ones begin out of view.</summary>
    public void Set(int index, Vector3 centre, float radius) =>
        spheres[index] = spheres[index] with { Centre = centre, Radius = radius };

    public void Dispose() => engine.Part<VisibilitySystem>().Watches.Remove(this);

    internal void Update()
    {
        if (!Camera.Alive())
        {
            return;
        }

        Frustum frustum = Camera.Frustum;
        Vector3 eye = Camera.Transform.Position;
        for (int i = 0; i < spheres.Count; i++)
        {
            Sphere sphere = spheres[i];
            bool visible = sphere.Radius > 0 && frustum.Touches(new Bounds(sphere.Centre, sphere.Centre).Grown(sphere.Radius));
            int band = BandOf(Vector3.Distance(eye, sphere.Centre));
            if (visible == sphere.IsVisible && band == sphere.Band)
            {
                continue;
            }

            spheres[i] = sphere with { IsVisible = visible, Band = band };
            Tell(new VisibilityChange(i, visible && !sphere.IsVisible, !visible && sphere.IsVisible, band, sphere.Band));
        }
    }

    private void Tell(VisibilityChange change) => engine.Guard.Run(this, watch => watch.Changed?.Invoke(change));

    private int BandOf(float distance)
    {
        int band = 0;
        while (band < Bands.Length && distance >= Bands[band])
        {
            band++;
        }

        return band;
    }

    private readonly record struct Sphere(Vector3 Centre, float Radius, bool IsVisible, int Band);
}
