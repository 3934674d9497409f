using Vantor;

namespace ZOLT;

/// <summary>Base of the script that sets up a scene with pages.</summary>
public abstract class UIPageInit : View
{
    private const string Frame = "pages/Frame/";

    /// <summary>Surrounds every page. What a scene does not name is taken from the game's own frame.</summary>
    public Template? uiPageRoot { get; set; }

    /// <summary>Stands behind every page.</summary>
    public Template? blur { get; set; }

    public SceneObject? canvas { get; set; }

    public SceneObject? popupCanvas { get; set; }

    /// <summary>Gives the scene its page manager, and canvases if it has none.</summary>
    public void InitPageManager()
    {
        if (canvas is null || popupCanvas is null)
        {
            SceneObject pages = Load("Pages").Copy();
            canvas ??= pages.FindChild("Canvas");
            popupCanvas ??= pages.FindChild("PopupCanvas");
        }

        uiPageRoot ??= Load("PageRoot");
        blur ??= Load("Backdrop");
        facade.AddManager<PageManager>(ManagerName.PageManager, global: false).Init(canvas!, popupCanvas!, uiPageRoot, blur);
    }

    private Template Load(string name) =>
        Engine.Assets.Load<Template>(Frame + name) ?? throw new FileNotFoundException($"The frame of all pages lacks \"{name}\".");
}
