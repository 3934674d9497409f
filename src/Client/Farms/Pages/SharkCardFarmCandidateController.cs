/*
 * Dresses a shark's card for one farm place from the FarmCandidate in its CallbackContext, which
 * has to be set: sharks that are not free are faded, and the one assigned now is marked.
 */
using Vantor;

namespace ZOLT;

/// <summary>The card of a shark that could farm.</summary>
public sealed class SharkCardFarmCandidateController : SharkCardListItemController
{
    public override void OnInit()
    {
        base.OnInit();
        FarmCandidate candidate = (FarmCandidate)Data.CallbackContext!;
        SharkCardFace face = SceneObject.GetScript<SharkCardFace>()!;
        face.IsFaded = !candidate.IsFree;
        face.Chosen = candidate.Farmer.AssignedFishID == Data.GetShark()!.Id;
        SceneObject.GetScript<SharkCardLevelController>()?.SetRequiredLevel(candidate.Farmer.Slot.breed_level);
    }
}
