using Vantor;

namespace ZOLT;

/// <summary>Shows the living scene of a farm on a page, with what the farm's settings hold when it opens.</summary>
public sealed class TrialFarmWanderShow : ScenePicture
{
    public override SceneObject Open()
    {
        SceneObject scene = base.Open();
        scene.GetScript<TrialFarmWanderSpaceTransformation>()!.TargetImage = SceneObject.GetScript<TextureView>();
        return scene;
    }
}
