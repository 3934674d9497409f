/*
 * Opens the village scene, then lays a canvas over it with a card that holds two shark models.
 * Shark loads a species' template and puts the copy into the card, scaled and turned. Order
 * matters twice: the game's content is added as a source before templates are loaded from it, and
 * the sharks are added after the card's panels and before its label, which puts them between the
 * two.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Gallery.Reef;

namespace ZOLT.Gallery;

/// <summary>A card over a living scene, with two sharks that swim in it: behind its words and before its panel.</summary>
public sealed class PageOverReef : GalleryEntry
{
    public override string Name => "page-over-reef";

    public override string Summary => "a page over the reef, with living models in it";

    public override void Open(GameEngine engine)
    {
        new VillageDay().Open(engine);
        engine.Assets.AddSource(ContentFolder.OfGame());
        SharkModels models = new(engine);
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
        // The two stand 190 units to either side of the middle. The fixed indexes need a list of
        // at least 13 species.
        Shark(card, -190, models.Species[4]);
        Shark(card, 190, models.Species[12]);
        card.Add<Label>(36, 440, 828, 60, label => (label.Text, label.Size, label.Align, label.Style) = ("Rosa and Moss", 48, .5f, TextStyle.Scene));
        card.Add<Button>(36, 552, 390, 117, button => (button.Skin, button.Text) = (Skin.Pearl, "Later"));
        card.Add<Button>(450, 552, 414, 117, button => (button.Skin, button.Text) = (Skin.Kelp, "Welcome!"));
    }

    private static void Shark(SceneObject card, float x, SharkRecipe species)
    {
        var place = new SceneObject("Shark", card);
        place.AddScript<Placement>(p => (p.Width, p.Height, p.CentreX, p.CentreY) = (1, 1, x, -30));
        SceneObject shark = card.Engine.Assets.Load<Template>(new SharkVisual(species.Name, SharkQuality.High).Path)!.Copy(place);
        // Brings sharks of any length to 280 units: a length of 4 gives a scale of 70. The length
        // must not be zero, as the division would give infinity.
        shark.Transform.LocalScale = new Vector3(280 / species.Length);
        // The turn is on the holder and the scale on the model, so neither overwrites the other.
        place.Transform.LocalAngles = new(-8, 115, 0);
    }
}
