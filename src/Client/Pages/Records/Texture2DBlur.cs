using Vantor;

namespace ZOLT;

/// <summary>What lies behind an opened page: the screen as it was, blurred. Stands before the page's own object.</summary>
/// <remarks>
/// The page stays hidden until the picture is taken, so that it is not part of it; and the picture waits until a page that
/// came just before has come to rest, so that this one is.
/// </remarks>
public sealed class Texture2DBlur : Script
{
    private const double TimeToRest = .33;

    private Animator? page;
    private bool isReady;

    /// <summary>How far the picture is blurred; 0 leaves the scene as it is.</summary>
    public int blurDensity { get; set; } = 3;

    /// <summary>Keeps touches from what lies behind.</summary>
    public Widget? Shield { get; set; }

    private Backdrop Picture => SceneObject.GetScript<Backdrop>()!;

    /// <summary>Takes the wishes of a page, which waits for the picture.</summary>
    public void Serve(SceneObject root, UIBase? script)
    {
        page = root.GetScript<Animator>();
        if (script is not null)
        {
            SetBlurDensity(script.BlurDesity);
            page?.Set("Shields", script.BlockScreenRaycast);
            if (Shield is not null)
            {
                Shield.Enabled = script.BlockScreenRaycast;
            }
        }

        if (root.Children.Count > 0 && root.Children[0].GetScript<PageLook>() is { } look)
        {
            page?.Set("Grows", look.Grows);
            Picture.Dim = look.Dim;
        }

        Prepare();
    }

    public void SetBlurDensity(int density)
    {
        blurDensity = density;
        Picture.Blur = Math.Max(density, 1);
    }

    /// <summary>Fades and goes.</summary>
    public void Leave(float delay)
    {
        if (delay > 0)
        {
            SceneObject.GetScript<Animator>()?.SetTrigger("Close");
            SceneObject.Destroy(delay);
        }
        else
        {
            SceneObject.Destroy();
        }
    }

    protected override void OnEnabled() => Prepare();

    protected override void OnUpdate()
    {
        if (!isReady)
        {
            Prepare();
        }
    }

    protected override void OnDisabled() => isReady = false;

    /// <summary>Has the picture taken as soon as that can be, and tells the page once it is there.</summary>
    private void Prepare()
    {
        if (page is null)
        {
            return;
        }

        LastPicture last = Engine.Part<LastPicture>();
        if (blurDensity > 0 && !Picture.Enabled && Engine.Time.RealNow >= last.PageRestsAt)
        {
            Picture.Enabled = true;
            last.PageRestsAt = Engine.Time.RealNow + TimeToRest;
        }

        isReady = blurDensity <= 0 || Picture is { Enabled: true, IsReady: true };
        page.OrNull()?.Set("Ready", isReady);
    }

    private sealed class LastPicture
    {
        public LastPicture(GameEngine _)
        {
        }

        /// <summary>Real time at which the page that came last stands still.</summary>
        public double PageRestsAt { get; set; }
    }
}
