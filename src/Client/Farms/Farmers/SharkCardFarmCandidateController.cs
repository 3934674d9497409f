using Vantor;

namespace ZOLT;

/// <summary>The card of a shark that could farm: its level stands out while it is too low, and work on another land blocks it.</summary>
public sealed class SharkCardFarmCandidateController : SharkCardListItemController
{
    public SceneObject BlockerGO { get; set; } = null!;

    public void ShowState(BattleChooseSharkItemData state)
    {
        BlockerGO.Active = state.busy;
        SceneObject.GetScript<SharkCardLevelController>()!.SetRequiredLevel(((Farmer)state.customData!).GetLevel());
    }
}
