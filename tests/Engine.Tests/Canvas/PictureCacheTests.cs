/*
 * Asks the icon cache for icons and looks at what it and its atlas keep. Each Tidy closes one
 * frame of asking, so the calls between two of them count as one picture. With Waits on, an icon
 * not yet held is there when Icon returns; tests that want to know what is still held turn it off,
 * and null then means gone.
 */
namespace Vantor.Tests;

public sealed class PictureCacheTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly CanvasAtlas atlas;
    private readonly PictureCache pictures;

    public PictureCacheTests()
    {
        CanvasSystem canvases = game.Engine.Part<CanvasSystem>();
        (atlas, pictures) = (canvases.Atlas, canvases.Pictures);
        pictures.Waits = true;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnIconLargerThanThePagesOfTheAtlasIsStretched()
    {
        // The second round asks for an icon already held, which must come with the same stretch.
        for (int frame = 0; frame < 2; frame++)
        {
            AtlasPlace place = pictures.Icon("sign-cross", 3000, 3000, out float stretch)!.Value;
            // The margin is counted on an icon of 100 and stands on both sides. The stretch
            // enlarges rounding to whole pixels too, hence the wide tolerance.
            Assert.Equal(3000 * (100 + (2 * IconPainter.Margin)) / 100, place.Width * stretch, 5f);
            pictures.Tidy();
        }
    }

    /// <summary>The rest of its page is there, and the log tells it once.</summary>
    [Fact]
    public void AnIconWhoseRecipeFailsIsEmpty()
    {
        IconLibrary.Add(new Broken());
        for (int frame = 0; frame < 3; frame++)
        {
            Assert.NotNull(pictures.Icon("broken", 100, 100, out _));
            pictures.Tidy();
        }

        // Three frames asked for it, so a recipe tried anew each time would leave three entries.
        Assert.Single(game.Entries, static entry => entry.Failure is InvalidOperationException);
    }

    /// <summary>
    /// The first icon is asked for before a Tidy and the second after it, so only the second
    /// belongs to the current frame when the atlas is renewed.
    /// </summary>
    [Fact]
    public void OnlyIconsOnTheScreenOutliveARenewal()
    {
        pictures.Icon("sign-back", 800, 800, out _);
        pictures.Tidy();
        pictures.Icon("sign-cross", 100, 100, out _);
        Picture former = new(1800, 1800);
        Array.Fill(former.Pixels, Color32.White);
        // Large pictures are added until the atlas is full and starts a new generation.
        while (atlas.Generation == 0)
        {
            atlas.Add(former);
            atlas.RenewIfFull();
        }

        Picture card = new(CanvasAtlas.Side, CanvasAtlas.Side);
        // The card starts full of ink, so whatever the uploads fail to clear is counted as
        // outside.
        Array.Fill(card.Pixels, Color32.White);
        pictures.Tidy();
        pictures.Waits = false;
        AtlasPlace place = pictures.Icon("sign-cross", 100, 100, out _)!.Value;
        Assert.Null(pictures.Icon("sign-back", 800, 800, out _));

        List<CanvasAtlas.Upload> uploads = [];
        atlas.TakeUploads(uploads);
        uploads.ForEach(upload => Copy(upload, card));
        // U0 and V0 are fractions of the atlas side and are turned back into pixels.
        int left = (int)MathF.Round(place.U0 * CanvasAtlas.Side);
        int top = (int)MathF.Round(place.V0 * CanvasAtlas.Side);
        (int inside, int outside) = (0, 0);
        for (int i = 0; i < card.Pixels.Length; i++)
        {
            (int y, int x) = Math.DivRem(i, card.Width);
            bool isIcon = x >= left && x < left + place.Width && y >= top && y < top + place.Height;
            int inked = card.Pixels[i].A > 0 ? 1 : 0;
            (inside, outside) = isIcon ? (inside + inked, outside) : (inside, outside + inked);
        }

        Assert.Equal((true, 0), (inside > 1000, outside));
    }

    [Fact]
    public void RoomIsMadeByForgettingTheOldestIconsOnly()
    {
        string[] names = ["sign-back", "sign-cross", "sign-plus", "sign-tick", "sign-bang"];
        foreach (string name in names)
        {
            pictures.Icon(name, 800, 800, out _);
            pictures.Tidy();
        }

        // A frame in which no icon is asked for, so that not even the newest is in use when room
        // is made.
        pictures.Tidy();
        Assert.Equal(2, atlas.PageCount);
        pictures.MakeRoom();
        pictures.Tidy();
        pictures.Waits = false;
        Assert.Equal(1, atlas.PageCount);
        // The four older icons are gone, and only the one asked for last is left.
        Assert.Equal([false, false, false, false, true], names.Select(name => pictures.Icon(name, 800, 800, out _) is not null));
    }

    private static void Copy(CanvasAtlas.Upload upload, Picture card)
    {
        // Goes row by row, because the two pictures differ in width. The upload must lie wholly
        // within the card.
        for (int y = 0; y < upload.Picture.Height; y++)
        {
            Array.Copy(upload.Picture.Pixels, y * upload.Picture.Width, card.Pixels, ((upload.Y + y) * card.Width) + upload.X, upload.Picture.Width);
        }
    }

    private sealed class Broken : IIconSet
    {
        /// <summary>
        /// Throws when the recipe is run, not when the set is added to the library.
        /// </summary>
        public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => [new("broken", new(static _ => throw new InvalidOperationException()))];
    }
}
