using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Asks how many players own each species; the answer is a <see cref="GetBreedProportionDTO"/>.</summary>
[Action(ActionChannel.Search)]
public sealed class GetAllBreedProportions : BaseAction;

/// <summary>The same question for some species only.</summary>
[Action(ActionChannel.Search)]
[Obsolete("use GetAllBreedProportions instead")]
public sealed class GetBreedProportion : BaseAction
{
    [ActionParameter("breed_ids")]
    public List<string>? BreedIds;
}
