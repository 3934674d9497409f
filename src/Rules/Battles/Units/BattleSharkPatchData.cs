using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Changes one shark for one battle. Its name is the patch's id.</summary>
public sealed class BattleSharkPatchData : DataAsset
{
    public List<BattleSharkPatchParam> Status = [];

    public eSkillMode SkillMode;

    public List<BattleSharkSkillData> Skills = [];

    public enum eSkillMode
    {
        /// <summary>The shark has these skills and no others.</summary>
        OVERRIDE = 0,
        EXTEND = 1,
    }

    public int PatchStatus(BattleWrapper.eStatus status, int value)
    {
        foreach (BattleSharkPatchParam param in Status.Where(param => param.Status == status))
        {
            value = (int)MathF.Round(value * param.Factor);
        }

        return value;
    }
}

[Authored]
public struct BattleSharkPatchParam
{
    public BattleWrapper.eStatus Status;
    public float Factor;
}
