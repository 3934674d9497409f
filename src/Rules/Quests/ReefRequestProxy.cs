using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What the player's sharks ask for. A refresh replaces all requests at once.</summary>
public sealed class ReefRequestProxy : RecordProxy<ReefRequestDatas>
{
    private readonly List<ReefRequestInstance> requests = [];

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        requests.Clear();
        Record.GetAll().RemoveAll(data => data is null); // of a kind that this build cannot read
        foreach (ReefRequestData data in Record.GetAll())
        {
            try
            {
                requests.Add(ReefRequestInstanceFactory.Create(data, gameConfigCollection));
            }
            catch (NewReefRequestInvalidException reason)
            {
                ShareLog.Instance.Warn($"Reef request {data.instanceId} passed over: {reason.Message}");
            }
        }
    }

    public List<ReefRequestInstance> GetAll() => requests;

    public ReefRequestInstance? GetByInstanceId(string instanceId) =>
        requests.Find(request => request.RawData.instanceId == instanceId);

    public ReefRequestInstance? GetByFishId(string fishId) =>
        requests.Find(request => request.RawData.fishId == fishId);

    /// <summary>New requests are due. The first ones wait until the player's level has opened the feature.</summary>
    public bool CanRefresh(long now) =>
        now >= Record.NextRefreshTime
        && (Record.NextRefreshTime != 0
            || FeatureUnlockSpecification.SatisfyBy(
                GameConfigCollection, DataOwner!, FeatureUnlockConfigItem.eFeature.SharkInteraction));

    public void SetNextRefreshTime(long time) => Record.NextRefreshTime = time;

    /// <exception cref="NewReefRequestInvalidException">The record is of no known kind; nothing has changed.</exception>
    public void NewRequest(ReefRequestData data)
    {
        requests.Add(ReefRequestInstanceFactory.Create(data, GameConfigCollection));
        Record.Add(data);
    }

    public void DeleteRequest(string instanceId)
    {
        requests.RemoveAll(request => request.RawData.instanceId == instanceId);
        Record.Remove(instanceId);
    }

    public void DeleteAllRequest()
    {
        requests.Clear();
        Record.RemoveAll();
    }

    /// <summary>The shark has got what it wanted, unless it wanted a video.</summary>
    public void OnFishLevelUp(string fishId)
    {
        if (GetByFishId(fishId) is ReefRequestInstanceLevelUp request)
        {
            DeleteRequest(request.RawData.instanceId);
        }
    }

    public void OnFishDeleted(string fishId)
    {
        if (GetByFishId(fishId) is { } request)
        {
            DeleteRequest(request.RawData.instanceId);
        }
    }
}
