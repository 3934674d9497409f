using System.Numerics;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.TeamSelection;

/// <summary>Fingers on the pages of sharks, in the whole game with a server of its own.</summary>
public sealed class SharkPagesTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("sharks").FullName;
    private LocalServer server = null!;
    private GameRun run = null!;

    private PageManager Pages => run.Facade.GetManager<PageManager>(ManagerName.PageManager)!;

    public async Task InitializeAsync()
    {
        server = await LocalServer.StartAsync(new ServerOptions
        {
            DataFolder = folder,
            Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
            IsDevelopment = true,
        });
        run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        });
        run.Files["scenes/ConeBuild.vantor"] = "objects: [ { name: Pages, scripts: { ScenePages: } } ]";
        run.RunIntoVillage();
        foreach (string breedId in new[] { "100002", "100006", "200001", "300004" })
        {
            run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!.RunAction(
                new Cheat { command = "shark.add", args = ["shark.add", breedId, "50"] });
        }

        Pages.RemoveAllTutorialPages();
    }

    public async Task DisposeAsync()
    {
        run.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>One shark is tapped, one chosen on its own page, and the third pulled into its place and on to another.</summary>
    [Fact]
    public void ATeamIsTappedAndPulledTogether()
    {
        Pages.transferToNewPage(PageEnum.BATTLE_CHOOSE_DETAIL);
        run.RunUntil(() => run.Find<BattleChooseDetail>() is { IsRunning: true }, 200);
        run.Game.Frames(20);
        BattleChooseDetail page = run.Find<BattleChooseDetail>()!;
        BattleChooseStatus team = page.chooseBasePanel!.Status;
        foreach (FishData? shark in team.SelectedTeam.ToArray())
        {
            if (shark is not null)
            {
                team.RemoveFish(shark);
            }
        }

        run.Game.Frames(2);
        Tap(Card(0));
        Tap(Card(0).SceneObject.GetScriptInTree<SharkCardInfoButtonController>()!);
        run.RunUntil(() => run.Find<SharkSpeciesInfoPanel>() is { IsRunning: true }, 60);
        run.Find<SharkSpeciesInfoPanel>()!.Choose!.Click();
        run.Game.Frames(20);
        Assert.True(page.finishChoose!.Disabled);
        FishData third = Card(1).SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().GetShark()!;
        Pull(Middle(Card(1)), Middle(page.chooseBasePanel.chooseSlots[2]!));
        Assert.Same(third, team.SelectedTeam[2]);

        Pull(Middle(page.chooseBasePanel.chooseSlots[2]!), Middle(page.chooseBasePanel.chooseSlots[0]!));
        Assert.Same(third, team.SelectedTeam[0]);
        List<string> chosen = [.. team.SelectedTeam.Select(static shark => shark!.Id)];
        page.finishChoose.Click();
        run.Game.Frames(20);
        Assert.Null(run.Find<BattleChooseDetail>());
        Assert.Equal(chosen, DataManager.Arena!.BattleFishes);
    }

    [Fact]
    public void ASoldSharkLeavesTheListAndPays()
    {
        Pages.PopUpPage(PageEnum.SHARK_LIST, arg: new SharksPanelCustomizer(SharksPanelCustomizer.Category.SHARK_PEDIA, "300004"));
        run.RunUntil(() => run.Find<SharksPanel>() is { IsRunning: true }, 200);
        SharksPanel page = run.Find<SharksPanel>()!;
        Assert.True(page.pediaList!.scroller!.Area.Offset > 0, "The book opens at the species.");
        page.tabButtons!.Switch(0);
        run.Game.Frames(20);
        int shown = Cards().Count;
        RoundButton fold = run.Find<SharkListHeaderView>()!.foldButton!;
        fold.Click();
        Assert.True(Cards().Count < shown, "A folded group hides its sharks.");
        run.Find<SharkListHeaderView>()!.foldButton!.Click();
        Assert.Equal(shown, Cards().Count);

        FishData sold = DataManager.Fishes!.GetAll()[^1];
        Item price = SellSharkHelper.SellPrice(sold);
        long before = ItemService.Own(price.ItemId)?.Amount ?? 0;

        Pages.PopUpPage(PageEnum.SHARK_SELL, arg: new SimpleObject<string?>(sold.Id));
        run.RunUntil(() => run.Find<SellSharkPanel>() is { IsRunning: true }, 200);
        run.Find<SellSharkPanel>()!._bSell!.Click();
        run.Game.Frames(20);
        Assert.Null(DataManager.Fishes.Get(sold.Id));
        Assert.Equal(before + price.Amount, ItemService.Own(price.ItemId)!.Amount);
        Assert.DoesNotContain(Cards(), card => card.SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().GetShark() == sold);
    }

    private static Vector2 Middle(Script script) => script.SceneObject.GetScript<Placement>()!.ScreenMiddle;

    private List<SharkCardListItemController> Cards() =>
        [.. run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<SharkCardListItemController>())];

    private SharkCardListItemController Card(int place) => Cards()[place];

    private void Tap(Script script)
    {
        run.Game.Tap(Middle(script));
        run.Game.Frames(3);
    }

    /// <summary>The finger rests a moment first, so that the list doesn't scroll.</summary>
    private void Pull(Vector2 from, Vector2 to)
    {
        run.Game.Press(from);
        run.Game.Frames(10);
        for (int step = 1; step <= 5; step++)
        {
            run.Game.MoveTo(Vector2.Lerp(from, to, step / 5f));
            run.Game.Frame();
        }

        run.Game.Release(to);
        run.Game.Frames(3);
    }
}
