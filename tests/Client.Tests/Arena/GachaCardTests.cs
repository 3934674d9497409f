using Vantor;

namespace ZOLT.Client.Tests.Arena;

public sealed class GachaCardTests : ServedGame
{
    [Fact]
    public void ASharkOnACardWearsTheSkinOfTheOpponents()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close");
        Pages.PopUpPage(PageEnum.ARENA_GACHA);
        ArenaGachaPanel page = Await<ArenaGachaPanel>();
        Breed breed = DataManager.Breeds.Get<Breed>("100001");

        foreach ((int skin, string look) in new[] { (SharkSkinID.Normal.Code, ""), (SharkSkinID.Master.Code, "_Master") })
        {
            ArenaGachaRewardFish shark = new() { breedId = breed.Id, skin = skin };
            ArenaGachaRewardView card = page.rewardList.Add(new ArenaGachaRewardViewData(0, shark, new ArenaGachaController(Actions), page))
                .GetScript<ArenaGachaRewardView>()!;

            Assert.Equal($"shark-{breed.VisualId}{look}-face", card.genericReward.Icon.Icon);
            Assert.False(card.Past.Active);
        }
    }

    [Fact]
    public void AVideoPaysForOneMoreCard()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 60000", "battle.cheatfinish 3 0");
        Restart();
        Pages.PopUpPage(PageEnum.ARENA_GACHA);
        ArenaGachaPanel page = Await<ArenaGachaPanel>();
        Run.RunUntil(() => page.bAds.SceneObject.Active);
        page.bAds.SceneObject.GetScript<Button>()!.Click();
        Run.RunUntil(() => Run.Find<FilmPlayer>() is not null, 60);
        Run.RunUntil(() => Run.Find<FilmPlayer>() is null, 900);
        Assert.Equal((true, false), (page.Invitation.SceneObject.Active, page.bAds.SceneObject.Active));

        Tap(page.rewardList[0]);
        Run.RunUntil(() => page.bOk.SceneObject.Active);
        Assert.Single(DataManager.ArenaGacha!.GetRewards()!, static card => card.isClaimed);
        AssertSessionLives();
    }
}
