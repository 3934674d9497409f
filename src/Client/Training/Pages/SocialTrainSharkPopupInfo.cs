/*
 * Fills a popup with the portrait, power and trained skill of the shark that a training names.
 * Init does all the work and makes the popup visible; a click merely deactivates it, so Init can
 * be called again on the same object.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The shark in training, and what its skill does now and afterwards. A touch anywhere puts it away.</summary>
public sealed class SocialTrainSharkPopupInfo : Script
{
    public SharkPortraitView portraitView { get; set; } = null!;

    public SharkInfoSkillItemView skillView { get; set; } = null!;

    public ITextWidget powerText { get; set; } = null!;

    public ITextWidget skillName { get; set; } = null!;

    public ITextWidget skillDesc { get; set; } = null!;

    public ITextWidget skillDescAfterTrain { get; set; } = null!;

    public ClickArea close { get; set; } = null!;

    public void Init(FishTrainData training)
    {
        SceneObject.Active = true;
        FishData shark = DataManager.Fishes!.Get(training.fishId)!;
        // The training names its skill by slot, not by id. First throws if the shark has no skill
        // in that slot, and skillData must not be null.
        SkillItemViewData skill = SkillItemViewData.Of(shark).First(one => one.Slot == training.skillData!.skillIndex);
        portraitView.SetData(new SharkPortraitViewStrategy(shark.Breed));
        powerText.SetRawText("[energy]" + BattlePowerHelper.FormatPower(FishDataHelper.ComputeMatchmakingPower(shark)));
        skillView.SetData(skill);
        skillName.SetRawText(SkillDescHelper.GetSkillName(skill.Id));
        skillDesc.SetRawText(SkillDescHelper.GetSkillDescription(skill.Id));
        // Compares with the level after all drawn levels, so a draw of 2 describes two levels up.
        // A null description falls back to the text for the highest level.
        skillDescAfterTrain.SetRawText(
            SkillDescHelper.GetComparedSkillDescription(shark.Breed, skill.Id, training.skillData!.addLevel) ?? LumentaLocalization.TryGet("TRAIN_TIP_MAX"));
    }

    protected override void OnCreated() => close.Clicked += () => SceneObject.Active = false;
}
