namespace Vantor;

/// <summary>
/// What lies behind a pop-up: the screen as it was, blurred and darkened. Sits on the pop-up's top object and fills the
/// window. The pop-up shows from the second frame on, since the first serves to take the picture.
/// </summary>
/// <remarks>
/// Until it covers everything, the scene behind shows its last picture: a page that opens needs the time. From then on nothing behind is drawn. Scripts there
/// run on.
/// </remarks>
public sealed class Backdrop : Widget
{
    private const double FadeTime = .16;

    private const int Shrink = 4;

    private readonly List<Camera> still = [];
    private readonly List<Camera> covered = [];
    private RenderTexture? picture;
    private double shownAt;

    public Backdrop() => TakesTouches = true;

    /// <summary>Share of deep blue that is mixed in: 0.55 behind dialogs, 0.8 behind rewards.</summary>
    public float Dim { get; set; } = .55f;

    /// <summary>How far the picture is blurred, in pixels of a quarter of the window.</summary>
    public float Blur { get; set; } = 3;

    /// <summary>Shows the first picture again after being hidden, for pages that others cover for a while.</summary>
    public bool KeepsPicture { get; set; }

    /// <summary>Whether the picture is taken, so that the pop-up can be seen.</summary>
    public bool IsReady { get; private set; }

    private IEnumerable<Camera> Behind => Engine.Part<DrawingWorld>().Cameras.Where(static camera => camera is { Target: null, Covered: false });

    protected override void OnEnabled()
    {
        if (!IsReady || !KeepsPicture)
        {
            IsReady = false;
            StartRoutine(Grab());
        }
    }

    /// <summary>A page that fades or vanishes shows what lies behind in the same picture, whose cameras are chosen before anything is painted.</summary>
    protected override void OnLateUpdate()
    {
        if (IsReady && still.Count + covered.Count > 0 && CanvasDrawing.AlphaOf(SceneObject) < 1)
        {
            Uncover();
        }
    }

    protected override void OnDisabled() => Uncover();

    protected internal override bool Hits(System.Numerics.Vector2 point) => true;

    protected internal override void Paint(Painter painter)
    {
        float share = (float)Math.Clamp((painter.Now - shownAt) / FadeTime, 0, 1);
        if (share >= 1 && painter.Alpha >= 1)
        {
            painter.DropAllBelow();
            Cover();
        }

        painter.Screen(picture!, Rgba.Mix(Rgba.White, Rgba.Hex(0x14336B), Dim).Fade(share));
    }

    private IEnumerator<Wait?> Grab()
    {
        still.AddRange(Behind.Where(static camera => !camera.IsStill));
        still.ForEach(static camera => camera.IsStill = true);

        IWindow window = Engine.Platform.Window;
        picture = new RenderTexture(Math.Max(1, window.Width / Shrink), Math.Max(1, window.Height / Shrink));
        Engine.Part<DrawingWorld>().GrabScreen(picture, Blur / 3, Blur * 2 / 3);
        yield return Wait.EndOfFrame;
        IsReady = true;
        shownAt = Now;
    }

    private void Cover()
    {
        if (covered.Count > 0)
        {
            return;
        }

        MoveOn();
        covered.AddRange(Behind);
        covered.ForEach(static camera => camera.Covered = true);
    }

    private void Uncover()
    {
        MoveOn();
        covered.ForEach(static camera => camera.Covered = false);
        covered.Clear();
    }

    private void MoveOn()
    {
        still.ForEach(static camera => camera.IsStill = false);
        still.Clear();
    }
}
