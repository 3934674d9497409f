using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Which shark families the player has completed.</summary>
[SerializableDataClass("FishFamilyDatas")]
public sealed class FishFamilyDatas : GameData
{
    [SerializableDataField("families")]
    public List<FishFamilyData> familyDatas = [];
}

[SerializableDataClass("FishFamilyData")]
public sealed class FishFamilyData : SerializableDataBase
{
    [SerializableDataField("family_id")]
    public int familyID;

    [SerializableDataField("reward_state")]
    public eState rewardState;

    public enum eState
    {
        /// <summary>Not complete.</summary>
        NULL = 0,

        /// <summary>Complete, the reward waits.</summary>
        REWARD = 1,

        /// <summary>The reward has been taken.</summary>
        FINISHED = 2,
    }
}
