/*
 * Plays through the shark pages by taps and clicks: putting an arena team together, selling a
 * shark, and comparing skill texts. Pages are looked up with Run.Find after waiting until they
 * run, and cards are gathered anew from the scene at each call, because choosing, folding and
 * selling change what the list shows. Results are checked on the page and in DataManager, so a
 * change that is only drawn does not pass.
 */
using Vantor;

namespace ZOLT.Client.Tests.TeamSelection;

/// <summary>Fingers on the pages of sharks, in the whole game with a server of its own.</summary>
public sealed class SharkPagesTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(OnlyPages);
        Cheat("shark.add 100002 50", "shark.add 100006 50", "shark.add 200001 50", "shark.add 300004 50");
        Pages.RemoveAllTutorialPages();
    }

    /// <summary>One shark is tapped, one chosen on its own page, and the third tapped into its place and on to another.</summary>
    [Fact]
    public void ATeamIsTappedTogether()
    {
        // Starts from an empty team, so the places fill in the order of the taps and the third
        // shark lands in place 2.
        BattleChooseDetail page = OpenEmptyArenaTeam();
        BattleChooseStatus team = page.chooseBasePanel.Status;
        Tap(Card(0));
        // The list is read again here, so index 0 means the card that comes first now, after the
        // tap before.
        Tap(((SharkCardBattleChoose)Card(0)).infoButton);
        Run.RunUntil(() => Run.Find<SharkInfoPanel>() is { IsRunning: true }, 60);
        Run.Find<SharkInfoPanel>()!.Choose.Click();
        Run.Game.Frames(20);
        // Two of three places are filled, which is not enough to go.
        Assert.True(page.finishChoose.Disabled);
        FishData third = SharkOf(Card(1));
        Tap(Card(1));
        Assert.Same(third, team.SelectedTeam[2]);

        Tap(page.chooseBasePanel.chooseSlots[2].sharkCard.infoButton);
        Run.RunUntil(() => Run.Find<SharkInfoPanel>() is { IsRunning: true }, 60);
        // Opened from a place in the team, the shark's page must not offer to choose it again.
        Assert.Equal((third.Id, false), (Run.Find<SharkInfoPanel>()!.unit!.Id, Run.Find<SharkInfoPanel>()!.Choose.SceneObject.IsActive));
        Cheat("food.add 900000000");
        LetPass(1);
        // Taken from the number on the page under the open shark page, so the check below also
        // proves that the team's display follows the raise.
        int power = page.chooseBasePanel.teamPower!.ShownValue;
        Tap(Run.Find<SharkInfoPanel>()!.activityView.levelUpButton);
        LetPass(1);
        Assert.True(page.chooseBasePanel.teamPower.ShownValue > power, "A shark that is raised makes its team stronger.");
        Run.Find<SharkInfoPanel>()!.CloseSelf();
        Run.Game.Frames(20);

        Tap(page.chooseBasePanel.chooseSlots[2].sharkCard);
        Assert.True(team.IsModify);
        Run.Game.Tap(page.SceneObject.GetScriptInTree<PageHeader>()!.ScreenMiddle());
        Run.Game.Frames(2);
        Assert.False(team.IsModify, "A tap anywhere beside the cards lets the place go.");
        // The first tap opens place 2 for a change and the second names place 0 as its target, so
        // the third shark moves to the front.
        Tap(page.chooseBasePanel.chooseSlots[2].sharkCard);
        Tap(page.chooseBasePanel.chooseSlots[0].sharkCard);
        Assert.Same(third, team.SelectedTeam[0]);
        // Noted before the click, since the page closes with it. The comparison below covers the
        // order of the places too.
        List<string> chosen = [.. team.SelectedTeam.Select(static shark => shark!.Id)];
        page.finishChoose.Click();
        Run.Game.Frames(20);
        Assert.Null(Run.Find<BattleChooseDetail>());
        Assert.Equal(chosen, DataManager.Arena!.BattleFishes);
    }

    [Fact]
    public void ASoldSharkLeavesTheListAndPays()
    {
        Cheat("exp.add 90000");
        // The book is told to open at one species, which must lie far enough down for the list to
        // have scrolled.
        Pages.PopUpPage(PageEnum.SHARK_LIST, arg: new SharksPanelCustomizer().Pedia().Default("300004"));
        Run.RunUntil(() => Run.Find<SharksPanel>() is { IsRunning: true }, 200);
        SharksPanel page = Run.Find<SharksPanel>()!;
        Assert.True(page.pediaList.scroller.Area.Offset > 0, "The book opens at the species.");
        page.tabButtons.Switch(0);
        Run.Game.Frames(20);
        int shown = Cards().Count;
        RoundButton fold = Run.Find<SharkListHeaderView>()!.foldButton;
        fold.Click();
        Assert.True(Cards().Count < shown, "A folded group hides its sharks.");
        // The header is looked up again instead of reusing the button from before, as folding may
        // have laid out the list anew.
        Run.Find<SharkListHeaderView>()!.foldButton.Click();
        Assert.Equal(shown, Cards().Count);

        FishData sold = DataManager.Fishes!.GetAll()[^1];
        // Price and holdings are taken before the sale, while the shark is still there to be
        // priced. Owning none of the item yet counts as 0.
        Item price = SellSharkHelper.SellPrice(sold);
        long before = ItemService.Own(price.ItemId)?.Amount ?? 0;

        page.Sell.Button.Click();
        Run.RunUntil(() => Run.Find<ChooseSharkPanel>() is { IsRunning: true }, 200);
        // The shark is picked through the list's own jump, so it need not be on the screen.
        Run.Find<ChooseSharkPanel>()!.sharkList.JumpToSelectedShark(sold);
        Run.Find<ChooseSharkPanel>()!.okBtn.Click();
        Run.RunUntil(() => Run.Find<SellSharkPanel>() is { IsRunning: true }, 200);
        Run.Find<SellSharkPanel>()!._bSell.Click();
        Run.Game.Frames(20);
        Assert.Null(DataManager.Fishes.Get(sold.Id));
        Assert.Equal(before + price.Amount, ItemService.Own(price.ItemId)!.Amount);
        Assert.DoesNotContain(Cards(), card => SharkOf(card) == sold);
    }

    /// <summary>
    /// One level up, the text shows the present value and the gain in colours of their own, 15.6
    /// and +1.8. Five levels up, or for BLIND, there is nothing to compare and the answer is null.
    /// </summary>
    [Theory]
    [InlineData("PASSIVE_ALLYDEATH_ATKUP", 1, "(<color=text>15.6</color> <color=gain>+1.8</color>)%")]
    [InlineData("PASSIVE_ALLYDEATH_ATKUP", 5, null)]
    [InlineData("BLIND", 1, null)]
    public void ASkillIsComparedWithAHigherLevelOfItsOwn(string skill, int levels, string? part)
    {
        string? compared = SkillDescHelper.GetComparedSkillDescription(DataManager.Breeds.Get<Breed>("200016"), skill, levels);
        if (part is null)
        {
            Assert.Null(compared);
        }
        else
        {
            Assert.Contains(part, compared);
        }
    }

    /// <summary>
    /// The card itself is not asked; the shark comes from the data of the list item on the same
    /// object. A card without such an item fails here.
    /// </summary>
    private static FishData SharkOf(SharkCardListItemController card) =>
        card.SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().GetShark()!;

    private BattleChooseDetail OpenEmptyArenaTeam()
    {
        BattleChooseDetail page = OpenArenaTeam();
        // OfType skips empty places, and ToArray takes the sharks down before RemoveFish begins to
        // change the team.
        foreach (FishData shark in page.chooseBasePanel.Status.SelectedTeam.OfType<FishData>().ToArray())
        {
            page.chooseBasePanel.Status.RemoveFish(shark);
        }

        Run.Game.Frames(20);
        return page;
    }

    private BattleChooseDetail OpenArenaTeam()
    {
        Pages.transferToNewPage(PageEnum.BATTLE_CHOOSE_DETAIL);
        Run.RunUntil(() => Run.Find<BattleChooseDetail>() is { IsRunning: true }, 200);
        Run.Game.Frames(20);
        return Run.Find<BattleChooseDetail>()!;
    }

    /// <summary>Those of the list, not of the team's places.</summary>
    private List<SharkCardListItemController> Cards() =>
        [.. Run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<SharkListRowView>())
            .SelectMany(static row => row.SceneObject.GetScriptsInTree<SharkCardListItemController>())];

    /// <summary>
    /// Counts through the rows in the order of the scene. The place must be below the number of
    /// cards now shown, or the index throws.
    /// </summary>
    private SharkCardListItemController Card(int place) => Cards()[place];
}
