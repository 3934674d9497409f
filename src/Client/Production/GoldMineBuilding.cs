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

    /// <summary>Each level hires one more.</summary>
    public int TurtlesCount => Data!.Level + 1;

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(CheckTurtles), 0, CheckTurtles, CheckSeconds);
    }

    protected override void OnDestroyed()
    {
        turtles.ForEach(static turtle => turtle.SceneObject.OrNull()?.Destroy());
        base.OnDestroyed();
    }

    protected override void OnUpdateProduceVisual(eState state)
    {
        base.OnUpdateProduceVisual(state);
        turtles.ForEach(turtle => turtle.IsWorking = state is eState.GENERATING_UNCOLLECTABLE or eState.GENERATING_COLLECTABLE);
    }

    protected override void OnCollected(ItemExtension collected)
    {
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(collected.Item, ScreenPlace));
        AudioManager?.Play("ZOLTUIDonateButtonOs");
        Motion.ResetAll();
    }

    private void CheckTurtles()
    {
        while (Constructed && !IsEditing && Data!.IsWorking() && turtles.Count < TurtlesCount)
        {
            turtles.Add(GenerateTurtle());
        }
    }

    /// <remarks>Turtles are not the mine's children: far from home, its every wobble would throw them about.</remarks>
    private GoldMineTurtles GenerateTurtle()
    {
        Vector3 home = new(Spread(PositionRange), Spread(PositionRange), -Engine.Random.Range(2 * PositionRange, 3 * PositionRange));
        (float sin, float cos) = MathF.SinCos(Spread(MathF.PI));

        // The reef leans towards the player, so a way down has to lead outwards as well.
        Vector3 gold = new(sin * GoldDistance, cos * GoldDistance, home.Z + (ReefPlan.Lean * MathF.Min(0, cos) * GoldDistance));
        SceneObject mine = GetLocationOfVfx();
        SceneObject turtle = Engine.Assets.Load<Template>(VillageArtMaker.Animals + "SeaTurtle_2")!
            .Copy(SceneObject.Parent, mine.Transform.Position + home, Angles.LookRotation(new Vector3(sin, 0, cos)));
        turtle.Transform.LocalScale *= Engine.Random.Range(0.5f, 0.65f);
        GoldMineTurtles carrier = turtle.AddScript<GoldMineTurtles>();
        carrier.InitTargetTrans(mine, home, gold);
        return carrier;
    }

    private float Spread(float range) => Engine.Random.Range(-range, range);
}
