using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// The two canvases on which a scene shows pages: one for full pages, one with a layer for each kind of pop-up. What they
/// hold keeps clear of the screen's notch.
/// </summary>
public sealed class PageCanvases
{
    private const decimal TallScreen = 1.7888888888888888888888888889m;
    private const string InnerName = "CanvasInternal";
    private const string LayerTemplate = "pages/Frame/LayerRoot";
    private const string ConfigPath = "pages/Frame/GlobalUIConfig";

    private readonly SceneObject main;
    private readonly SceneObject popUps;
    private readonly Dictionary<PopUpLayer, SceneObject> layers = [];
    private Vector2 screen;

    public PageCanvases(SceneObject canvas, SceneObject popupCanvas)
    {
        main = canvas;
        popUps = popupCanvas;
        CanvasRoot = Enclose(canvas);
        PopupRoot = Enclose(popupCanvas);
        MakeLayers();
        Follow();
    }

    public Canvas? Main => main.OrNull()?.GetScript<Canvas>();

    public Canvas? PopUp => popUps.OrNull()?.GetScript<Canvas>();

    /// <summary>Holds the full pages.</summary>
    public SceneObject CanvasRoot { get; }

    public SceneObject PopupRoot { get; }

    public CanvasMargins Margin { get; private set; }

    /// <summary>Holds the pop-ups of a layer.</summary>
    public SceneObject this[PopUpLayer layer] => layers[layer];

    /// <summary>Whether a screen is so tall that pages span its width and not its height.</summary>
    public static bool HeightOrWidth(decimal width, decimal height) => height / width > TallScreen;

    /// <summary>Which layer lies above which. The tutorial explains what the shop sells, so it lies above it.</summary>
    public static int OrderOf(PopUpLayer layer) => layer switch
    {
        PopUpLayer.TUTORIAL => 2500,
        PopUpLayer.ECONOMY => 2000,
        _ => (int)layer,
    };

    /// <summary>Brings scale and margins up to date after the window has changed its size.</summary>
    public void Follow()
    {
        IWindow window = main.Engine.Platform.Window;
        Vector2 size = new(window.Width, window.Height);
        if (size == screen || size.X < 1 || size.Y < 1)
        {
            return;
        }

        screen = size;
        bool tall = HeightOrWidth(window.Width, window.Height);
        float top = window.SafeMargins.Top;
        if (top == 0 && tall)
        {
            top = (main.Engine.Assets.Load<GlobalUIConfig>(ConfigPath)?.TopMarginRatio ?? 0) * size.Y;
        }

        float units = tall ? Canvas.DesignSize.Y / size.Y : Canvas.DesignSize.Y * Canvas.DesignSize.X / size.X / size.Y;
        Margin = new CanvasMargins(top * units, window.SafeMargins.Bottom * units, 0, 0);
        Fit(Main, CanvasRoot, tall);
        Fit(PopUp, PopupRoot, tall);
    }

    /// <summary>Puts an object round everything that stands on a canvas.</summary>
    private static SceneObject Enclose(SceneObject canvas)
    {
        SceneObject[] children = [.. canvas.Children];
        SceneObject inner = new(InnerName, canvas);
        inner.AddScript<Placement>();
        foreach (SceneObject child in children)
        {
            child.Parent = inner;
        }

        return inner;
    }

    private void Fit(Canvas? canvas, SceneObject inner, bool tall)
    {
        if (canvas is not null && inner.Alive())
        {
            canvas.MatchHeight = tall ? 0 : 1;
            Placement place = inner.GetScript<Placement>()!;
            place.Top = Margin.Top;
            place.Bottom = Margin.Bottom;
            place.Left = Margin.Left;
            place.Right = Margin.Right;
        }
    }

    private void MakeLayers()
    {
        Template? template = main.Engine.Assets.Load<Template>(LayerTemplate);
        foreach (PopUpLayer layer in Enum.GetValues<PopUpLayer>())
        {
            SceneObject root = template?.Copy(PopupRoot) ?? new SceneObject("Layer", PopupRoot);
            root.Name = layer.ToString();
            root.Layer = Layers.TopUI;
            (root.GetScript<Canvas>() ?? root.AddScript<Canvas>()).Order = OrderOf(layer);
            layers.Add(layer, root);
        }
    }
}
