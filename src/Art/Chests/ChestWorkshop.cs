using Vantor;
using ZOLT.Art.Icons;

namespace ZOLT.Art;

/// <summary>Makes templates of chests for pages. One drops to the ground when it appears, and opens at its <see cref="Animator"/>'s trigger "open".</summary>
public sealed class ChestWorkshop(GameEngine engine)
{
    /// <summary>Seconds from the trigger until the lid flies up.</summary>
    private const float OpensAfter = 0.4f;

    private static readonly AnimationController Motion = new()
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

    /// <summary>The chest of a name, or null when there is none.</summary>
    public Template? Make(string name) => ChestCatalog.Looks.ContainsKey(name)
        ? Template.Make(engine, name, root =>
        {
            root.AddScript<ChestPicture>(picture => picture.Chest = name);
            root.AddScript<Animator>(static animator => animator.Controller = Motion);
        })
        : null;

    private static AnimationClip Drop()
    {
        Curve height = new() { Smooth = false };
        for (int i = 0; i <= 20; i++)
        {
            height.Points.Add(new(i * 0.025f, 1.6f * (1 - Easing.BounceOut.At(i / 20f))));
        }

        return ClipOf(
            "Drop",
            (nameof(ChestPicture.Height), height),
            (nameof(ChestPicture.Stretch), new Curve((0, 1.12f), (0.16f, 1.12f), (0.22f, 0.84f), (0.34f, 1.05f), (0.44f, 1))));
    }

    /// <summary>Shakes, then the lid flies up, swings back a little and stays open.</summary>
    private static AnimationClip Open()
    {
        Curve tilt = new() { Smooth = false };
        for (float time = 0; time < OpensAfter; time += 0.025f)
        {
            tilt.Points.Add(new(time, 5 * MathF.Sin(time * 48)));
        }

        tilt.Points.Add(new(OpensAfter, 0));
        return ClipOf(
            "Open",
            (nameof(ChestPicture.Tilt), tilt),
            (nameof(ChestPicture.Lid), new Curve((0, 0), (OpensAfter, 0), (OpensAfter + 0.14f, 1.1f), (OpensAfter + 0.26f, 0.95f), (OpensAfter + 0.36f, 1))),
            (nameof(ChestPicture.Stretch), new Curve(
                (0, 1), (OpensAfter - 0.1f, 1), (OpensAfter, 0.86f), (OpensAfter + 0.12f, 1.1f), (OpensAfter + 0.24f, 0.97f), (OpensAfter + 0.36f, 1))));
    }

    private static AnimationClip ClipOf(string name, params ReadOnlySpan<(string Field, Curve Curve)> moves)
    {
        AnimationClip clip = new() { Name = name };
        foreach ((string field, Curve curve) in moves)
        {
            clip.Values.Add(new ValueTrack { Script = nameof(ChestPicture), Field = field, Curve = curve });
        }

        return clip;
    }
}
