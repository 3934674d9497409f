/*
 * Shows the state of a production building's order in the village and plays the effects of a
 * harvest. Once the building is loaded, a one-second timer runs ShowOrder, which reads the order's
 * state and sets the motion, the touch priority, the goods bubble and the school of fish from it.
 * A message that the order was collected runs ShowOrder at once and, after a possible delay,
 * OnCollected, which sends the gains on and lets fish swim out through ReleaseFood. Subclasses
 * change the picture through SchoolSize, OnCollected and OnUpdateProduceVisual.
 */
using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.Feed;
using static ZOLT.ProduceOrderData;

namespace ZOLT;

/// <summary>A building that produces. A bubble over its roof shows what can be collected.</summary>
[BuildingView(BuildingType.FACTORY)]
public class FoodProduceBuilding : BuildingBase
{
    /// <summary>Buildings that are harvested together answer one after the other.</summary>
    private const float DelayStep = 0.2f;

    private const float BonusStep = 90;
    private const float FoodPause = 0.02f;
    private const float FoodHurry = 1.3f;
    private const float FoodSeconds = 12;
    private const float EffectSeconds = 3;

    /// <summary>There is light enough to see the fish.</summary>
    private static readonly Vector3 BeforeReef = new(0, 0, 8);

    private GoodsSign goods = null!;
    private GlobalFlockLeader? school;

    /// <summary>How large the fish of a harvest are, before the village's scale of food.</summary>
    public Vector2 m_fxFoodScaleRandomRange { get; set; } = new(0.1f, 0.15f);

    public Vector2 m_fxFoodSpeedRandomRange { get; set; } = new(20, 30);

    /// <summary>How eagerly they turn to the storage.</summary>
    public Vector2 m_fxRotateRandomRange { get; set; } = new(3, 4.3f);

    /// <summary>So many fish swim over the roof while a part of the goods can be collected.</summary>
    protected virtual int SchoolSize => 4;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Body is ProduceOrderCollectedCommand collected && collected.Id == BuildingUID)
        {
            ShowOrder();
            // With SkipStorageCheck set, the building draws its own wait: a draw of 5 gives one
            // second. The range follows the number of buildings, so a larger village spreads its
            // effects over a longer time, and two buildings may draw the same wait.
            float delay = collected.SkipStorageCheck ? DelayStep * Engine.Random.Range(0, DataManager.Buildings!.GetAll().Count) : 0;
            StartRoutine(DelayFunc(delay, () => OnCollected(collected.ProduceItemExt)));
        }
        else if (message is { Name: NotiConst.ON_BUILDING_BOOSTED_WITH_PROSPERITY, Body: string kind } && kind == Data?.ConfigId)
        {
            // A boost names a kind and not a single building, so the effect plays on whichever
            // buildings share this ConfigId.
            Play("Boost", EffectSeconds);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.PRODUCE_EVENT, NotiConst.ON_BUILDING_BOOSTED_WITH_PROSPERITY]);
        base.OnCreated();
        goods = GoodsSign.Over(this);
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        // ShowOrder finds the order by this id, so a building without one gets no timer.
        if (Data?.Id is not null)
        {
            StartTimer(nameof(ShowOrder), 0, ShowOrder, 1);
        }
    }

    /// <summary>Shows the goods on their way to the player.</summary>
    /// <exception cref="InvalidOperationException">The bonus is no part of the amount.</exception>
    protected virtual void OnCollected(ItemExtension collected)
    {
        Item item = collected.Item;
        // Less than one unit means that nothing was gained, so the hint takes the place of the
        // effects and Data is not read.
        if (item.Amount < 1)
        {
            facade.ShowHint("STORAGE_FULL");
            return;
        }

        // The first entry of Data is the bonus, which Amount already contains: 120 with a bonus of
        // 20 goes out as 100 and, BonusStep away from it, 20. Sending the full amount first would
        // show the bonus twice.
        long bonus = (long)collected.Data[0];
        if (bonus < 0 || bonus > item.Amount)
        {
            throw new InvalidOperationException("Food produce amount and bonus error!");
        }

        Vector2 place = ScreenPlace;
        ItemFactory items = DataManager.ItemGenerator;
        StartRoutine(ReleaseFood(FoodModels.Of(Engine, item.Name), Engine.Random.Range(4, 7)));
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            items.SpawnItem(item.ItemId, item.Amount - bonus), place, flyingToHud: false, orderinlayer: 0));
        if (bonus > 0)
        {
            facade.SendMessageCommand(NotiConst.COLLECT_BONUS, new CurrencyGainData(
                items.SpawnItem(item.ItemId, bonus), place + new Vector2(0, BonusStep), flyingToHud: false, orderinlayer: 0));
        }

        Play("Collect", EffectSeconds);
        Motion.ResetAll();
    }

    /// <summary>Shows how far the order is. Runs every second.</summary>
    protected virtual void OnUpdateProduceVisual(eState state)
    {
        switch (state)
        {
            case eState.FULL:
                Motion.ToClaim();
                break;
            case eState.GENERATING_UNCOLLECTABLE or eState.GENERATING_COLLECTABLE:
                Motion.ToProduce();
                break;
            default:
                Motion.ToIdle();
                break;
        }
    }

    /// <summary>A few fish leave the building. A storage calls them to itself; without one they swim away.</summary>
    private IEnumerator<Wait?> ReleaseFood(Template model, int count)
    {
        SceneRandom chance = Engine.Random;
        for (int i = 0; i < count; i++)
        {
            // Copied beside the building and not under it, so the fish do not follow the
            // building's own movements.
            SceneObject fish = model.Copy(SceneObject.Parent);
            fish.Transform.Position = GetLocationOfVfx().Transform.Position;
            fish.Transform.LocalAngles = new Vector3(chance.Range(-60f, 0), 180 + chance.Range(-70f, 70), 0);
            fish.Transform.LocalScale = new Vector3(chance.Range(m_fxFoodScaleRandomRange) * VillageSettings.Instance.FoodScale.VillageScale);
            // Sets the end of its life at the start, so a fish that no storage calls does not stay
            // in the scene.
            fish.Destroy(FoodSeconds);
            // Speed is drawn from 20 to 30 and raised by FoodHurry, so with the default range fish
            // swim at 26 to 39.
            facade.SendMessageCommand(NotiConst.START_VFX_FILL_STORAGE, fish.AddScript<VillageDirectedMotion>(
                food => (food.Speed, food.Eagerness) = (chance.Range(m_fxFoodSpeedRandomRange) * FoodHurry, chance.Range(m_fxRotateRandomRange))));
            yield return Wait.Seconds(FoodPause);
        }
    }

    private void ShowOrder()
    {
        long now = TimeUtil.ServerTime;
        if (Data is not { Id: { } uid } data)
        {
            return;
        }

        eState state = ProduceManager.GetOrderState(uid) ?? eState.NULL;
        OnUpdateProduceVisual(state);
        // While InConstructing or CanClaim holds, goods are not offered even if the order has
        // some.
        bool isReady = state is (eState.GENERATING_COLLECTABLE or eState.FULL) && !data.InConstructing(now) && !data.CanClaim(now);
        UpdateBuildingTouchPriority(TouchPriority.CLAIM_FOOD, isReady);
        // Editing switches off only the bubble here; touch priority and school go by isReady.
        goods.Enabled = isReady && !IsEditing;
        ShowSchool(isReady && state != eState.FULL);
        if (isReady)
        {
            string icon = ItemIcons.Of(DataManager.ProduceOrders!.GetOrderItemID(ProduceManager.GetOrder(uid)!));
            goods.Show(icon, state == eState.FULL, ProduceManager.GetOrderShare(uid));
            Call(state == eState.FULL ? BuildingState.EdProcessing : BuildingState.InProcessing);
        }
    }

    private void ShowSchool(bool isShown)
    {
        // ShowOrder calls this every second, so the school is built or destroyed only on a change.
        // The reference is kept after the school is destroyed, which is why Alive() is asked and
        // not null.
        if (isShown == school.Alive())
        {
            return;
        }

        if (!isShown)
        {
            school.OrNull()?.SceneObject.Destroy();
            return;
        }

        // Hangs under the goods bubble and moves with it. A SchoolSize of 0 still makes a leader,
        // only one without members.
        SceneObject place = new("School", goods.SceneObject);
        place.Transform.LocalPosition = BeforeReef;
        string food = DataManager.ProduceOrders!.GetOrderItemID(ProduceManager.GetOrder(Data!.Id!)!);
        school = place.AddScript<GlobalFlockLeader>(leader => (leader.Member, leader.m_MemberSize, leader.MemberScale, leader.Width, leader.m_speed) =
            (DataManager.ItemGenerator.SpawnItem(food, 1).Name, SchoolSize, 2, 5, 4));
    }
}
