/*
 * Listens to up to three toggles and makes the list active when the first is set on, inactive when
 * another is.
 */
using Vantor;

namespace ZOLT;

/// <summary>Shows a list while the first of three tabs is chosen.</summary>
public sealed class TabListView : Script
{
    public ToggleButton? tab1 { get; set; }

    public ToggleButton? tab2 { get; set; }

    public ToggleButton? tab3 { get; set; }

    public SceneObject? buildingList { get; set; }

    public void ShowBuildingList(bool show) => buildingList!.Active = show;

    protected override void OnStart()
    {
        foreach (ToggleButton? tab in new[] { tab1, tab2, tab3 })
        {
            if (tab is not null)
            {
                // Replaces any listener the tab had. Being set off is ignored, so the order in
                // which a group switches its tabs doesn't matter.
                tab.onSetOn = on =>
                {
                    if (on)
                    {
                        ShowBuildingList(tab == tab1);
                    }
                };
            }
        }
    }
}
