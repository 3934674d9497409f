/*
 * Fills the page from the TutorialPanelParam_GainShark in its context. The shark and the default
 * texts are set first and the step's view settings last, so a setting can hide a part or replace
 * its words.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Presents a shark that the player has just got, alive and as large as the page allows.</summary>
public sealed class GlobalGainSharkUI : TutorialPageBase
{
    public ITextWidget? contentText { get; set; }

    public ITextWidget? breedNameText { get; set; }

    public PageShark Shark { get; set; } = null!;

    protected override void RefreshUI()
    {
        AudioManager.Play("ZOLTUIBreedCongRnd");
        AudioManager.Play("ZOLT_Bonus_SharkBreedingResult");
        var shark = (TutorialPanelParam_GainShark)Context.Param;
        Breed breed = DataManager.Breeds.Get<Breed>(shark.BreedId);
        // With an adult age of 10, level 9 shows a baby and level 10 an adult.
        Shark.Show(breed, isBaby: shark.Level < breed.AdultAge);
        contentText?.SetLocalization(shark.ContentLocalization);
        breedNameText?.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        foreach (ExchangeCouponViewSetting setting in shark.GainSharkUICuzSetting)
        {
            if (SceneObject.FindChild(setting.UI) is { } part)
            {
                part.Active = setting.Available;
                if (setting.LocalizationKey.Length > 0)
                {
                    // Inactive objects are searched too, because the part may just have been
                    // switched off.
                    part.GetScriptInTree<ITextWidget>(includeInactive: true)?.SetLocalization(setting.LocalizationKey);
                }
            }
        }
    }
}
