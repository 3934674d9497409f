/*
 * Keeps the village stocked with things to hunt: Update adds the seconds passed to one timer per
 * kind and spawns a creature when its timer is due. Spawn is the common path for timed prey,
 * single divers and the crew of a sunken submarine, and enters each in life.m_BalanceList, whose
 * length in turn holds the timers back. Stray fish bypass it, follow a fixed curve and enter that
 * list themselves.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>Lets divers and submarines come, each after its own time.</summary>
internal sealed class PreySpawner
{
    /// <summary>
    /// Offsets from a middle picked for each fish; the last point repeats the first, so that the
    /// round closes.
    /// </summary>
    private static readonly Vector3[] StrayRound = [new(0, 0, -6), new(14, 2, -3), new(14, 3, 4), new(-14, -2, 4), new(-14, -1, -3), new(0, 0, -6)];

    private readonly FrogmanAndSharkManager life;
    private readonly SceneRandom random;
    private readonly Timer[] timers;

    public PreySpawner(FrogmanAndSharkManager life, SceneRandom random)
    {
        (this.life, this.random) = (life, random);
        // The table is read only once for the timers, so life.Prey must be set before this runs.
        timers = life.Prey is { } prey
            ? [new Timer(prey.Frogmen, random), new Timer(prey.SmallSubmarines, random), new Timer(prey.BigSubmarines, random)]
            : [];
    }

    public void Update(float seconds)
    {
        foreach (Timer timer in timers)
        {
            PreyKind kind = timer.Kind;
            if (kind.Models.Count == 0 || (DataManager.PlayerStatus?.Level ?? 0) < kind.FromLevel)
            {
                continue;
            }

            // Both limits are exceeded by one before they hold: with MostPrey at 4, a fifth
            // creature still comes, a sixth does not. Stray fish count towards MostPrey too.
            if (life.m_BalanceList.Count > kind.MostPrey || timer.Living > kind.MostOfKind)
            {
                // Submarines are awaited anew; the next diver only waits.
                timer.Passed = kind.MostOfKind == int.MaxValue ? timer.Passed : 0;
                continue;
            }

            timer.Passed += seconds;
            if (timer.Passed >= timer.Due)
            {
                timer.Begin(random);
                timer.Members.Add(Spawn(kind, null));
            }
        }
    }

    /// <summary>Lets the stray fish swim their rounds before the houses that the player sees, out of the sharks' way.</summary>
    public void ReleaseStrayFish()
    {
        foreach ((string model, FishBalanceType kind) in life.Prey?.StrayFish ?? [])
        {
            SceneObject fish = FoodModels.Of(life.Engine, model).Copy(life.SceneObject);
            Vector3 middle = life.Anchors.PickInSight(random.Range(-12f, 12f));
            VillageModel.Prepare(fish, 1);
            fish.AddScript<FishBalance>(prey => (prey.m_BalanceType, prey.m_SharkEatDistance, prey.m_bloodParticle) = (kind, 8, VillageEffects.Bitten));
            fish.AddScript<FollowBezeirCurve>(round =>
            {
                round.m_interval = 1;
                round.m_speed = 2;
                round.m_timeStep = random.Value;
                round.LooksAhead = true;
                round.bezierCurve.AddRange(StrayRound.Select(point => middle + point));
            });
        }
    }

    /// <summary>Brings a diver, from out of sight unless a place is given.</summary>
    public FrogmanAI? CreateFrogmanStraight(Vector3? at) =>
        life.Prey is { Frogmen: { Models.Count: > 0 } kind } ? Spawn(kind, at) : null;

    public void SubmarineSpawnFrogman(int count, Vector3 place)
    {
        for (int i = 0; i < count; i++)
        {
            // These divers pass by level, limits and timer.Members, but do lengthen m_BalanceList.
            // GetIntoDanger only frightens them; no shark is called until the player taps.
            if (CreateFrogmanStraight(place + (random.InBall * 3)) is { } diver)
            {
                diver.GetIntoDanger();
                diver.MakeBalanceShining();
            }
        }
    }

    private FrogmanAI Spawn(PreyKind kind, Vector3? at)
    {
        // The scatter belongs to the picked entrance alone, since + binds before ??; a given place
        // is used exactly.
        Vector3 place = at ?? life.Anchors.PickDiversEntrance(life.m_SharkListinScene) + (random.InBall * 4);
        // Faces the middle of the village's width: from X = -30 it looks towards +X.
        Quaternion rotation = Angles.LookRotation(place.X < 0 ? Vector3.UnitX : -Vector3.UnitX);
        SceneObject thing = VillageModel.Copy(random.Pick(kind.Models), kind.Length, life.SceneObject, place, rotation);
        FrogmanAI prey = kind.Kind switch
        {
            BalanceClassType.BigSubmarine => thing.AddScript<SubmarineAIBig>(Equip),
            BalanceClassType.MiniSubmarine => thing.AddScript<SubmarineAISmall>(Equip),
            _ => thing.AddScript<FrogmanAI>(Equip),
        };
        // FrogmanAI takes itself off this list when caught or escaped but never enters itself,
        // unlike FishBalance.
        life.m_BalanceList.Add(prey);
        return prey;

        void Equip(FrogmanAI prey)
        {
            prey.m_WhatIsThis = kind.Kind;
            prey.HP = kind.HP;
            // OnCreated derives the lasting pace from these speeds; a value set after it would
            // fade back in ManageUpdate.
            prey.m_SharkEatDistance = kind.EatDistance;
            (prey.m_swimSpeed, prey.m_rotateSpeed) = (kind.Speed, kind.TurnRate);
        }
    }

    private sealed class Timer
    {
        public Timer(PreyKind kind, SceneRandom random)
        {
            Kind = kind;
            Begin(random);
        }

        public PreyKind Kind { get; }

        public List<FrogmanAI> Members { get; } = [];

        public float Passed { get; set; }

        public float Due { get; private set; }

        public int Living
        {
            get
            {
                // Dead members are dropped only here, when the count is read.
                Members.RemoveAll(static member => !member.Alive());
                return Members.Count;
            }
        }

        public void Begin(SceneRandom random) => (Passed, Due) = (0, Kind.Interval.Pick(random));
    }
}
