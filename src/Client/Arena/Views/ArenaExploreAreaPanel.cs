using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Leads the player while a new area has to be chosen.</summary>
public sealed class ArenaExploreAreaPanel : View
{
    public ArenaMapPanel mapPanel { get; set; } = null!;

    /// <summary>Keeps fingers off the globe.</summary>
    public SceneObject scrollLock { get; set; } = null!;

    public SceneObject hint { get; set; } = null!;

    public PressWidget back { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case "ArenaFocusCameraFinish" when message.Body is ArenaWorldFocusData { type: ArenaWorldFocusData.Type.ArenaLevel } reached && IsOffered(reached.id):
                hint.Active = false;
                mapPanel.ExplorationGroup.ChangeSelectData(reached.id);
                scrollLock.Active = DataManager.ConfigExploration.GetAll().Count(static area => IsOffered(area.areaId)) == 1;
                break;
            case "ArenaSelectAreaStart":
                scrollLock.Active = true;
                break;
            case "ArenaSelectAreaEnd":
                scrollLock.Active = false;
                facade.SendMessageCommand("ArenaCheckState");
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(["ArenaFocusCameraFinish", "ArenaSelectAreaStart", "ArenaSelectAreaEnd"]);
        base.OnCreated();
        back.AddButtonClickEvent(() => ArenaWays.GoToVillage(this));
    }

    protected override void OnEnabled() => (hint.Active, scrollLock.Active) = (true, false);

    private static bool IsOffered(int areaId) => DataManager.Arena!.GetAreaState(areaId) == ArenaProxy.AreaState.ToUnlockNext;
}
