/*
 * Opens the page for choosing a shark and checks, through its list, its button and the shark's own
 * page, which shark it takes, marks and hands back.
 */
using Vantor;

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
        // The range all[1..3] offers the sharks at 1 and 2. The default all[0] is not among them,
        // so the button stays disabled until all[2] is picked.
        Pages.PopUpPage(PageEnum.BASIC_CHOOSE_SHARK, arg: new ChooseSharkPanelParam(all[1..3], defaultFish: all[0], handed.Add));
        ChooseSharkPanel page = Await<ChooseSharkPanel>();
        Assert.True(page.okBtn.Disabled);

        page.sharkList.JumpToSelectedShark(all[2]);
        page.okBtn.Click();
        // The second click must not add all[2] to the handed list again.
        page.okBtn.Click();
        Assert.Equal([all[2]], handed);
    }

    [Fact]
    public void ASharkCanBeChosenOnItsOwnPageAndIsLetGoWithTheNextList()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "shark.star 1 5");
        List<FishData> all = DataManager.Fishes!.GetAll();
        Pages.PopUpPage(PageEnum.BASIC_CHOOSE_SHARK, arg: new ChooseSharkPanelParam(all));
        ChooseSharkPanel page = Await<ChooseSharkPanel>();
        AppFacade.Instance.SendMessageCommand(NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, all[2]);
        Await<SharkInfoPanel>().Choose.Click();
        Assert.Equal(all[2], page.choosedFish);
        Assert.Equal([all[2].Id], ChosenCards());

        // The list holds the same sharks as before, and still the choice has to go.
        page.sharkList.InitSharks(new(all));
        Assert.Empty(ChosenCards());

        IEnumerable<string> ChosenCards() => page.SceneObject.GetScriptsInTree<SharkCardFace>().Where(static card => card.Chosen)
            .Select(static card => card.SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().GetShark()!.Id);
    }
}
