using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Trials;

/// <summary>The globe and its pages in a whole client. Battles are fought without a scene.</summary>
public sealed class TrialWorldTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Cheat($"item.add {ItemTypeConfig.Exp} 200000", "shark.star 3 250");
        Battles.VirtualMatch.MuteVisual = true;
        Run.ReplaceVillage("objects: [ { name: Trials, scripts: { TrialWorldHolder: } } ]");
    }

    [Fact]
    public void TheGlobeLeadsFromTheFirstSectionToTheNext()
    {
        EnterTrials();
        Await<TrialBattleSectionUnlockPanel>().CloseSelf();
        TrialLevelEntryPanel section = Await<TrialLevelEntryPanel>();
        section.bStart.Click();
        Assert.False(section.oStartView.Active);
        Run.RunUntil(() => CurrentLevel == 0);

        section.bBattle.Click();
        TrialEditTeamPanel team = Await<TrialEditTeamPanel>();
        Assert.True(team.finishChoose.Disabled);
        foreach (FishData shark in DataManager.Fishes!.GetAllWithCondition(static fish => fish.IsAdult).Take(3))
        {
            team.chooseBasePanel.Status.OnClickFish(shark);
        }

        team.finishChoose.Click();
        Fight();
        EnterTrials();
        Run.RunUntil(() => CurrentLevel == 1);

        // The last two are won without a look at the globe in between.
        Fight("PvE_02_2");
        Fight("PvE_02_3");
        EnterTrials();
        Button claim = Await<TrialLevelRewardView>().bClaim;
        claim.Click();
        claim.Click();
        Await<BasicGetBreedRewardPanel>().CloseSelf();
        Run.RunUntil(() => DataManager.Trial!.IsSectionClaimed("PvE_02"));
        Assert.True(DataManager.Trial!.IsLevelClaimed("PvE_02_3"));
        Assert.Equal(TrialSectionView.SectionVisualState.CURRENT, Section("PvE_03").SectionState);
        Assert.False(Section("PvE_04").CanFocus());

        Run.Game.Frames(3);
        Section("PvE_03").OnClick(default);
        Assert.True(Run.Find<TrialWorldView>()!.IsFocusing);
        Run.RunUntil(() => Run.Find<TrialLevelEntryPanel>() is { IsRunning: true, oStartView.Active: true });
        AssertSessionLives();
    }

    /// <summary>The list shows the team and leads to its choice. The first battle belongs to a lesson and has no pause.</summary>
    [Fact]
    public void TheListsTeamLeadsIntoBattlesOfWhichOnlyTheFirstHasNoPause()
    {
        TrialManager trials = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;
        trials.DoSetTrialTeamAction(
            [.. DataManager.Fishes!.GetAllWithCondition(static fish => fish.IsAdult).Take(3).Select(static fish => fish.Id)], isAutoSet: false);
        trials.TrialBattleConfiguration.SectionProgress[0].IsIntroTriggered = true;
        EnterTrials();
        Pages.PopUpPage(PageEnum.TRIAL_LEVEL_LIST);
        TrialTeamBar bar = Await<TrialLevelListPanel>().SceneObject.GetScriptInTree<TrialTeamBar>()!;
        Assert.Equal(3, bar.sharkTeamRoot.GetScriptsInTree<SharkCardController>().Count);
        bar.editShark.Click();
        Await<TrialEditTeamPanel>().finishChoose.Click();
        Assert.False(HasPause());
        Fight();

        Assert.True(trials.LaunchTrialBattle("PvE_02", "PvE_02_2"));
        Assert.True(HasPause());

        bool HasPause()
        {
            SceneObject hud = Run.Engine.Assets.Load<Template>("pages/Battle/Hud")!.Copy();
            Run.Game.Frames(2);
            bool isShown = hud.FindChild("Top/Pause")!.Active;
            hud.Destroy();
            return isShown;
        }
    }

    private int CurrentLevel => Run.Find<TrialLevelEntryPanel>() is { } page
        ? page.levelList.SceneObject.GetScriptsInTree<TrialLevelPoint>().FindIndex(static point => point.IsCurrent)
        : -1;

    private TrialSectionView Section(string id) => Run.Find<TrialSectionGroup>()!.sections.Find(section => section.SectionId == id)!;

    private void EnterTrials()
    {
        Run.Scenes.SwitchToScene(SceneType.Trial, force: true);
        Run.RunUntil(() => !Run.Scenes.IsSwitching && Run.Find<TrialSectionGroup>() is not null);
    }

    private void Fight(string level)
    {
        Assert.True(Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!.LaunchTrialBattle("PvE_02", level));
        Fight();
    }

    private void Fight()
    {
        Assert.True(Battles.InBattle);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
        Battles.SetTimeScale(1);
    }
}
