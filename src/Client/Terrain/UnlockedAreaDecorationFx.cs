using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The coral of an opened terrace. While it grows each plant is an object; afterwards all are one mesh.</summary>
public sealed class UnlockedAreaDecorationFx : Script
{
    /// <summary>Share of the growth by which the last plant is later than the first.</summary>
    private const float Stagger = 0.5f;

    private readonly Material material = new(Shaders.Scenery, "Bloom");
    private bool grows;

    public int AreaId { get; set; } = 1;

    /// <summary>Share of its growth in a second.</summary>
    public float m_growSpeed { get; set; } = 0.45f;

    /// <summary>Lets it grow before the player's eyes instead of standing there. To be called before its first frame.</summary>
    public void UnlockAreaDecorationInit() => grows = true;

    protected override void OnStart()
    {
        ReefArea area = ReefPlan.Area(AreaId);
        _ = Engine.Work.Run(this, () => ReefBloom.Of(area).ToList(), plants =>
        {
            if (grows && SceneObject.IsActive)
            {
                StartRoutine(Grow(plants));
            }
            else
            {
                Stand(plants);
            }
        });
    }

    private IEnumerator<Wait?> Grow(List<(MeshData Shape, Vector3 Root)> plants)
    {
        List<Transform> animatedObjects = plants.ConvertAll(plant => Show(plant.Shape, plant.Root));
        yield return Wait.Over(1 / m_growSpeed, Easing.Linear, share =>
        {
            for (int i = 0; i < animatedObjects.Count; i++)
            {
                float begin = Stagger * i / animatedObjects.Count;
                animatedObjects[i].LocalScale = new Vector3(Easing.BackOut.At(Blend.Part(begin, begin + 1 - Stagger, share)));
            }
        });

        animatedObjects.ForEach(static plant => plant.SceneObject.Destroy());
        Stand(plants);
    }

    private void Stand(List<(MeshData Shape, Vector3 Root)> plants)
    {
        MeshData all = new();
        plants.ForEach(plant => all.Append(plant.Shape, Matrix4x4.CreateTranslation(plant.Root)));
        Show(all, Vector3.Zero);
    }

    private Transform Show(MeshData shape, Vector3 root)
    {
        SceneObject plant = new("Coral", SceneObject);
        plant.Transform.Position = root;
        return plant.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(shape), material)).Transform;
    }
}
