using Vantor;

namespace ZOLT;

/// <summary>Keeps, hides or removes parts of its object, depending on what the player is doing when it comes into the scene.</summary>
public sealed class SceneVFXElementHelper : Base
{
    public SceneVFXElementConfig? Config { get; set; }

    /// <summary>The parts by the tags that the configuration names.</summary>
    public Dictionary<string, SceneObject> ChildVFXList { get; set; } = [];

    protected override void OnCreated()
    {
        if (Config?.Scenes.GetValueOrDefault(SceneSwitchManager.GetCurrentScene()) is not { } operations)
        {
            return;
        }

        foreach ((string tag, SceneObject part) in ChildVFXList)
        {
            if (!operations.TryGetValue(tag, out SceneVFXElementConfig.eOperation operation))
            {
                continue;
            }

            if (operation == SceneVFXElementConfig.eOperation.DESTROY)
            {
                part.Destroy();
            }
            else
            {
                part.Active = operation == SceneVFXElementConfig.eOperation.ACTIVE;
            }
        }
    }
}

/// <summary>What becomes of tagged parts in each kind of scene.</summary>
public sealed class SceneVFXElementConfig : DataAsset
{
    public enum eOperation
    {
        ACTIVE = 0,
        DEACTIVE = 1,
        DESTROY = 2,
    }

    public Dictionary<SceneType, Dictionary<string, eOperation>> Scenes { get; set; } = [];
}
