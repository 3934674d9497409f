/*
 * Sends currency gains to a small scene made of the pages and the gains template, and looks at the
 * words that tell of them. The tests follow one path: Begin builds the scene, a COLLECT_CURRENCY
 * message reports the gain, and the words are then found as HudXpAnimation scripts below
 * CurrencyGain. How many there are and where they stand on the screen is what gets checked.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Hud;

public sealed class CurrencyGainTests : ServedGame
{
    /// <summary>A lender's thanks come up over a board full of requests, and no counter is in sight.</summary>
    [Fact]
    public void WordsThatAloneTellOfAGainStayReadableOnACrowdedPage()
    {
        Begin("objects: [ { name: Pages, scripts: { ScenePages: } }, { template: pages/Hud/Gains } ]");
        // The board's canvas has order 1, the same as the gain below, so the words have to show
        // although a page lies at their own height.
        SceneObject board = new("Board");
        board.AddScript<Canvas>(static canvas => canvas.Order = 1);
        board.AddScript<Placement>();
        board.AddScript<LevelRing>();
        Run.Game.Frames(2);
        Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Diamond, 1), new(100, 100), flyingToHud: false, orderinlayer: 1));
        // The words must still stand after two seconds and be gone after four.
        LetPass(2);
        Assert.Equal(1, Words);
        LetPass(2);
        Assert.Equal(0, Words);
    }

    /// <summary>A harvest takes in farms beside what the screen shows.</summary>
    [Fact]
    public void WhatWasCollectedBeyondTheEdgeIsReadableFromTheBeginning()
    {
        Begin("objects: [ { name: Pages, scripts: { ScenePages: } }, { template: pages/Hud/Gains } ]");
        Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.CurrencyFood, 5_426_900_000), new(0, 100), flyingToHud: false));
        Run.Game.Frames(1);
        // The gain lies at x 0, where words centred on it would begin left of the screen. Looking
        // at 30 frames in a row rules out that they slide into sight late.
        for (int frame = 0; frame < 30; frame++)
        {
            Run.Game.Frames(1);
            Label digits = Run.Find<HudXpAnimation>()!.coinCount;
            Assert.InRange(digits.Placement.ScreenPoint(new(0, 0.5f)).X, 0, 1000);
        }
    }

    /// <summary>A shark hunts on while the player reads.</summary>
    [Fact]
    public void WhatIsCaughtInTheSceneIsToldBehindAnOpenPage()
    {
        Begin("objects: [ { name: Pages, scripts: { ScenePages: } }, { template: pages/Hud/Gains } ]");
        Run.Facade.RequireManager<PageManager>(ManagerName.PageManager).PopUpPage(PageEnum.APP_SETTING);
        LetPass(1);
        Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, 50), new(500, 500), orderinlayer: 0));
        LetPass(1);
        Assert.Equal(1, Words);
    }

    /// <summary>A lender is thanked with coins, and a moment later with hearts.</summary>
    [Fact]
    public void WhatIsGainedAtOnePlaceStandsBelowEachOther()
    {
        Begin("objects: [ { name: Pages, scripts: { ScenePages: } }, { template: pages/Hud/Gains } ]");
        // The gains come half a second apart, so the first words are still up when the last arrive
        // and the three have to share one place.
        foreach (int amount in (ReadOnlySpan<int>)[300, 5, 12])
        {
            Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
                DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, amount), new(500, 500), flyingToHud: false));
            LetPass(0.5);
        }

        Placement[] told = [.. Run.Find<CurrencyGain>()!.SceneObject.GetScriptsInTree<HudXpAnimation>()
            .Select(static words => words.coinCount.Placement).OrderBy(static place => place.ScreenMiddle.Y)];
        Assert.Equal(3, told.Length);
        // Zipping the list with its own tail pairs neighbours: a, b, c gives (a, b) and (b, c). Y
        // grows upwards, so the upper corner of the lower words may not pass the lower corner of
        // those above.
        Assert.All(told.Zip(told[1..]), static pair => Assert.True(pair.First.ScreenPoint(Vector2.One).Y <= pair.Second.ScreenPoint(Vector2.Zero).Y));
    }

    /// <summary>
    /// Needs the gains template in the scene, since it counts below CurrencyGain.
    /// </summary>
    private int Words => Run.Find<CurrencyGain>()!.SceneObject.GetScriptsInTree<HudXpAnimation>().Count();
}
