using Vantor;

namespace ZOLT;

/// <summary>Lets a button put a tip away that is no page of its own.</summary>
public sealed class Tips : Script
{
    public PressWidget? btn { get; set; }

    public SceneObject? m_PopCanvas { get; set; }

    protected override void OnStart() => btn.AddButtonClickEvent(() => m_PopCanvas.OrNull()?.Active = false);
}
