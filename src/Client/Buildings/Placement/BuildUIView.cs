/*
 * Shows and places the button group for building, moving and decorating. Messages decide which
 * buttons are offered and how the confirm button looks, while ManageLateUpdate decides from
 * PutBuilding's state whether the group is visible and where it stands. The buttons hand their
 * work back to PutBuilding, except for selling, which opens a page or gives a hint.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The buttons below the building that the player puts somewhere: put down, give up, sell.</summary>
public sealed class BuildUIView : View
{
    /// <summary>
    /// Gap between the projected point under the building and the top of the buttons.
    /// </summary>
    private const float Below = 30;

    public Placement m_buildUIGroup { get; set; } = null!;

    public RoundButton m_confirmBtn { get; set; } = null!;

    public PressWidget m_saleBtn { get; set; } = null!;

    /// <summary>Gives a new building up.</summary>
    public PressWidget m_cancelBtn { get; set; } = null!;

    /// <summary>Puts a building back where it was.</summary>
    public PressWidget m_backBtn { get; set; } = null!;

    /// <summary>How many decorations are painted.</summary>
    public RoundButton m_coinCount { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.BEGIN_BUILD:
                // The confirm button keeps its look here; for a new building it is set by the
                // collision message.
                UpdateUIState(isModify: false);
                break;
            case NotiConst.MODIFY_BUILD:
                UpdateUIState(isModify: true);
                // A move or a decoration starts out as fitting, until a collision message says
                // otherwise.
                ShowConfirm(fits: true);
                break;
            case NotiConst.BEGIN_DECORATE:
                UpdateUIState(isModify: false, isDecorating: true);
                ShowConfirm(fits: true);
                break;
            // The body has to be an int, as it has to be a bool for the collision case; a message
            // with another body is ignored.
            case NotiConst.UPDATE_DECORATION_COST when message.Body is int count:
                m_coinCount.Mark = count.ToString();
                break;
            case NotiConst.BUILDING_COLLISION_STATE_UPDATE when message.Body is bool collides:
                ShowConfirm(fits: !collides);
                break;
        }
    }

    public override void ManageLateUpdate()
    {
        // Hidden while the building is being dragged, and back once the drag ends with editing
        // still on.
        bool isShown = PutBuilding is { Editing: true, Dragging: false };
        if (m_buildUIGroup.SceneObject.Active != isShown)
        {
            m_buildUIGroup.SceneObject.Active = isShown;
        }

        Placement page = SceneObject.GetScript<Placement>()!;
        // Centres the group between the bottom of the free area and the page's end. With a page
        // height of 1920, a group height of 200 and a free bottom at 1500, Top is (1720 + 1500) /
        // 2 = 1610, which leaves 110 on either side.
        if (isShown && PutBuilding!.Decorating)
        {
            // There is no building to float below: they take the place of the menu.
            Vector2 room = page.Size - m_buildUIGroup.Size;
            (m_buildUIGroup.Left, m_buildUIGroup.Top) = (room.X / 2, (room.Y + VillageView.Free(new Area(0, 0, page.Size.X, page.Size.Y)).Bottom) / 2);
        }
        else if (isShown && PutBuilding!.BuildingConstructInfo?.buildingObj.OrNull() is { } building && CameraManager?.VillageCamera is { } camera)
        {
            // Lowers the effect's location by half the look's height in world units before
            // projecting it, so the offset scales with the camera's view.
            Vector3 place = camera.WorldToScreen(building.GetScript<BuildingBase>()!.GetLocationOfVfx().Transform.Position
                - new Vector3(0, BuildingLook.Height * ReefPlan.CellSize / 2, 0));
            Vector2 middle = Engine.Part<CanvasSystem>().ToWidget(page, place.AsVector2());
            // The clamps below keep the group on the page: a page width of 1080 and a group width
            // of 400 allow Left from 0 to 680. The inner Max matters when the group is larger than
            // the page, as Math.Clamp throws if its upper bound is below its lower one.
            Vector2 size = m_buildUIGroup.Size;
            (m_buildUIGroup.Left, m_buildUIGroup.Top) = (
                Math.Clamp(middle.X - (size.X / 2), 0, MathF.Max(0, page.Size.X - size.X)),
                Math.Clamp(middle.Y + Below, 0, MathF.Max(0, page.Size.Y - size.Y)));
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.BEGIN_BUILD, NotiConst.MODIFY_BUILD, NotiConst.BEGIN_DECORATE, NotiConst.UPDATE_DECORATION_COST,
            NotiConst.BUILDING_COLLISION_STATE_UPDATE]);
        base.OnCreated();
        // PutBuilding is looked up at each press, so a press without one does nothing.
        m_confirmBtn.AddButtonClickEvent(() => PutBuilding?.ConfirmBuild());
        m_cancelBtn.AddButtonClickEvent(() => PutBuilding?.CancelBuild());
        m_backBtn.AddButtonClickEvent(() => PutBuilding?.CancelModify());
        m_saleBtn.AddButtonClickEvent(Sell);
        m_buildUIGroup.SceneObject.Active = false;
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    private static bool IsFree(BuildingData building) =>
        !SellBuildingHelper.IsInUse(new SellBuilding { buildingId = building.Id }, DataManager.PlayerData!);

    /// <summary>A grey button still answers: it says why nothing can stand there.</summary>
    private void ShowConfirm(bool fits) => m_confirmBtn.Skin = fits ? Skin.Kelp : Skin.Grey;

    private void UpdateUIState(bool isModify, bool isDecorating = false)
    {
        m_coinCount.SceneObject.Active = isDecorating;
        // PutBuilding and its construct info must be in place before a begin or modify message is
        // sent, decorating included.
        BuildingData building = PutBuilding!.BuildingConstructInfo!.data;
        m_cancelBtn.SceneObject.Active = !isModify;
        m_backBtn.SceneObject.Active = isModify;
        // Only a building that already stands can be sold, so a new one never shows this button.
        m_saleBtn.SceneObject.Active = isModify && building.CanSell() && building.CanUse();
        // In use, the button turns grey but stays pressable, so that Sell can give the reason.
        m_saleBtn.Grey = isModify && !IsFree(building) ? 1 : 0;
    }

    private void Sell()
    {
        // Leaves unless a building is being moved, since the state may have changed since the
        // button was shown.
        if (PutBuilding is not { Modifying: true, BuildingConstructInfo.data: { } building })
        {
            return;
        }

        if (IsFree(building))
        {
            // SellBuildingPanel.SetArg accepts only a SimpleObject of BuildingData, so the
            // building itself is passed and not its id.
            PageManager?.PopUpPage(
                PageEnum.BUILDING_SELL, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<BuildingData>(building), single: true);
        }
        else
        {
            facade.ShowHint("DELUXE_BUILDING_SELL_HINT");
        }
    }
}
