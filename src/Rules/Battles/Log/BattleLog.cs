using Newtonsoft.Json;

namespace ZOLT;

/// <summary>All that it takes to compute a battle again: who fought, under which rules, and what the player did when.</summary>
/// <remarks>Members stand in the order in which they are written.</remarks>
[JsonObject]
public sealed class BattleLog
{
    /// <summary>The battle's chance derives from it.</summary>
    public string? Session;
    public string? PlayerId;
    public string? OpponentId;
    public string? PlayerName;
    public string? OpponentName;

    /// <summary>The arena's area.</summary>
    public int BattleFieldId;
    public List<BattleLog_Shark>? PlayerTeam;
    public List<BattleLog_Shark>? OpponentTeam;

    /// <summary>What the player did and what took effect; null until the first input.</summary>
    public List<BattleLog_Input>? Input;

    /// <summary>Life at the start by place in the team; -1 or no entry is full life.</summary>
    public List<int>? PlayerTeamLife;
    public List<int>? OpponentTeamLife;

    /// <summary>Ids of skills that a shark gets on top of its own.</summary>
    public List<List<string>?>? PlayerAddionalSkills;
    public List<List<string>?>? OpponentAddionalSkills;

    /// <summary>Names of the records that change a shark for this battle.</summary>
    public List<string?>? PlayerSharkPatches;
    public List<string?>? OpponentSharkPatches;

    /// <summary>Logic frames a second.</summary>
    public int FPS;
    public bool IsAIAvailable;
    public bool IsBubbleAvailable;

    /// <summary>Seconds that the computer player waits longer before it fires a skill.</summary>
    public float AIReactionOffset;
    public float SkillChargeFactor;
    public float BiteDamageFactor;

    /// <summary>Bubbles collected earlier in the day, by id.</summary>
    public Dictionary<string, int>? CollectedBubblesBeforeBattle;
    public BattleGame.BattleMode Model;

    public string ToJson() => JsonConvert.SerializeObject(this, Formatting.None);

    /// <summary>Fills the log; an empty text leaves it as it is.</summary>
    /// <exception cref="JsonException">The text is no battle log.</exception>
    public void FromJson(string? json)
    {
        if (!string.IsNullOrEmpty(json))
        {
            JsonConvert.PopulateObject(json, this);
        }
    }

    /// <summary>Reads the log that an action brings along.</summary>
    /// <exception cref="ValidationException">The text is no log.</exception>
    public static BattleLog OfAction(string? json)
    {
        BattleLog log = new();
        try
        {
            log.FromJson(json);
        }
        catch (Exception fault) when (fault is JsonException or OverflowException)
        {
            throw new ValidationException("The battle's log can't be read");
        }

        return log.PlayerTeam?.Exists(static shark => shark?.uid is null || shark.breedId is null) == true || log.Input?.Contains(null!) == true
            ? throw new ValidationException("The battle's log has empty places")
            : log;
    }
}

/// <summary>A shark as it was when the battle began.</summary>
[JsonObject]
public sealed class BattleLog_Shark
{
    public string uid = "";

    /// <summary>The name as the player's record stores it.</summary>
    public string name_base64 = "";
    public int level;
    public string breedId = "";
    public List<int> skillLevel = [];
    public int skin;
}

/// <summary>One thing that the player did.</summary>
[JsonObject]
public sealed class BattleLog_Input
{
    /// <summary>The logic frame in which it took effect.</summary>
    public int Frame;
    public string InputType = "";
    public List<string> Parameter = [];
}
