using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells how the battles of an event go, on a page of its own or within another.</summary>
public interface IBattleEventView
{
    void Init(MapEventInstanceBattleEvent e);
}

/// <summary>Explains battles with sharks that are lent.</summary>
public sealed class TeaseModeRule : PopupUIPanel, IBattleEventView
{
    public ITextWidget eventName { get; set; } = null!;

    public override void SetArg(object? argObj) => Init(Need<MapEventInstanceBattleEvent>(argObj));

    public void Init(MapEventInstanceBattleEvent e) => eventName.SetRawText(LumentaLocalization.TryGet(e.StoryConfig.name_loc));
}

/// <summary>Explains battles for sharks with one number of stars.</summary>
public sealed class NStarModeRule : PopupUIPanel, IBattleEventView
{
    public NStarPreviewView preview { get; set; } = null!;

    public override void SetArg(object? argObj) => Init(Need<MapEventInstanceBattleEvent>(argObj));

    public void Init(MapEventInstanceBattleEvent e) => preview.Init(e);
}

/// <summary>Tells how many stars the sharks have that such an event lends.</summary>
public sealed class NStarPreviewView : Base, IBattleEventView
{
    public StarRow starView { get; set; } = null!;

    public ITextWidget? tRuleDesc { get; set; }

    public void Init(MapEventInstanceBattleEvent e)
    {
        if (e.Config is MapEventConfigNStarEvent nstar && DataManager.ConfigMapEvent.GetSharkPoolByPoolId(nstar.shark_pool) is [{ } first, ..])
        {
            int stars = starView.Count = starView.Of = DataManager.Breeds.Get<Breed>(first).Star;
            tRuleDesc?.SetLocalizationParameter(("NUM", stars));
        }
    }
}

/// <summary>Explains a journey of battles.</summary>
public sealed class EndlessEventRule : PopupUIPanel;

/// <summary>Explains fights with bosses.</summary>
public sealed class BossFightEventRule : PopupUIPanel;
