/*
 * Stages duels and trials, mostly to reach quickly what follows them. Each entry describes its
 * player by command lines in Preparations, may act on the data in Prepare, and starts the battle
 * or page in Show. BattleResultEntry seals Show: it calls Begin and then lets a routine speed up
 * the match, so that its subclasses only choose the sharks' level and the kind of battle. The
 * other entries run at the game's own pace and derive from PlayedGame directly.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Gallery;

/// <summary>A battle that is over in a moment, for the sake of its result.</summary>
public abstract class BattleResultEntry : PlayedGame
{
    private const int Haste = 20;

    protected abstract int SharkLevel { get; }

    /// <summary>
    /// SharkLevel is read from the subclass, so one list serves strong and weak players: with 120
    /// the second line becomes "shark.add 100010 120", with 1 it becomes "shark.add 100010 1".
    /// </summary>
    protected override IEnumerable<string> Preparations =>
        ["exp.add 1500", $"shark.add 100010 {SharkLevel}", $"shark.add 300001 {SharkLevel}", $"shark.add 200001 {SharkLevel}"];

    protected sealed override void Show(AppFacade facade)
    {
        Begin(facade);
        BattleManager battles = facade.RequireManager<BattleManager>(ManagerName.Battle);
        battles.StartRoutine(Hurry());

        IEnumerator<Wait?> Hurry()
        {
            // Begin only asks for a battle. CurrentMatch is dereferenced without a null check, so
            // the routine must first wait until the manager says that a battle is on.
            yield return Wait.Until(() => battles.InBattle);
            battles.CurrentMatch!.GetRule().updateSpeedFactor = Haste;
        }
    }

    protected virtual void Begin(AppFacade facade) => facade.RequireManager<ArenaManager>(ManagerName.Arena).StartLocalMatchMakingBattle();
}

public sealed class VictoryEntry : BattleResultEntry
{
    public override string Name => "play-result-won";

    public override string Summary => "the result of a duel that was won";

    protected override int SharkLevel => 120;
}

/// <summary>
/// Changes the order of the sharks besides their level. The base gives exp, 100010, 300001, 200001;
/// Skip(2) keeps the last two, and the first two follow in reverse, which makes 300001, 200001,
/// 100010, exp. A change to the order of the base list changes this one too.
/// </summary>
public sealed class DefeatEntry : BattleResultEntry
{
    public override string Name => "play-result-lost";

    public override string Summary => "the result of a lost duel, with its hint";

    protected override int SharkLevel => 1;

    /// <summary>In the order in which each is weaker than its rival.</summary>
    protected override IEnumerable<string> Preparations => [.. base.Preparations.Skip(2), base.Preparations.ElementAt(1), base.Preparations.First()];
}

public sealed class TrialResultEntry : BattleResultEntry
{
    public override string Name => "play-result-trial";

    public override string Summary => "the result of the first trial";

    protected override int SharkLevel => 20;

    protected override void Begin(AppFacade facade) => Fight(facade);

    /// <summary>
    /// Static, so that TrialFightEntry can start the same trial without being a BattleResultEntry
    /// and thus without the haste.
    /// </summary>
    internal static void Fight(AppFacade facade)
    {
        TrialManager trials = facade.RequireManager<TrialManager>(ManagerName.Trial);
        // The team must be set before the launch. It consists of the last three sharks of the
        // player's list, so the sharks added by Preparations are expected at its end; TakeLast
        // gives fewer if the player has fewer.
        trials.DoSetTrialTeamAction([.. DataManager.Fishes!.GetAll().TakeLast(3).Select(static shark => shark.Id)], isAutoSet: true);
        trials.LaunchTrialBattle("PvE_02", "PvE_02_1");
    }
}

public sealed class TrialFightEntry : PlayedGame
{
    public override string Name => "play-trial-fight";

    public override string Summary => "the first trial, at its own pace";

    protected override bool HasLessons => true;

    /// <summary>
    /// FirstBattle is left open on purpose: together with HasLessons it lets that lesson take part
    /// in the trial.
    /// </summary>
    protected override void Prepare(AppFacade facade, GameActionManager actions) => FinishLessons(actions, except: "FirstBattle");

    protected override IEnumerable<string> Preparations => ["exp.add 1500", "shark.add 100010 9", "shark.add 300001 9", "shark.add 200001 9"];

    protected override void Show(AppFacade facade) => TrialResultEntry.Fight(facade);
}

public sealed class BattleEnterEntry : PlayedGame
{
    public override string Name => "play-duel-enter";

    public override string Summary => "both teams and their power at the beginning of a duel";

    protected override IEnumerable<string> Preparations => ["exp.add 1500", "shark.add 100010 110", "shark.add 300001 100", "shark.add 200001 100"];

    protected override void Show(AppFacade facade)
    {
        // Switched on before the match is asked for, so that the battle finds the setting when it
        // begins.
        facade.RequireManager<BattleManager>(ManagerName.Battle).Sources.Settings.DisplayBattleEnterView = true;
        facade.RequireManager<ArenaManager>(ManagerName.Arena).StartLocalMatchMakingBattle();
    }
}

public sealed class PrizeCardsEntry : PlayedGame
{
    public override string Name => "play-prize-cards";

    public override string Summary => "the prize cards after the day's third duel: two have been turned";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 1500", "shark.add 100010 110", "shark.add 300001 100", "shark.add 200001 100"];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        // Three duels are won in the data alone, without being shown. Passes 0 and 1 each claim a
        // card and pass 2 doesn't, so the page opens with two cards turned and the third prize
        // still to be picked.
        for (int duel = 0; duel < 3; duel++)
        {
            StartBattle battle = ArenaLocalMatchMaking.GetLocalStartBattle(DataManager.Arena!.Tier, DataManager.Fishes!.GetAll().TakeLast(3), out _);
            // The inner call runs first and starts the battle; its session is what ties the
            // FinishBattle action to that very battle.
            actions.RunAction(new FinishBattle { battleSession = actions.RunAction<BattleGame>(battle)!.BattleSession, winRoundCount = 3 });
            if (duel < 2)
            {
                // Looks for the first generic reward that is still unclaimed. Once the first claim
                // is recorded, the second pass therefore finds a different card.
                int card = DataManager.ArenaGacha!.GetRewards()!.FindIndex(static one => one is ArenaGachaRewardGeneric { isClaimed: false });
                actions.RunAction(new ClaimArenaGachaReward { rewardIndex = card });
            }
        }
    }

    protected override void Show(AppFacade facade) => ShowAfterDive(facade, static () => FeaturePages.PopUp(PageEnum.ARENA_GACHA));
}
