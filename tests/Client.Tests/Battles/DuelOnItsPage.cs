using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT.Tests.Battles;

/// <summary>For tests of what a player sees and presses in a duel.</summary>
public abstract class DuelOnItsPage : ServedGame
{
    /// <summary>The player's cards, as soon as all their skills could be fired.</summary>
    protected BattleHUDSharkInstance[] AwaitReadyCards()
    {
        Run.RunUntil(() => Run.Find<BattleHUDSharkInstance>() is not null);
        BattleHUDSharkInstance[] cards = [.. Battles.Service!.Data.Members.PlayersInfo.Select(shark => Run.Find<BattleHUDController>()!.CardOf(shark)!)];
        Run.RunUntil(() => cards.All(static card => card.SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger));
        return cards;
    }

    /// <summary>A battle of the arena in a scene without a stage.</summary>
    protected void BeginDuel(int level, int foes, string? village = NoVillage, bool withEnterView = false, int foesLeader = 0, string first = "300001")
    {
        Begin(village);
        Run.Files["scenes/Battle.vantor"] = """
            objects:
              - name: Pages
                scripts: { BattleCanvasInit: }
            """;
        BreedRepository breeds = DataManager.Breeds;
        string[] species = [first, "200001", "100001"];
        ArenaPlayer player = Side("me", Battle.BattleGroup.PLAYER, level, 0), opponent = Side("you", Battle.BattleGroup.OPPONENT, foes, foesLeader);
        BattleGame game = Actions.RunAction<BattleGame>(new StartBattle { player = player, opponent = opponent })!;

        // Skills charge fast, so that nobody drops out before the first one is ready. Foes only bite: their skills would swallow taps.
        BattleMatch.Rule rule = new() { SkillChargeFactor = 5, isAIAvailable = false };
        Battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.NULL, new ArenaMatch(game, rule, player, opponent));
        Battles.Service!.Settings.DisplayBattleEnterView = withEnterView;
        Run.RunUntil(() => Run.Find<BattleHUDController>() is not null);
        Battles.StartBattle();

        ArenaPlayer Side(string name, Battle.BattleGroup group, int sharkLevel, int leader) => new(name, name)
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(
                species[leader..].Concat(species[..leader]).Select(breed => new BattleVirtualSharkConfig { BreedId = breed, SharkLevel = sharkLevel }), group,
                breeds),
        };
    }
}
