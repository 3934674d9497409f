/*
 * Fills the opponent's side of a duel's result page and switches it between two holders, one for
 * shark cards and one for keys. OnCreated wires the button, while Init copies the templates into
 * both holders and ends on the cards. Init clears nothing first, so call it once for each view.
 */
using Vantor;

namespace ZOLT;

/// <summary>The other side. A button shows the keys that it has won in place of its sharks, and back.</summary>
public sealed class BattleResultOpponentGroupView : BattleResultTitleView
{
    public enum OpponentViewState
    {
        None = 0,
        Keys = 1,
        Cards = 2,
    }

    public BattleResultUIKeysView opponentKeysHolder { get; set; } = null!;

    public SceneObject opponentSharkCardsHolder { get; set; } = null!;

    public Template opponentSharkCardsPrefab { get; set; } = null!;

    public PressWidget opponentSharkInfoButton { get; set; } = null!;

    public OpponentViewState opponentViewState { get; private set; }

    public void Init(BattleResultData data, string name, IEnumerable<IBattleSharkDataInfo> team)
    {
        // Picks the base class's overload with the round count; the same score then sets the
        // number of keys.
        Init(data, name, data.opponentScore);
        frameView.SetOpponent();
        opponentKeysHolder.Init(data.opponentScore);
        foreach (IBattleSharkDataInfo shark in team)
        {
            SharkCardController card = opponentSharkCardsPrefab.Copy<SharkCardController>(opponentSharkCardsHolder);
            card.Init(BattleClassLook.RecordOf(shark.StaticData));
            card.SceneObject.GetScript<SharkCardFace>()!.IsPale = shark.IsDead;
        }

        Show(OpponentViewState.Cards);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Only Cards leads to Keys; from Keys or None a tap leads to Cards.
        opponentSharkInfoButton.AddButtonClickEvent(
            () => Show(opponentViewState == OpponentViewState.Cards ? OpponentViewState.Keys : OpponentViewState.Cards));
    }

    /// <summary>
    /// Keeps the state and both holders in step, so change the view only through here. None would
    /// hide both.
    /// </summary>
    private void Show(OpponentViewState state)
    {
        opponentViewState = state;
        opponentKeysHolder.SceneObject.Active = state == OpponentViewState.Keys;
        opponentSharkCardsHolder.Active = state == OpponentViewState.Cards;
    }
}

/// <summary>A row of keys.</summary>
public sealed class BattleResultUIKeysView : Base
{
    public Template keyPrefab { get; set; } = null!;

    public void Init(int amount)
    {
        // A score of 2 adds two keys; zero leaves the row empty.
        for (int i = 0; i < amount; i++)
        {
            keyPrefab.Copy(SceneObject);
        }
    }
}
