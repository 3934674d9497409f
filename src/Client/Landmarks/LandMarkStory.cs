using Vantor;
using ZOLT.Party;

namespace ZOLT;

/// <summary>What an awake land mark does when it is tapped, unless it has something better to do: it tells its story once more.</summary>
public sealed class LandMarkStory : Base, ILandMarkFeatureView
{
    public void OnClick() => FeaturePages.PopUp(
        PageEnum.VILLAGE_LANDMARK_UNLOCK_FINISH, PageAnimationType.SHOW_WITHOUT_ANIM, SceneObject.GetScriptInParents<MountainLandMarkView>()!.landmarkId);
}
