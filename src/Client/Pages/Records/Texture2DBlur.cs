using Vantor;

namespace ZOLT;

/// <summary>What lies behind an opened page: the screen as it was, blurred. Stands before the page's own object.</summary>
/// <remarks>The page stays hidden until the picture is taken, so that it is not part of it.</remarks>
public sealed class Texture2DBlur : Script
{
    private Animator? page;
    private bool isReady;

    /// <summary>How far the picture is blurred; 0 leaves the scene as it is.</summary>
    public int blurDensity { get; set; } = 3;

    /// <summary>Keeps touches from what lies behind.</summary>
    public Widget? Shield { get; set; }

    private Backdrop? Picture => SceneObject.GetScript<Backdrop>();

    /// <summary>Takes the wishes of a page, which waits for the picture.</summary>
    public void Serve(SceneObject root, UIBase? script)
    {
        page = root.GetScript<Animator>();
        if (script is not null)
        {
            SetBlurDensity(script.BlurDesity);
            if (Shield is not null)
            {
                Shield.Enabled = script.BlockScreenRaycast;
            }

        }

        if (root.Children.Count > 0 && root.Children[0].GetScript<PageLook>() is { } look)
        {
            page?.Set("Grows", look.Grows);
            if (Picture is { } picture)
            {
                picture.Dim = look.Dim;
            }
        }

        Tell();
    }

    public void SetBlurDensity(int density)
    {
        blurDensity = density;
        if (Picture is { } picture)
        {
            picture.Enabled = density > 0;
            picture.Blur = Math.Max(density, 1);
        }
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

    protected override void OnEnabled() => Tell();

    protected override void OnUpdate()
    {
        if (!isReady)
        {
            Tell();
        }
    }

    protected override void OnDisabled() => isReady = false;

    private void Tell()
    {
        isReady = Picture is not { Enabled: true, IsReady: false };
        page.OrNull()?.Set("Ready", isReady);
    }
}
