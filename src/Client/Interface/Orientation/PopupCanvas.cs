using Vantor;

namespace ZOLT;

/// <summary>Opens the pop-up canvas that fits the screen as it stands.</summary>
public sealed class PopupCanvas : Script
{
    public DeviceOrientationManager m_DOManager { get; set; } = null!;

    public void ShowPopCanvas() =>
        (m_DOManager.ScreenOrtNow == DeviceOrientation.Portrait ? m_DOManager.m_PopCanvas_Port : m_DOManager.m_PopCanvas_Lands).Active = true;
}
