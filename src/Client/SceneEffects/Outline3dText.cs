using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Words with an outline that stand in the scene, read by whoever looks along the object's z axis.</summary>
/// <remarks>Letters and outline are one picture, painted anew when the words change.</remarks>
public sealed class Outline3dText : Script, ITextWidget
{
    private readonly PictureTexture picture = new(new Picture(1, 1), smallerCopies: true);
    private MeshRenderer textMeshRender = null!;
    private string? shown;

    public string Text { get; set; } = "";

    /// <summary>Height of an em in the object's units.</summary>
    public float Size { get; set; } = 3;

    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>The colour at the baseline, where the letters run from one colour to another.</summary>
    public Rgba? Bottom { get; set; }

    public Rgba m_outlineColor { get; set; } = Rgba.Ink;

    /// <summary>1 is the outline of all texts over scenes.</summary>
    public float m_outlineSize { get; set; } = 1;

    public int m_RenderQueue { get; set; } = DrawingQueue.Transparent + 2;

    protected override void OnCreated()
    {
        Material material = new(Shaders.Picture, "Words") { Queue = m_RenderQueue };
        material.Values.SetTexture("picture", picture);
        textMeshRender = new SceneObject("Words", SceneObject) { Layer = SceneObject.Layer }.AddScript<MeshRenderer>(
            renderer => (renderer.Mesh, renderer.SharedMaterial) = (IconPictures.Square(1), material));
    }

    protected override void OnStart() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (shown == Text)
        {
            return;
        }

        shown = Text;
        TextLook look = TextLook.Scene(Size, Color);
        picture.Changed(TextPicture.Paint(Text, look with { Bottom = Bottom, OutlineColor = m_outlineColor, Outline = look.Outline * m_outlineSize }));
        textMeshRender.Transform.LocalScale = new Vector3(new Vector2(picture.Width, picture.Height) * (Size / TextPicture.Em), 1);
    }
}
