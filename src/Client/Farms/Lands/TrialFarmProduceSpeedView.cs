using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a land's divers catch in an hour. Before the first dive it says nothing.</summary>
public class TrialFarmProduceSpeedView : Base
{
    public ITextWidget text { get; set; } = null!;

    public void Init(string sectionID)
    {
        if (GetLevel(sectionID) is > 0 and var level)
        {
            text.SetRawText(FarmLand.PerHour(DataManager.TrialFarm!.GetProduceSpeed(sectionID, level)));
        }
    }

    protected virtual int GetLevel(string sectionID) => DataManager.TrialFarm!.GetLandLevel(sectionID);
}

/// <summary>What the first dive would bring.</summary>
public sealed class TrialFarmProduceDefaultSpeedView : TrialFarmProduceSpeedView
{
    protected override int GetLevel(string sectionID) => 1;
}
