/*
 * Runs a duel's bubbles as a small state machine driven from two sides: round-state commands set
 * the phase, and Update moves time on within it. Before a fight the phases go from a launch delay
 * through the burst to the auto pickup and then close; during a fight bubbles come by time and by
 * loss of life. A bubble enters the list through Show and leaves it through Remove, which also
 * tell the views, so that both stay in step. The phases share one clock and one set of counters,
 * which CloseFactory clears when the pickup or the fight is over.
 */
using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>Makes bubbles appear in duels: a burst before each fight, some during it. The player taps them.</summary>
public sealed class BattleSubService_EnergyPack(IBattleService service) : BattleSubServiceBase(service, eServiceName.EnergyPack)
{
    /// <summary>The field of the very first battle, which is a lesson without bubbles.</summary>
    public const int TUTORIAL_INTRO_HACK_AREA = -99;

    private static readonly Battle.BattleGroup[] Sides = [Battle.BattleGroup.PLAYER, Battle.BattleGroup.OPPONENT];

    private readonly BattleBubbleSource source = new(service);
    private readonly List<BattleEnergyPack> packs = [];
    /// <summary>
    /// Counts bubbles with a reward by bubble id. CloseFactory leaves it alone, so the counts run
    /// on from round to round.
    /// </summary>
    private readonly Dictionary<string, int> collectedRewards = [];

    /// <summary>Whether the shark in the field was above the highest mark of life, by side.</summary>
    private readonly Dictionary<Battle.BattleGroup, bool> wasHealthy = Sides.ToDictionary(side => side, _ => true);
    private eState state = eState.CLOSE;
    private float time;
    private float autoPickupStart;
    private float launchDelay;
    private float closeDelay;
    private float fightStart;
    private int autoPickups;
    /// <summary>
    /// Bubbles made on schedule. Those that come from a loss of life or from a command are not
    /// counted, so they do not hold back the scheduled ones.
    /// </summary>
    private int generated;
    /// <summary>
    /// Bubbles that Collect or the auto pickup took. ResetCounts does not touch it; CloseFactory
    /// sets it back to 0.
    /// </summary>
    private int picked;

    public enum eState
    {
        GENERATE_LAUNCH_DELAY = 0,
        OPENING_GENERATING = 1,
        AUTO_PICKUP = 2,
        COMBAT_GENERATING = 3,
        CLOSE = 4,
    }

    public IReadOnlyList<BattleEnergyPack> Packs => packs;

    private BattleEnergyPackFactoryConfig Config => Service.Settings.BattleEnergyPackFactoryData;

    public override void Update(float deltaTime)
    {
        // Commands are still handled on this field, so the state can change, but no time passes
        // and no bubble falls due.
        if (Log.BattleFieldId == TUTORIAL_INTRO_HACK_AREA)
        {
            return;
        }

        switch (Service.CurrentRound()?.State)
        {
            case BattleRoundState.eState.PICKUP_ENERGY:
                time = BattleTime.Add(time, deltaTime);
                UpdatePickUp(deltaTime);
                break;
            // While the lock holds, the clock and the lifetimes of the bubbles stand still
            // together.
            case BattleRoundState.eState.FIGHT
                when state == eState.COMBAT_GENERATING && !Service.IsLocked(BattleActionData.eActionTag.BattleSkill):
                time += deltaTime;
                UpdateFight(deltaTime);
                break;
        }
    }

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_ROUND_STATE_ENTER { State: BattleRoundState.eState.PICKUP_ENERGY }:
                state = eState.GENERATE_LAUNCH_DELAY;
                break;
            case BattleServiceCommand_ROUND_STATE_ENTER { State: BattleRoundState.eState.FIGHT }:
                state = eState.COMBAT_GENERATING;
                // The clock also runs in PICKUP_ENERGY after CloseFactory has set it to 0, so the
                // fight's schedule needs a starting point of its own.
                fightStart = time;
                // The result is dropped on purpose: the call records who is below the mark
                // already, so a shark that enters the fight hurt makes no bubble for it.
                CountHealthLosses();
                break;
            case BattleServiceCommand_ROUND_STATE_EXIT { State: BattleRoundState.eState.FIGHT }:
                CloseFactory();
                break;
            case BattleServiceCommand_INPUT_ENERGY_PACK_COLLECTED input:
                input.IsDone = OnPackClicked(input.PackId);
                break;
            case BattleServiceCommand_ENERGY_PACK_REWARD_COLLECTED question:
                question.Collected = collectedRewards;
                break;
            case BattleServiceCommand_ENERGY_PACK_GENERATE wanted:
                BattleEnergyPack? pack = source.Make(wanted.BubbleId, packs.Count, SharkOf(Battle.BattleGroup.PLAYER));
                // Show comes before Collect so that views hear PACK_ADD before PACK_REMOVED.
                Show(pack);
                if (wanted.IsCollected && pack is not null)
                {
                    Collect(pack);
                }

                break;
        }
    }

    private void UpdatePickUp(float deltaTime)
    {
        switch (state)
        {
            case eState.GENERATE_LAUNCH_DELAY when time > Config.BattleEnergyPlayerPickupLaunchDelay:
                // Sets the clock back to 0, so the burst and the player's time are counted from
                // the end of the launch delay.
                ResetCounts();
                state = eState.OPENING_GENERATING;
                Tell(BattleEnergyCommand.eCmdType.PLAYER_PICKUP_START);
                break;
            // Stands before the next case: while bubbles of the burst are still to be made,
            // neither CollectLimit nor the duration is looked at. A GenerateSpeed of 0 skips the
            // burst and the division by it.
            case eState.OPENING_GENERATING when generated < Config.GenerateLimit && Config.GenerateSpeed > 0:
                // Rounding makes a bubble due about half an interval early: at 0.5 seconds each, a
                // time of 0.8 gives 1.6, so 2 are due. The minimum keeps a long frame from
                // overshooting the limit.
                int due = Math.Min(Config.GenerateLimit, (int)MathF.Round(time / Config.GenerateSpeed));
                GenerateUpTo(due, isOpening: true);
                break;
            case eState.OPENING_GENERATING when picked >= Config.CollectLimit || time >= Config.BattleEnergyPlayerPickupDuration:
                state = eState.AUTO_PICKUP;
                autoPickupStart = time;
                Tell(BattleEnergyCommand.eCmdType.PLAYER_PICKUP_END);
                break;
            case eState.AUTO_PICKUP:
                UpdateAutoPickUp(deltaTime);
                break;
        }
    }

    /// <summary>What the player left floats away, one bubble after the other.</summary>
    private void UpdateAutoPickUp(float deltaTime)
    {
        if (launchDelay < Config.BattleEnergyPackAutoPickupLaunchDelay)
        {
            // If as many bubbles are left as the burst makes, as when the player took none, the
            // wait ends at once. The first one still leaves no sooner than the next frame.
            launchDelay = packs.Count == Config.GenerateLimit ? Config.BattleEnergyPackAutoPickupLaunchDelay : launchDelay + deltaTime;
        }
        else if (packs.Count == 0)
        {
            if (closeDelay >= Config.BattleEnergyPackAutoPickupCloseDelay)
            {
                CloseFactory();
            }
            else
            {
                closeDelay += deltaTime;
            }
        }
        else if (CountAutoPickups() is var due && autoPickups < due)
        {
            // The due number includes the launch delay. At 0.2 seconds each and a delay of 1,
            // about 5 are due at first; storing 5 makes the next one wait for 6, at about 1.1
            // seconds.
            autoPickups = due; // one goes in a frame, however many are due
            picked++;
            // The newest goes first, and its actions do not run.
            Remove(packs[^1], shark: null);
        }
    }

    /// <summary>
    /// With a speed of 0 the answer is one more than have gone, so one bubble leaves in each frame.
    /// </summary>
    private int CountAutoPickups() =>
        Config.AutoPickupSpeed > 0 ? (int)MathF.Round((time - autoPickupStart) / Config.AutoPickupSpeed) : autoPickups + 1;

    private void UpdateFight(float deltaTime)
    {
        // A long frame still makes only one scheduled bubble; the rest follow in later frames. At
        // 3 seconds each, the first is due just after 1.5 seconds and the second at 4.5.
        if (Config.BattleGenerateSpeed > 0
            && generated < (int)MathF.Round((time - fightStart) / Config.BattleGenerateSpeed))
        {
            GenerateUpTo(generated + 1, isOpening: false);
        }

        for (int losses = CountHealthLosses(); losses > 0; losses--)
        {
            GeneratePack(isOpening: false);
        }

        // FindAll ages each bubble once, those made in this frame included, and gives a separate
        // list, so the loop may remove from packs.
        foreach (BattleEnergyPack pack in packs.FindAll(pack => !pack.Update(deltaTime)))
        {
            if (pack.SO.TriggerActionOnRemoved)
            {
                Collect(pack);
            }
            else
            {
                Remove(pack, shark: null);
            }
        }
    }

    /// <summary>A bubble that the day's limit holds back counts as made; a draw without a bubble is due again in the next frame.</summary>
    private void GenerateUpTo(int count, bool isOpening)
    {
        for (int due = count - generated; due > 0; due--)
        {
            generated += GeneratePack(isOpening) ? 1 : 0;
        }
    }

    /// <returns>False when the pool named no bubble.</returns>
    private bool GeneratePack(bool isOpening)
    {
        if (source.GetRandomPackId(isOpening) is not { } bubbleId)
        {
            return false;
        }

        Show(source.Make(bubbleId, packs.Count, SharkOf(Battle.BattleGroup.PLAYER)));
        return true;
    }

    /// <summary>How many sharks have fallen below the highest mark since the last call, less those that came back above it.</summary>
    private int CountHealthLosses()
    {
        // Max throws on an empty array.
        if (Config.HealthLostGenerateArr.Length == 0)
        {
            return 0;
        }

        int losses = 0;
        float mark = Config.HealthLostGenerateArr.Max();
        foreach (Battle.BattleGroup side in Sides)
        {
            // A side without a shark in the field counts as healthy, so a newcomer below the mark
            // is a loss. Life exactly at the mark is healthy.
            bool isHealthy = SharkOf(side) is not { } shark || (float)shark.Life / shark.MaxLife >= mark;
            // A fall adds 1 and a recovery takes 1 away: if one shark falls while the other
            // recovers, the sum is 0 and no bubble comes.
            losses += (wasHealthy[side] ? 1 : 0) - (isHealthy ? 1 : 0);
            wasHealthy[side] = isHealthy;
        }

        return losses;
    }

    private bool OnPackClicked(string packId)
    {
        // A tap in any other phase is answered as done and changes nothing.
        if (state is not (eState.OPENING_GENERATING or eState.COMBAT_GENERATING))
        {
            return true;
        }

        if (packs.Find(pack => pack.InstanceId == packId) is not { } touched)
        {
            ShareLog.Instance.Error($"Click missing pack {packId}!!");
            return false;
        }

        Collect(touched);
        return true;
    }

    private void Collect(BattleEnergyPack pack)
    {
        BattleSharkData? shark = SharkOf(Battle.BattleGroup.PLAYER);
        bool worked = true;
        foreach (BattleActionData action in pack.SO.Actions)
        {
            // The operator does not short-circuit, so the remaining actions are added even after
            // one has failed. A failure only turns off the hint; the reward still counts.
            worked &= Service.AddAction(shark, action);
        }

        if (pack.Reward is not null)
        {
            collectedRewards[pack.BubbleId] = collectedRewards.GetValueOrDefault(pack.BubbleId) + 1;
        }

        picked++;
        Remove(pack, shark, worked);
        Service.Diary?.Print(ServiceName, $"Pack picked up! SO - {pack.SO.Name}");
    }

    private void Show(BattleEnergyPack? pack)
    {
        if (pack is not null)
        {
            packs.Add(pack);
            Service.Diary?.Print(ServiceName, $"New Pack added! SO - {pack.SO.Name}");
            Service.SendMVCCommand(new BattleEnergyCommand(BattleEnergyCommand.eCmdType.PACK_ADD, pack));
        }
    }

    private void Remove(BattleEnergyPack pack, BattleSharkData? shark, bool displayPickUpHint = true)
    {
        pack.Destroy();
        packs.Remove(pack);
        Service.SendMVCCommand(new BattleEnergyCommand(BattleEnergyCommand.eCmdType.PACK_REMOVED, pack, shark)
        {
            DisplayPickUpHint = displayPickUpHint,
        });
    }

    private void CloseFactory()
    {
        state = eState.CLOSE;
        ResetCounts();
        picked = 0;
        foreach (Battle.BattleGroup side in Sides)
        {
            wasHealthy[side] = true;
        }

        // Remove changes packs, so the loop needs a copy.
        foreach (BattleEnergyPack pack in packs.ToArray())
        {
            Remove(pack, shark: null);
        }
    }

    private void ResetCounts()
    {
        time = autoPickupStart = launchDelay = closeDelay = fightStart = 0;
        autoPickups = generated = 0;
    }

    private BattleSharkData? SharkOf(Battle.BattleGroup side) => Data.GetSharks(side).FirstOrDefault(shark => shark.InBattleField);

    private void Tell(BattleEnergyCommand.eCmdType type) => Service.SendMVCCommand(new BattleEnergyCommand(type));
}
