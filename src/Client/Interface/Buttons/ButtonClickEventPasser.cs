using Vantor;

namespace ZOLT;

/// <summary>Lies over other controls, as the hot areas of the tutorial do, and passes touches on to the one below.</summary>
/// <remarks>Where there is none, the press clicks its own button.</remarks>
public class ButtonClickEventPasser : Script, IPointerDown, IPointerUp, IPointerClick
{
    private SceneObject? pressed;

    public void OnPointerDown(PointerEvent e)
    {
        pressed = Below(e);
        PointerEvents.Send<IPointerEnter>(pressed, listener => listener.OnPointerEnter(e));
        if (pressed is null)
        {
            SceneObject.GetScript<PressWidget>()?.Click();
        }
        else
        {
            PointerEvents.Send<IPointerDown>(pressed, listener => listener.OnPointerDown(e));
        }
    }

    public void OnPointerUp(PointerEvent e)
    {
        PointerEvents.Send<IPointerExit>(pressed, listener => listener.OnPointerExit(e));
        PointerEvents.Send<IPointerUp>(pressed, listener => listener.OnPointerUp(e));
    }

    public void OnPointerClick(PointerEvent e) => PointerEvents.Send<IPointerClick>(Below(e), listener => listener.OnPointerClick(e));

    /// <summary>Whether a control may get what is passed on.</summary>
    protected virtual bool IsValid(PressWidget control) =>
        control.SceneObject != SceneObject && control.SceneObject.GetScript<ButtonClickEventPasser>() is null;

    /// <summary>The front control under the touch. A picture without one shields what lies behind it.</summary>
    private SceneObject? Below(PointerEvent e)
    {
        foreach (SceneObject hit in Engine.Part<CanvasSystem>().HitsAt(e.Position).Where(hit => hit != SceneObject))
        {
            if (hit.GetScriptInParents<PressWidget>() is not { } control)
            {
                return null;
            }

            if (IsValid(control))
            {
                return control.SceneObject;
            }
        }

        return null;
    }
}
