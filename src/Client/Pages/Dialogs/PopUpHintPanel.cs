using Vantor;

namespace ZOLT;

/// <summary>Base of bubbles that explain something. The next touch closes them and acts on whatever lies below.</summary>
public abstract class PopUpHintPanel : PopupUIPanel
{
    protected override void OnCreated()
    {
        base.OnCreated();
        (SceneObject.GetScript<CanvasGroup>() ?? SceneObject.AddScript<CanvasGroup>()).TakesTouches = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Engine.Input.Touches.Count > 0)
        {
            CloseSelf();
        }
    }
}
