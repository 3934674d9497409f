using Vantor;

namespace ZOLT.Art;

/// <summary>The sea around an island on a globe, with the island's beaches. It stands as <see cref="GlobeShape"/> says.</summary>
/// <remarks>Worker threads draw it; it shows itself a moment later.</remarks>
public sealed class GlobeSea : Script
{
    private readonly Material water = new(Shaders.Sea);

    public IslandSight Sight { get; set; }

    [NotAuthored]
    public bool IsReady { get; private set; }

    [NotAuthored]
    public GlobeAreaLook? Look
    {
        get;
        set
        {
            field = value;
            value?.Paint(water);
        }
    }

    /// <summary>Waves of golden light run outwards.</summary>
    [NotAuthored]
    public bool Twinkles
    {
        get => water.Values.GetFloat("twinkle") > 0;
        set => water.Values.SetFloat("twinkle", value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        Mesh mesh = new(new MeshData());
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, water));
        water.Values.SetFloat("chartWidth", SeaChart.Width);

        // After the islands and before the open ocean, so that no water is painted where something hides it.
        water.Queue = DrawingQueue.Opaque + 1;
        IslandSight sight = Sight;
        Engine.Work.Run(
            this,
            () => SeaChart.Of(sight),
            chart =>
            {
                IsReady = true;
                mesh.Changed(chart.Water);
                water.Values.SetTexture("picture", new PictureTexture(chart.Picture));
            });
    }
}
