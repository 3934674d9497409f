using Vantor;

namespace ZOLT;

/// <summary>Makes the button on the same object leave the page that it is on. Patterns bring theirs along.</summary>
public sealed class BackButton : Script
{
    protected override void OnCreated() =>
        SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() => SceneObject.GetScriptInParents<UIBase>()?.Leave());
}
