using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>A page of widgets over plain water.</summary>
public abstract class InterfaceEntry : GalleryEntry
{
    /// <summary>A canvas that is filled with water.</summary>
    public static SceneObject AddWater()
    {
        var canvas = new SceneObject("Canvas");
        canvas.AddScript<Canvas>();
        canvas.Add<Shade>(
            shade => (shade.Top, shade.Bottom) = (Rgba.Hex(0x1C78AC), Rgba.Hex(0x0D4A80)), place => place.AnchorLow = new Vector2(0, .5f));
        canvas.Add<Shade>(
            shade => (shade.Top, shade.Bottom) = (Rgba.Hex(0x0D4A80), Rgba.Hex(0x06224E)), place => place.AnchorHigh = new Vector2(1, .5f));
        return canvas;
    }

    public override void Open(GameEngine engine)
    {
        var page = new SceneObject("Page", AddWater());
        Placement place = page.AddScript<Placement>();
        if (!SpansWindow)
        {
            (place.Width, place.Height) = (Canvas.DesignSize.X, Canvas.DesignSize.Y);
        }

        Fill(page);
    }

    /// <summary>Pages stand in the middle of the window; menus hold to its edges.</summary>
    protected virtual bool SpansWindow => false;

    /// <summary>Builds the page on its 1080 x 1920 units.</summary>
    protected abstract void Fill(SceneObject page);

    /// <summary>Copies a template of the gallery's own, which may use the game's scripts.</summary>
    protected static SceneObject CopyFromFile(SceneObject page, string file)
    {
        AssetLibrary assets = page.Engine.Assets;
        assets.Types.Add(typeof(InterfaceEntry).Assembly);
        assets.Types.Add(typeof(UIList).Assembly);
        assets.AddSource(ContentFolder.OfGame("tools/Gallery/Interface/Pages"));
        return assets.Load<Template>(file)!.Copy(page);
    }

    protected static Label Say(SceneObject page, string text, float x, float y, float size, Action<Label>? more = null) =>
        page.Add<Label>(x, y - (size * .65f), 0, size * 1.3f, label =>
        {
            (label.Text, label.Size) = (text, size);
            more?.Invoke(label);
        });

    protected static Action<Label> Small(float align = .5f) => label =>
        (label.Bold, label.Color, label.Align) = (false, HouseColors.SecondText, align);
}
