using Vantor;

namespace ZOLT;

/// <summary>Makes the button on the same object leave the page that it is on. Patterns bring theirs along.</summary>
public sealed class BackButton : Base
{
    protected override void OnCreated() =>
        SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIHorizontalCloseOs");
            SceneObject.GetScriptInParents<UIBase>()?.Leave();
        });
}
