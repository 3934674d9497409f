/*
 * Sets up what the game's pages need, then lets a subclass open one. The sealed Open adds water,
 * types, files, language and managers in turn; the abstract Open gets the page manager.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Opens pages of the game over plain water, as the running game does.</summary>
public abstract class PageEntry : GalleryEntry
{
    public sealed override void Open(GameEngine engine)
    {
        InterfaceEntry.AddWater();
        engine.Assets.Types.Add(typeof(PageManager).Assembly);
        engine.Assets.AddSource(ContentFolder.OfGame());
        LumentaLocalization.InitLanguage();
        GameManagers.Add();
        // The delay lets PageSetUp run InitPageManager before the first page is asked for.
        new SceneObject("Set-up").AddScript<PageSetUp>().StartTimer("open", .5f, () =>
            Open(AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager)!));
    }

    protected abstract void Open(PageManager pages);

    private sealed class PageSetUp : UIPageInit
    {
        protected override void OnCreated()
        {
            base.OnCreated();
            InitPageManager();
        }
    }
}
