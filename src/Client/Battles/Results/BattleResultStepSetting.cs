using Vantor;

namespace ZOLT;

/// <summary>One step of a result page, with a variant for each way in which a battle can end.</summary>
[Authored]
public sealed class BattleResultStepSetting
{
    public enum Type
    {
        Enter = 0,
        ShowResult = 1,
        ShowSharkCards = 2,
        ShowRewards = 3,
        ShowNextButton = 4,
    }

    public Type type { get; set; }

    public List<BattleResultStepSettingElement> battleResultStepSettingElements { get; } = [];

    /// <summary>Without a variant for the result, the step shows nothing and passes at once.</summary>
    public BattleResultStepSettingElement ElementFor(BattleResultData.Result result) => battleResultStepSettingElements.Find(
        element => element.condition == "All" || element.condition.Contains(result.ToString(), StringComparison.Ordinal)) ?? new() { skipable = false };
}

[Authored]
public sealed class BattleResultStepSettingElement
{
    /// <summary>"All", or the names of the results that it is for.</summary>
    public string condition { get; set; } = "All";

    /// <summary>A tap may cut it short.</summary>
    public bool skipable { get; set; } = true;

    /// <summary>Seconds until the next step.</summary>
    public float duration { get; set; }

    /// <summary>What appears when the step begins, each with a motion of its own.</summary>
    public List<SceneObject> fadeIn { get; } = [];

    /// <summary>What goes when it ends.</summary>
    public List<SceneObject> fadeOut { get; } = [];
}
