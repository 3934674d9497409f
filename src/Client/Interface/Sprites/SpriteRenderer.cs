using Vantor;

namespace ZOLT;

/// <summary>An icon that stands in a scene: a square that shows it to whoever looks along its z axis.</summary>
public sealed class SpriteRenderer : Script
{
    private Material? material;

    /// <summary>The icon's name.</summary>
    public string Sprite
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = "";

    /// <summary>Width in its object's units.</summary>
    public float Size { get; set; } = 1;

    protected override void OnCreated()
    {
        material = new Material(Shaders.Picture);
        SceneObject.AddScript<MeshRenderer>(board => (board.Mesh, board.SharedMaterial) = (IconPictures.Square(Size), material));
        Show();
    }

    private void Show()
    {
        if (material is not null && Sprite.Length > 0)
        {
            material.Values.SetTexture("picture", Engine.Part<IconPictures>().Of(Sprite));
        }
    }
}
