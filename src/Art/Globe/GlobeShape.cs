using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The measure of globes, and how things stand on them: their z axis leads away from the globe, their y axis to the south.</summary>
public static class GlobeShape
{
    /// <summary>From the middle to the water.</summary>
    public const float Radius = 10;

    /// <summary>From the middle of a globe to a longitude and latitude in degrees; 0, 0 faces the viewer.</summary>
    public static Vector3 WayTo(float longitude, float latitude)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(longitude));
        (float up, float aside) = MathF.SinCos(float.DegreesToRadians(latitude));
        return new Vector3(sin * aside, up, -cos * aside);
    }

    /// <summary>How something stands at the end of a way from the middle.</summary>
    public static Quaternion Standing(Vector3 way) => Angles.LookRotation(way, -Vector3.UnitY);

    /// <summary>A place of a flat chart, with its height as z, as it lies on the globe around the chart's middle.</summary>
    public static Vector3 Bent(Vector3 place) => Vector3.Transform(new Vector3(0, 0, Radius + place.Z), LeanAt(place)) - new Vector3(0, 0, Radius);

    /// <summary>A model that was drawn on flat ground with y upwards, as it stands on the globe.</summary>
    internal static MeshData Bent(MeshData drawn)
    {
        MeshData mesh = Laid(drawn);
        for (int i = 0; i < mesh.Positions.Count; i++)
        {
            mesh.Normals[i] = Vector3.Transform(mesh.Normals[i], LeanAt(mesh.Positions[i]));
            mesh.Positions[i] = Bent(mesh.Positions[i]);
        }

        return mesh;
    }

    /// <summary>The same model with the axes of a globe, but still flat.</summary>
    internal static MeshData Laid(MeshData drawn)
    {
        MeshData mesh = new();
        mesh.Append(drawn, new Matrix4x4(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, 0, 1));
        return mesh;
    }

    private static Quaternion LeanAt(Vector3 place)
    {
        Vector3 axis = new(-place.Y, place.X, 0);
        float way = axis.Length();
        return way < 1e-5f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(axis / way, way / Radius);
    }
}
