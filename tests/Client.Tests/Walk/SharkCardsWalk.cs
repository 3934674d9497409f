/*
 * Rows for feeding, selling, levelling up and describing a shark. Shark and Species give the
 * argument for the pages that want only an id, and the remaining rows build theirs in place. The
 * breed info is the one page here that is reached by a click in another panel.
 */
using System.Numerics;
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

/// <summary>What is done with one shark, and the small cards that tell of it.</summary>
public sealed class SharkCardsWalk : PageWalk<SharkCardsWalk>
{
    /// <summary>
    /// Small cards that point at something get the game's spot on the screen beside their text or
    /// type.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(SHARK_FEED_STAGE, Shark),
        PopUp(FEED_CHOOSE, Shark),
        PopUp(SHARK_SELL, game => new SellSharkPanel.Param { Fish = game.Shark }),
        PopUp(SHARK_LEVELUP, game => new SimpleObject<FishData>(game.Shark)),
        PopUp(BASIC_CHOOSE_SHARK, _ => new ChooseSharkPanelParam([.. DataManager.Fishes!.GetAll()])),
        PopUp(SHARK_SPECIES_INFO, Species),
        PopUp(SHARK_INFO_BRIEF, Species),
        PopUp(SHARK_FIND_NEW_SPECIE_INFO, Species),
        Reached(SHARK_BREED_INFO, static game =>
        {
            // Opens the info of breed 200016 first, because the click that leads on is on that
            // panel's Master.
            SharkInfo.Open(game.Pages, "200016");
            game.Await<SharkInfoPanel>().Master.Click();
        }),
        PopUp(SHARK_PEDIA_BRIEF, Species),
        PopUp(SHARK_PEDIA_BRIEF, _ => new SimpleObject<string>("100025")) with { Case = "without a farm" },
        PopUp(SHARK_PEDIA_FAMILY_TIPS, _ => new SimpleObject<int>(13)),
        PopUp(SHARK_BATTLE_PROPETY_INFO, game => new SimpleObject<SharkInfoBattleView.Type, Vector2>(SharkInfoBattleView.Type.CRITICAL_RATE, game.Spot)),
        PopUp(SHARK_SKILL_DESC, game => new SimpleObject<string, Vector2>("PASSIVE_ALLYDEATH_ATKUP", game.Spot)),
        PopUp(SHARK_STAR_DESC, game => new SimpleObject<Vector2>(game.Spot)),
        PopUp(SHARK_STAR_DESC_MORE, game => new SimpleObject<Vector2>(game.Spot)),
    ];

    /// <summary>
    /// Gives the id of the player's own shark, not of its breed. Species below has the same type,
    /// so the compiler does not notice if the two are mixed up.
    /// </summary>
    private static SimpleObject<string?> Shark(WalkGame game) => new(game.Shark.Id);

    private static SimpleObject<string?> Species(WalkGame game) => new(game.Species.BreedId);
}
