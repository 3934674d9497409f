/*
 * Listens to a battle through two hooks, one for service commands and one for MVC commands, and
 * turns what it hears into records for the track callback. Starts, round switches, skills and
 * bubble clicks are sent as they happen. Damage and deaths are gathered in two pools instead and
 * go out together when the battle ends. Nothing empties the pools afterwards, so their totals last
 * as long as the instance.
 */
namespace ZOLT;

/// <summary>Gathers what a battle tells the game's makers. The battle never reads it.</summary>
/// <param name="isOwnShark">Whether a shark of this id belongs to the player.</param>
/// <param name="track">Sends a record.</param>
public sealed class BattleSubService_Tracker(
    IBattleService service, Predicate<string> isOwnShark, Action<BaseClientTrackerContent> track)
    : BattleSubServiceBase(service, eServiceName.Tracker)
{
    /// <summary>
    /// Keyed by direction: A biting B and B biting A are two entries. Insertion order is kept, so
    /// Finish sends the pairs in the order in which they first met.
    /// </summary>
    private readonly OrderedDictionary<(string Attacker, string Victim), Damage> fightDamagePool = [];

    /// <summary>When each shark died, in order.</summary>
    private readonly OrderedDictionary<BattleSharkData, float> deadPool = [];

    /// <summary>
    /// Ties all records of one battle together; each record sent carries it as battle_start_id.
    /// </summary>
    private string Session => Log.Session;

    /// <summary>
    /// Battle time in seconds, counted in frames and not by a clock. The cast keeps the fraction:
    /// frame 45 at 30 FPS gives 1.5.
    /// </summary>
    private float Now => (float)Service.Frame / Log.FPS;

    /// <summary>
    /// Commands without a case here are ignored.
    /// </summary>
    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        switch (command)
        {
            case BattleServiceCommand_ON_BATTLE_START:
                foreach (BattleSharkData shark in Data.Members.All)
                {
                    track(BattleSharkTracks.Start(Service, shark, isOwnShark(shark.Id)));
                }

                break;
            // Biting time arrives in small steps, apart from the hits, so a pair can enter the
            // pool with a duration before its first hit.
            case BattleServiceCommand_ON_FIGHT_ATTACK_UPDATE attack:
                DamageOf(attack.Attacker, attack.Victim).Duration += attack.DeltaTime;
                break;
            // In RAID mode no deaths are noted, and as this is the one way into deadPool, each
            // shark then ends with die order 0 and time 0.
            case BattleServiceCommand_ON_ROUND_END when Service.GameplayMode != BattleService.eGameplayMode.RAID:
                NoteLoser();
                break;
            case BattleServiceCommand_ON_BATTLE_END:
                Finish();
                break;
        }
    }

    public override void OnBattleMVCCommandTriggered(BattleCommand command)
    {
        switch (command)
        {
            // Math.Sign cuts the comparison down to -1, 0 or 1, the same range that CodeOf gives.
            // The record is written from the side of the player's shark.
            case BattleRoundStartCommand { Members: var members }:
                track(new ClientTracker_BATTLE_ROUND_SHARK_SWITCH
                {
                    battle_start_id = Session,
                    breed = BattleSharkTracks.BreedOf(Service, members.PlayerInfo),
                    shark_order = members.PlayerInfo.Index + 1,
                    trigger_time = Now,
                    breed_restrain = Math.Sign(Service.Settings.CompareTagEffect(members.PlayerInfo, members.OpponentInfo)),
                    breed_opponent = BattleSharkTracks.BreedOf(Service, members.OpponentInfo),
                });
                break;
            case BattleHitCommand hit:
                DamageOf(hit.Attacker, hit.Victim).Add(hit);
                break;
            case BattleSkillTrackerCommand { TrackerContent: var use }:
                track(BattleSharkTracks.Skill(Service, use));
                break;
            // Matches only a click on a pack, and only when both pack and shark are present; other
            // energy commands fall through without a record.
            case BattleEnergyCommand { EnergyCmdType: BattleEnergyCommand.eCmdType.PACK_CLICK, Pack: { } pack, Shark: { } shark }:
                track(new ClientTracker_BATTLE_BUBBLE_EFFECT
                {
                    battle_start_id = Session,
                    bubble_id = pack.SO.Name,
                    trigger_time = Now,
                    breed = BattleSharkTracks.BreedOf(Service, shark),
                });
                break;
        }
    }

    /// <summary>
    /// Finds the pair's totals or adds empty ones. Callers change the returned object in place,
    /// which works because Damage is a class; as a struct the pool would keep stale copies.
    /// </summary>
    private Damage DamageOf(string attacker, string victim)
    {
        if (!fightDamagePool.TryGetValue((attacker, victim), out Damage? damage))
        {
            fightDamagePool.Add((attacker, victim), damage = new Damage());
        }

        return damage;
    }

    /// <summary>One shark a round, the player's first; it may have died on the bench.</summary>
    private void NoteLoser()
    {
        // Sharks already in the pool are passed over, so the first noted time stands and Add is
        // not given a key twice. The time is that of the round's end, not of the last bite.
        if (Data.Members.All.FirstOrDefault(shark => shark.IsDead && !deadPool.ContainsKey(shark)) is { } loser)
        {
            deadPool.Add(loser, Now);
        }
    }

    /// <summary>
    /// Sends one closing record for each shark, then one for each pair that fought. A survivor is
    /// absent from deadPool, so IndexOf gives -1 and the order becomes 0; the second shark to die
    /// has index 1 and order 2.
    /// </summary>
    private void Finish()
    {
        foreach (BattleSharkData shark in Data.Members.All)
        {
            track(new ClientTracker_END_BATTLE_SHARK
            {
                battle_start_id = Session,
                shark_uid = shark.Id,
                breed = BattleSharkTracks.BreedOf(Service, shark),
                is_opponent = shark.Group == Battle.BattleGroup.OPPONENT ? 1 : 0,
                shark_die_order = deadPool.IndexOf(shark) + 1,
                shark_die_timestamp = deadPool.GetValueOrDefault(shark),
                shark_hp = shark.Life,
                shark_order = shark.Index + 1,
            });
        }

        foreach (((string attackerId, string victimId), Damage damage) in fightDamagePool)
        {
            // A pair is dropped when either id no longer leads to a member, because breed and
            // place are read from the members.
            if (Data.Members.Get(attackerId) is { } attacker && Data.Members.Get(victimId) is { } victim)
            {
                track(new ClientTracker_BATTLE_DAMAGE_DISTRIBUTION
                {
                    battle_start_id = Session,
                    breed = BattleSharkTracks.BreedOf(Service, attacker),
                    shark_uid = attackerId,
                    shark_order = attacker.Index + 1,
                    is_opponent = attacker.Group == Battle.BattleGroup.PLAYER ? 1 : 0,
                    atk_dmg = damage.Normal,
                    ctr_dmg = damage.Critical,
                    cure_number = damage.Cure,
                    breed_opponent = BattleSharkTracks.BreedOf(Service, victim),
                    shark_uid_opponent = victimId,
                    breed_restrain = BattleSharkTracks.CodeOf(damage.Restrain),
                    attack_duration = damage.Duration,
                });
            }
        }
    }

    /// <summary>What one shark did to another.</summary>
    private sealed class Damage
    {
        public int Normal { get; private set; }

        public int Critical { get; private set; }

        public int Cure { get; private set; }

        public string Restrain { get; private set; } = "";

        /// <summary>Seconds of biting.</summary>
        public float Duration { get; set; }

        /// <summary>
        /// Sorts a hit into one of three totals. A negative Attack is healing and is stored as a
        /// positive number: -30 adds 30 to Cure. Otherwise CriticalDamage only picks the total, and
        /// the amount added is the whole Attack. Restrain is overwritten, so the latest hit decides
        /// what the record reports.
        /// </summary>
        public void Add(BattleHitCommand hit)
        {
            Restrain = hit.Restrain;
            if (hit.Attack < 0)
            {
                Cure -= hit.Attack;
            }
            else if (hit.CriticalDamage > 0)
            {
                Critical += hit.Attack;
            }
            else
            {
                Normal += hit.Attack;
            }
        }
    }
}
