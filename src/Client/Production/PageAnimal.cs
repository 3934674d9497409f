using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A living sea animal on a page. It swims in the middle of its own place.</summary>
public sealed class PageAnimal : Script
{
    /// <summary>The name of its recipe.</summary>
    public string Model { get; set; } = "";

    /// <summary>From nose to tail, in units of the page.</summary>
    public float Length { get; set; } = 600;

    public Vector3 Turn { get; set; } = new(6, 118, 0);

    protected override void OnStart()
    {
        AnimalRecipe recipe = Engine.Assets.Load<AnimalRecipe>(AnimalWorkshop.Recipes + Model)!;
        SceneObject animal = Engine.Assets.Load<Template>(VillageArtMaker.Animals + Model)!.Copy(SceneObject);
        animal.Transform.LocalScale *= Length / recipe.Length;
        animal.Transform.LocalRotation = Angles.ToRotation(Turn);
    }
}
