/*
 * Reacts to two messages: START_HOLD places an arrow above the finger and plays its animation and
 * sound, END_HOLD hides it again. The arrow is copied from its template once and then reused, and
 * isHolding marks whether a hold is running.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows above a finger that a building is about to be picked up. Stands in the village's menu.</summary>
public sealed class HoldOnView : View
{
    private const float AboveFinger = 200;

    private SceneObject? holdArrow;
    private bool isHolding;

    public Template m_holdonPrefab { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message is { Name: NotiConst.START_HOLD, Body: Vector2 position })
        {
            StartHold(position);
        }
        else if (message.Name == NotiConst.END_HOLD)
        {
            EndHold();
        }
    }

    /// <param name="position">Pixels of the screen from the lower left.</param>
    public void StartHold(Vector2 position)
    {
        holdArrow ??= m_holdonPrefab.Copy(SceneObject);
        // A repeated START_HOLD within the same hold neither moves the arrow nor replays its
        // sound.
        if (isHolding)
        {
            return;
        }

        isHolding = true;
        Vector2 point = Engine.Part<CanvasSystem>().ToWidget(SceneObject.GetScript<Placement>()!, position);
        // Left and Top are the arrow's corner, so half its size is taken off to centre it 200
        // units above the finger. With the point at (500, 800) and a size of 100 by 60, Left is
        // 450 and Top is 570.
        Placement place = holdArrow.GetScript<Placement>()!;
        (place.Left, place.Top) = (point.X - (place.Size.X / 2), point.Y - AboveFinger - (place.Size.Y / 2));
        holdArrow.Active = true;
        holdArrow.GetScriptInTree<Animator>()?.SetTrigger("HoldOnBuilding");
        AudioManager.Play("ZOLTUIBuildingHoldOnRnd");
    }

    public void EndHold()
    {
        // END_HOLD may arrive before any hold has made the arrow; then there is nothing to hide.
        if (holdArrow is not null)
        {
            isHolding = false;
            holdArrow.Active = false;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.START_HOLD, NotiConst.END_HOLD]);
        base.OnCreated();
    }
}
