/*
 * Tests the page where one food is exchanged for another, with two rows that each have a food
 * selected. Open prepares sharks and stock, restarts the game and sets the page field, which
 * First, Second and the tests rely on. Taps on a row or on a leap button set the amount and the
 * way of the exchange, and the stocks before and after show which food was given.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Feeding;

/// <summary>The market of a player whose sharks eat three of its five foods.</summary>
public sealed class FishMarketTests : ServedGame
{
    private FoodExchangePanel page = null!;

    /// <summary>
    /// The row whose food is given while no tap has set another way. Valid after Open, like Second.
    /// </summary>
    private FoodExchangeScrollController First => page.m_FoodScroller[0];

    private FoodExchangeScrollController Second => page.m_FoodScroller[1];

    [Fact]
    public void StepsEndAtTheStockAndTurnRoundWithoutPassingNothing()
    {
        Open(250);
        Assert.True(page.m_ExchangeButton.Disabled);
        (long first, long second) = (Stock(First), Stock(Second));
        // A tap on a row asks for its food, paid from the other. First's taps climb in steps of
        // 100 to Second's stock: 100, 200, 250, 250. Second's taps then go down to 200 and 100,
        // and the last turns the exchange round, 100 the other way, without stopping at 0.
        Assert.Equal([100, 200, 250, 250, 200, 100, 100], new[] { First, First, First, First, Second, Second, Second }.Select(row =>
        {
            row.m_Selected!.m_Button.Click();
            return page.GetExchangeAmount();
        }));

        page.m_ExchangeButton.Click();
        // The second tap finds no amount set and must change nothing: First loses 100 once.
        page.m_ExchangeButton.Click();
        Assert.Equal((first - 100, second + FoodExchangePanel.Exchanged(100)), (Stock(First), Stock(Second)));
        AssertSessionLives();
    }

    [Fact]
    public void TheWholeStockGoesInOneTapAndLeavingAsksFirst()
    {
        Open(1_234_567);
        // Noted now, because First reads the page and the page is gone by the time the stock is
        // checked.
        string given = First.SelectedFood!;
        // The last leap takes the whole stock, also one that is no multiple of 100. Leaving with
        // an amount set then asks, and exchanging from that question closes the page too.
        page.Leaps[^1].Click();
        page.Leave();
        Await<FoodExchangeUnfinishedView>().m_ExchangeButton.Click();
        Assert.Equal(0, DataManager.Storage!.GetItemAmount(given));
        Run.RunUntil(() => Run.Find<FoodExchangePanel>() is null, 60);
        AssertSessionLives();
    }

    [Fact]
    public void ALeapGoesTheWayThatTheLastTapHasSet()
    {
        Open(20_000, "item.add 501021 2000000000");
        (long first, long second) = (Stock(First), Stock(Second));
        page.Leaps[0].Click();
        Assert.Equal(10_000, page.GetExchangeAmount());
        page.m_ExchangeButton.Click();
        Assert.Equal((first - 10_000, second + FoodExchangePanel.Exchanged(10_000)), (Stock(First), Stock(Second)));

        // Asking for First's food turns the way round, so the following leap takes the whole of
        // Second's stock and not First's.
        First.m_Selected!.m_Button.Click();
        page.Leaps[^1].Click();
        page.m_ExchangeButton.Click();
        Assert.Equal(0, Stock(Second));
        AssertSessionLives();
    }

    [Fact]
    public void ARowGoesRoundAndOnlyWhatIsEatenCanBeChosen()
    {
        Open(250);
        List<string?> rests = [];
        for (int i = 0; i < 5; i++)
        {
            Vector2 from = First.ScreenMiddle();
            // The cell size is in the row's own units; the world scale turns it into the distance
            // the finger has to travel on the screen.
            float cell = First.m_CellSize * First.Transform.WorldScale.X;
            Run.Game.Press(from);
            // Thirty small moves with a frame between them make a drag of exactly one cell to the
            // left, and 40 frames let the row come to rest.
            for (int step = 1; step <= 30; step++)
            {
                Run.Game.MoveTo(from - new Vector2(cell * step / 30, 0));
                Run.Game.Frame();
            }

            Run.Game.Release(from - new Vector2(cell, 0));
            Run.Game.Frames(40);
            rests.Add(First.SelectedFood);
            // After the first drag both rows rest on 501021, so there is nothing to exchange.
            // Drags three and four rest on foods nobody eats, which gives null. The fifth comes
            // back to the start.
            Assert.Equal(i is 1 or 4, page.m_ExchangeInfoGroup.SceneObject.Active);
        }

        Assert.Equal(["501021", "501031", null, null, "501011"], rests);
    }

    [Theory]
    [InlineData("SourceTab", "501011", false, true, "250")]
    [InlineData("SourceTab", "501011", true, false, "250")]
    [InlineData("SourceTab", "501051", false, false, "")]
    [InlineData("TargetTab", "501011", false, true, "")]
    public void ATabIsOpenForWhatIsEatenAndNotInUse(string layout, string food, bool excluded, bool isOpen, string amount)
    {
        Open(250);
        FoodExchangeTabView tab = Run.Engine.Assets.Load<Template>("pages/FoodExchange/" + layout)!.Copy<FoodExchangeTabView>(page.SceneObject);
        tab.Init(food);
        tab.Refresh(excluded);
        // A tab excluded because its food is in use is shut but still shows its stock, while a
        // food that is not eaten is shut and shows none.
        Assert.Equal((isOpen, amount), (!tab.Button.Disabled, tab.m_Amount.Text));

        tab.HandleHighlightState();
        Assert.True(tab.Chosen.Active);
        tab.HandleNormalState();
        Assert.False(tab.Chosen.Active);
        (tab as FoodExchangeTargetTabView)?.Refresh(1200);
        // A target tab shows what would be gained, with a plus sign. For a source tab the cast
        // above gives null, the call is skipped and the text stays as it was.
        Assert.Equal(layout == "TargetTab" ? "+" + Amounts.Write(1200) : amount, tab.m_Amount.Text);
    }

    private static long Stock(FoodExchangeScrollController row) => DataManager.Storage!.GetItemAmount(row.SelectedFood!);

    private void Open(int stock, params string[] more)
    {
        // The food is cleared before the stock is added, so the numbers in the tests are exact.
        Enter("exp.add 13000", "shark.add 200003 12", "shark.add 300013 12", "shark.add 200001 12", "food.clear", $"food.add {stock}");
        Cheat(more);
        Restart();
        ClosePopUps();
        Pages.transferToNewPage(PageEnum.FOOD_EXCHANGE);
        page = Await<FoodExchangePanel>();
        Run.Game.Frames(30);
        // Closed a second time, for what has popped up over the page during the 30 frames.
        ClosePopUps();
    }
}
