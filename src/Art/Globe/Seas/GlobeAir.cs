/*
 * Draws a flat ring of light that always faces the camera. OnCreated builds it once, with a
 * picture that fades outwards; OnLateUpdate then turns and scales it to the globe's visible edge.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The shine around a globe's horizon. It stands in the globe's middle and does not turn with it.</summary>
public sealed class GlobeAir : Script
{
    private const int Sides = 64;
    private const int Shades = 32;

    /// <summary>Of the globe's radius.</summary>
    private const float Thickness = 0.2f;

    protected override void OnCreated()
    {
        Picture fading = new(Shades, 1);
        for (int x = 0; x < Shades; x++)
        {
            // Dividing by the last index makes the last pixel exactly 0, so the ring has no outer
            // edge. Halfway out about 9 percent is left.
            fading[x, 0] = Color32.FromVector(new Vector4(0.4f, 0.8f, 1, 0.6f) * MathF.Pow(1 - (x / (Shades - 1f)), 3.5f));
        }

        ShapePen pen = new();
        for (int ring = 0; ring < 2; ring++)
        {
            // The first point is repeated at the end to close the ring, as JoinRows joins Sides
            // steps of Sides + 1 points.
            for (int side = 0; side <= Sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / Sides);
                // The inner edge at 0.99 tucks under the globe's rim.
                pen.Point(new Vector3(sin, cos, 0) * (0.99f + (ring * Thickness)), -Vector3.UnitZ, Vector3.One);
                pen.Mesh.Uvs.Add(new Vector2(ring, 0.5f));
            }
        }

        pen.JoinRows(0, Sides, 1);
        Material light = new(Shaders.Picture);
        light.Values.SetTexture("picture", new PictureTexture(fading));
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial, renderer.SortingOrder) = (new Mesh(pen.Done()), light, -2));
    }

    protected override void OnLateUpdate()
    {
        if (Engine.Part<GlobeViewer>().Camera is { } camera)
        {
            // From nearby a ball looks larger than its middle slice.
            Vector3 sight = Transform.Position - camera.Transform.Position;
            Transform.Rotation = Angles.LookRotation(sight, Vector3.UnitY);
            // At twice the radius away this gives 1.15 radii. The camera must stay outside the
            // globe, as the root is 0 at its surface.
            Transform.LocalScale = new Vector3(GlobeShape.Radius / MathF.Sqrt(1 - (GlobeShape.Radius * GlobeShape.Radius / sight.LengthSquared())));
        }
    }
}
