using Vantor;

namespace ZOLT;

/// <summary>Exchanges upright canvases for lying ones when the screen turns, behind a cover that then fades.</summary>
public sealed class DeviceOrientationManager : OrientationView
{
    private Routine? swap;
    private bool popCanvasActive;

    public SceneObject m_Canvas_Port { get; set; } = null!;

    public SceneObject m_Canvas_Lands { get; set; } = null!;

    public SceneObject m_PopCanvas_Port { get; set; } = null!;

    public SceneObject m_PopCanvas_Lands { get; set; } = null!;

    /// <summary>Holds what covers the screen.</summary>
    public CanvasGroup m_TopImage { get; set; } = null!;

    /// <summary>At 1 the cover stays for half a second and fades in one.</summary>
    public float m_speed { get; set; } = 1;

    public DeviceOrientation ScreenOrtNow { get; private set; } = DeviceOrientation.Portrait;

    protected override void OnCreated()
    {
        m_Canvas_Lands.Active = false;
        m_PopCanvas_Lands.Active = false;
        m_TopImage.Alpha = 0;
        base.OnCreated();
    }

    protected override void Turn(DeviceOrientation orientation)
    {
        if (orientation != ScreenOrtNow)
        {
            ScreenOrtNow = orientation;
            swap?.Stop();
            swap = StartRoutine(Swap(orientation == DeviceOrientation.Portrait));
        }
    }

    private IEnumerator<Wait?> Swap(bool upright)
    {
        m_TopImage.Alpha = 1;
        yield return Wait.Seconds(0.5f / m_speed);

        // A swap that this one cut short may have put the pop-ups away already.
        popCanvasActive |= m_PopCanvas_Port.Active || m_PopCanvas_Lands.Active;
        (m_PopCanvas_Port.Active, m_PopCanvas_Lands.Active) = (false, false);
        (m_Canvas_Port.Active, m_Canvas_Lands.Active) = (upright, !upright);
        while (m_TopImage.Alpha > 0)
        {
            yield return null;
            m_TopImage.Alpha = MathF.Max(0, m_TopImage.Alpha - (m_speed * Engine.Time.FrameTime));
        }

        (upright ? m_PopCanvas_Port : m_PopCanvas_Lands).Active = popCanvasActive;
        popCanvasActive = false;
    }
}
