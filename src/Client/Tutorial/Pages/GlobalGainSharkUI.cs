using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Presents a shark that the player has just got, alive and as large as the page allows.</summary>
public sealed class GlobalGainSharkUI : TutorialPageBase
{
    public ITextWidget? contentText { get; set; }

    public ITextWidget? breedNameText { get; set; }

    /// <summary>The shark swims in its middle.</summary>
    public Placement? Holder { get; set; }

    /// <summary>Length of the shark in units of the page.</summary>
    public float Length { get; set; } = 900;

    /// <summary>How it is turned towards the player.</summary>
    public Vector3 Turn { get; set; } = new(8, 130, 0);

    protected override void RefreshUI()
    {
        AudioManager?.Play("ZOLTUIBreedCongRnd");
        AudioManager?.Play("ZOLT_Bonus_SharkBreedingResult");
        var shark = (TutorialPanelParam_GainShark)Context.Param;
        Breed breed = DataManager.Breeds.Get<Breed>(shark.BreedId);
        ShowShark(breed, shark.Level);
        contentText?.SetLocalization(shark.ContentLocalization);
        breedNameText?.SetLocalization("BREEDNAME_" + breed.BreedName.ToUpperInvariant());
        foreach (ExchangeCouponViewSetting setting in shark.GainSharkUICuzSetting)
        {
            if (SceneObject.FindChild(setting.UI) is { } part)
            {
                part.Active = setting.Available;
                if (setting.LocalizationKey.Length > 0)
                {
                    part.GetScriptInTree<ITextWidget>(includeInactive: true)?.SetLocalization(setting.LocalizationKey);
                }
            }
        }
    }

    private void ShowShark(Breed breed, int level)
    {
        string path = new SharkVisual(breed.VisualId, SharkQuality.High, IsBaby: level < breed.AdultAge, "").Path;
        if (Engine.Assets.Load<Template>(path) is { } model)
        {
            SceneObject shark = model.Copy(Holder!.SceneObject);
            SharkRecipe recipe = shark.GetScript<SharkMotion>()!.Recipe!;
            shark.Transform.LocalScale = new Vector3(Length / (recipe.Front + recipe.Back));
            shark.Transform.LocalRotation = Angles.ToRotation(Turn);
        }
    }
}
