/*
 * Checks what the client does with web addresses: loading a picture, opening a link and sending a
 * happy player to the store. The picture comes from a small file server that counts its requests,
 * while opened links are only recorded by the platform of the headless game. Each test begins its
 * own game first, since pages, profile and platform belong to it.
 */
using Vantor;
using ZOLT.Client.Tests.Downloads;

namespace ZOLT.Client.Tests.Interface;

public sealed class WebTests : ServedGame
{
    [Fact]
    public void APictureIsFetchedOnceForAllWhoWaitAndAgainAfterAFailure()
    {
        Begin(OnlyPages);
        using UnreliableFiles web = new();
        using MemoryStream file = new();
        // One coloured pixel at [2, 1] is enough to recognise the picture after its way through
        // the server.
        PngFile.Write(new Picture(3, 2) { [2, 1] = new(10, 20, 30) }, file);
        RemoteImage image = new();
        List<Picture> arrived = [];

        // Three bytes are no PNG, so this load fails and nobody gets a picture.
        web.Files["/help.png"] = [1, 2, 3];
        Fetch();
        Assert.Empty(arrived);

        web.Files["/help.png"] = file.ToArray();
        Fetch();
        Fetch();
        // Three fetches with two waiters each make two requests: the failed one and its
        // repetition. The third fetch is served from what is already loaded, so 2 + 2 pictures
        // arrive.
        Assert.Equal((4, 2), (arrived.Count, web.Requests.Count));
        Assert.Equal(new Color32(10, 20, 30), Assert.Single(arrived.Distinct())[2, 1]);

        void Fetch()
        {
            // The second waiter starts before any time passes, and so joins the load that is under
            // way.
            for (int i = 0; i < 2; i++)
            {
                image.StartLoading($"{web.Url}/help.png");
                Pages.StartRoutine(image.AwaitLoading(arrived.Add));
            }

            LetPass(1);
        }
    }

    [Fact]
    public void ALinkCarriesThePlayersIdAndLeadsNowhereButToTheWeb()
    {
        Begin(NoVillage);
        // Only the first may open, with its placeholder replaced by the profile ID; the file
        // address and the empty one must open nothing.
        foreach (string url in (string[])["https://example.org/help?player={PLAYER_ID}", "file:///bin/sh", ""])
        {
            new SceneObject("Link").AddScript<UrlButton>(link => link.url = url).OpenUrl();
        }

        Assert.Equal($"https://example.org/help?player={DataManager.ProfileId}", Assert.Single(Run.Game.Platform.OpenedAddresses).AbsoluteUri);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    [InlineData(4, false, "our reef")]
    public void OnlyFewStarsAreAskedWhy(int stars, bool isAsked, string? application = null)
    {
        Begin(OnlyPages);
        (AppConfig.Instance.Data.StoreAddress, AppConfig.Instance.Data.GoogleAppId) = ("https://example.org/details", application);
        Cheat("tutorial.close");
        Pages.RemoveAllTutorialPages();
        TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = TutorialPageEnum.NONTUTORIAL_UI_RATING });
        RatingView page = Await<RatingView>();
        LetPass(1);

        // Stars count from 1 and children from 0, so four stars are a tap on child 3.
        Tap(page.m_RatingStars.SceneObject.Children[stars - 1]);
        page.m_SubmitButton.Click();

        Assert.Equal((stars, isAsked, !isAsked), (page.m_RatingStars.Rating, page.m_FeedbackPanel.Active, page.m_ThankPanel.Active));
        // Without an application ID no store opens even after four stars; with one, its space is
        // escaped as %20.
        Assert.Equal(
            application is null ? [] : ["https://example.org/details?id=our%20reef"],
            Run.Game.Platform.OpenedAddresses.Select(static address => address.AbsoluteUri));
    }
}
