using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a canvas span at least a given size, whatever shape the window has.</summary>
public sealed class AdaptCanvasScaler : Script
{
    public Vector2 minCanvasSize { get; set; } = new(1136, 640);

    protected override void OnEnabled() => Adapt();

    protected override void OnUpdate() => Adapt();

    private void Adapt()
    {
        IWindow window = Engine.Platform.Window;
        Canvas canvas = SceneObject.GetScript<Canvas>()!;
        float scale = MathF.Min(window.Width / minCanvasSize.X, window.Height / minCanvasSize.Y);
        if (canvas.ScaleFactor != scale)
        {
            canvas.ScaleFactor = scale;
        }
    }
}
