/*
 * Builds the lookup from a page to the path of its template, which Page.Open reads through
 * GetInstance and GetPageInfo whenever it makes a page's objects. On creation the script puts
 * itself in a slot kept by the engine, then fills two tables from its assets, one for pages and
 * one for tutorial contents. Only paths are kept here; the template is loaded when PageInfo.Load
 * is called.
 */
using Vantor;

namespace ZOLT;

/// <summary>Knows the template of every page that has one. Each scene with pages holds one such script.</summary>
public sealed class UIPageRegister : Script
{
    private const string Prefix = "PAGE_";

    private readonly Dictionary<PageEnum, PageInfo> pageInfos = [];
    private readonly Dictionary<TutorialPageEnum, PageInfo> tutorialPageInfos = [];

    public UIPageGroupByFeature[] UIPageGroups { get; set; } = [];

    public TutorialPageRegister? TutorialPages { get; set; }

    /// <summary>The registry in use: the one that was made last. Null before there is any.</summary>
    public static UIPageRegister? GetInstance() => GameEngine.Current.Part<InUse>().Register.OrNull();

    /// <summary>
    /// Registering a page again replaces its earlier path, so of two groups that bind the same page
    /// the later one wins.
    /// </summary>
    public void RegisterPage(PageEnum page, string prefab) => pageInfos[page] = new PageInfo(prefab);

    public void RegisterTutorialPage(TutorialPageEnum page, string prefab) => tutorialPageInfos[page] = new PageInfo(prefab);

    public bool IsPageRegistered(PageEnum page) => pageInfos.ContainsKey(page);

    public PageInfo? GetPageInfo(PageEnum page) => pageInfos.GetValueOrDefault(page);

    public PageInfo? GetTutorialPageInfo(TutorialPageEnum page) => tutorialPageInfos.GetValueOrDefault(page);

    protected override void OnCreated()
    {
        Engine.Part<InUse>().Register = this;
        foreach (UIPageGroupByFeature group in UIPageGroups)
        {
            string feature = group.Name.Replace(Prefix, "", StringComparison.Ordinal);
            if (FirstPageOf(feature) is { } first)
            {
                foreach (PageBinding binding in group.pages)
                {
                    // The binding counts from the feature's first page: 0 is that page itself, 2
                    // lies two enum values further on. Inserting or reordering values within a
                    // feature therefore shifts its bindings.
                    RegisterPage(first + binding.page, binding.prefab);
                }
            }
            else
            {
                Engine.Log.Error($"No page begins with \"{feature}\", so the group {group.Name} is left out.");
            }
        }

        foreach (TutorialPageData content in TutorialPages?.pages ?? [])
        {
            RegisterTutorialPage(content.page, content.prefab);
        }
    }

    /// <summary>
    /// Enum.GetValues sorts by value, so the match with the lowest value is taken. The cast to a
    /// nullable makes a missing match null instead of the enum's zero value.
    /// </summary>
    private static PageEnum? FirstPageOf(string feature) => Enum.GetValues<PageEnum>()
        .Where(page => page.ToString().StartsWith(feature, StringComparison.Ordinal))
        .Cast<PageEnum?>()
        .FirstOrDefault();

    private sealed class InUse
    {
        public InUse(GameEngine _)
        {
        }

        public UIPageRegister? Register { get; set; }
    }
}
