/*
 * Runs the hunt of one shark, which calls Update in its own frame update and swims to the place
 * returned. Update has Choose keep or find a prey, raises speed and turn rate, opens the jaws and
 * calls Bite once the prey is in reach. A bite that doesn't kill starts a short rest, while a kill
 * ends the hunt and shows the rewards. The hunt writes straight to the shark's speed and turn
 * rate; End restores the turn rate but leaves the speed to the shark's roaming.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A shark's hunt: finds prey, comes near, bites, and brings the reward home.</summary>
internal sealed class SharkHunt(SharkInScene shark, float zeal)
{
    private const float AttackPace = 2.6f;
    private const float AttackTurns = 5;
    private const float RestSeconds = 1;
    private const float CalmSeconds = 1;
    private const float RewardStepX = 30;
    private const float RewardStepY = -60;
    private const float EatPrepareDist = 12;
    private const int BiteLayer = 3;
    private const float TrailPace = 2;
    private const float TrailSeconds = 0.6f;

    private static readonly Color32 TrailColor = new(150, 240, 255, 220);

    /// <summary>
    /// The turn rate before any hunt, read once at construction. Later reads would find the raised
    /// or lowered values that the hunt itself sets.
    /// </summary>
    private readonly float turnRate = shark.m_rotationSpeed;
    private BalanceBaseClass? prey;
    private float restLeft;
    private bool isHunting;

    /// <summary>A prey that was given to the shark: it goes before all others.</summary>
    public BalanceBaseClass? Given { get; private set; }

    private static FrogmanAndSharkManager Life => FrogmanAndSharkManager.Instance!;

    /// <summary>
    /// Refuses while an earlier gift is alive; a dead one is simply replaced.
    /// </summary>
    public bool Give(BalanceBaseClass balance)
    {
        if (Given.Alive())
        {
            return false;
        }

        Given = balance;
        return true;
    }

    /// <summary>Goes on with the hunt.</summary>
    /// <returns>Where to swim, or null when there is nothing to hunt.</returns>
    public Vector3? Update(float seconds)
    {
        Choose();
        if (!prey.Alive() || prey.Dying)
        {
            if (isHunting)
            {
                // BackToIdle calls End, which clears isHunting, so this happens once per hunt.
                shark.BackToIdle();
            }

            return null;
        }

        Begin();
        restLeft -= seconds;
        bool isResting = restLeft > 0;
        // With a cruise of 30 and a zeal of 1 the target is 78, and the trail below shows above
        // 60.
        shark.m_speed = Blend.Lerp(shark.m_speed, shark.Cruise * AttackPace * zeal, 1.3f * seconds);
        shark.m_rotationSpeed = Blend.Lerp(shark.m_rotationSpeed, turnRate * AttackTurns, 2.8f * seconds);
        if (shark.m_speed > shark.Cruise * TrailPace)
        {
            GhostTrailEmitter.Trail(shark.SceneObject, TrailColor, TrailSeconds, TrailSeconds);
        }

        Vector3 place = prey.Transform.Position;
        // Negative once the prey is within its eating distance. At 6 units beyond that, the jaws
        // are half open; from 12 on, their layer has no weight.
        float toJaws = Vector3.Distance(shark.Transform.Position, place) - prey.m_SharkEatDistance;
        OpenJaws(1 - Math.Clamp(toJaws / EatPrepareDist, 0, 1));
        if (!isResting && toJaws < 0)
        {
            Bite(prey);
        }

        // While resting it aims beside the prey by the shark's roaming offset, so it swims past
        // instead of staying on it.
        return isResting ? place + shark.Offset : place;
    }

    public void End()
    {
        isHunting = false;
        restLeft = 0;
        prey = null;
        shark.m_rotationSpeed = turnRate;
    }

    private void Begin()
    {
        if (!isHunting)
        {
            isHunting = true;
            shark.PlayAnimationWithBlockBehaviour("FastSwim", 0);
        }
    }

    /// <summary>The jaws are ready during the whole chase, but only show on the last stretch.</summary>
    private void OpenJaws(float share)
    {
        if (shark.SceneObject.GetScript<Animator>() is not { Enabled: true } animator)
        {
            return;
        }

        animator.SetLayerWeight(BiteLayer, share);
        // This runs every frame of the chase, so the trigger is set only while the layer is still
        // idle.
        if (animator.IsIn("idle", BiteLayer))
        {
            animator.SetTrigger("Feeding_MouthOpen");
        }
    }

    private void Choose()
    {
        // A given prey takes over even in the middle of another hunt.
        if (Given.Alive())
        {
            prey = Given;
        }

        if (prey.Alive())
        {
            return;
        }

        // A shark rests between the bites of one prey, not between two.
        (prey, restLeft) = (null, 0);
        float nearest = float.PositiveInfinity;
        foreach (BalanceBaseClass creature in Life.m_BalanceList)
        {
            if (!creature.Alive() || !Likes(creature))
            {
                continue;
            }

            Vector3 way = creature.Transform.Position - shark.Transform.Position;
            float distance = way.Length();
            // Only prey in front counts: the dot product is zero or less for anything level with
            // the shark or behind it. Of two at equal distance, the first in the list wins.
            if (distance <= shark.m_DetectiveRange && distance < nearest && Vector3.Dot(way, shark.Transform.Forward) > 0)
            {
                (prey, nearest) = (creature, distance);
            }
        }
    }

    /// <summary>
    /// All on either side matches everything; otherwise both types must be equal.
    /// </summary>
    private bool Likes(BalanceBaseClass creature) =>
        creature.m_BalanceType == FishBalanceType.All || shark.m_WhatILoveToEat == FishBalanceType.All
        || creature.m_BalanceType == shark.m_WhatILoveToEat;

    private void Bite(BalanceBaseClass caught)
    {
        shark.PlayAnimationWithBlockBehaviour("FeedingEat", 0);
        shark.PlaySound();
        caught.Killer = shark;
        if (!caught.DeadMan())
        {
            // Past the prey, round, and back.
            shark.m_speed = shark.Cruise * 1.5f;
            // At a tenth of its turn rate the shark shoots past almost straight. Update then
            // blends speed and turning up again, and no bite can follow until the rest of one
            // second is over.
            shark.m_rotationSpeed = turnRate * 0.1f;
            restLeft = RestSeconds;
            return;
        }

        End();
        // Gives the eating movement a second before the idle one is triggered.
        shark.StartRoutine(Base.DelayFunc(CalmSeconds, shark.BackToIdle));
        if (shark.GameActionManager.TryRunAction(
            new GameAction.EatHuman { rewardType = (int)caught.m_WhatIsThis }, out List<Item>? rewards))
        {
            Show(rewards?.FindAll(static reward => reward.Amount > 0) ?? []);
        }
    }

    private void Show(List<Item> rewards)
    {
        if (shark.CameraManager?.VillageCamera.OrNull() is not { } camera)
        {
            // The action has already run by now, so without a camera just the display is left out.
            return;
        }

        Vector3 place = camera.WorldToScreen(shark.Transform.Position);
        for (int i = 0; i < rewards.Count; i++)
        {
            // Fans the rewards out on the screen: the third starts 60 to the side and -120 in
            // height from the first.
            Vector2 start = new(place.X + (i * RewardStepX), place.Y + (i * RewardStepY));
            shark.facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(rewards[i], start, orderinlayer: 0));
        }
    }
}
