using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Art;

/// <summary>Shows an island of the arena's globe. Its z axis leads away from the globe, its front is y.</summary>
/// <remarks>Worker threads draw it; it shows itself a moment later.</remarks>
public sealed class GlobeIsland : Script
{
    private readonly Mesh land = new(new MeshData());
    private readonly Mesh pearls = new(new MeshData());
    private SceneObject border = null!;
    private MeshRenderer surface = null!;
    private Task? drawing;

    public IslandSight Sight { get; set; }

    public bool IsReady => drawing is { IsCompleted: true };

    /// <summary>The row of pearls around the island.</summary>
    [NotAuthored]
    public bool HasBorder
    {
        get => border.Active;
        set => border.Active = value;
    }

    /// <summary>Lays a colour over the island, as strong as its alpha, and takes away some of its own colours.</summary>
    public void Veil(Color32 color, float grey)
    {
        surface.Overrides.SetColor("veil", color);
        surface.Overrides.SetFloat("grey", grey);
    }

    protected override void OnCreated()
    {
        surface = SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (land, new Material(Shaders.Reef)));
        LampHalos halos = SceneObject.AddScript<LampHalos>(static script => script.SharedMaterial = new Material(Shaders.Sparkle));
        border = new SceneObject("Border", SceneObject);
        border.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (pearls, new Material(Shaders.Reef)));
        IslandSight sight = Sight;
        drawing = Engine.Work.Run(this, () => IslandModel.Of(sight), model =>
        {
            land.Changed(model.Land);
            pearls.Changed(model.Border);
            halos.Lamps.AddRange(model.Lamps);
        });
    }
}
