using ZOLT.Client;

namespace ZOLT;

/// <summary>Drives the state of one nest, and tells the building in every frame which it is.</summary>
public sealed class BuildingBehaviour_Breeding : BuildingBehaviourBase
{
    private SimpleObject<string?, BreedingHouseStateKey>? news;

    public BreedingHouseState? State { get; private set; }

    public override void Init(BuildingData data)
    {
        base.Init(data);
        Enter(BreedingHouseState.Create(Id!));
    }

    public override bool OnVisualSelected()
    {
        State?.HandleSelected();
        return false;
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        State?.HandleMessage(message);

        // The next page opens in the call that has closed the last: in a free frame, waiting news would come between them.
        Advance();
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
        [
            NotiConst.BREED_GIVEUP, NotiConst.BREED_ACCEPT_RESULT, NotiConst.BREED_FINISH_COOLDOWN, NotiConst.BREED_PUT_CHILD,
            NotiConst.BREED_ACCEPT_SOCIAL_HELP, NotiConst.BREED_CANCEL, NotiConst.CLAN_STATE_REFRESH,
        ]);
        base.OnCreated();
    }

    /// <remarks>A restart takes the player's records a moment before it takes the village.</remarks>
    protected override void OnUpdate()
    {
        if (State is null || DataManager.BreedingStatuses is null)
        {
            return;
        }

        State.Update(Engine.Time.FrameTime);
        Advance();
        facade.SendMessageCommand(NotiConst.BREED_STATE_UPDATE, news);
    }

    private void Advance()
    {
        if (State?.IsFinished() == true)
        {
            State.Exit();
            Enter(State.GetNext());
        }
    }

    private void Enter(BreedingHouseState? state)
    {
        (State, news) = (state, new(Id, state?.Key ?? BreedingHouseStateKey.None));
        state?.Enter();
    }
}
