using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What lies above the village: the sea, an island and the sky. Its object stands on the water.</summary>
public sealed class SeaSurface : Script
{
    private const float HalfWidth = 1600;
    private const float Behind = -260;
    private const float Horizon = 620;
    private const float IslandSize = 15;
    private const float BeachReach = 3.1f;

    private static readonly Vector3 IslandPlace = new(34, 0.5f, 250);

    /// <summary>It is only painted for viewers above the water.</summary>
    public void Hide()
    {
        foreach (SceneObject part in SceneObject.Children)
        {
            part.Active = false;
        }
    }

    protected override void OnCreated()
    {
        // The sky begins below the horizon, so that no gap shows between them.
        Show("Sky", new Material(Shaders.Sky), new(-HalfWidth, -40, Horizon), new(0, 740, 0));
        Material water = new(Shaders.Waves);
        Vector3 island = Transform.Position + IslandPlace;
        water.Values.SetVector("island", new Vector4(island.X, island.Z, IslandSize * BeachReach, 0));
        Show("Water", water, new(-HalfWidth, 0, Behind), new(0, 0, Horizon - Behind));

        SceneObject ground = new("Island", SceneObject);
        ground.AddScript<GlobeIsland>(static model => (model.Sight, model.Part) = (IslandSight.LampPost, IslandPart.Alone));
        ground.Transform.LocalPosition = IslandPlace;
        ground.Transform.LocalRotation = Angles.LookRotation(Vector3.UnitY, -Vector3.UnitZ);
        ground.Transform.LocalScale = new Vector3(IslandSize);
    }

    /// <summary>A flat piece as wide as all of this, from its left front corner backwards or upwards.</summary>
    private void Show(string name, Material material, Vector3 corner, Vector3 side)
    {
        ShapePen pen = new(1);
        Vector3 width = new(2 * HalfWidth, 0, 0);
        Vector3 normal = Vector3.Normalize(Vector3.Cross(side, width));
        int first = pen.Point(corner, normal);
        pen.Point(corner + side, normal);
        pen.Point(corner + side + width, normal);
        pen.Point(corner + width, normal);
        pen.Quad(first, first + 1, first + 2, first + 3);
        Mesh mesh = new(pen.Done(), name);
        new SceneObject(name, SceneObject).AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, material));
    }
}
