using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The open wishes of the player's sharks.</summary>
[SerializableDataClass("ReefRequestDatas")]
public sealed class ReefRequestDatas : GameData
{
    [SerializableDataField("requests")]
    private List<ReefRequestData> requests = [];

    /// <summary>Server seconds from which new requests may be drawn; 0 before the first.</summary>
    [SerializableDataField("next_refresh_time")]
    public long NextRefreshTime { get; set; }

    public List<ReefRequestData> GetAll() => requests;

    public void Add(ReefRequestData request) => requests.Add(request);

    public void Remove(string instanceId) => requests.RemoveAll(request => request.instanceId == instanceId);

    public void RemoveAll() => requests.Clear();
}
