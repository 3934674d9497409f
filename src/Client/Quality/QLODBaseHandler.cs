using Vantor;

namespace ZOLT;

/// <summary>Switches an object's pictures and movements off while nobody sees it.</summary>
/// <remarks>An object that finds no place with the scene's <see cref="QLODManager"/> simply stays on.</remarks>
public sealed class QLODBaseHandler : Script
{
    private int boundingindex = -1;
    private QLODManager? manager;

    public List<Renderer> Meshes { get; } = [];

    public List<Animator> Animes { get; } = [];

    public float boundingradius { get; set; } = 1;

    /// <summary>Whether the object moves.</summary>
    public bool bneedupdate { get; set; } = true;

    /// <summary>Switched with the object's visibility.</summary>
    public SceneObject? bindingGameobject { get; set; }

    /// <summary>Comes with each change of visibility and distance.</summary>
    public event Action? Changed;

    public bool IsVisible { get; private set; } = true;

    /// <summary>In view, and in the nearest distance band.</summary>
    public bool IsNear { get; private set; } = true;

    /// <summary>Lets a whole model rest while nobody sees it.</summary>
    public static void Watch(SceneObject model, float radius) => model.AddScript<QLODBaseHandler>(handler =>
    {
        handler.boundingradius = radius;
        handler.Meshes.AddRange(model.GetScriptsInTree<Renderer>(includeInactive: true));
        handler.Animes.AddRange(model.GetScriptsInTree<Animator>(includeInactive: true));
    });

    internal void OnStateChange(VisibilityChange change)
    {
        if (change.BecameVisible || change.BecameInvisible)
        {
            SetMeshAnimActive(change.BecameVisible);
        }

        IsNear = IsVisible && change.Band == 0;
        Changed?.Invoke();
    }

    /// <summary>The object is out of sight until the camera finds it.</summary>
    protected override void OnStart()
    {
        manager = Engine.Objects.Roots.Select(static r => r.GetScriptInTree<QLODManager>()).FirstOrDefault(static m => m is not null);
        boundingindex = manager?.Add(this) ?? -1;
        if (boundingindex >= 0)
        {
            SetMeshAnimActive(false);
            IsNear = false;
        }
    }

    protected override void OnDestroyed()
    {
        if (boundingindex >= 0 && manager.Alive())
        {
            manager.Remove(boundingindex);
        }
    }

    private void SetMeshAnimActive(bool enable)
    {
        IsVisible = enable;
        if (bindingGameobject.Alive())
        {
            bindingGameobject.Active = enable;
        }

        Meshes.ForEach(m => m.Enabled = enable);
        Animes.ForEach(a => a.Enabled = enable);
    }
}
