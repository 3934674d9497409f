/*
 * Builds a grid mesh once, when its object is created, and tints it anew late in each frame. The
 * cloud picture is painted on first use and shared between sheets, while each sheet has a material
 * of its own. Size, Softness and CloudSize go into the mesh, so changing them after creation has
 * no effect; Thickness is read again in each frame.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A sheet of cloudy water in the colour of the hour. It hangs down from its object, thin above and thick below.</summary>
public sealed class MurkSheet : Script
{
    private const int Columns = 16;
    private const int Rows = 8;
    private const int Pixels = 128;

    private static readonly Lazy<Picture> Clouds = new(PaintClouds);

    private readonly Material material = new(Shaders.Picture, "Murk");

    public Vector2 Size { get; set; } = new(100, 50);

    /// <summary>Share of its height over which it thickens.</summary>
    public float Softness { get; set; } = 0.4f;

    /// <summary>How much it hides where it is thickest.</summary>
    public float Thickness { get; set; } = 0.8f;

    /// <summary>World units after which the clouds repeat.</summary>
    public float CloudSize { get; set; } = 60;

    protected override void OnCreated()
    {
        material.Values.SetTexture("picture", new PictureTexture(Clouds.Value, TextureWrap.Repeat));
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(Shape(), "Murk"), material));
    }

    protected override void OnLateUpdate()
    {
        LightSetting light = Engine.Part<DrawingWorld>().Light;
        material.Values.SetVector("tint", new Vector4(Vector3.Lerp(light.WaterBottom, light.WaterMiddle, 0.6f), Thickness));
    }

    private static float Step(float from, float to, float value) => Easing.SineInOut.At(Blend.Part(from, to, value));

    /// <summary>Thick clouds are lighter than the water between them.</summary>
    private static Picture PaintClouds()
    {
        Picture picture = new(Pixels, Pixels);
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            Vector2 place = new Vector2(i % Pixels, i / Pixels) / Pixels;
            float cloud = Step(-0.4f, 0.4f, TilingNoise.Soft(place, 4, 1) + (0.5f * TilingNoise.Soft(place, 9, 2)) + (0.2f * TilingNoise.Soft(place, 20, 3)));
            float alpha = 0.55f + (0.45f * cloud);
            // The colour is already multiplied by alpha: cloud 0 gives 0.62 * 0.55 = 0.341 at
            // alpha 0.55, cloud 1 gives opaque white.
            picture.Pixels[i] = Color32.FromVector(new Vector4(new Vector3(0.62f + (0.38f * cloud)) * alpha, alpha));
        }

        return picture;
    }

    private MeshData Shape()
    {
        MeshData mesh = new();
        for (int row = 0; row <= Rows; row++)
        {
            for (int column = 0; column <= Columns; column++)
            {
                // Most rows lie where it thickens.
                Vector2 share = new((column / (float)Columns) - 0.5f, MathF.Pow(row / (float)Rows, 1.8f));
                // The second Step has its ends reversed, so it falls: full up to 0.35 from the
                // middle, nothing at the side edges, at 0.5.
                float alpha = Step(0, Softness, share.Y) * Step(0.5f, 0.35f, MathF.Abs(share.X));
                mesh.Positions.Add(new Vector3(share.X * Size.X, -share.Y * Size.Y, 0));
                mesh.Normals.Add(-Vector3.UnitZ);
                // By default the picture repeats 100 / 60 = 1.67 times across and 50 / 60 * 2.2 =
                // 1.83 times down; the 2.2 flattens the clouds.
                mesh.Uvs.Add(share * Size / CloudSize * new Vector2(1, 2.2f));
                mesh.Colors.Add(Color32.FromVector(new Vector4(1, 1, 1, alpha)));
                mesh.Finishes.Add(SurfaceFinish.Plain with { Sway = CloudSize / 50 });
                if (row > 0 && column > 0)
                {
                    int here = mesh.Positions.Count - 1;
                    // A row has Columns + 1 = 17 vertices. At row 1, column 1, here is 18 and
                    // above is 1: triangles 17, 0, 1 and 17, 1, 18.
                    int above = here - Columns - 1;
                    mesh.Indices.AddRange([here - 1, above - 1, above, here - 1, above, here]);
                }
            }
        }

        MeshOrder.TurnFrontsToNormals(mesh);
        return mesh;
    }
}
