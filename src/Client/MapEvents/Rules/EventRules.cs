using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Explains battles with sharks that are lent.</summary>
public sealed class TeaseModeRule : PopupUIPanel
{
    public ITextWidget eventName { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is MapEventInstanceBattleEvent e)
        {
            eventName.SetRawText(LumentaLocalization.TryGet(e.StoryConfig.name_loc));
        }
    }
}

/// <summary>Explains battles for sharks with one number of stars.</summary>
public sealed class NStarModeRule : PopupUIPanel
{
    public ITextWidget tRuleDesc { get; set; } = null!;

    public StarRow starView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is MapEventInstanceBattleEvent { Config: MapEventConfigNStarEvent nstar }
            && DataManager.ConfigMapEvent.GetSharkPoolByPoolId(nstar.shark_pool) is [{ } first, ..])
        {
            int stars = DataManager.Breeds.Get<Breed>(first).Star;
            (starView.Count, starView.Of) = (stars, stars);
            tRuleDesc.SetRawText(LumentaLocalization.TryGet("EVENT_NSTAR_RULE", ("NUM", stars)));
        }
    }
}

/// <summary>Explains a journey of battles.</summary>
public sealed class EndlessEventRule : PopupUIPanel;

/// <summary>Explains fights with bosses.</summary>
public sealed class BossFightEventRule : PopupUIPanel;
