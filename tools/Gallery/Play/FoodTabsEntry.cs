/*
 * Lays out six food exchange tabs in three columns, the source tabs of three foods above and the
 * target tabs of the same foods below, and puts some in highlighted, excluded and amount states.
 * Trade, a script on the same sheet, then replays the exchange between the two highlighted tabs,
 * once a second.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.Gallery;

public sealed class FoodTabsEntry : CollectorGame
{
    public override string Name => "play-foods";

    public override string Summary => "the foods of the market as tabs: those that are given above, those that come for them below";

    protected override void Show(PageManager pages)
    {
        SceneObject sheet = new("Foods", pages.Canvases![PopUpLayer.ECONOMY]);
        sheet.AddScript<Panel>();
        sheet.AddScript<Grid>(static grid => (grid.Columns, grid.CellHeight, grid.Gap, grid.Padding) = (3, 210, 36, 54));
        string[] foods = [.. DataManager.ConfigFood.GetAll().Take(3).Select(static food => food.id)];
        // The sources are copied first and fill the first row of three; the targets follow in the
        // second.
        FoodExchangeTabView[] given = [.. foods.Select(food => Add("SourceTab", food))], taken = [.. foods.Select(food => Add("TargetTab", food))];
        given[0].HandleHighlightState();
        taken[1].HandleHighlightState();
        // Target 0 carries the same food as the highlighted source 0, so it is the excluded one.
        taken[0].Refresh(excluded: true);
        ((FoodExchangeTargetTabView)taken[1]).Refresh(60);
        sheet.AddScript<Trade>(trade => (trade.From, trade.To) = (given[0], taken[1]));

        FoodExchangeTabView Add(string layout, string food)
        {
            // The TargetTab template must carry a FoodExchangeTargetTabView, since Show casts
            // taken[1] to it.
            FoodExchangeTabView tab = pages.Engine.Assets.Load<Template>("pages/FoodExchange/" + layout)!.Copy<FoodExchangeTabView>(sheet);
            tab.Init(food);
            return tab;
        }
    }

    private sealed class Trade : Script
    {
        public FoodExchangeTabView From { get; set; } = null!;

        public FoodExchangeTabView To { get; set; } = null!;

        protected override void OnStart() => StartRoutine(Exchange());

        private IEnumerator<Wait?> Exchange()
        {
            while (true)
            {
                From.PlayExchangeAnim(-100);
                // The same 60 that Refresh gave this tab.
                To.PlayExchangeAnim(60);
                yield return Wait.Seconds(1);
            }
        }
    }
}
