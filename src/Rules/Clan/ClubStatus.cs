using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>When the player last asked the clan for food.</summary>
[SerializableDataClass("ClubStatus")]
public sealed class ClubStatus : GameData
{
    /// <summary>Server seconds; 0 when the player may ask at once.</summary>
    [SerializableDataField("food_request_time")]
    public long foodRequestTimeStamp;
}
