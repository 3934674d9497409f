using System.Numerics;

namespace ZOLT.Art;

/// <summary>Body plans of all that swims in the village beside sharks.</summary>
public enum AnimalShape
{
    Narwhal,
    MantaRay,
    Seal,
    SpermWhale,
    KillerWhale,
    BlueWhale,
    SeaTurtle,
    Diver,
    SmallSubmarine,
    BigSubmarine,
    ClownFish,
    Lobster,
    CowFish,
    Octopus,
    Tuna,
    LionFish,
}

/// <summary>One animal, diver, boat or food; the record's name is that of its model, such as "Narwhal_2".</summary>
/// <remarks>Food and submarines wear colours of their own.</remarks>
public sealed class AnimalRecipe : DataAsset
{
    public AnimalShape Shape { get; set; }

    /// <summary>World units from nose to tail.</summary>
    public float Length { get; set; } = 10;

    /// <summary>Share of the full number of triangles.</summary>
    public float Detail { get; set; } = 1;

    /// <summary>World units a second at which it cruises through the village.</summary>
    public float Speed { get; set; } = 5;

    /// <summary>Share of the way to a new heading that it turns in a second.</summary>
    public float TurnRate { get; set; } = 0.7f;

    /// <summary>Its voice; empty for a silent one.</summary>
    public string Call { get; set; } = "";

    /// <summary>It keeps to a wide round of its own behind the reef, and never visits the terraces.</summary>
    public bool KeepsRound { get; set; }

    public Vector3 Back { get; set; }

    public Vector3 Flank { get; set; }

    public Vector3 Belly { get; set; }

    /// <summary>Spots, patches, stripes.</summary>
    public Vector3 Mark { get; set; }

    internal AnimalSketch Draw()
    {
        AnimalColors colors = new(Back, Flank, Belly, Mark);
        return Shape switch
        {
            AnimalShape.Narwhal => WhaleShape.Narwhal(colors),
            AnimalShape.MantaRay => OtherSwimmers.MantaRay(colors),
            AnimalShape.Seal => OtherSwimmers.Seal(colors),
            AnimalShape.SpermWhale => WhaleShape.SpermWhale(colors),
            AnimalShape.KillerWhale => WhaleShape.KillerWhale(colors),
            AnimalShape.BlueWhale => WhaleShape.BlueWhale(colors),
            AnimalShape.SeaTurtle => OtherSwimmers.SeaTurtle(colors),
            AnimalShape.Diver => Boats.Diver(Back, Mark),
            AnimalShape.SmallSubmarine => Boats.SmallSubmarine(),
            AnimalShape.BigSubmarine => Boats.BigSubmarine(),
            AnimalShape.ClownFish => FoodShapes.ClownFish(Detail),
            AnimalShape.Lobster => FoodShapes.Lobster(Detail),
            AnimalShape.CowFish => FoodShapes.CowFish(Detail),
            AnimalShape.Octopus => FoodShapes.Octopus(Detail),
            AnimalShape.Tuna => FoodShapes.Tuna(Detail),
            AnimalShape.LionFish => FoodShapes.LionFish(Detail),
            _ => throw new InvalidOperationException($"{this} has no shape."),
        };
    }
}
