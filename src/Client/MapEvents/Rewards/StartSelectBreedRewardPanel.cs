using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows for a moment how many stars the species have among which the player is about to choose.</summary>
public sealed class StartSelectBreedRewardPanel : PopupUIPanel
{
    private const float Delay = 2;

    public StarRow starView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        var data = (SelectRecipeRewardParam)argObj!;
        starView.Count = starView.Of = DataManager.Breeds.Get<Breed>(data.pack.GetSubItems().OfType<BreedItem>().First().BreedId).Star;
        AudioManager?.Play("ZOLT_Bonus_UnlockBox");
        StartTimer(nameof(CloseSelf), Delay, () =>
        {
            PageManager?.PopUpPage(PageEnum.MAPEVENT_CHOOSE_BREED_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, data, single: true);
            CloseSelf();
        });
    }
}
