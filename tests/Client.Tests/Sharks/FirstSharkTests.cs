/*
 * Follows what happens when a player gets the first shark of a species: events for marketing, and
 * the pages that present the species. Sharks come by cheats, and the tests then let frames run and
 * look at recorded calls, at requests for pages or at the pages themselves.
 */
namespace ZOLT.Client.Tests.Sharks;

public sealed class FirstSharkTests : ServedGame
{
    /// <summary>Each new species is presented once, from the level on at which there is a book for it; the milestone is told once.</summary>
    [Fact]
    public void ASpeciesIsPresentedWithItsFirstShark()
    {
        Begin(NoVillage);
        StandInMarketing network = new();
        StandInMarketing attribution = new();
        (Run.Engine.Part<PluginManager>().SocialNetwork, Run.Engine.Part<PluginManager>().Attribution) = (network, attribution);
        HeardRequests requests = HeardRequests.Of(Run.Facade);
        string[] threeStars = [];

        Do(() =>
        {
            threeStars = [.. DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static b => b.Star == 3).Select(static b => b.BreedId).Take(3)];
            Add(threeStars[0]);
        });
        Assert.Equal(["fb_1st_3star_shark"], network.Calls);
        Assert.DoesNotContain(requests, static order => order.ProfileId == "PediaCollection");

        // This brings the player to level 7, as the event expected below shows; the first shark
        // came earlier, when there was no presentation yet.
        Do(() => Cheat("item.add 103001 60000"));
        // Four sharks of three species make two requests: the first species was already owned, and
        // the second shark of the third adds nothing.
        Do(() => Array.ForEach([threeStars[0], threeStars[1], threeStars[2], threeStars[2]], Add));
        Assert.Equal(["fb_1st_3star_shark", "fb_reach_player_level_7"], network.Calls);
        Assert.Equal(["af_1st_3star_shark", "af_reach_player_level_7"], attribution.Calls);
        Assert.Equal(2, requests.Count(static order => order.ProfileId == "PediaCollection"));

        void Add(string breed) => Cheat($"shark.add {breed} 60");

        // Runs the action as work of the engine and not on the test's own call, then lets some
        // frames pass for its effects to arrive.
        void Do(Action action)
        {
            Run.Engine.Work.Post(action);
            int frames = 0;
            Run.RunUntil(() => frames++ > 5);
        }
    }

    /// <summary>Neither a reward that waits for the whole family nor minutes on other pages take a presentation from the player.</summary>
    [Fact]
    public void EveryNewSpeciesOfAFamilyIsPresentedHoweverLateAndOneAtATime()
    {
        Begin();
        Cheat("tutorial.close", "exp.add 3000");
        LeaveNewLevels();
        // An open settings page keeps the presentations waiting for the 90 seconds below; none may
        // be lost by it.
        Pages.PopUpPage(PageEnum.APP_SETTING);
        List<string> family = [.. DataManager.Breeds.GetBreedsWithConditon<Breed>(static breed => breed.FamilyID == 1).Select(static breed => breed.Id)];
        family.ForEach(breed => Cheat($"shark.add {breed} 1"));
        LetPass(90);
        ClosePopUps();

        List<string> presented = [];
        while (presented.Count < family.Count)
        {
            Run.RunUntil(() => Run.Find<PopupUIPanel>() is not null);
            if (Run.Find<PediaBrief>() is { } brief)
            {
                presented.Add(brief.BreedName.Text);
                Assert.Single(Pages.GetPopupPages(PopUpLayer.NORMAL_HIGH));
            }

            // Other pop-ups may come in between; they are closed without being counted, so that
            // the next presentation gets its turn.
            ClosePopUps();
            Run.Game.Frames(2);
        }

        // The order counts too: species are presented in the order in which their sharks were
        // added.
        Assert.Equal(family.Select(static breed => SharkNames.Of(DataManager.Breeds.Get<Breed>(breed))), presented);
    }
}
