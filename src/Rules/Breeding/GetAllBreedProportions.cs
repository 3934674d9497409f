using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Asks how many players own each species; the answer is a <see cref="GetBreedProportionDTO"/>.</summary>
[Action(ActionChannel.Search)]
public sealed class GetAllBreedProportions : BaseAction;
