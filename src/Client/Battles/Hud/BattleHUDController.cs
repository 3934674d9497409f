/*
 * Builds the duel's display in steps, driven by battle messages and a check in each frame.
 * BattleStartCommand fills and shows the title and sets the state to TitleShowed; the first update
 * in which the round has left BASE, PREPARE and FIND then lays out the cards of both teams and
 * moves on to Fighting. From there each update compares the two sharks in the field and refreshes
 * the class comparison when the pair changes. Round numbers and win counts go straight to the
 * title view, whatever the state.
 */
using Vantor;

namespace ZOLT;

/// <summary>A duel's heads-up display: names and score when the battle begins, the cards of both teams when the sharks dash.</summary>
public sealed class BattleHUDController : View
{
    /// <summary>Places of the cards of one, two and three sharks.</summary>
    private static readonly int[][] SharkInstanceLayoutMapper = [[1], [0, 1], [0, 1, 2]];

    private readonly List<BattleHUDSharkInstance> cards = [];
    /// <summary>
    /// The pair last given to TypeCompare, kept so that its Init runs on a change of fighter and
    /// not in every frame.
    /// </summary>
    private (BattleUIData_SHARK? Player, BattleUIData_SHARK? Opponent) compared;
    private HudState state;

    private enum HudState
    {
        Null,
        TitleShowed,
        Fighting,
    }

    public List<SceneObject> SharkInstanceHolder_PLAYER { get; } = [];

    public List<SceneObject> SharkInstanceHolder_OPPONENT { get; } = [];

    public Template SharkInstancePrefab_PLAYER { get; set; } = null!;

    public Template SharkInstancePrefab_OPPONENT { get; set; } = null!;

    /// <summary>What the first shark of each team does for all: shown with the names.</summary>
    public List<SceneObject> LeaderSkills { get; } = [];

    public BattleHUDTitleView titleView { get; set; } = null!;

    public BattleHUDTypeCompareView TypeCompare { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleStartCommand:
                titleView.SceneObject.Active = true;
                titleView.Init(BattleManager.Service!.Log.PlayerName, BattleManager.Service.Log.OpponentName);
                LeaderSkills.ForEach(static skill => skill.Active = true);
                state = HudState.TitleShowed;
                break;
            case BattleRoundStartCommand start:
                titleView.ShowRound(start.RoundIndex);
                break;
            case BattleFightSummaryCommand summary:
                titleView.Refresh(summary.PlayerWinCount, summary.OpponentWinCount);
                break;
        }
    }

    /// <summary>Null before the cards are shown.</summary>
    public BattleHUDSharkInstance? CardOf(IBattleSharkDataInfo shark) => cards.Find(card => card.Data == shark);

    /// <summary>Puts a team's cards on their places.</summary>
    internal static List<BattleHUDSharkInstance> MakeCards(
        IReadOnlyList<IBattleSharkDataInfo> team, IReadOnlyList<SceneObject> holders, Template card)
    {
        List<BattleHUDSharkInstance> cards = [];
        // The team's size picks the row: two sharks give index 1 and so places 0 and 1, while a
        // single shark gets place 1. Larger teams use the row of three, and Zip drops whoever has
        // no place. An empty team would give index -1, so a team needs at least one shark.
        int[] places = SharkInstanceLayoutMapper[Math.Min(team.Count, SharkInstanceLayoutMapper.Length) - 1];
        foreach ((IBattleSharkDataInfo shark, int place) in team.Zip(places))
        {
            holders[place].Active = true;
            BattleHUDSharkInstance made = card.Copy(holders[place]).GetScript<BattleHUDSharkInstance>()!;
            made.Init(shark, new BattleHUDSharkInstanceParam(clickable: shark.Group == Battle.BattleGroup.PLAYER));
            cards.Add(made);
        }

        return cards;
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        titleView.SceneObject.Active = false;
    }

    protected override void OnUpdate()
    {
        if (BattleManager is not { Display: { } display, Service: { } battle })
        {
            return;
        }

        if (state == HudState.TitleShowed
            && display.RoundSO_Current.State is not (BattleRoundState.eState.BASE or BattleRoundState.eState.PREPARE or BattleRoundState.eState.FIND))
        {
            // Leaving TitleShowed here makes the cards be laid out once for each start command,
            // not in every frame.
            state = HudState.Fighting;
            cards.AddRange(MakeCards(battle.Data.Members.PlayersInfo, SharkInstanceHolder_PLAYER, SharkInstancePrefab_PLAYER));
            cards.AddRange(MakeCards(battle.Data.Members.OpponentsInfo, SharkInstanceHolder_OPPONENT, SharkInstancePrefab_OPPONENT));
        }

        (BattleUIData_SHARK?, BattleUIData_SHARK?) pair = (display.SharkSO_PlayerInBattle, display.SharkSO_OpponentInBattle);
        // While either side has no shark in the field the pattern fails and compared stays as it
        // was, so the same pair coming back causes no refresh.
        if (state == HudState.Fighting && pair != compared && pair is ({ } player, { } opponent))
        {
            compared = pair;
            TypeCompare.SceneObject.Active = true;
            TypeCompare.Init(player.SharkClass, opponent.SharkClass, battle.Settings.GetSharkClassDamageFactor(player.Shark, opponent.Shark));
        }
    }
}
