/*
 * Keeps a material room's sign, motion and touch behaviour in step with its search order. A timer
 * started in OnLoaded runs UpdateState once a second; it asks ProduceManager for the order's state
 * and derives State from it. When goods of this house are collected, OnMessage updates at once and
 * then lets OnCollected show the find on its way to the storage through ReleaseFood.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A house whose divers search for one material at a time. Its sign says how long they still need, or what they have found.</summary>
[BuildingView(BuildingType.MATERIAL)]
public sealed class MaterialRoom : BuildingBase
{
    private const float TouchSeconds = 2;
    private const float FindSeconds = 9;
    private const float FindPause = 0.02f;
    private const float FindSize = 2.6f;

    private BuildingSign busyIcon = null!;
    private GoodsSign doneIcon = null!;
    /// <summary>
    /// The search state at the last update, kept so that an unexpected state is logged when it
    /// appears and not every second.
    /// </summary>
    private ProduceOrderData.eState? lastSearch;

    public enum eState
    {
        IDLE,
        UNDER_CONSTRUCTION,
        PRODUCING,
        FULL,
    }

    public eState State { get; private set; }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Body is ProduceOrderCollectedCommand collected && collected.Id == BuildingUID)
        {
            // Updating first takes the full sign down without waiting for the timer, and leaves
            // the last word on the motion to OnCollected.
            UpdateState();
            OnCollected(collected.ProduceItemExt.Item);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.PRODUCE_EVENT);
        base.OnCreated();
        // Hidden until UpdateState finds a running search.
        busyIcon = new SceneObject("Search", GetLocationOfVfx()).AddScript<BuildingSign>(static sign => sign.Enabled = false);
        doneIcon = GoodsSign.Over(this);
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (Data?.Id is not null)
        {
            StartTimer(nameof(UpdateState), 0, UpdateState, 1);
        }
    }

    private void UpdateState()
    {
        if (Data is not { Id: { } uid } data)
        {
            return;
        }

        ProduceOrderData.eState? search = ProduceManager.GetOrderState(uid);
        // Construction outranks any order. A house without an order counts as idle, and each state
        // not named here, GENERATING_COLLECTABLE among them, counts as producing.
        State = !data.IsWorking() ? eState.UNDER_CONSTRUCTION : search switch
        {
            null or ProduceOrderData.eState.IDLE => eState.IDLE,
            ProduceOrderData.eState.FULL => eState.FULL,
            _ => eState.PRODUCING,
        };
        if (search != lastSearch && search is ProduceOrderData.eState.IDLE or ProduceOrderData.eState.GENERATING_COLLECTABLE)
        {
            // A search brings all or nothing. Tables that promise a part of it leave a house that answers no tap.
            Engine.Log.Error($"MaterialRoom Visual Error : invalid order state - {search}");
        }

        lastSearch = search;
        // Set before the early returns, so that a house under construction gives up its claim on
        // touches even if its order is full.
        UpdateBuildingTouchPriority(TouchPriority.CLAIM_FOOD, State == eState.FULL);
        if (State == eState.UNDER_CONSTRUCTION)
        {
            // The sign stays: what the divers have found waits until the house stands again.
            Motion.ToIdle();
            return;
        }

        // Only an idle house draws the camera when selected.
        SelectToFocusCamera = State == eState.IDLE;
        (busyIcon.Enabled, doneIcon.Enabled) = (State == eState.PRODUCING, State == eState.FULL);
        if (State == eState.IDLE)
        {
            Motion.ToIdle();
            return;
        }

        // An order exists here: without one the search state is null, which has already returned
        // as idle or under construction.
        ProduceOrderData order = ProduceManager.GetOrder(uid)!;
        string icon = ItemIcons.Of(DataManager.ProduceOrders!.GetOrderItemID(order));
        if (State == eState.FULL)
        {
            doneIcon.Show(icon, full: true, 1);
            Motion.ToClaim();
        }
        else
        {
            busyIcon.ShowTimer(
                $"[{icon}] {LumentaLocalization.TryGet("MATERIAL_SEARCHING")}", ProduceManager.GetLeftTime(uid),
                (int)DataManager.ProduceOrders.GetOrderDuration(order));
            Motion.ToProduce();
        }
    }

    /// <summary>A handful of what was found swims into the storage.</summary>
    private void OnCollected(Item found)
    {
        // An empty find is answered with the hint that the storage is full, and nothing flies.
        if (found.Amount < 1)
        {
            facade.ShowHint("STORAGE_FULL");
            return;
        }

        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(found, ScreenPlace, flyingToHud: false, orderinlayer: 0));
        StartRoutine(ReleaseFood(ItemIcons.Of(found), Engine.Random.Range(4, 7)));
        Play("Collect", TouchSeconds);
        Motion.ResetAll();
    }

    /// <summary>Lets pieces of the find drift out of the door; the storage calls them to itself.</summary>
    private IEnumerator<Wait?> ReleaseFood(string icon, int count)
    {
        SceneRandom chance = Engine.Random;
        for (int i = 0; i < count; i++)
        {
            // Each piece hangs beside the house, not under it, so it doesn't follow the house's
            // own transform.
            SceneObject piece = new("Find", SceneObject.Parent);
            piece.Transform.Position = GetLocationOfVfx().Transform.Position;
            // The heading spreads 40 degrees to either side of 180, so from 140 to 220.
            piece.Transform.LocalAngles = new Vector3(chance.Range(-35f, 5), 180 + chance.Range(-40f, 40), 0);
            SceneObject picture = new("Picture", piece);
            // Sizes run from 2.6 × 0.75 = 1.95 up to 2.6 × 2 = 5.2.
            picture.AddScript<SpriteRenderer>(sprite => (sprite.Sprite, sprite.Size) = (icon, FindSize * chance.Range(0.75f, 2)));
            picture.AddScript<FaceToCamera>();
            // Limits how long a piece can stay, whatever becomes of its flight.
            piece.Destroy(FindSeconds);
            facade.SendMessageCommand(NotiConst.START_VFX_FILL_STORAGE, piece.AddScript<VillageDirectedMotion>(way => way.Speed = chance.Range(20f, 40)));
            yield return Wait.Seconds(FindPause);
        }
    }
}
