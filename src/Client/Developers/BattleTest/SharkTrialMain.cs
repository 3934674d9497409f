/*
 * Sets up a test battle from two SharkTrialList sides and starts it as a virtual match. Each list
 * calls CheckState after a change, which keeps the battle button disabled until both sides are
 * full. StartBattle builds the match from both teams, and both ways out of the scene pass through
 * Leave.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.BattleService;

namespace ZOLT;

/// <summary>Lets a developer pick both teams from the player's sharks and fight at once. The battle counts for nothing.</summary>
public sealed class SharkTrialMain : Base
{
    private eGameplayMode gameplayMode = eGameplayMode.DUEL_SWITCH;

    public Button battle { get; set; } = null!;

    public PressWidget back { get; set; } = null!;

    public Button gameplayModeButton { get; set; } = null!;

    public SharkTrialList self { get; set; } = null!;

    public SharkTrialList opponent { get; set; } = null!;

    protected override void OnStart()
    {
        battle.Clicked += StartBattle;
        back.Clicked += () => Leave(() => SceneSwitchManager.SwitchToScene(SceneType.VILLAGE));
        gameplayModeButton.Clicked += () => SetMode(gameplayMode switch
        {
            eGameplayMode.DUEL_SWITCH => eGameplayMode.DUEL_DEATH_MATCH,
            eGameplayMode.DUEL_DEATH_MATCH => eGameplayMode.DUEL_SOLO,
            _ => eGameplayMode.DUEL_SWITCH,
        });
        SetMode(gameplayMode);
        // The first Init already calls CheckState. The opponent's list has no places yet and so
        // counts as unfinished, which keeps the button disabled.
        self.Init(CheckState);
        opponent.Init(CheckState);
        // This must follow Init, which creates the places. With three places the sharks land in 0,
        // 1 and 2; a fourth would replace the one in place 2, since the choice stays there once
        // none is free.
        ArenaManager.BattleFishes.ForEach(self.OnClickItem);
    }

    /// <summary>The opponent's shark is a new one of the same species and level, so that one shark can stand on both sides.</summary>
    private static FishData CopyOf(FishData shark) => new(
        $"{shark.Id}_opponent", FishDataHelper.GenerateFakeBase64Name(shark.BreedId, "Trail", 0), shark.Breed, shark.Level, null, false, 0);

    private void SetMode(eGameplayMode mode) => (gameplayMode, gameplayModeButton.Text) = (mode, mode.ToString());

    private void CheckState() => battle.Disabled = !self.chooseFinish || !opponent.chooseFinish;

    private void StartBattle()
    {
        if (battle.Disabled)
        {
            return;
        }

        BattleMatch match = new(
            new BattleGame { BattleSession = "" },
            new BattleMatch.Rule(),
            new ArenaPlayer(DataManager.ProfileId ?? "", DataManager.ProfileName ?? "") { sharkData = new BattleFishList(self.Team) },
            new ArenaPlayer(
                BattleVirtualMatch.OpponentId, BattleVirtualMatch.OpponentName)
            { sharkData = new BattleFishList(opponent.Team.ConvertAll(CopyOf)) })
        {
            GameplayModel = gameplayMode,
        };
        // The match is built before Leave looks at the scene switch, so a press during a switch
        // just drops it.
        Leave(() => BattleManager.VirtualMatch.MatchGame(eVirtualMode.NULL, match));
    }

    private void Leave(Action switchScene)
    {
        if (!SceneSwitchManager.IsSwitching)
        {
            LoadingPageManager.Of(Engine).ShowLoadingPage();
            switchScene();
        }
    }
}
