using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Makes templates of chests. One drops to the ground when it appears, and opens at its <see cref="Animator"/>'s trigger "open".</summary>
/// <remarks>A chest is about two units wide, stands on its place and looks against the z axis.</remarks>
public sealed class ChestWorkshop(GameEngine engine)
{
    /// <summary>Seconds from the trigger until the lid flies up.</summary>
    public const float OpensAfter = 0.4f;

    private const float DropHeight = 4.5f;
    private const float OpenTurn = -112;

    /// <summary>Pages have no water around them that would brighten the shaded sides.</summary>
    private const float LeastGlow = 0.16f;

    private static readonly Vector3 TowardsSun = new(-0.45f, 0.8f, 0.55f);
    private static readonly ConcurrentDictionary<string, Lazy<ChestModel>> Known = new(StringComparer.Ordinal);
    private static readonly AnimationController Motion = ControllerOf();

    private readonly Material surface = new(Shaders.Reef, "Chest");

    /// <summary>The chest of a name, or null when there is none.</summary>
    public Template? Make(string name) => ChestCatalog.Designs.ContainsKey(name)
        ? Template.Make(engine, name, root =>
        {
            ChestModel model = ModelOf(name);
            SceneObject body = new("Body", root);
            Show(new SceneObject("Box", body), model.Box, model.Line);
            SceneObject lid = new("Lid", body);
            lid.Transform.LocalPosition = model.Hinge;
            Show(lid, model.Lid, model.Line);
            root.AddScript<Animator>(static animator => animator.Controller = Motion);
        })
        : null;

    internal static ChestModel ModelOf(string name) => Known.GetOrAdd(name, _ => new Lazy<ChestModel>(() =>
    {
        ChestSketch sketch = ChestCatalog.Designs[name]();
        Vector3 hinge = new(0, sketch.Seam, -sketch.Depth);
        MeshData lid = Finish(sketch.Lid, new Vector3(0, 0, sketch.Depth));
        return new ChestModel(Finish(sketch.Box, Vector3.Zero), lid, hinge * new Vector3(1, 1, -1), sketch.Line);
    })).Value;

    private static MeshData Finish(ShapePen pen, Vector3 shift)
    {
        MeshData seen = pen.Done();
        for (int i = 0; i < seen.Finishes.Count; i++)
        {
            seen.Finishes[i] = seen.Finishes[i] with { Glow = MathF.Max(seen.Finishes[i].Glow, LeastGlow) };
        }

        LightBaker.BakeAlone(seen, TowardsSun, pen.Lamps.Select(static lamp => lamp.Light), 0.06f);
        MeshData mesh = new();
        mesh.Append(seen, Matrix4x4.CreateTranslation(shift) * Matrix4x4.CreateScale(1, 1, -1));
        return mesh;
    }

    private static AnimationController ControllerOf() => new()
    {
        Name = "Chest",
        Parameters = { ["open"] = AnimationController.Trigger },
        Layers =
        {
            new AnimationLayer
            {
                Name = "Body",
                States = { new AnimationState { Name = "Drop", Clip = Drop() }, new AnimationState { Name = "Open", Clip = Open() } },
                Always = { new AnimationTransition { To = "Open", When = { "open" } } },
            },
        },
    };

    private static AnimationClip Drop()
    {
        PoseTrack track = new() { Path = "Body" };
        for (float time = 0; time < 0.5f; time += 0.025f)
        {
            track.Move.Add(new Vector4(time, 0, DropHeight * (1 - Easing.BounceOut.At(time / 0.5f)), 0));
        }

        track.Move.Add(new Vector4(0.5f, 0, 0, 0));
        return new AnimationClip { Name = "Drop", Poses = { track } };
    }

    /// <summary>Shakes, then the lid flies up, swings back a little and stays open.</summary>
    private static AnimationClip Open()
    {
        PoseTrack body = new() { Path = "Body" };
        for (float time = 0; time < OpensAfter; time += 0.025f)
        {
            body.Turn.Add(new Vector4(time, 0, 0, 6 * MathF.Sin(time * 48)));
        }

        body.Turn.Add(new Vector4(OpensAfter, 0, 0, 0));
        body.Size.AddRange([new(OpensAfter, 1, 1, 1), new(OpensAfter + 0.08f, 1.1f, 0.9f, 1.1f), new(OpensAfter + 0.2f, 0.96f, 1.06f, 0.96f),
            new(OpensAfter + 0.32f, 1, 1, 1)]);
        PoseTrack lid = new() { Path = "Body/Lid" };
        lid.Turn.AddRange([Vector4.Zero, new(OpensAfter, 0, 0, 0), new(OpensAfter + 0.14f, -OpenTurn * 1.12f, 0, 0),
            new(OpensAfter + 0.26f, -OpenTurn * 0.94f, 0, 0), new(OpensAfter + 0.36f, -OpenTurn, 0, 0)]);
        return new AnimationClip { Name = "Open", Poses = { body, lid } };
    }

    private void Show(SceneObject holder, MeshData mesh, float line)
    {
        Add(holder, mesh);
        if (line > 0)
        {
            Add(new SceneObject("Outline", holder), InkHull.Around(mesh, line));
        }

        void Add(SceneObject owner, MeshData seen) => owner.AddScript<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(seen, holder.Name), surface));
    }
}

/// <summary>A finished chest: lit meshes in the space of its object.</summary>
/// <param name="Lid">Around its hinge.</param>
/// <param name="Line">Strength of the ink line around both, or 0.</param>
internal sealed record ChestModel(MeshData Box, MeshData Lid, Vector3 Hinge, float Line);
