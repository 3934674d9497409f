namespace ZOLT;

/// <summary>A step of a lesson.</summary>
public abstract class TutorialActionData : DataAsset
{
    /// <summary>Tells steps of one kind apart where their texts need it.</summary>
    public string Id = "";

    /// <summary>Tells in the records of play which wording the player met.</summary>
    public string Version = "1.0";

    /// <summary>The lesson waits here until all hold.</summary>
    public List<GameplayBusConditionData> Conditions = [];

    /// <summary>Where there are any and all hold, the step is passed over.</summary>
    public List<GameplayBusConditionData> SkipConditions = [];

    /// <param name="info">The player's situation.</param>
    /// <param name="call">Reaches the game's managers and messages.</param>
    public abstract void Excute(IGameplayInfo info, Base call);
}

/// <summary>Only waits for its conditions.</summary>
public sealed class TutorialActionData_Dummy : TutorialActionData
{
    public override void Excute(IGameplayInfo info, Base call)
    {
    }
}

/// <summary>From this step on the player can stray: the lesson then waits no longer, and begins anew as after a new start.</summary>
public sealed class TutorialActionData_BeginAgain : TutorialActionData
{
    /// <summary>Must not hold together with the step's own conditions.</summary>
    public GameplayBusConditionData? When;

    public override void Excute(IGameplayInfo info, Base call) => call.TutorialManager.Astray = When;
}
