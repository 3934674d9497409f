/*
 * Builds a flat grid of Size around the object's origin and hangs a picture on it whose alpha
 * falls to zero at the edges. Show reads Size and Tint when it is called, so both must be set
 * before.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A picture that hangs far behind the stage and melts into the water at its edges.</summary>
public sealed class PartyBackdrop : Script
{
    private const int Steps = 12;

    public Vector2 Size { get; set; } = new(100, 200);

    /// <summary>Multiplies the picture; its alpha lets the water through.</summary>
    public Color32 Tint { get; set; } = Color32.White;

    public void Show(Texture picture)
    {
        MeshData sheet = new();
        for (int i = 0; i < (Steps + 1) * (Steps + 1); i++)
        {
            Vector2 share = new Vector2(i % (Steps + 1), i / (Steps + 1)) / Steps;
            Vector2 fromMiddle = Vector2.Abs(share - new Vector2(0.5f));
            sheet.Positions.Add(new Vector3((share - new Vector2(0.5f)) * Size, 0));
            sheet.Normals.Add(-Vector3.UnitZ);
            sheet.Uvs.Add(share with { Y = 1 - share.Y });
            // Full up to 0.33 of the width and 0.3 of the height from the middle, then fading out
            // towards 0.5, the edge.
            sheet.Colors.Add(Color32.FromVector(new Vector4(1, 1, 1, Blend.Step(0.5f, 0.33f, fromMiddle.X) * Blend.Step(0.5f, 0.3f, fromMiddle.Y))));
            // Points of the last column and row begin no cell, so 169 points give 144 cells.
            if (share is { X: < 1, Y: < 1 })
            {
                sheet.Indices.AddRange([i, i + Steps + 1, i + Steps + 2, i, i + Steps + 2, i + 1]);
            }
        }

        MeshOrder.TurnFrontsToNormals(sheet);
        Material material = new(Shaders.Picture, "Reef behind the party");
        material.Values.SetTexture("picture", picture);
        material.Values.SetColor("tint", Tint);
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial, renderer.SortingLayer) = (new Mesh(sheet), material, -1));
    }
}
