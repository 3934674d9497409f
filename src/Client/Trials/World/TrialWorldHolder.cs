using Vantor;

namespace ZOLT;

/// <summary>Stands in the village's scene for the place of the trials, which is made when the player first goes there.</summary>
public sealed class TrialWorldHolder : Script
{
    private const string World = "trials/World";

    protected override void OnCreated()
    {
        Engine.Part<GameArt>();
        if (Engine.Assets.Load<Template>(World)?.Copy(SceneObject) is null)
        {
            Engine.Log.Error($"The place of the trials, \"{World}\", is missing.");
        }
    }
}
