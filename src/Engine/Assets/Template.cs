using System.Numerics;

namespace Vantor;

/// <summary>A tree of objects to be copied.</summary>
public sealed class Template : Asset
{
    internal Template(SceneObject holder) => Holder = holder;

    /// <summary>False while the file is still being read: a template cannot contain itself.</summary>
    internal bool IsComplete { get; set; }

    /// <summary>Keeps the tree asleep.</summary>
    internal SceneObject Holder { get; }

    internal SceneObject Tree => IsDead ? throw new DeadObjectException($"The template \"{Name}\"") : Holder.Children[0];

    /// <summary>Makes a template in code: the tree is put together without any hook running.</summary>
    public static Template Make(GameEngine engine, string name, Action<SceneObject> build)
    {
        SceneObject holder = SceneObject.NewShelf(engine);
        build(new SceneObject(engine, name, holder));
        return new Template(holder) { Name = name, IsComplete = true };
    }

    /// <summary>Makes a template of a live tree as it stands.</summary>
    public static Template From(SceneObject source)
    {
        SceneObject holder = SceneObject.NewShelf(source.Engine);
        Copier.CopyTree(source, holder);
        return new Template(holder) { Name = source.Name, IsComplete = true };
    }

    /// <summary>
    /// Makes a live copy that bears the template's name. Below an active parent, or without one, created and enabled hooks
    /// have run when the call returns.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null) => Tree.CopyTo(parent, copy => copy.Name = Name);

    /// <inheritdoc cref="Copy(SceneObject?)"/>
    public SceneObject Copy(SceneObject? parent, Vector3 position, Quaternion rotation) => Tree.CopyTo(parent, copy =>
    {
        copy.Name = Name;
        copy.Transform.LocalPose = copy.Transform.LocalPose with { Position = position, Rotation = rotation };
    });

    /// <summary>Makes a live copy and returns its script of that type.</summary>
    public T Copy<T>(SceneObject? parent = null)
        where T : class =>
        Copy(parent).GetScript<T>() ?? throw new InvalidOperationException($"The template \"{Name}\" has no {typeof(T).Name}.");

    protected override void OnUnloaded() => Holder.Discard();
}
