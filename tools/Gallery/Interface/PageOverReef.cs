using System.Numerics;
using Vantor;
using ZOLT.Gallery.Drawing;

namespace ZOLT.Gallery;

/// <summary>A card over a living scene, with two sharks that swim in it: behind its words and before its panel.</summary>
public sealed class PageOverReef : GalleryEntry
{
    public override string Name => "page-over-reef";

    public override string Summary => "a page over the reef, with living models in it";

    public override void Open(GameEngine engine)
    {
        GalleryCatalog.Find("reef-light")!.Open(engine);
        var canvas = new SceneObject("Canvas");
        canvas.AddScript<Canvas>();
        canvas.Add<Shade>(place: place => (place.Top, place.Height) = (0, 420));
        canvas.Add<Counter>(place: place => (place.Right, place.Top, place.Width, place.Height) = (36, 42, 294, 69)).Show(48250);

        var card = new SceneObject("Card", canvas);
        card.AddScript<Placement>(place => (place.Width, place.Height, place.Bottom) = (900, 700, 90));
        card.Add<Panel>();
        card.Add<PageHeader>(3, 3, 894, 129, header => header.Text = "Two of a kind");
        card.Add<Panel>(36, 160, 828, 360, panel => panel.Skin = new Skin
        {
            Top = Rgba.Hex(0x39C3D6), Bottom = Rgba.Hex(0x0B4686), Radius = 42, OutlineWidth = 4.5f, WellDepth = 18, Rim = Rgba.Hex(0x04183A, .6f),
        });
        Shark(card, -190, "14485f", "3fa8ab");
        Shark(card, 190, "5a2a6e", "c0609a");
        card.Add<Label>(36, 440, 828, 60, label => (label.Text, label.Size, label.Align, label.Style) = ("Rosa and Moss", 48, .5f, TextStyle.Scene));
        card.Add<Button>(36, 552, 390, 117, button => (button.Skin, button.Text) = (Skin.Pearl, "Later"));
        card.Add<Button>(450, 552, 414, 117, button => (button.Skin, button.Text) = (Skin.Kelp, "Welcome!"));
    }

    private static void Shark(SceneObject card, float x, string back, string flank)
    {
        var place = new SceneObject("Shark", card);
        place.AddScript<Placement>(p => (p.Width, p.Height, p.CentreX, p.CentreY) = (1, 1, x, -30));
        var material = new Material(Shaders.Skin);
        material.Values.SetTexture("picture", new PictureTexture(LoftedFish.PaintSkin(back, flank, "fff4dc"), smallerCopies: true));
        SwimmingShark shark = SwimmingShark.Put(
            new Mesh(LoftedFish.Build(back, flank, "fff4dc", detail: 2, painted: true)), material, 380, new SwimRound(Vector3.Zero, 0, 0, 1));
        shark.SceneObject.Parent = place;
        shark.Enabled = false;
        place.Transform.LocalAngles = new(-8, 115, 0);
    }
}
