/*
 * Fills one dictionary from picture name to recipe in the constructor and hands it out through
 * Recipes. The steps share that dictionary and their order matters: a plain assignment replaces
 * what an earlier step stored, while TryAdd keeps it. Other icon sets come first, then second
 * names for known icons, drawn badges, sharks, animals pictured from their models, quests and
 * stories. Quests and stories mix two pictures by name, among them some that are added here, such
 * as badge-up, lantern and the portholes.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>
/// Icons by the picture names of the design tables, beside those of sharks and buildings: "item-Coin", "quest-reef_1", "story-7", "frame-1001".
/// Animals also leave their marks in the sand: "item-Tuna-print".
/// </summary>
/// <remarks>Whatever has a model shows it; other things are drawn, and what happens to a thing stands in its corner.</remarks>
public sealed class TableIcons : IIconSet
{
    private static readonly (string Name, string Same)[] SameAs =
    [
        ("item-Coin", "coin"), ("item-Diamond", "diamond"), ("item-Coupon", "ticket"), ("item-FloatingHeart", "heart"),
        ("item-Prosperity", "reef"), ("item-SocialPoint", "pearl"), ("item-EventPoint", "crystal"),
        ("item-RecipePack", "pack"), ("item-Pearl", "pearl"), ("item-Crystal", "crystal"), ("item-Ink", "potion"),
    ];

    /// <summary>Foods by the names of their items and of their models.</summary>
    private static readonly (string Item, string Model)[] Foods =
    [
        ("ClownFish", "Clownfish"), ("Lobster", "Lobster"), ("CowFish", "Cowfish"), ("Octopus", "Octopus"), ("Tuna", "Tuna"), ("LionFish", "LionFish"),
    ];

    /// <summary>
    /// Name gets the prefix quest-, What is the picture and Badge goes into its corner: reef_7
    /// becomes quest-reef_7, a tuna with a heart. Both are full picture names, so a badge may
    /// itself be an item, as item-Octopus is for reef_12.
    /// </summary>
    private static readonly (string Name, string What, string Badge)[] Quests =
    [
        ("reef_1", "building-FoodClownfish_Lv01", "hammer"), ("reef_2", "building-FishMarket_Lv01", "hammer"),
        ("reef_4", "building-FoodClownfish_Lv03", "badge-up"), ("reef_5", "building-ClanBuilding_Lv01", "friends"),
        ("reef_6", "building-SocialBreedingRoom_Lv01", "hammer"), ("reef_7", "item-Tuna", "heart"),
        ("reef_8", "building-SocialTrainingRoom_Lv01", "hammer"), ("reef_10", "item-Tuna", "chat"),
        ("reef_11", "item-ClownFish", "tick"), ("reef_12", "building-FoodOctopus_Lv01", "item-Octopus"),
        ("reef_14", "building-FishMarket_Lv01", "coin"), ("reef_16", "fin", "friends"),
        ("reef_17", "building-FoodTuna_Lv01", "item-Tuna"), ("reef_18", "reef", "key"), ("reef_19", "quest", "tick"),
        ("reef_20", "building-GiantStorage_Lv01", "hammer"), ("reef_21", "duel", "star"), ("reef_22", "building-Partyship_Lv01", "bell"),
        ("reef_23", "building-Storage_Lv01", "hammer"), ("submarine", "item-Submarine_Small", "bite"),
        ("shark_1", "fin", "star"), ("shark_3", "egg", "friends"), ("shark_5", "bite", "badge-up"), ("shark_6", "fin", "egg"),
        ("shark_7", "fin", "badge-up"), ("shark_8", "book", "fin"), ("shark_10", "crown", "badge-up"),
        ("world_1", "duel", "trophy"), ("world_2", "chest", "duel"), ("world_3", "map", "fin"), ("world_4", "speed", "duel"), ("world_5", "globe", "fin"),
    ];

    /// <summary>Sharks that tables name before anybody has seen them.</summary>
    private static readonly string[] Awaited =
    [
        "SpottedWobbegong", "AngelShark", "IceAssassin", "SnakeShark", "SpaceShark", "RobotAssassin", "Leptostyrax", "Caseodus",
        "Ctenacanthus", "ShortfinMako", "Cretolamna", "RobotFighter", "AtomicShark", "ElectroFighter", "GeishaShark", "Xenacanthus",
        "DinoAngler", "PyroShark", "IceTank", "RobotTank", "Mosasaurus", "ElectroTank",
    ];

    /// <summary>What stories tell of; the colour of the porthole changes after each round.</summary>
    private static readonly string[] Tales =
        ["map", "pearl", "lantern", "chest", "key", "potion", "egg", "hourglass", "crown", "book", "bell", "crystal", "globe"];

    /// <summary>
    /// Ordinal comparison makes case count, so ClownFish of the items and Clownfish of the models
    /// stay two keys.
    /// </summary>
    private readonly Dictionary<string, IconRecipe> recipes = new(StringComparer.Ordinal);

    /// <param name="engine">Its content holds the recipes of the animals.</param>
    /// <param name="sharks">Names of all species.</param>
    public TableIcons(GameEngine engine, IEnumerable<string> sharks)
    {
        // Where two sets hold the same name, the later one in this list wins.
        foreach (IIconSet set in (IIconSet[])[new RewardIcons(), new HeapIcons(), new FishIcons(), new ClanIcons()])
        {
            foreach ((string name, IconRecipe recipe) in set.Recipes)
            {
                recipes[name] = recipe;
            }
        }

        foreach ((string name, string same) in SameAs)
        {
            // The null check is waived here, so Same must be a name that IconLibrary knows.
            recipes[name] = IconLibrary.Find(same)!;
        }

        AddBadges();
        AddSharks(sharks);
        AddAwaitedSharks();
        AddAnimals(engine);
        foreach ((string name, string what, string badge) in Quests)
        {
            recipes["quest-" + name] = IconMix.Of(what, badge);
        }

        AddStories();
    }

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => recipes;

    private void AddBadges()
    {
        recipes["badge-up"] = new(static p => p.Body(Emblems.Up, 6).Enamel(Emblems.Up, 0xA8F07A, 0x2FA046, 8, 92, .6f, .28f, 5));
        recipes["lantern"] = new(static p => p.Body(Emblems.Lantern).Enamel(Emblems.Lantern, 0xFFF0A0, 0xE8862A, 12, 92, .6f, .28f, 4)
            .Soft(Shape.Circle(50, 62, 12), 0xFFFFFF, 8, .9f));
        recipes["item-FloatingBubble"] = new(static p => p.Body(Shape.Circle(50, 50, 40))
            .Enamel(Shape.Circle(50, 50, 40), 0x9FE8FF, 0x2F8FD8, 10, 90, .7f, .25f, 4)
            .Fill(Shape.Ellipse(34, 32, 12, 7).Turn(-40, 34, 32), 0xFFFFFF, .9f).Fill(Shape.Circle(66, 68, 6), 0xFFFFFF, .5f));
        recipes["item-SharkExp"] = IconMix.Of("star", "fin", 0.6f, 1, 0.5f, 0.62f);
    }

    /// <summary>Items write the names of species without blanks, and some say "Shark" where the species doesn't.</summary>
    private void AddSharks(IEnumerable<string> sharks)
    {
        foreach (string shark in sharks)
        {
            if (IconLibrary.Find($"shark-{shark}-face") is { } face)
            {
                // Great_White, for example, gives item-GreatWhite and item-GreatWhiteShark.
                string item = shark.Replace("_", "");
                recipes["item-" + item] = face;
                // TryAdd keeps this second name from displacing a species that is really called
                // so. If that species comes later, its own assignment above replaces the second
                // name, so either order gives the same result.
                recipes.TryAdd($"item-{item}Shark", face);
            }
        }
    }

    private void AddAwaitedSharks()
    {
        foreach (string name in Awaited)
        {
            // A name already present, such as that of a shark whose face was found by AddSharks,
            // keeps its picture; the others share the one face of ComingSoon.
            recipes.TryAdd("item-" + name, IconLibrary.Find("shark-ComingSoon-face")!);
        }
    }

    private void AddAnimals(GameEngine engine)
    {
        // ToArray collects the matching paths before the first Load, so Paths isn't enumerated
        // while assets load.
        foreach (string path in engine.Assets.Paths.Where(static path =>
            path.StartsWith(AnimalWorkshop.Recipes, StringComparison.Ordinal) && path.EndsWith(AssetPaths.Data, StringComparison.Ordinal)).ToArray())
        {
            if (engine.Assets.Load<AnimalRecipe>(path) is { } recipe)
            {
                recipes["item-" + recipe.Name] = TakeAnimal(recipe, isPrint: false);
                recipes[$"item-{recipe.Name}-print"] = TakeAnimal(recipe, isPrint: true);
            }
        }

        foreach ((string item, string model) in Foods)
        {
            // Needs the loop above to have stored an animal under the model's name, since reading
            // a missing key throws. ClownFish takes the pictures of Clownfish; where both names
            // agree, the entry is only written back.
            recipes["item-" + item] = recipes["item-" + model];
            recipes[$"item-{item}-print"] = recipes[$"item-{model}-print"];
            recipes["item-Giant" + item] = IconMix.Of("item-" + model, "star", 0.42f, 1, 0.95f, 0.04f);
            // Two letters are enough to tell these foods apart: Cl, Lo, Co, Oc, Tu and Li. A new
            // food that starts like one of them would overwrite its boosts, such as
            // item-ClFFBoost1.
            string pen = item[..2];
            recipes[$"item-{pen}FFBoost1"] = IconMix.Of("potion", "item-" + item, 0.62f, 0.9f);
            recipes[$"item-{pen}FFBoost2"] = IconMix.Of("speed", "item-" + item, 0.62f, 0.9f);
        }
    }

    private void AddStories()
    {
        ReadOnlySpan<uint> waters = [0x3FA8D8, 0x2F9A8A, 0x7A5FD0, 0xE0703A];
        // Counts only the stories that draw from Tales; the five with a picture of their own leave
        // it alone.
        int number = 0;
        foreach (int story in Enumerable.Range(1, 27).Concat([501, 601, 701, 706, 800]).Concat(Enumerable.Range(901, 15)))
        {
            // The colour changes after 13 tales: stories 1 to 13 take the first, 14 to 26 the
            // second and 27 the third. Story 901 has number 27 and stays with the third; 913 has
            // number 39 and takes the fourth.
            Rgba water = Rgba.Hex(waters[number / Tales.Length % waters.Length]);
            recipes[$"porthole-{story}"] = new(p => p.Body(Shape.Circle(50, 50, 44))
                .Enamel(Shape.Circle(50, 50, 44), 0xFFE98A, 0xD8862A, 6, 94, .6f, .28f, 3)
                .Enamel(Shape.Circle(50, 50, 34), water.Darker(.1f), water.Lighter(.3f), 16, 84, 0, .3f, 3));
            // Only the last arm raises number, and it does so after the water was chosen from it.
            // For story 901, 27 % 13 is 1, which gives pearl.
            string tale = story switch { 501 => "bite", 601 => "duel", 701 or 706 => "star", 800 => "peek", _ => Tales[number++ % Tales.Length] };
            recipes[$"story-{story}"] = IconMix.Of($"porthole-{story}", tale, 0.56f, 1, 0.5f, 0.5f);
        }
    }

    /// <summary>
    /// Hands over the making of the mesh as a lambda and picks the numbers for the picture by
    /// shape. Three shapes have a set of their own; the rest differ by length, where exactly 3
    /// still gets 8 and not 26.
    /// </summary>
    private static IconRecipe TakeAnimal(AnimalRecipe recipe, bool isPrint) =>
        recipe.Shape is AnimalShape.MantaRay or AnimalShape.SeaTurtle or AnimalShape.Lobster
            ? ModelPicture.Recipe(() => AsObject(recipe.Draw().Done()), 64, 56, 32, 2, isPrint)
            : ModelPicture.Recipe(() => AsObject(recipe.Draw().Done()), 42, 16, recipe.Length > 3 ? 26 : 8, 1.4f, isPrint);

    private static MeshData AsObject(MeshData seen)
    {
        MeshData mesh = new();
        mesh.Append(seen, Matrix4x4.CreateScale(-1, 1, 1));
        return mesh;
    }
}
