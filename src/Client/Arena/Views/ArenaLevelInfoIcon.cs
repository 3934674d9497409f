/*
 * Shows an info button when the globe comes to rest on an area, and opens that area's info panel
 * on a press. The last focus message decides both whether the button shows and which id is opened.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells more about the area on which the globe rests.</summary>
public sealed class ArenaLevelInfoIcon : View
{
    private ArenaWorldFocusData? focusData;

    public ArenaMapPanel mapPanel { get; set; } = null!;

    public PressWidget infoBtn { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        focusData = message.Body as ArenaWorldFocusData;
        // A missing focus compares as null, which hides the button, as an adventure does. During
        // EXPLORING only areas in state ToUnlockNext keep it.
        infoBtn.SceneObject.Active = focusData?.type == ArenaWorldFocusData.Type.ArenaLevel
            && (mapPanel.ExplorationGroup.GroupState != ExplorationGroupState.EXPLORING
                || DataManager.Arena!.GetAreaState(focusData.id) == ArenaProxy.AreaState.ToUnlockNext);
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ARENA_FOCUS_CAMERA_FINISH);
        base.OnCreated();
        infoBtn.AddButtonClickEvent(() =>
        {
            if (focusData is not null)
            {
                AudioManager.Play("ZOLTPlaceholderOs");
                ArenaLevelInfoPanel.Open(this, focusData.id, mapPanel.ExplorationGroup.GroupState);
            }
        });
    }
}
