using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lies over other controls, as the hot areas of the tutorial do, and passes touches on to the one below.</summary>
/// <remarks>Where there is none, the press clicks its own button.</remarks>
public class ButtonClickEventPasser : Script, IPointerDown, IPointerUp, IPointerClick
{
    private SceneObject? pressed;

    public void OnPointerDown(PointerEvent e)
    {
        pressed = Below(e.Position);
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

    public void OnPointerClick(PointerEvent e) => PointerEvents.Send<IPointerClick>(Below(e.Position), listener => listener.OnPointerClick(e));

    /// <summary>The front control under a pixel. A picture without one shields what lies behind it.</summary>
    public SceneObject? Below(Vector2 pixel)
    {
        foreach (SceneObject hit in Engine.Part<CanvasSystem>().HitsAt(pixel).Where(hit => hit != SceneObject))
        {
            if (PointerEvents.Listener<IPointerClick>(hit) is not { } control)
            {
                return null;
            }

            if (IsValid(control))
            {
                return control;
            }
        }

        return null;
    }

    /// <summary>Whether a control may get what is passed on.</summary>
    protected virtual bool IsValid(SceneObject control) => control != SceneObject && control.GetScript<ButtonClickEventPasser>() is null;
}
