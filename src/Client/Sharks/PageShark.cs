using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>A living shark on a page. It swims in the middle of its own place.</summary>
public sealed class PageShark : Script
{
    private SceneObject? model;

    /// <summary>From nose to tail, in units of the page.</summary>
    public float Length { get; set; } = 900;

    /// <summary>Room above its middle, below a title: a species with taller fins is shown smaller.</summary>
    public float Headroom { get; set; } = float.PositiveInfinity;

    /// <summary>How it is turned towards the player.</summary>
    public Vector3 Turn { get; set; } = new(8, 122, 0);

    /// <summary>The species, for pages that always show the same one.</summary>
    public string VisualId { get; set; } = "";

    /// <summary>A look beside the species' own, as <see cref="SharkSkinIDValue.Visual"/> names it.</summary>
    public string Skin { get; set; } = "";

    /// <summary>What it does when it appears, such as "FeelGreat".</summary>
    public string Mood { get; set; } = "";

    public void Show(Breed breed, bool isBaby = false) => Show(breed.VisualId, isBaby);

    /// <summary>Shows a shark at its own age and in its own skin.</summary>
    public void Show(FishData fish)
    {
        Skin = SharkSkinID.GetWithCode(fish.Skin).Visual;
        Show(fish.VisualId, !fish.IsAdult);
    }

    /// <summary>Lets the shark that is shown do something, such as "LevelUp".</summary>
    public void Perform(string trigger) => model.OrNull()?.GetScript<Animator>()?.SetTrigger(trigger);

    /// <summary>Where no model has that name, the shark on show stays.</summary>
    public void Show(string visualId, bool isBaby = false)
    {
        Engine.Part<GameArt>();
        if (Engine.Assets.Load<Template>(new SharkVisual(visualId, SharkQuality.High, isBaby, Skin).Path) is not { } template)
        {
            Engine.Log.Error($"no shark prefab, breedID = {visualId}");
            return;
        }

        model.OrNull()?.Destroy();
        model = template.Copy(SceneObject);
        SharkRecipe recipe = model.GetScript<SharkMotion>()!.Recipe!;
        float scale = MathF.Min(Length / (recipe.Front + recipe.Back), Headroom / recipe.Above);
        model.Transform.LocalScale = new Vector3(scale);
        model.Transform.LocalRotation = Angles.ToRotation(Turn);
        model.Transform.LocalPosition = Vector3.Transform(new(0, 0, (recipe.Back - recipe.Front) / 2 * scale), model.Transform.LocalRotation);
        if (model.GetScript<BattleSharkVisualHelper>() is { } helper)
        {
            helper.SetAmbientIntensity(0);
            helper.SetStageShowOn(true);
        }

        if (Mood.Length > 0)
        {
            model.GetScript<Animator>()?.SetTrigger(Mood);
        }
    }

    protected override void OnStart()
    {
        if (VisualId.Length > 0)
        {
            Show(VisualId, isBaby: false);
        }
    }
}
