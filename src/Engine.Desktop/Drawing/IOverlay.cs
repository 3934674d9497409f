namespace Vantor.Desktop;

/// <summary>Draws over the finished scene, straight into the window: pages, widgets, developers' tools.</summary>
public interface IOverlay
{
    /// <summary>The window is the target in use; its depth buffer may be cleared at will.</summary>
    void Draw(GameEngine engine, DesktopRenderer renderer);
}
