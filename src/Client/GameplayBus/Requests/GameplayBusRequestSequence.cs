using Vantor;

namespace ZOLT;

/// <summary>The requests that wait for their moment, the most urgent first.</summary>
/// <remarks>
/// Urgency orders only the examination: a request whose moment has not come holds up no other. What an action asks for in
/// turn is looked at in the next frame.
/// </remarks>
public sealed class GameplayBusRequestSequence(GameEngine engine, IGameplayInfo gameplayInfo)
{
    private readonly List<GameplayBusRequest> requestBuff = [];
    private List<GameplayBusRequest> requests = [];

    /// <summary>Hears that a request has been carried out, before the next one is looked at.</summary>
    public Action? Launched { get; init; }

    public void AddRequestToBuff(GameplayBusRequestOrder order)
    {
        if (GameplayBusRequestProfile.Find(order.ProfileId) is not { } profile)
        {
            engine.Log.Error($"Missing Gameplay Bus request profile {order.ProfileId} !");
        }
        else if (profile.Discard)
        {
            engine.Log.Info($"The gameplay bus request '{order.ProfileId}' has been discarded because of the 'Discard' flag from profile!!");
        }
        else
        {
            requestBuff.Add(new GameplayBusRequest(profile, order));
        }
    }

    public void ApplyRequestsInfo(List<IGameplayBusRequestInfo> infos) => infos.AddRange(requests);

    /// <summary>One frame.</summary>
    public void Update(float seconds)
    {
        if (requests.Count + requestBuff.Count == 0)
        {
            return;
        }

        requests = [.. requests.Concat(requestBuff).OrderByDescending(static r => r.Profile.Priority)];
        requestBuff.Clear();
        requests.ForEach(r => r.Update(seconds));
        requests.RemoveAll(static r => r.IsTimeout);
        while (LaunchRequest())
        {
        }

        requests.ForEach(static r => r.DelayedFrames++);
    }

    /// <summary>Runs or drops the first request whose moment has come; false when there is none.</summary>
    private bool LaunchRequest()
    {
        foreach (GameplayBusRequest request in requests)
        {
            if (request.DelayedFrames < request.Profile.DelayFrames)
            {
                continue;
            }

            bool skips = request.Profile.SkipConditions.Count > 0 && AllMatch(request, request.Profile.SkipConditions);
            if (skips || AllMatch(request, request.Profile.Conditions))
            {
                // It leaves first, so that an action that fails is not tried again and again.
                requests.Remove(request);
                if (!skips)
                {
                    engine.Guard.Run(request, request.Action);
                    Launched?.Invoke();
                }

                return true;
            }
        }

        return false;
    }

    /// <summary>A condition that fails counts as one that does not hold.</summary>
    private bool AllMatch(GameplayBusRequest request, IReadOnlyList<GameplayBusConditionData> conditions)
    {
        bool matches = false;
        return engine.Guard.Run(request, () => matches = conditions.All(c => c.Match(gameplayInfo))) && matches;
    }
}
