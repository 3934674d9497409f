/*
 * Writes a 5 by 2 picture and its copies of 2 by 1 and 1 by 1 into one array, 10 + 2 + 1 pixels.
 */
namespace Vantor.Tests;

public class SmallerCopiesTests
{
    [Fact]
    public void EachCopyShowsTheMeanOfWhatItStandsForDownToOnePixel()
    {
        Picture picture = new(5, 2);
        (picture[0, 0], picture[1, 0]) = (new Color32(255, 0, 10, 255), new Color32(255, 0, 20, 255));
        (picture[0, 1], picture[1, 1]) = (new Color32(255, 0, 30, 0), new Color32(255, 4, 40, 0));
        (picture[2, 0], picture[3, 0]) = (new Color32(255, 1, 25, 128), new Color32(255, 1, 25, 128));
        (picture[2, 1], picture[3, 1]) = (new Color32(255, 1, 25, 128), new Color32(255, 1, 25, 128));

        Color32[] all = [];
        SmallerCopies.Write(picture, ref all);

        Assert.Equal(3, SmallerCopies.Count(5, 2));
        Assert.Equal(picture.Pixels, all[..10]);
        // The first block gives green 4 / 4 = 1, blue 100 / 4 = 25 and alpha 510 / 4 = 127.5,
        // rounded to 128. The odd fifth column does not enter.
        Assert.Equal([new Color32(255, 1, 25, 128), new Color32(255, 1, 25, 128), new Color32(255, 1, 25, 128)], all[10..]);
    }
}
