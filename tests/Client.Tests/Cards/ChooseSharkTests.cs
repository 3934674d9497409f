namespace ZOLT.Client.Tests.Cards;

public sealed class ChooseSharkTests : ServedGame
{
    [Fact]
    public void OnlyAnOfferedSharkIsHandedBackAndOnlyOnce()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "shark.star 1 5");
        List<FishData> all = DataManager.Fishes!.GetAll();
        List<FishData> handed = [];
        Pages.PopUpPage(PageEnum.BASIC_CHOOSE_SHARK, arg: new ChooseSharkPanelParam(all[1..3], defaultFish: all[0], handed.Add));
        ChooseSharkPanel page = Await<ChooseSharkPanel>();
        Assert.True(page.okBtn.Disabled);

        page.sharkList.JumpToSelectedShark(all[2]);
        page.okBtn.Click();
        page.okBtn.Click();
        Assert.Equal([all[2]], handed);
    }
}
