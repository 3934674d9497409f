using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Another surface for a shark of any species, such as ice or embers. The skin's own pattern shows through.</summary>
public sealed class SharkCoat : DataAsset
{
    public Color32 Color { get; set; } = Color32.White;

    /// <summary>How much of the skin's own colours it covers, 0 to 1.</summary>
    public float Cover { get; set; } = 0.7f;

    /// <summary>Light along the outline.</summary>
    public Color32 Shine { get; set; }

    public float ShineIntensity { get; set; } = 1;

    /// <summary>A material that bears the coat's name.</summary>
    public Material Over(Material skin)
    {
        Material coat = new(skin.Shader, Name);
        coat.Values.CopyFrom(skin.Values);
        new SharkMaterialFalloffConfig(Shine.ToVector4(), ShineIntensity, 2, Color.ToVector4(), Cover).WriteTo(coat);
        return coat;
    }
}

/// <summary>Another shape for a shark of any species: its own under lumps, as of ice.</summary>
public sealed class SharkCrust : DataAsset
{
    /// <summary>Height of the lumps, as a share of the body's length.</summary>
    public float Thickness { get; set; } = 0.02f;

    /// <summary>So many of them lie along the body.</summary>
    public float Lumps { get; set; } = 12;

    /// <summary>A mesh that bears the crust's name and follows the same joints.</summary>
    public Mesh Over(Mesh body)
    {
        MeshData crust = new();
        crust.Append(body.Data, Matrix4x4.Identity);
        float length = body.Bounds.Size.Z;
        for (int i = 0; i < crust.Positions.Count; i++)
        {
            (float toBorder, float cell) = SolidNoise.Boulders(crust.Positions[i] * (Lumps / length));
            crust.Positions[i] += crust.Normals[i] * (Thickness * length * MathF.Min(1, toBorder * 2));

            // Each lump takes the light like a facet of its own.
            Vector3 facet = new(MathF.Sin(cell * 40), MathF.Sin(cell * 67), MathF.Sin(cell * 91));
            crust.Normals[i] = Vector3.Normalize(crust.Normals[i] + (facet * 0.45f));
        }

        return new Mesh(crust, Name);
    }
}
