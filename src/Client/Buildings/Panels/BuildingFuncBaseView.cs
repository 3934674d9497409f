using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A view of what a building offers. It comes on a message and goes by its button; hidden, it is only too small to be seen.</summary>
public class BuildingFuncBaseView : View
{
    public PressWidget m_hide { get; set; } = null!;

    public override void OnMessage(IMessage message) => Show();

    public void Show() => Transform.LocalScale = Vector3.One;

    public void Hide() => Transform.LocalScale = Vector3.Zero;

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SHOW_BUILDING_FUNCTION);
        base.OnCreated();
        m_hide.AddButtonClickEvent(Hide);
    }
}
