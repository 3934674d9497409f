using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Makes templates of animals that bend and beat their fins: an <see cref="Animator"/> with the triggers "Swim", "Idle", "Dance" and "Hurt".</summary>
public sealed class AnimalWorkshop(GameEngine engine)
{
    /// <summary>Where the recipes lie.</summary>
    public const string Recipes = "animals/";

    internal const string Body = "Body";

    private static readonly ConcurrentDictionary<string, Lazy<Drawn>> Known = new(StringComparer.Ordinal);

    private readonly Material skin = new(Shaders.Skin, "Animal");

    /// <summary>The animal of a recipe's name, or null when there is none. Its nose is its z axis.</summary>
    public Template? Make(string name) => engine.Assets.Exists(Recipes + name) && engine.Assets.Load<AnimalRecipe>(Recipes + name) is { } recipe
        ? Template.Make(engine, name, root => Assemble(root, recipe, Draw(recipe)))
        : null;

    internal static string SpineJoint(int number) => $"Spine {number}";

    private static Drawn Draw(AnimalRecipe recipe) => Known.GetOrAdd(recipe.Name, _ => new Lazy<Drawn>(() =>
    {
        AnimalSketch sketch = recipe.Draw();

        // Drawn as seen, with z towards the viewer: the object's right is on the other side.
        MeshData mesh = new();
        mesh.Append(sketch.Done(), Matrix4x4.CreateScale(-1, 1, 1));
        return new Drawn(sketch, mesh);
    })).Value;

    private void Assemble(SceneObject root, AnimalRecipe recipe, Drawn drawn)
    {
        SceneObject body = new(Body, root);
        body.Transform.LocalScale = new Vector3(recipe.Length);
        List<Transform> joints = [];
        List<string> paths = [];
        for (int i = 0; i < AnimalSketch.SpineJoints; i++)
        {
            float z = drawn.Sketch.SpineAt(i) - (i == 0 ? 0 : drawn.Sketch.SpineAt(i - 1));
            AddJoint(SpineJoint(i), i == 0 ? body : joints[i - 1].SceneObject, i == 0 ? Body : paths[i - 1], new Vector3(0, 0, z));
        }

        foreach ((string name, Vector3 place, int spine, _) in drawn.Sketch.Limbs)
        {
            AddJoint(name, joints[spine].SceneObject, paths[spine], new Vector3(-place.X, place.Y, place.Z - drawn.Sketch.SpineAt(spine)));
        }

        body.AddScript<SkinnedMeshRenderer>(renderer =>
        {
            renderer.Mesh = new Mesh(drawn.Mesh, recipe.Name);
            renderer.SharedMaterial = skin;
            renderer.Bind(joints);
        });
        root.AddScript<Animator>(animator => animator.Controller = AnimalMotion.ControllerOf(drawn.Sketch, paths));

        void AddJoint(string name, SceneObject parent, string parentPath, Vector3 place)
        {
            SceneObject joint = new(name, parent);
            joint.Transform.LocalPosition = place;
            joints.Add(joint.Transform);
            paths.Add($"{parentPath}/{name}");
        }
    }

    private sealed record Drawn(AnimalSketch Sketch, MeshData Mesh);
}
