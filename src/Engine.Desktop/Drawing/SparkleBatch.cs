/*
 * Draws all sparkles of one renderer as textured quads in a single call. Draw rebuilds the list of
 * corners from scratch on each call, four per sparkle, with AxesOf giving the half-extents that
 * turn each quad towards the camera. The finished list is then sent to the quad buffer and drawn
 * with whatever program, textures and blending the caller has already set.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Turns sparkles into quads that face the camera and draws them in one go.</summary>
internal sealed class SparkleBatch : IDisposable
{
    /// <summary>
    /// The three parts describe Corner field by field: three floats, two floats, four bytes. Change
    /// both together.
    /// </summary>
    private readonly QuadBuffer<Corner> quads = new(new(3), new(2), new(4, AreBytes: true));
    private readonly List<Corner> corners = [];

    /// <param name="columns">Cells in a row of the picture.</param>
    /// <param name="rows">Rows of cells.</param>
    public void Draw(List<Sparkle> sparkles, Camera camera, int columns, int rows)
    {
        Vector3 right = camera.Transform.Right;
        Vector3 up = camera.Transform.Up;
        Vector3 eye = camera.Transform.Position;
        Vector2 cell = new(1f / columns, 1f / rows);
        corners.Clear();
        foreach (ref readonly Sparkle sparkle in CollectionsMarshal.AsSpan(sparkles))
        {
            (Vector3 across, Vector3 upwards) = AxesOf(sparkle, right, up, eye);
            // Cells are counted row by row and wrap past the last row. With 4 columns and 2 rows,
            // cell 5 is column 1, row 1, so its corner is (0.25, 0.5).
            Vector2 corner = new Vector2(sparkle.Cell % columns, sparkle.Cell / columns % rows) * cell;
            corners.Add(new Corner(sparkle.Position - across + upwards, corner, sparkle.Color));
            corners.Add(new Corner(sparkle.Position + across + upwards, corner + new Vector2(cell.X, 0), sparkle.Color));
            corners.Add(new Corner(sparkle.Position + across - upwards, corner + cell, sparkle.Color));
            corners.Add(new Corner(sparkle.Position - across - upwards, corner + new Vector2(0, cell.Y), sparkle.Color));
        }

        quads.Send(CollectionsMarshal.AsSpan(corners));
        quads.Use();
        quads.Draw(0, sparkles.Count);
        Rlgl.DisableVertexArray();
    }

    public void Dispose() => quads.Dispose();

    /// <summary>From the middle of a sparkle to its right and upper edge.</summary>
    private static (Vector3 Across, Vector3 Up) AxesOf(in Sparkle sparkle, Vector3 right, Vector3 up, Vector3 eye)
    {
        float half = sparkle.Size / 2;
        if (sparkle.Along == Vector3.Zero)
        {
            return (right * half, up * half);
        }

        // A streak spans Along from end to end, and Size only sets its width. The cross product is
        // at right angles to both the streak and the line of sight.
        Vector3 side = Vector3.Cross(sparkle.Along, eye - sparkle.Position);
        float length = side.Length();
        // Seen end-on, the cross product shrinks to nothing and dividing by its length would fail,
        // so the camera's up steps in.
        return (sparkle.Along / 2, length > 1e-6f ? side * (half / length) : up * half);
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Corner(Vector3 Position, Vector2 Uv, Color32 Color);
}
