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
}
