using Vantor;
using Vantor.Desktop;

namespace ZOLT.Gallery.Tests;

public sealed class DrawnEntryTests
{
    [WindowFact]
    public void EveryEntryIsDrawnWithoutFailures()
    {
        foreach (GalleryEntry entry in GalleryCatalog.Entries)
        {
            Picture picture = Draw(entry.Name);
            Assert.True(picture.Pixels.Distinct().Take(50).Count() == 50, $"\"{entry.Name}\" shows next to nothing.");
        }
    }

    [WindowFact]
    public void TheBoxStandsUprightInTheSun()
    {
        Picture picture = Draw("lit-box");
        Assert.True(Brightness(picture[90, 4]) > Brightness(picture[90, 315]) + 100, "Water is brighter above.");
        Assert.True(picture[60, 170].R > picture[60, 170].B, "The box is brown.");
        Assert.True(Brightness(picture[60, 170]) > Brightness(picture[152, 170]), "The sun stands to the left.");
    }

    private static int Brightness(Color32 color) => color.R + color.G + color.B;

    private static Picture Draw(string name)
    {
        using DesktopGame game = new(name, "gallery-tests", 180, 320);
        game.Engine.Log.Written += entry => Assert.True(entry.Level != LogLevel.Error, $"{name}: {entry.Message}");
        GalleryCatalog.Find(name)!.Open(game.Engine);
        game.Engine.Step();
        game.Renderer.Render(game.Engine);
        return game.Renderer.Read(null);
    }
}
