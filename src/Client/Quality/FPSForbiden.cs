using Vantor;

namespace ZOLT;

/// <summary>Writes into a corner how long frames take. The window itself allows no more than thirty a second.</summary>
public sealed class FPSForbiden : DeveloperView
{
    private const float Smoothing = 0.1f;

    private float deltaTime;

    protected override void Show(DeveloperControls controls)
    {
        float frame = Engine.Time.RealFrameTime;
        deltaTime = deltaTime > 0 ? float.Lerp(deltaTime, frame, Smoothing) : frame;
        IWindow window = Engine.Platform.Window;
        float line = window.Height / 40f;
        controls.Label(
            new Area(0, 0, line * 9, line * 1.4f), string.Format("{0:0.0} ms ({1:0.} fps)", deltaTime * 1000, 1 / deltaTime),
            line);
    }
}
