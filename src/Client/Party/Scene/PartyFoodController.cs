/*
 * Turns the party's food commands into calls on the spawn factory, with the food index naming the
 * school throughout. A guest's turn is answered with a second command that adds the anchor to swim
 * to; when the guest arrives, it calls back here and the school is eaten.
 */
using ZOLT.Feed;
using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>Serves the food that the party orders, and tells the guests where it swims.</summary>
public sealed class PartyFoodController : View
{
    public PartyFoodSpawnFactory _foodSpawnFactory { get; set; } = null!;

    /// <summary>The foods that a school may be made of.</summary>
    public List<string> _oFoodPrefabs { get; } = [];

    public void OnSharkArriveFoodAssembleAnchor(int foodIndex) => _foodSpawnFactory.OnSharkArriveFoodAssembleAnchor(foodIndex);

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case PartyCommand_SpawnFood { Party: var party } command:
                _foodSpawnFactory.Serve(
                    command.FoodIndex,
                    FoodModels.Of(Engine, party.Util.Pick(_oFoodPrefabs)),
                    Engine.Random.Range(party.VisualConfig.FoodAmountMin, party.VisualConfig.FoodAmountMax));
                break;
            case PartyCommand_SharkStartDashToFood turn:
                // The anchor is looked up only now, at the start of the dash: it is the school's
                // first fish, or the assemble anchor if the school has none.
                turn.Party.SendCommand(
                    new PartyCommand_SharkDashToFood(turn.Behaviour, turn.FishId, turn.FoodIndex, _foodSpawnFactory.GetFoodEatAnchor(turn.FoodIndex)));
                break;
            case PartyCommand_PartyEnd:
                // Clears the schools that nobody has eaten by the end.
                _foodSpawnFactory.Clear();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PartyCommandType.SpawnFood, PartyCommandType.SharkStartDashToFood, PartyCommandType.PartyEnd]);
        base.OnCreated();
    }
}
