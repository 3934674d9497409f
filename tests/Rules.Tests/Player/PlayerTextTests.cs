namespace ZOLT.Rules.Tests.Player;

public sealed class PlayerTextTests
{
    [Theory]
    [InlineData("Ann", true)]
    [InlineData("Süße Haie 🦈", true)]
    [InlineData("👩‍🚀", true)] // joined pictures
    [InlineData("می‌خواهم", true)] // a script that needs joiners
    [InlineData("🏴\U000E0067\U000E0062\U000E0073\U000E0063\U000E0074\U000E007F", true)] // a flag that is spelled out
    [InlineData(null, false)]
    [InlineData(" ", false)]
    [InlineData("two\nlines", false)]
    [InlineData("\u200B", false)] // a blank without width
    [InlineData("\u200D\u200D", false)]
    [InlineData("\U000E0067\U000E0062", false)] // its letters without the flag
    [InlineData("\uD83E", false)] // half a picture
    [InlineData("\u3164", false)] // a letter that shows nothing
    [InlineData("Ann\u202Egnp", false)] // turns what follows around
    public void ALineShowsAllThatItHolds(string? text, bool isLine) => Assert.Equal(isLine, PlayerText.IsLine(text));
}
