namespace ZOLT;

/// <summary>What the tutorial's page is to show.</summary>
public class TutorialPanelParam
{
    public TutorialPageEnum page { get; init; }

    /// <summary>Must hold before a tap closes the page.</summary>
    public List<GameplayBusConditionData> closeConditions { get; init; } = [];

    public List<TutoriaPageUIButtonAction> buttonActions { get; init; } = [];

    public static void Open(Base call, TutorialPanelParam param, PopUpLayer layer = PopUpLayer.TUTORIAL) =>
        call.PageManager?.PopUpPageImmediately(layer, PageEnum.TUTORIAL, PageAnimationType.SHOW_WITHOUT_ANIM, param);
}

/// <summary>Presents a shark that the player has just got.</summary>
public sealed class TutorialPanelParam_GainShark : TutorialPanelParam
{
    public TutorialPanelParam_GainShark() => page = TutorialPageEnum.GLOBAL_GAIN_SHARK_UI;

    public required string BreedId { get; init; }

    public int Level { get; init; } = 1;

    /// <summary>Key of the message.</summary>
    public string ContentLocalization { get; init; } = "CONGRATULATION_GAIN_NEW_SHARK";

    public List<ExchangeCouponViewSetting> GainSharkUICuzSetting { get; init; } = [];

    /// <summary>Presents a shark that was won, given or bought.</summary>
    public static void PresentGift(Base call, string breedId, int level, PopUpLayer layer = PopUpLayer.TUTORIAL) => Open(
        call, new TutorialPanelParam_GainShark { BreedId = breedId, Level = level, ContentLocalization = "SHARK_PACK_RECEIVE_TEXT" }, layer);
}
