using System.Runtime.CompilerServices;

namespace Vantor.Desktop;

/// <summary>
/// Finds what the graphics card holds of a mesh or picture, and sends it when it is missing or out of date. What nobody
/// uses any more leaves the card with its owner.
/// </summary>
internal sealed class GpuStore
{
    private readonly ConditionalWeakTable<Mesh, GpuMesh> meshes = [];
    private readonly ConditionalWeakTable<Mesh, GpuMesh> skins = [];
    private readonly ConditionalWeakTable<PictureTexture, GpuTexture> textures = [];
    private readonly ConditionalWeakTable<RenderTexture, GpuTarget> targets = [];

    public GpuMesh Get(Mesh mesh) => Get(mesh, meshes, withJoints: false);

    public GpuMesh GetSkin(Mesh mesh) => Get(mesh, skins, withJoints: true);

    public GpuTarget Get(RenderTexture texture) =>
        targets.GetValue(texture, static asked => new GpuTarget(asked.Width, asked.Height, withDepth: true));

    /// <summary>The card's number of a picture.</summary>
    public uint Get(Texture texture) => texture switch
    {
        PictureTexture picture => Get(picture).Id,
        RenderTexture target => Get(target).Texture,
        _ => throw new NotSupportedException($"{texture.GetType().Name} cannot be drawn."),
    };

    private static GpuMesh Get(Mesh mesh, ConditionalWeakTable<Mesh, GpuMesh> table, bool withJoints)
    {
        if (table.TryGetValue(mesh, out GpuMesh? known))
        {
            if (known.Version == mesh.Version)
            {
                return known;
            }

            table.Remove(mesh);
            known.Dispose();
        }

        GpuMesh sent = new(mesh, withJoints);
        table.Add(mesh, sent);
        return sent;
    }

    private GpuTexture Get(PictureTexture texture)
    {
        if (textures.TryGetValue(texture, out GpuTexture? known))
        {
            if (known.Version == texture.Version)
            {
                return known;
            }

            textures.Remove(texture);
            known.Dispose();
        }

        GpuTexture sent = new(texture);
        textures.Add(texture, sent);
        return sent;
    }
}
