/*
 * Plays the skip-opponent page against a served game, and checks the power label of its team view
 * alone. The first test follows one page from its opening through a free skip and two skips that
 * cannot be paid to the battle at the end of the countdown. The second copies only the team view
 * from its template. Both call Begin first, because the cheats and DataManager need a running
 * game.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;

namespace ZOLT.Client.Tests.TeamSelection;

public sealed class SkipOpponentTests : ServedGame
{
    /// <summary>Who skips an opponent meets another. The count begins anew, stands while the player gets what is missing, and ends in the battle.</summary>
    [Fact]
    public void TheCountDownLeadsToTheLastOpponentFound()
    {
        Begin(OnlyPages);
        Cheat("shark.star 3 250", "exp.add 4000");
        CameraManager.IntroFinish = true;
        Pages.RemoveAllTutorialPages();
        Battles.VirtualMatch.MuteVisual = true;
        Battles.ArenaManager.DoSetArenaTeamAction([.. DataManager.Fishes!.GetAll().Take(3).Select(static shark => shark.Id)], isAutoSet: true);
        Pages.PopUpPage(PageEnum.BATTLE_SKIP_OPPONENT);
        BattleSkipOpponentPanel page = Await<BattleSkipOpponentPanel>();
        Run.RunUntil(() => page.countDownView is { SceneObject.Active: true, Text: "3" });
        Assert.All([page.playerTeam, page.opponentTeam], static team => Assert.Equal(0, team.SceneObject.Parent!.Transform.LocalPosition.X));

        // Read before the tap, since the skip replaces the name and uses up one free skip.
        string skipped = page.opponentName.Text;
        int free = DataManager.BattleStatus!.GetFreeSkipCount(TimeUtil.ServerTime);
        Tap(page.skipButton);
        Run.RunUntil(() => page.countDownView is { SceneObject.Active: true, Text: "5" });
        Assert.Equal(free - 1, DataManager.BattleStatus.GetFreeSkipCount(TimeUtil.ServerTime));
        Assert.Contains($"{free - 1}", ((Label)page.freeTimesTxt).Text, StringComparison.Ordinal);
        // Kept so that the battle can be compared with what the page showed last.
        string opponent = page.opponentName.Text, power = page.opponentTeam.power.Text;
        Assert.NotEqual(skipped, opponent);

        // At 900,000,000 the player cannot pay, so the tap opens a seller's page instead of
        // skipping. No battle may begin while that page is open. RemovePopupPage has to return
        // true, which proves that the expected seller was there, and closing it lets the count go
        // on.
        foreach ((string price, PageEnum seller) in
            new[] { (ItemTypeConfig.Coin, PageEnum.BASIC_MISSING_CURRENCY), (ItemTypeConfig.Diamond, PageEnum.IAP_SHOP) })
        {
            page.skipButton.SetData(DataManager.ItemGenerator.SpawnItem(price, 900_000_000));
            Tap(page.skipButton);
            Run.Game.Run(10);
            Assert.Null(Battles.Service);
            Assert.True(Pages.RemovePopupPage(seller));
        }

        Run.RunUntil(() => Battles.Service is not null);
        Assert.Equal(opponent, Battles.Service!.Log.OpponentName);
        Run.RunUntil(() => Battles.Display!.RoundSO_Current.State == BattleRoundState.eState.FIND);
        Assert.Equal($"[energy]{BattlePowerHelper.FormatPower(BattlePowerHelper.PowerOf(Battles.Service.Data.Members.Opponents))}", power);
    }

    [Fact]
    public void AnApproximatePowerIsRoundedDownToHundreds()
    {
        Begin(OnlyPages);
        Cheat("shark.star 3 250");
        List<FishData> team = [.. DataManager.Fishes!.GetAll().Take(3)];
        BattleSkipOpponentTeamView view = Run.Engine.Assets.Load<Template>("pages/Teams/MeetingTeam")!.Copy<BattleSkipOpponentTeamView>();
        view.approximatePower = true;
        view.Init(team);
        int power = team.Sum(FishDataHelper.ComputeMatchmakingPower);
        // The remainder is cut off, not rounded: 12,345 would show as 12,300 with a plus sign
        // behind it.
        Assert.Equal($"[energy]{BattlePowerHelper.FormatPower(power - (power % 100))}+", view.power.Text);
    }
}
