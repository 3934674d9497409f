using System.Numerics;
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class SharksWalk : PageWalk<SharksWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(SHARK_LIST),
        Reached(SHARK_LIST_INFO, game => SharkInfo.Open(game.Pages, game.Shark)),
        Reached(SHARK_LIST_INFO, game => SharkInfo.Open(game.Pages, game.Species.BreedId)) with { Case = "species" },
        PopUp(SHARK_LIST, _ => new SharksPanelCustomizer().Pedia()) with { Case = "book" },
        PopUp(SHARK_LIST, _ => new SharksPanelCustomizer().Pedia().Default("100028")) with { Case = "announced" },
        PopUp(SHARK_LIST_INFO, game => Info(game).In(DataManager.Fishes!.GetAll()).Salable()) with { Case = "from the list" },
        PopUp(SHARK_LIST_INFO, game => Info(game).Choosable().TargetLevel(999)) with { Case = "to choose" },
        PopUp(SHARK_LIST_INFO, _ => new SharkInfoPanelCustomizer().Display(Stranger())) with { Case = "somebody else's" },
        PopUp(SHARK_LIST_INFO, _ => new SharkInfoPanelCustomizer().Display("100027").Breedable()) with { Case = "locked" },
        Tab("about", 1),
        Tab("team", 2),
        PopUp(SHARK_FEED_STAGE, Shark),
        PopUp(FEED_CHOOSE, Shark),
        PopUp(SHARK_SELL, game => new SellSharkPanel.Param { Fish = game.Shark }),
        PopUp(SHARK_LEVELUP, game => new SimpleObject<FishData>(game.Shark)),
        PopUp(BASIC_CHOOSE_SHARK, _ => new ChooseSharkPanelParam([.. DataManager.Fishes!.GetAll()])),
        PopUp(SHARK_SPECIES_INFO, Species),
        PopUp(SHARK_INFO_BRIEF, Species),
        PopUp(SHARK_FIND_NEW_SPECIE_INFO, Species),
        PopUp(SHARK_BREED_INFO, _ => new SimpleObject<string?>("200016")),
        PopUp(SHARK_PEDIA_BRIEF, Species),
        PopUp(SHARK_PEDIA_BRIEF, _ => new SimpleObject<string>("100025")) with { Case = "without a farm" },
        PopUp(SHARK_PEDIA_FAMILY_TIPS, _ => new SimpleObject<int>(13)),
        PopUp(SHARK_BATTLE_PROPETY_INFO, game => new SimpleObject<SharkInfoBattleView.Type, Vector2>(SharkInfoBattleView.Type.CRITICAL_RATE, game.Spot)),
        PopUp(SHARK_SKILL_DESC, game => new SimpleObject<string, Vector2>("PASSIVE_ALLYDEATH_ATKUP", game.Spot)),
        PopUp(SHARK_STAR_DESC, game => new SimpleObject<Vector2>(game.Spot)),
        PopUp(SHARK_STAR_DESC_MORE, game => new SimpleObject<Vector2>(game.Spot)),
    ];

    private static SharkInfoPanelCustomizer Info(WalkGame game) => new SharkInfoPanelCustomizer().Display(game.Shark);

    private static FishData Stranger() => new("stranger", "", DataManager.Breeds.Get<Breed>("100028"), 499, skillLevel: null, isNew: false, skin: 1);

    private static PageRow Tab(string name, int tab) => new(SHARK_LIST_INFO, game =>
    {
        SharkInfo.Open(game.Pages, game.Shark);
        game.Await<SharkInfoPanel>().tabGroup.Switch(tab);
    })
    { Case = name };

    private static SimpleObject<string?> Shark(WalkGame game) => new(game.Shark.Id);

    private static SimpleObject<string?> Species(WalkGame game) => new(game.Species.BreedId);
}
