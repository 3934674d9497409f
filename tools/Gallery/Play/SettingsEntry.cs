/*
 * Pops up the settings page through FeaturePages instead of asking the page manager, and needs no
 * preparation commands.
 */
namespace ZOLT.Gallery;

public sealed class LivingSettingsEntry : PlayedGame
{
    public override string Name => "play-settings";

    public override string Summary => "the settings, with the village living on behind them";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade) => FeaturePages.PopUp(PageEnum.APP_SETTING);
}
