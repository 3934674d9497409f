using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>Pictures of all chests, shut and open: "item-MapEventChest" and "item-MapEventChest-open".</summary>
/// <remarks>Beside them the parts that <see cref="ChestPicture"/> moves.</remarks>
internal sealed class ChestIconSet : IIconSet
{
    /// <summary>Crowns and crystals rise this far above the sheet.</summary>
    private const float CrestRoom = 31;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes =>
    [
        .. ChestCatalog.Looks.SelectMany(static chest => (IEnumerable<KeyValuePair<string, IconRecipe>>)
        [
            new("item-" + chest.Key, Whole(chest.Value, isOpen: false)),
            new($"item-{chest.Key}-open", Whole(chest.Value, isOpen: true)),
            new($"chest-{chest.Key}-back", new IconRecipe(chest.Value.PaintBack, Margin: CrestRoom)),
            new($"chest-{chest.Key}-box", new IconRecipe(chest.Value.PaintBox)),
            new($"chest-{chest.Key}-lid", new IconRecipe(chest.Value.PaintLid, Margin: CrestRoom)),
        ]),
        new("chest", Whole(ChestCatalog.Looks["DQChest"], isOpen: false)),
        new("chest-open", Whole(ChestCatalog.Looks["DQChest"], isOpen: true)),

        // Opened on the page of treasures as the doubled chest of a day.
        new("item-MondayLuckyChest", Whole(ChestCatalog.Looks["DoubleQuestChest"], isOpen: true)),
    ];

    private static IconRecipe Whole(ChestLook look, bool isOpen)
    {
        float above = look.Crest.Length > 0 ? 20 : 0;
        return new IconRecipe(isOpen ? look.PaintOpen : look.PaintShut, 100 + above, 100 + above, Left: -above / 2, Top: -above);
    }
}
