using Vantor;

namespace ZOLT;

/// <summary>Base of the script that sets up a scene with pages.</summary>
/// <remarks>The scene holds a copy of <c>pages/Frame/Pages</c>, which brings both canvases and the registry.</remarks>
public abstract class UIPageInit : View
{
    /// <summary>Surrounds every page.</summary>
    public Template? uiPageRoot { get; set; }

    /// <summary>Stands behind every page.</summary>
    public Template? blur { get; set; }

    public SceneObject? canvas { get; set; }

    public SceneObject? popupCanvas { get; set; }

    /// <summary>Gives the scene its page manager.</summary>
    public void InitPageManager() => facade
        .AddManager<PageManager>(ManagerName.PageManager, global: false)
        .Init(canvas!, popupCanvas!, uiPageRoot!, blur!);
}
