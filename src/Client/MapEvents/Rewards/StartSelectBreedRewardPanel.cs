using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows for a moment how many stars the species have among which the player is about to choose.</summary>
public sealed class StartSelectBreedRewardPanel : PopupUIPanel
{
    private const float Delay = 2;

    public StarRow starView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        var data = Need<SelectRecipeRewardParam>(argObj);
        BreedItem? first = data.pack.GetSubItems().OfType<BreedItem>().FirstOrDefault();
        starView.SceneObject.Active = first is not null;
        if (first is not null)
        {
            GlobalAssetbundleReference.GetInstance().SharkStars.Get(DataManager.Breeds.Get<Breed>(first.BreedId)).ShowIn(starView);
        }

        StartTimer(nameof(CloseSelf), Delay, () =>
        {
            PageManager?.PopUpPage(PageEnum.MAPEVENT_CHOOSE_BREED_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, data, single: true);
            CloseSelf();
        });
    }
}
