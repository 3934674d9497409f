namespace Vantor;

/// <summary>Draws the scenes and pages of an engine.</summary>
public interface IRenderer
{
    /// <summary>Draws the frame. Routines may read the finished picture between this call and <see cref="Present"/>.</summary>
    void Render(GameEngine engine);

    /// <summary>Shows the picture.</summary>
    void Present();

    /// <summary>Reads back what was drawn last, into a camera's picture or, for null, into the window.</summary>
    Picture Read(RenderTexture? source);
}
