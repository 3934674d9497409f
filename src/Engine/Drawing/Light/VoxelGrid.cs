using System.Numerics;

namespace Vantor;

/// <summary>A box of small cubes that knows which of them hold a surface; rays march through it.</summary>
internal sealed class VoxelGrid
{
    private readonly Vector3 origin;
    private readonly float cellsPerUnit;
    private readonly int width;
    private readonly int height;
    private readonly int depth;
    private readonly bool[] filled;

    public VoxelGrid(Bounds bounds, float cellSize)
    {
        CellSize = cellSize;
        cellsPerUnit = 1 / cellSize;
        origin = bounds.Min;
        width = CellsAlong(bounds.Size.X);
        height = CellsAlong(bounds.Size.Y);
        depth = CellsAlong(bounds.Size.Z);
        filled = new bool[(long)width * height * depth];

        int CellsAlong(float length) => (int)(length * cellsPerUnit) + 1;
    }

    public float CellSize { get; }

    /// <summary>Marks every cube that the triangle touches. May run on several threads: all write the same value.</summary>
    public void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        float longest = MathF.Max((b - a).Length(), MathF.Max((c - a).Length(), (c - b).Length()));
        int steps = (int)(longest / (CellSize * 0.6f)) + 1;
        Vector3 alongB = (b - a) / steps;
        Vector3 alongC = (c - a) / steps;
        for (int i = 0; i <= steps; i++)
        {
            for (int j = 0; j <= steps - i; j++)
            {
                int index = IndexOf(a + (alongB * i) + (alongC * j));
                if (index >= 0)
                {
                    filled[index] = true;
                }
            }
        }
    }

    /// <summary>The way from a point along a direction of length one to the first filled cube, or the whole reach.</summary>
    public float March(Vector3 from, Vector3 direction, float reach, float step)
    {
        Vector3 position = (from - origin) * cellsPerUnit;
        Vector3 advance = direction * (step * cellsPerUnit);
        for (float way = 0; way < reach; way += step)
        {
            int index = IndexOfCell(position);
            if (index >= 0 && filled[index])
            {
                return way;
            }

            position += advance;
        }

        return reach;
    }

    private int IndexOf(Vector3 point) => IndexOfCell((point - origin) * cellsPerUnit);

    private int IndexOfCell(Vector3 cell)
    {
        int x = (int)MathF.Floor(cell.X);
        int y = (int)MathF.Floor(cell.Y);
        int z = (int)MathF.Floor(cell.Z);
        return (uint)x < (uint)width && (uint)y < (uint)height && (uint)z < (uint)depth
            ? (((z * height) + y) * width) + x
            : -1;
    }
}
