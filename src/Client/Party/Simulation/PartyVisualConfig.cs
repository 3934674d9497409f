using System.Numerics;
using Vantor;

namespace ZOLT.Party;

/// <summary>The pace and the looks of a party. Times are seconds.</summary>
public sealed class PartyVisualConfig : DataAsset, IAuthoredCheck
{
    /// <summary>By how much a bubble comes sooner or later than the table says.</summary>
    public float AnimalBubbleIntervalOffset { get; set; } = 0.5f;

    /// <summary>Schools of food in one round.</summary>
    public int FoodClusterCount { get; set; } = 10;

    /// <summary>Fish in one school.</summary>
    public int FoodAmountMin { get; set; } = 20;

    public int FoodAmountMax { get; set; } = 30;

    /// <summary>Between two schools of one group.</summary>
    public float FoodSpreadInterval { get; set; } = 0.1f;

    /// <summary>From the first school to the first bite.</summary>
    public float FoodSpreadDuration { get; set; } = 7;

    /// <summary>So many guests take turns at the food.</summary>
    public int EatableSharkCount { get; set; } = 4;

    public float EatIntervalMin { get; set; } = 0.5f;

    public float EatIntervalMax { get; set; } = 1;

    /// <summary>Until a guest is offered the level reward.</summary>
    public float RewardSharkIntervalMin { get; set; } = 1;

    public float RewardSharkIntervalMax { get; set; } = 3;

    public int AnimalCount { get; set; } = 3;

    /// <summary>From the end of the time to the end of the party.</summary>
    public float PartyOverDuration { get; set; } = 2;

    /// <summary>The order in which schools come.</summary>
    public List<FoodGroup> FoodGroup { get; } = [];

    public float FoodGroupInterval { get; set; } = 1;

    /// <summary>Multiplies the skin of the guest who is offered the level reward.</summary>
    public Vector3 RewardSharkTint { get; set; } = Vector3.One;

    public Template CoinBubble { get; set; } = null!;

    public Template DiamondBubble { get; set; } = null!;

    public Template SocialPointBubble { get; set; } = null!;

    public Template FoodBubble { get; set; } = null!;

    public Template SharkLevelUpBubble { get; set; } = null!;

    /// <summary>What is left of a bubble for a moment.</summary>
    public Template? BubbleBurst { get; set; }

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (AnimalBubbleIntervalOffset <= 0 || EatIntervalMin >= EatIntervalMax || RewardSharkIntervalMin >= RewardSharkIntervalMax)
        {
            report("every span of time needs room for chance");
        }

        if (!FoodGroup.SelectMany(static group => group.Ids).Order().SequenceEqual(Enumerable.Range(0, FoodClusterCount)))
        {
            report("the food groups have to name every school once");
        }
    }
}

/// <summary>Schools of food that come together, by their numbers.</summary>
[Authored]
public sealed class FoodGroup
{
    public List<int> Ids { get; } = [];
}
