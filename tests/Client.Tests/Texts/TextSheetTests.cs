/*
 * Checks how a tab-separated text sheet is read, both through LumentaLocalization and through
 * LocalizationManager, and how a system language is matched to a locale and a translation. One
 * small sheet serves all checks, and its irregular rows are what the expectations rest on.
 */
using System.Text;
using Vantor;

namespace ZOLT.Client.Tests.Texts;

public sealed class TextSheetTests : IDisposable
{
    /// <summary>
    /// The number 7 has spaces around it and still counts. NOTE has no number and gives no text,
    /// though its tag is found. The second YES is reported and ignored, and SHORT ends before the
    /// French column.
    /// </summary>
    private static readonly TextAsset Sheet = new(Encoding.UTF8.GetBytes(
        "0\tHEADING\tEnglish\tFrench\ttags\r\n 7 \tYES\tYes\t\"Oui, bien\"\tshop,hud\r\nnote\tNOTE\ta\tb\thud\r\n8\tYES\tAgain\tEncore\t\r\n9\tSHORT\tShort\r\n\r\n"));

    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheSheetGivesTheFirstTextOfEachNumberedRowInTheChosenLanguage()
    {
        LumentaLocalization.Instance.Load(Sheet, Lang.English);
        Assert.Equal(["Yes", "Short", "??!NOTE", "??!HEADING"], new[] { "YES", "SHORT", "NOTE", "HEADING" }.Select(LumentaLocalization.TryGet));

        // The second manager is never told a language but answers in French, so the choice
        // outlives the manager that made it.
        new LocalizationManager(game.Engine, Sheet).LoadLanguage(Lang.French);
        LocalizationManager later = new(game.Engine, Sheet);
        Assert.Equal(("Oui, bien", 7, "MISSING:SHORT"), (later.GetText("YES"), later.GetTextId("YES"), later.GetText("SHORT")));
        Assert.Equal(["YES"], later.GetLocalizationStringsByTags("hud", "other").Keys);
        Assert.Equal(["YES", "NOTE"], later.GetLocalizationKeysInTags("hud"));
        Assert.Equal(["YES"], later.GetKeys());
        Assert.False(later.IsAsianLanguageSelected());
        later.LoadLanguage(Lang.Korean);
        Assert.True(later.IsAsianLanguageSelected());
        Assert.Equal(["Duplicate key:YES", "key not found SHORT"],
            game.Entries.Where(static entry => entry.Level == LogLevel.Error).Select(static entry => entry.Message));
        game.Entries.Clear();
    }

    /// <summary>
    /// Locale and translation are found separately: "pt" has the locale pt-PT but English texts.
    /// Unknown or empty languages get "ot-OT" and English.
    /// </summary>
    [Theory]
    [InlineData("fr-CA", "fr-FR", Lang.French)]
    [InlineData("pt", "pt-PT", Lang.English)]
    [InlineData("zh-CN", "zh-Cn", Lang.ChineseSimplified)]
    [InlineData("zh-TW", "ot-OT", Lang.English)]
    [InlineData("", "ot-OT", Lang.English)]
    public void AMachinesLanguageFindsItsLocaleAndTranslation(string system, string locale, Lang lang) =>
        Assert.Equal((locale, lang), (LocalizationManager.GetLocalizationCode(system), LocalizationManager.GetPlatformLanguage(system)));
}
