/*
 * Guides the choice of the next area by answering messages about the globe's camera and the
 * selection. It switches the hint, the scroll lock and the button that reopens the sheet, and
 * hands the area reached to the map's exploration group. When the selection ends, it asks by
 * message for the arena's state to be checked.
 */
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

    /// <summary>Lies under the chosen area's sheet, and brings that back when it was closed.</summary>
    public PressWidget again { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            // Adventures, and areas whose state is not ToUnlockNext, fail this guard and change
            // nothing.
            case NotiConst.ARENA_FOCUS_CAMERA_FINISH when message.Body is ArenaWorldFocusData { type: ArenaWorldFocusData.Type.ArenaLevel } reached
                && IsOffered(reached.id):
                (hint.Active, again.SceneObject.Active) = (false, true);
                mapPanel.ExplorationGroup.ChangeSelectData(reached.id);
                // With a single area on offer there is no other to turn to, so the globe is
                // locked; with two or more it stays free.
                scrollLock.Active = DataManager.ConfigExploration.GetAll().Count(static area => IsOffered(area.areaId)) == 1;
                break;
            case NotiConst.ARENA_SELECT_AREA_START:
                (scrollLock.Active, again.SceneObject.Active) = (true, false);
                break;
            case NotiConst.ARENA_SELECT_AREA_END:
                scrollLock.Active = false;
                facade.SendMessageCommand(NotiConst.ARENA_CHECK_STATE);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ARENA_FOCUS_CAMERA_FINISH, NotiConst.ARENA_SELECT_AREA_START, NotiConst.ARENA_SELECT_AREA_END]);
        base.OnCreated();
        again.AddButtonClickEvent(() => mapPanel.ExplorationGroup.FocusAgain());
    }

    /// <summary>
    /// Each enabling starts afresh with the hint alone, whatever the last choice left behind.
    /// </summary>
    protected override void OnEnabled() => (hint.Active, scrollLock.Active, again.SceneObject.Active) = (true, false, false);

    private static bool IsOffered(int areaId) => DataManager.Arena!.GetAreaState(areaId) == ArenaProxy.AreaState.ToUnlockNext;
}
