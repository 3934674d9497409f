using Vantor;

namespace ZOLT.Art;

/// <summary>Shows an island, or a part of it. It stands as <see cref="GlobeShape"/> says.</summary>
/// <remarks>Worker threads draw it; it shows itself a moment later.</remarks>
public sealed class GlobeIsland : Script
{
    private MeshRenderer surface = null!;

    public IslandSight Sight { get; set; }

    public IslandPart Part { get; set; }

    [NotAuthored]
    public bool IsReady { get; private set; }

    /// <summary>Lays a colour over the island, as strong as its alpha, and takes away some of its own colours.</summary>
    public void Veil(Color32 color, float grey)
    {
        surface.Overrides.SetColor("veil", color);
        surface.Overrides.SetFloat("grey", grey);
    }

    protected override void OnCreated()
    {
        Mesh land = new(new MeshData()) { IsForCardOnly = true };
        surface = SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (land, new Material(Shaders.Scenery)));
        LampHalos halos = SceneObject.AddScript<LampHalos>(static script => script.SharedMaterial = new Material(Shaders.Sparkle));
        if (Audience.IsAbsent)
        {
            IsReady = true;
            return;
        }

        (IslandSight sight, IslandPart part) = (Sight, Part);
        Engine.Work.Run(
            this,
            () => IslandModel.Of(sight).MeshOf(part),
            mesh =>
            {
                IsReady = true;
                land.Changed(mesh);
                halos.Lamps.AddRange(IslandModel.Of(sight).HalosOf(part));
            });
    }
}
