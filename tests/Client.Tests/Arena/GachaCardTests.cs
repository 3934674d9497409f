using ZOLT.GameAction.Battle;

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

    /// <summary>The game ended before the player had turned it.</summary>
    [Fact]
    public void TheCardOfAnEarlierDuelWaitsInTheArenaUntilItIsTurned()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 9000", "shark.add 300001 1");
        BattleGame duel = Actions.RunAction<BattleGame>(new StartBattle { player = Side("me"), opponent = Side("rival") })!;
        Actions.RunAction(new FinishBattle { battleSession = duel.BattleSession, winRoundCount = 3 });
        Restart();

        FeaturePages.Transfer(PageEnum.ARENA_MAIN_PANEL);
        ArenaGachaPanel page = Await<ArenaGachaPanel>();
        Run.RunUntil(() => page.Invitation.SceneObject.Active);
        Tap(page.rewardList[0]);
        Run.RunUntil(() => page.bOk.SceneObject.Active);
        page.bOk.Click();
        LetPass(1);
        Assert.Null(Run.Find<ArenaGachaPanel>());
        Assert.Equal([PageEnum.ARENA_MAIN_PANEL], Pages.GetNormalPages());
        AssertSessionLives();

        static ArenaPlayer Side(string id) => new(id, id) { sharkData = new BattleFishList(DataManager.Fishes!.GetAll()) };
    }
}
