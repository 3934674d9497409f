namespace Vantor;

/// <summary>Draws nothing.</summary>
public sealed class HeadlessRenderer : IRenderer
{
    public void Render(GameEngine engine)
    {
    }

    public void Present()
    {
    }
}
