/*
 * Adds swimming turtles to the production building's display and replaces its harvest effects with
 * a single gain for the whole amount. A two-second timer runs CheckTurtles, which trims the
 * turtles to TurtlesCount or adds missing ones while the mine works, and the inherited one-second
 * update tells them whether there is work. A turtle moves by itself once GenerateTurtle has given
 * it its home and gold offsets. Turtles live beside the mine and not under it, so OnDestroyed has
 * to remove them.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;
using static ZOLT.ProduceOrderData;

namespace ZOLT;

/// <summary>The gold mine. While it works, its turtles swim out of the picture and come back with gold on their shells.</summary>
[BuildingView(BuildingType.GOLD_MINE)]
public sealed class GoldMineBuilding : FoodProduceBuilding
{
    private const float CheckSeconds = 2;
    private const float PositionRange = 5;
    private const float GoldDistance = 100;

    private readonly List<GoldMineTurtles> turtles = [];

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<GoldMineTurtles> Turtles => turtles;

    /// <summary>The mine follows a change within two seconds.</summary>
    public int TurtlesCount { get; set; } = 3;

    protected override int SchoolSize => 0;

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(CheckTurtles), 0, CheckTurtles, CheckSeconds);
    }

    protected override void OnDestroyed()
    {
        RemoveTurtlesTo(0);
        base.OnDestroyed();
    }

    protected override void OnUpdateProduceVisual(eState state)
    {
        base.OnUpdateProduceVisual(state);
        // Without an order state the turtles keep their last setting. FULL counts as no work, so
        // turtles on their way out turn back.
        if (state != eState.NULL)
        {
            turtles.ForEach(turtle => turtle.IsWorking = state is eState.GENERATING_UNCOLLECTABLE or eState.GENERATING_COLLECTABLE);
        }
    }

    protected override void OnCollected(ItemExtension collected)
    {
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(collected.Item, ScreenPlace));
        AudioManager.Play("ZOLTUIDonateButtonOs");
        Motion.ResetAll();
    }

    private void CheckTurtles()
    {
        RemoveTurtlesTo(TurtlesCount);
        while (Constructed && !IsEditing && Data!.IsWorking() && turtles.Count < TurtlesCount)
        {
            turtles.Add(GenerateTurtle());
        }
    }

    private void RemoveTurtlesTo(int amount)
    {
        // A negative amount counts as 0, or the loop would go on to read from an empty list.
        while (turtles.Count > Math.Max(0, amount))
        {
            turtles[0].SceneObject.OrNull()?.Destroy();
            turtles.RemoveAt(0);
        }
    }

    /// <remarks>Turtles are not the mine's children: far from home, its every wobble would throw them about.</remarks>
    private GoldMineTurtles GenerateTurtle()
    {
        Vector3 home = new(Spread(PositionRange), Spread(PositionRange), -Engine.Random.Range(2 * PositionRange, 3 * PositionRange));
        (float sin, float cos) = MathF.SinCos(Spread(MathF.PI));
        // An offset from the camera: angle 0 gives (0, 100, -100). Sine and cosine lie on the unit
        // circle, so the gold is about 141 away at whatever angle is drawn.
        Vector3 gold = new Vector3(sin, cos, -1) * GoldDistance;
        SceneObject mine = GetLocationOfVfx();
        SceneObject turtle = Engine.Assets.Load<Template>(VillageArtMaker.Animals + "SeaTurtle_2")!
            .Copy(SceneObject.Parent, mine.Transform.Position + home, Angles.LookRotation(new Vector3(sin, 0, cos)));
        // Has to come before InitTargetTrans, which divides the load's scale by the turtle's: at
        // 0.5 the load is doubled, so it looks the same size on small and large turtles.
        turtle.Transform.LocalScale *= Engine.Random.Range(0.5f, 0.65f);
        GoldMineTurtles carrier = turtle.AddScript<GoldMineTurtles>();
        carrier.InitTargetTrans(mine, home, CameraManager!.VillageCamera!.Transform, gold);
        return carrier;
    }

    private float Spread(float range) => Engine.Random.Range(-range, range);
}
