using Vantor;

namespace ZOLT;

/// <summary>Hands out the visuals of a page: a recycled one before it makes another.</summary>
public sealed class InfoSharkVisualFactory : Script
{
    [NotAuthored]
    public List<InfoSharkVisual> VisualList { get; } = [];

    /// <summary>The caller moves it to where the shark is to be seen.</summary>
    /// <param name="breedID">The species.</param>
    /// <param name="forceBaby">Its young form.</param>
    /// <param name="sync">The model is there when the call returns.</param>
    /// <param name="skin">As <see cref="SharkSkinIDValue.Visual"/> names it.</param>
    public InfoSharkVisual GetInfoSharkVisual(string breedID, bool forceBaby, bool sync, string skin = "")
    {
        VisualList.RemoveAll(static visual => !visual.Alive());
        InfoSharkVisual? free = VisualList.Find(static visual => visual.ConstructState == InfoSharkVisual.eConstructState.RECYCLED);
        if (free is null)
        {
            free = new SceneObject(nameof(InfoSharkVisual), SceneObject).AddScript<InfoSharkVisual>();
            free.Init(SceneObject);
            VisualList.Add(free);
        }

        free.LoadShark(breedID, forceBaby, sync, skin);
        return free;
    }
}
