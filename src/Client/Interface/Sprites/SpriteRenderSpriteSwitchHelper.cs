using Vantor;

namespace ZOLT;

/// <summary>Gives an icon of the scene another picture when its object first shows.</summary>
public sealed class SpriteRenderSpriteSwitchHelper : Script
{
    public SpriteRenderer? SpriteRenderer { get; set; }

    public string Sprite { get; set; } = "";

    protected override void OnStart()
    {
        if (SpriteRenderer.Alive() && Sprite.Length > 0)
        {
            SpriteRenderer.Sprite = Sprite;
        }
    }
}
