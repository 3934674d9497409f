using ZOLT.Party;

namespace ZOLT;

/// <summary>A party ship that the player has built leads where the one on the rock does.</summary>
public sealed class BuildingBehaviour_CallPartyUI : BuildingBehaviourBase
{
    public override bool OnVisualSelected()
    {
        Engine.Objects.FindScript<PartyHouseLandMarkMountainView>()?.OnClick();
        return false;
    }
}
