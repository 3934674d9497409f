using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>A named place in the scene: it has a pose, children and the scripts that make it do something.</summary>
public sealed class SceneObject : IMortal
{
    private readonly List<SceneObject> children = [];
    private readonly List<Script> scripts = [];
    private SceneObject? parent;
    private string name;
    private bool active = true;

    /// <summary>Makes an object in the scene of the engine that is at work on this thread.</summary>
    public SceneObject(string name = "Object", SceneObject? parent = null)
        : this(GameEngine.Current, name, parent)
    {
    }

    internal SceneObject(GameEngine engine, string name, SceneObject? parent, bool active = true)
    {
        engine.CheckThread();
        Engine = engine;
        this.name = name;
        this.active = active;
        Transform = new Transform(this);
        Attach(parent);
        IsActive = active && (parent?.IsActive ?? true);
    }

    public GameEngine Engine { get; }

    public Transform Transform { get; }

    public string Name
    {
        get => name;
        set
        {
            Check();
            name = value;
        }
    }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31; cameras, rays and lights choose by it.</summary>
    public int Layer { get; set; }

    /// <summary>Whether the object wants to be active; see <see cref="IsActive"/>. Setting it runs the hooks of its tree.</summary>
    public bool Active
    {
        get => active;
        set
        {
            Check();
            if (active == value)
            {
                return;
            }

            active = value;
            Engine.Lifecycle.ApplyActivity(this);
        }
    }

    /// <summary>Whether the object and all its parents are active.</summary>
    public bool IsActive { get; internal set; }

    public bool IsDead { get; internal set; }

    /// <summary>True from the moment the object or one of its parents is asked to go.</summary>
    public bool Dying => IsDead || Marked || (parent?.Dying ?? false);

    /// <summary>Null for the top of a tree. Setting it keeps the local pose.</summary>
    public SceneObject? Parent
    {
        get => parent;
        set => SetParent(value, keepWorldPose: false);
    }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Script> Scripts => scripts;

    /// <summary>The top of the object's tree.</summary>
    public SceneObject Root => parent is null ? this : parent.Root;

    /// <summary>Lets a root outlive the scene that it was made in, with its whole tree.</summary>
    public bool SurvivesScenes { get; set; }

    /// <summary>The place among the parent's children, or among the roots.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            Check();
            List<SceneObject> siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Engine.Objects.Version++;
        }
    }

    internal bool Marked { get; set; }

    /// <summary>Set while the object is taken apart: nothing can switch it on again.</summary>
    internal bool Closing { get; set; }

    private List<SceneObject> Siblings => parent?.children ?? Engine.Objects.RootList;

    public void SetParent(SceneObject? newParent, bool keepWorldPose)
    {
        Check();
        newParent?.Check();
        if (newParent == parent)
        {
            return;
        }

        for (SceneObject? above = newParent; above is not null; above = above.parent)
        {
            if (above == this)
            {
                throw new InvalidOperationException($"\"{name}\" cannot become a child of its own tree.");
            }
        }

        TransformPose pose = keepWorldPose ? Transform.WorldPose : default;
        MoveTo(newParent);
        if (keepWorldPose)
        {
            Transform.WorldPose = pose;
        }

        Engine.Lifecycle.ApplyActivity(this);
    }

    /// <summary>
    /// Adds a script. On an active object its created and enabled hooks run inside the call, after <paramref name="setUp"/>.
    /// </summary>
    public T AddScript<T>(Action<T>? setUp = null)
        where T : Script, new()
    {
        Check();
        var script = new T();
        Adopt(script);
        setUp?.Invoke(script);
        Engine.Lifecycle.Awake(script);
        return script;
    }

    /// <summary>Adds a script of a type that is known only at run time.</summary>
    public Script AddScript(Type type)
    {
        Check();
        var script = (Script)Activator.CreateInstance(type)!;
        Adopt(script);
        Engine.Lifecycle.Awake(script);
        return script;
    }

    /// <summary>The first script of a type or interface on this object.</summary>
    public T? GetScript<T>()
        where T : class
    {
        foreach (Script script in scripts)
        {
            if (script is T found)
            {
                return found;
            }
        }

        return null;
    }

    public bool TryGetScript<T>([NotNullWhen(true)] out T? script)
        where T : class
    {
        script = GetScript<T>();
        return script is not null;
    }

    /// <summary>
    /// Copies the object and its tree. References inside the tree lead into the copy; created and enabled hooks have run when
    /// the call returns, unless the new place is inactive.
    /// </summary>
    public SceneObject Copy(SceneObject? newParent = null)
    {
        Check();
        return CopyTo(newParent, null);
    }

    /// <summary>Asks for the end of the object and its tree, which comes with the next destruction of the frame.</summary>
    public void Destroy() => Engine.Destruction.Mark(this);

    /// <summary>Asks for the end of the object after some game time.</summary>
    public void Destroy(float delay) => Engine.Destruction.MarkLater(this, delay);

    public override string ToString() => parent is null ? name : $"{parent}/{name}";

    /// <summary>An object that stands in no scene and is never active.</summary>
    internal static SceneObject NewShelf(GameEngine engine)
    {
        var shelf = new SceneObject(engine, "Shelf", null, active: false);
        engine.Objects.RootList.Remove(shelf);
        return shelf;
    }

    /// <param name="prepare">Changes the copy before any of its hooks run.</param>
    internal SceneObject CopyTo(SceneObject? newParent, Action<SceneObject>? prepare)
    {
        SceneObject copy = Copier.CopyTree(this, Engine.Assets.Shelf);
        prepare?.Invoke(copy);
        Engine.Lifecycle.Place([copy], newParent);
        return copy;
    }

    /// <summary>Changes the parent and nothing else.</summary>
    internal void MoveTo(SceneObject? newParent)
    {
        Siblings.Remove(this);
        Attach(newParent);
        Transform.Invalidate();
    }

    /// <summary>Ends a tree that never came to life.</summary>
    internal void Discard() => Destruction.Kill(this);

    internal void Adopt(Script script)
    {
        script.SceneObject = this;
        scripts.Add(script);
        Engine.Objects.Version++;
    }

    internal void Drop(Script script) => scripts.Remove(script);

    internal void Detach() => Siblings.Remove(this);

    internal void Check()
    {
        Engine.CheckThread();
        if (IsDead)
        {
            throw new DeadObjectException($"The object \"{name}\"");
        }
    }

    private void Attach(SceneObject? newParent)
    {
        newParent?.Check();
        parent = newParent;
        Siblings.Add(this);
        Engine.Objects.Version++;
    }
}
