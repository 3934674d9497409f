using System.Numerics;

namespace Vantor;

/// <summary>One thing to draw.</summary>
/// <param name="Distance">Along the camera's forward axis to the middle of the thing.</param>
public readonly record struct DrawItem(Renderer Renderer, Material Material, float Distance);

/// <summary>
/// What one camera draws, in order: solid things from near to far, the water, then what shines through, by sorting layer,
/// order and queue and at last from far to near.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawItem> items = [];

    public IReadOnlyList<DrawItem> Items => items;

    /// <summary>Gathers what the camera sees. The list is used again for every picture.</summary>
    public void Fill(Camera camera, IReadOnlyList<Renderer> renderers)
    {
        items.Clear();
        Frustum frustum = camera.Frustum;
        Vector3 eye = camera.Transform.Position;
        Vector3 forward = camera.Transform.Forward;
        for (int i = renderers.Count - 1; i >= 0; i--)
        {
            Renderer renderer = renderers[i];
            if (renderer.SharedMaterial is not { } material || renderer.IsInPage != camera.IsForPages || !camera.Sees(renderer.SceneObject))
            {
                continue;
            }

            try
            {
                Bounds bounds = renderer.WorldBounds;
                if (frustum.Touches(bounds))
                {
                    items.Add(new DrawItem(renderer, material, Vector3.Dot(bounds.Center - eye, forward)));
                }
            }
            catch (Exception failure)
            {
                renderer.LeaveOut(failure);
            }
        }

        items.Sort(Compare);
    }

    private static int Compare(DrawItem a, DrawItem b)
    {
        bool aShinesThrough = a.Material.Queue >= DrawingQueue.Transparent;
        bool bShinesThrough = b.Material.Queue >= DrawingQueue.Transparent;
        int order = aShinesThrough.CompareTo(bShinesThrough);
        if (order == 0)
        {
            order = aShinesThrough ? CompareTransparent(a, b) : CompareSolid(a, b);
        }

        return order != 0 ? order : a.Renderer.Sequence.CompareTo(b.Renderer.Sequence);
    }

    private static int CompareSolid(in DrawItem a, in DrawItem b)
    {
        int order = a.Material.Queue.CompareTo(b.Material.Queue);
        return order != 0 ? order : a.Distance.CompareTo(b.Distance);
    }

    private static int CompareTransparent(in DrawItem a, in DrawItem b)
    {
        int order = a.Renderer.SortingLayer.CompareTo(b.Renderer.SortingLayer);
        order = order != 0 ? order : a.Renderer.SortingOrder.CompareTo(b.Renderer.SortingOrder);
        order = order != 0 ? order : a.Material.Queue.CompareTo(b.Material.Queue);
        return order != 0 ? order : b.Distance.CompareTo(a.Distance);
    }
}
