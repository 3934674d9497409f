using Vantor;

namespace ZOLT;

/// <summary>The clan's hall. A sign over it calls while somebody asks for help whom the player has not seen.</summary>
[BuildingView(BuildingType.CLAN_BUILDING)]
public sealed class ClanBuildingHintView : BuildingBase
{
    private BuildingSign newMessageHint = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        newMessageHint = new SceneObject("News", GetLocationOfVfx()).AddScript<BuildingSign>(static sign => sign.Enabled = false);
        StartTimer(nameof(UpdateHint), 0, UpdateHint, 1);
    }

    private void UpdateHint()
    {
        newMessageHint.ShowDone("chat");
        if (Data?.IsWorking() == true)
        {
            newMessageHint.Enabled = ClanManager.NewMessageCount > 0;
        }
    }
}
