/*
 * Fills the header above a group of farms and runs its info bubble. SetData writes the texts and
 * hides the bubble, a click on InfoButton shows it, and OnUpdate hides it again at a later touch.
 * The click and OnUpdate share shownAt.
 */
using Vantor;

namespace ZOLT;

/// <summary>How many fish farms of a kind the player has and may have. Its button says more, until the next touch.</summary>
public sealed class BuildingShopFoodFactoryCapacityView : Cell
{
    /// <summary>Seconds for which the press that has opened the words doesn't count.</summary>
    private const float OwnPress = 0.1f;

    private double shownAt;

    public PressWidget InfoButton { get; set; } = null!;

    public SceneObject InfoGroup { get; set; } = null!;

    public Label CurrentProgression { get; set; } = null!;

    public Label InfoCurrentCapacity { get; set; } = null!;

    public Label InfoNextExtendedCapacity { get; set; } = null!;

    public SceneObject CommonBg { get; set; } = null!;

    public SceneObject DeluxeBg { get; set; } = null!;

    public void SetData(FoodFactoryHeaderData row)
    {
        bool isDeluxe = row.isDeluxeFoodFactory;
        BuildingShopRules rules = BuildingListView.Rules;
        int capacity = rules.FactoryCapacity(isDeluxe);
        // The deluxe kind has one fixed text. The ordinary kind names the next rise and its level,
        // and is left empty when no level brings one, which hides the label below.
        string next = isDeluxe ? LumentaLocalization.TryGet("FOOD_FACTORY_DELUXE_TEXT")
            : rules.NextFactories(isDeluxe) is { } rise
                ? LumentaLocalization.TryGet("FOOD_FACTORY_CAPACITY_2", ("NUM", rise.More), ("PLAYERLEVEL", rise.Level))
                : "";
        // Three owned of five allowed reads "3/5".
        CurrentProgression.SetRawText($"{rules.OwnedFactories(isDeluxe)}/{capacity}");
        InfoCurrentCapacity.SetRawText(LumentaLocalization.TryGet(isDeluxe ? "FOOD_FACTORY_CAPACITY_DELUXE" : "FOOD_FACTORY_CAPACITY_1", ("NUM", capacity)));
        InfoNextExtendedCapacity.SetRawText(next);
        InfoNextExtendedCapacity.SceneObject.Active = next.Length > 0;
        CommonBg.Active = !isDeluxe;
        DeluxeBg.Active = isDeluxe;
        InfoGroup.Active = false;
    }

    protected override void OnCreated() => InfoButton.AddButtonClickEvent(() =>
    {
        AppFacade.Instance.RequireManager<AudioManager>(ManagerName.Audio).Play("ZOLTUIPediaSwitchOs");
        (InfoGroup.Active, shownAt) = (true, Engine.Time.RealNow);
    });

    protected override void OnUpdate()
    {
        // Without the delay, the touch that opened the bubble could close it at once. Opened at
        // 10.0, it ignores a touch at 10.05 and closes at one at 10.2.
        if (InfoGroup.Active && Engine.Time.RealNow > shownAt + OwnPress && Engine.Input.Touches.Count > 0)
        {
            InfoGroup.Active = false;
        }
    }
}
