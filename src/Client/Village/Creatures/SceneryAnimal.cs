using Vantor;

namespace ZOLT;

/// <summary>An animal that only belongs to the view: nobody owns, hunts or taps it.</summary>
public sealed class SceneryAnimal : Script
{
    public string Model { get; set; } = "";

    protected override void OnStart()
    {
        if (Engine.Assets.Load<Template>(VillageModel.Models + Model)?.Copy(SceneObject) is { } animal)
        {
            BasicFunc.ChangeLayersRecursively(animal, SceneObject.Layer);
        }
    }
}
