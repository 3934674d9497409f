using Vantor;

namespace ZOLT;

/// <summary>Ends the game for a player who refuses a download that it cannot go on without.</summary>
public sealed class DownloadExitView : PopupUIPanel
{
    public PressWidget m_Exit { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        m_Exit.AddButtonClickEvent(Engine.App.Quit);
    }
}
