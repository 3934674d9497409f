/*
 * Answers which share of the computer players owns each breed, either for all breeds or for the
 * asked ones.
 */
using ZOLT.GameAction;

namespace ZOLT.Server;

/// <remarks>The computer's players stand for all: on one machine there are hardly any others.</remarks>
internal sealed class GetAllBreedProportionsEffect : ActionEffect<GetAllBreedProportions>
{
    protected override object Run(ActionTurn turn, GetAllBreedProportions action) =>
        new GetBreedProportionDTO { BreedProportion = turn.Services.ComputerPlayers.GetOwnerShares(turn.Time) };
}

[Obsolete("for clients that still ask this way")]
internal sealed class GetBreedProportionEffect : ActionEffect<GetBreedProportion>
{
    /// <summary>
    /// Asked breeds without a share are left out, not reported as zero, and a null list gives an
    /// empty answer.
    /// </summary>
    protected override object Run(ActionTurn turn, GetBreedProportion action) => new GetBreedProportionDTO
    {
        BreedProportion = turn.Services.ComputerPlayers.GetOwnerShares(turn.Time).IntersectBy(action.BreedIds ?? [], static share => share.Key).ToDictionary(),
    };
}
