using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The page freezes and blurs, its sharks swim in before it one after the other, and they take it along off the screen.</summary>
public sealed class BattleChooseEventCutscene : Base
{
    /// <summary>The picture is so many times smaller than the window, which blurs it the more.</summary>
    private const int Shrink = 2;

    private const float ClosingTime = 0.2f;
    private const float LaneHeight = 420;
    private const float SwimPace = 2;

    /// <summary>Seconds in which the picture's edge grows soft, before it draws the edge across the screen.</summary>
    private const float EdgeTime = 0.2f;

    /// <summary>Shows the page as it was, and carries the sharks.</summary>
    public TextureView UIRawImage { get; set; } = null!;

    /// <summary>Whirls up when all leaves.</summary>
    public SceneObject FadeOutParticle { get; set; } = null!;

    public PageShark[] SharkHolderScripts { get; set; } = [];

    /// <summary>Seconds in which a shark swims in.</summary>
    public float SlideSharkDuration { get; set; } = 3;

    /// <summary>Least and most seconds between two sharks.</summary>
    public Vector2 SlideSharkDelay { get; set; } = new(1, 1.5f);

    public string SlideSharkAniTrigger { get; set; } = "randIdle_02";

    /// <summary>Seconds between the last shark's start and the end.</summary>
    public float SlideUIRawImageDelay { get; set; } = 0.5f;

    /// <summary>Seconds in which the picture would go twice its width.</summary>
    public float SlideUITime { get; set; } = 2;

    /// <summary>Passes of blur that each frame adds.</summary>
    public int blurDensityStep { get; set => field = Math.Max(1, value); } = 1;

    /// <summary>The blur ends when its passes times the step are more than this.</summary>
    public int blurDensityMax { get; set; } = 5;

    /// <summary>Carries the picture, and softens the edge that it draws across the screen.</summary>
    public Mask Edge { get; set; } = null!;

    private float Width => UIRawImage.Placement.Size.X;

    /// <param name="callBack">The blurred picture covers the page.</param>
    public void PrintUIScreen(Action callBack) => StartRoutine(Blur(callBack));

    /// <param name="callBack">The picture has left the screen.</param>
    public void ReleaseSharks(Action callBack, IReadOnlyList<FishData> fishes) => StartRoutine(SlideSharks(callBack, fishes));

    private IEnumerator<Wait?> Blur(Action callBack)
    {
        // A question that the player has just answered closes first.
        yield return Wait.Seconds(ClosingTime);
        IWindow window = Engine.Platform.Window;

        // Every stage starts from the sharp page, so all are taken before the first covers it. Each pass reaches further than the last.
        List<RenderTexture> stages = [];
        for (int blurCount = 0; blurCount * blurDensityStep <= blurDensityMax; blurCount += blurDensityStep)
        {
            stages.Add(new RenderTexture(Math.Max(1, window.Width / Shrink), Math.Max(1, window.Height / Shrink)));
            Engine.Part<DrawingWorld>().GrabScreen(stages[^1], [.. Enumerable.Range(0, blurCount).Select(static reach => (float)reach)]);
        }

        yield return Wait.EndOfFrame;
        Rgba water = UIRawImage.Tint;
        for (int i = 0; i < stages.Count; i++)
        {
            UIRawImage.Texture = stages[i];
            UIRawImage.Tint = Rgba.Mix(Rgba.White, water, (i + 1f) / stages.Count);
            yield return Wait.EndOfFrame;
        }

        callBack();
    }

    private IEnumerator<Wait?> SlideSharks(Action callBack, IReadOnlyList<FishData> fishes)
    {
        int count = Math.Min(fishes.Count, SharkHolderScripts.Length);
        for (int i = 0; i < count; i++)
        {
            StartRoutine(SharkWandering(SharkHolderScripts[i], fishes[i], (((count - 1) / 2f) - i) * LaneHeight));
            yield return Wait.Seconds(i == count - 1 ? SlideUIRawImageDelay : Engine.Random.Range(SlideSharkDelay));
        }

        yield return StartRoutine(SlideUIImage());
        callBack();
    }

    /// <summary>From beyond the left edge into the middle, slower and slower.</summary>
    private IEnumerator<Wait?> SharkWandering(PageShark holder, FishData fish, float height)
    {
        holder.SceneObject.Active = true;
        holder.Show(fish.Breed);
        if (holder.SceneObject.GetScriptInTree<Animator>() is { } animator)
        {
            animator.Speed = SwimPace;
            animator.SetTrigger(SlideSharkAniTrigger);
        }

        float start = -(Width + holder.Length) / 2;
        yield return Wait.Over(SlideSharkDuration, Easing.CubicOut, share =>
            holder.Transform.LocalPosition = new Vector3(start * (1 - share), height, 0));
    }

    private IEnumerator<Wait?> SlideUIImage()
    {
        FadeOutParticle.Active = true;
        if (SceneObject.GetScriptInParents<UIBase>()?.Page is { } page)
        {
            PageManager?.ClearBehind(page);
        }

        Edge.Enabled = true;
        yield return Wait.Over(EdgeTime, Easing.Linear, share => Edge.Beyond = Edge.Softness * new Vector2(1 - share, 1));
        Vector3 home = Edge.Transform.LocalPosition;
        for (float passed = 0, widths = 0; widths < 4 / 3f; passed += Engine.Time.FrameTime)
        {
            widths = 2 * MathF.Sin(MathF.Min(1, passed / SlideUITime) * MathF.PI / 2);
            Edge.Transform.LocalPosition = home + new Vector3(widths * Width, 0, 0);
            yield return null;
        }
    }
}
