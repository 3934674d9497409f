using Vantor;

namespace ZOLT;

/// <summary>Brings a copy of a template and puts its own icon into it, so that one effect serves many pictures.</summary>
public sealed class SpriteRenderAssigner : Script
{
    public Template? Prefab { get; set; }

    /// <summary>Empty leaves the template's icon.</summary>
    public string Sprite { get; set; } = "";

    [NotAuthored]
    public SceneObject? SpriteRenderGO { get; private set; }

    protected override void OnStart()
    {
        SpriteRenderGO ??= Prefab?.Copy(SceneObject);
        if (Sprite.Length > 0)
        {
            SpriteRenderer renderer = SpriteRenderGO?.GetScriptInTree<SpriteRenderer>()
                ?? throw new InvalidOperationException($"Fail to replace sprite!! {Sprite}");
            renderer.Sprite = Sprite;
        }
    }
}
