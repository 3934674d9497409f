/*
 * Checks the reward cards that follow an arena battle: the picture of a shark on them, the extra
 * card for a watched video, and cards that outlive a restart. Two tests open the card page
 * directly in a game with only pages; the third builds an arena in the village and reaches the
 * cards by tapping it. Battles aren't fought here but finished by a cheat or an action.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction.Battle;

namespace ZOLT.Client.Tests.Arena;

public sealed class GachaCardTests : VillageGame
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
            // Puts the card straight into the page's list, so that no battle has to be won for a
            // shark of a chosen skin.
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
        // Waits for the film to appear before waiting for its end; otherwise the second wait would
        // be over before the film had begun.
        Run.RunUntil(() => Run.Find<FilmPlayer>() is not null, 60);
        Run.RunUntil(() => Run.Find<FilmPlayer>() is null, 900);
        // The seen video turns the offer into an invitation to choose a card, and the button can't
        // be used again.
        Assert.Equal((true, false), (page.Invitation.SceneObject.Active, page.bAds.SceneObject.Active));

        Tap(page.rewardList[0]);
        Run.RunUntil(() => page.bOk.SceneObject.Active);
        Assert.Single(DataManager.ArenaGacha!.GetRewards()!, static card => card.isClaimed);
        AssertSessionLives();
    }

    [Fact]
    public void ACardThatTheEndOfAGameLeftUnturnedWaitsInTheArena()
    {
        Enter("exp.add 80000", "item.add 102001 9000", "item.add 101001 900", "food.add 90000");
        AwaitVillage();
        BuildingData arena = Build("4601", new GridPos(2, 0));
        FinishEarly(arena, PageEnum.BUILDING_CONSTRUCT_SKIP);
        // The duel is started and won by actions alone. FinishBattle needs the session that
        // starting it returns.
        StartBattle duel = ArenaLocalMatchMaking.GetLocalStartBattle(DataManager.Arena!.Tier, DataManager.Fishes!.GetAll(), out _);
        Actions.RunAction(new FinishBattle { battleSession = Actions.RunAction<BattleGame>(duel)!.BattleSession, winRoundCount = 3 });
        Restart();
        AwaitVillage();
        LeaveNews();

        Tap(arena);
        ArenaGachaPanel cards = Await<ArenaGachaPanel>();
        Assert.Null(Run.Find<ArenaMainPanel>());
        Run.RunUntil(() => cards.Invitation.SceneObject.Active);
        // The index is found in the data but used on the page, which relies on both holding the
        // cards in the same order.
        Tap(cards.rewardList[DataManager.ArenaGacha!.GetRewards()!.FindIndex(static card => card is ArenaGachaRewardGeneric)]);
        Run.RunUntil(() => cards.bOk.SceneObject.Active);
        Tap(cards.bOk);
        Do(Await<ArenaMainPanel>().Back);
        Run.RunUntil(() => Run.Find<ArenaMainPanel>() is null);

        // With the card taken, the second visit leads straight to the arena.
        Tap(arena);
        Await<ArenaMainPanel>();
        Assert.Null(Run.Find<ArenaGachaPanel>());
        AssertSessionLives();
    }
}
