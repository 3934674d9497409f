using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>Lets the button beside it offer a bonus for a video. It hides while there is nothing to offer.</summary>
public class AdsButton : Base
{
    private Action? onAdsWatched;

    /// <summary>Names the offer in the records of play.</summary>
    public string FeatureName { get; set; } = "";

    /// <summary>Whether the player may have this bonus now.</summary>
    public virtual bool IsAdsFeatureAvailabel => true;

    /// <summary>Whether this player is shown any videos.</summary>
    public static bool IsUnlocked => DataManager.IsOpen(eFeature.Ads);

    /// <param name="watched">Books the bonus.</param>
    public void Initialize(Action watched) => onAdsWatched = watched;

    /// <summary>Call it when what decides about the offer has changed.</summary>
    public virtual void Refresh() => SceneObject.Active = IsUnlocked && IsAdsFeatureAvailabel;

    protected override void OnCreated() => SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() =>
    {
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        AdsRequestView.Open(SceneObject.GetScriptInParents<UIBase>()!, FeatureName, () => onAdsWatched?.Invoke());
        Refresh();
    });

    protected override void OnStart() => Refresh();
}
