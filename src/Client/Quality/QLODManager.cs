using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Tells the objects of a scene when the camera sees them and how far away they are.</summary>
public sealed class QLODManager : Script
{
    private const int CapacityBoundingSphere = 1000;

    private readonly List<QLODBaseHandler?> handlers = [];
    private VisibilityWatch watch = null!;

    public Camera refcam { get; set; } = null!;

    /// <summary>Distances at which the further bands begin, for each kind of machine.</summary>
    public List<float> lowLevelBoundingDistance { get; } = [];

    public List<float> middleLevelBoundingDistance { get; } = [];

    public List<float> highLevelBoundingDistance { get; } = [];

    /// <summary>One past the highest number in use so far.</summary>
    public int SphereCount => handlers.Count;

    /// <summary>From now on another camera counts.</summary>
    public void SetRefCamera(Camera camera) => watch.Camera = refcam = camera;

    /// <summary>Takes an object in.</summary>
    /// <returns>Its number, or −1 when there are too many.</returns>
    internal int Add(QLODBaseHandler handler)
    {
        int place = handlers.IndexOf(null);
        if (place < 0)
        {
            if (handlers.Count >= CapacityBoundingSphere)
            {
                return -1;
            }

            place = handlers.Count;
            handlers.Add(null);
            watch.Count = handlers.Count;
        }

        handlers[place] = handler;
        Move(place, handler);
        return place;
    }

    internal void Remove(int place)
    {
        handlers[place] = null;
        watch.Set(place, Vector3.Zero, 0);
    }

    protected override void OnCreated()
    {
        watch = new VisibilityWatch(Engine) { Camera = refcam };
        watch.Bands = QualityManager.Instance.QualityLevel switch
        {
            DeviceLevel.Low => [.. lowLevelBoundingDistance],
            DeviceLevel.Mid => [.. middleLevelBoundingDistance],
            _ => [.. highLevelBoundingDistance],
        };
        watch.Changed += change => handlers[change.Index]?.OnStateChange(change);
    }

    protected override void OnLateUpdate()
    {
        for (int i = 0; i < handlers.Count; i++)
        {
            if (handlers[i] is { bneedupdate: true } handler)
            {
                Move(i, handler);
            }
        }
    }

    protected override void OnDestroyed() => watch.Dispose();

    private void Move(int place, QLODBaseHandler handler) => watch.Set(place, handler.Transform.Position, handler.boundingradius);
}
