using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Everything of one area that does not move: rock, plants, bridges, lamps. In cells, z towards the viewer.</summary>
internal sealed record ReefPiece(ReefArea Area, MeshData Shape, IReadOnlyList<ModelLamp> Lamps)
{
    public static ReefPiece Make(ReefArea area, ReefRock rock)
    {
        MeshData shape = rock.MeshOf(area);
        ReefGarden garden = new(area, rock, shape);
        garden.Plant();
        ShapePen walks = new(area.Id);
        ReefWalks.Draw(walks, area);
        shape.Append(garden.Plants, Matrix4x4.Identity);
        shape.Append(walks.Done(), Matrix4x4.Identity);
        shape.TrimExcess();
        return new ReefPiece(area, shape, walks.Lamps);
    }
}
