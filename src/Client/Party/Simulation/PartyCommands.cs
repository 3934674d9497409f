using Vantor;

namespace ZOLT.Party.Command;

/// <summary>The names under which a party's commands travel as messages.</summary>
public static class PartyCommandType
{
    public const string ShotReef = nameof(ShotReef);
    public const string PartyStart = nameof(PartyStart);
    public const string InitCreatures = nameof(InitCreatures);
    public const string WarmUpFinish = nameof(WarmUpFinish);
    public const string SpawnFood = nameof(SpawnFood);
    public const string SharkStartDashToFood = nameof(SharkStartDashToFood);
    public const string SharkDashToFood = nameof(SharkDashToFood);
    public const string CreateBubble = nameof(CreateBubble);
    public const string RemoveBubble = nameof(RemoveBubble);
    public const string SharkTransform = nameof(SharkTransform);
    public const string PartyTimeOver = nameof(PartyTimeOver);
    public const string PartyEnd = nameof(PartyEnd);
}

/// <summary>Something that a party tells its scene.</summary>
public abstract record PartyCommand(string Command)
{
    public PartyInstance Party { get; internal set; } = null!;
}

/// <summary>Asks the village for the picture that hangs behind the stage.</summary>
public sealed record PartyCommand_ShotReef() : PartyCommand(PartyCommandType.ShotReef);

public sealed record PartyCommand_PartyStart() : PartyCommand(PartyCommandType.PartyStart);

public sealed record PartyCommand_InitCreatures() : PartyCommand(PartyCommandType.InitCreatures);

public sealed record PartyCommand_WarmUpFinish() : PartyCommand(PartyCommandType.WarmUpFinish);

public sealed record PartyCommand_SpawnFood(int FoodIndex) : PartyCommand(PartyCommandType.SpawnFood);

/// <summary>It is a guest's turn to eat. Only the scene knows where the food swims, and answers with that.</summary>
public sealed record PartyCommand_SharkStartDashToFood(PartyBehaviourEatFood Behaviour, string FishId, int FoodIndex)
    : PartyCommand(PartyCommandType.SharkStartDashToFood);

public sealed record PartyCommand_SharkDashToFood(PartyBehaviourEatFood Behaviour, string FishId, int FoodIndex, SceneObject DashAnchor)
    : PartyCommand(PartyCommandType.SharkDashToFood);

public sealed record PartyCommand_CreateBubble(PartyBubbleData BubbleData, PartyBehaviourBubble BubbleBehaviour)
    : PartyCommand(PartyCommandType.CreateBubble);

public sealed record PartyCommand_RemoveBubble(PartyBubbleData BubbleData) : PartyCommand(PartyCommandType.RemoveBubble);

/// <summary>A guest takes the shape that it will have after the party.</summary>
public sealed record PartyCommand_SharkTransform(FishData NewFishData) : PartyCommand(PartyCommandType.SharkTransform);

public sealed record PartyCommand_PartyTimeOver() : PartyCommand(PartyCommandType.PartyTimeOver);

public sealed record PartyCommand_PartyEnd() : PartyCommand(PartyCommandType.PartyEnd);
