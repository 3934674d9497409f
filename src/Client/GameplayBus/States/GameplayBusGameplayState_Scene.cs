/*
 * Keeps scene and place as one number and splits it by division and remainder whenever either is
 * asked for. Update replaces both sides at once, and Match splits the wanted code the same way
 * before comparing side by side.
 */
namespace ZOLT;

/// <summary>Where the player is: a main scene and a place in it, added up.</summary>
public sealed class GameplayBusGameplayState_Scene : GameplayBusGameplayState
{
    private const int MainStep = 10000;

    public enum eScene
    {
        NULL = 0,
        VILLAGE = 10000,
        ARENA = 20000,
        BATTLE = 30000,
        TRIAL = 40000,
        ANY = 90000,
    }

    public enum eSubScene
    {
        NULL = 0,
        VILLAGE_BREEDING = 1,
        VILLAGE_TRAINING = 2,
        VILLAGE_FEEDING = 3,
        ARENA_BATTLE_ENTRANCE = 4,
        BATTLE_PREPARE = 5,
        BATTLE_PICKUP_BUBBLE = 6,
        BATTLE_FIGHT_BITE = 7,
        BATTLE_FIGHT_SKILL_ALLY = 8,
        BATTLE_FIGHT_SKILL_FOE = 9,
        BATTLE_FIGHT_SUMMARY = 10,
        BATTLE_END = 11,
        ARENA_SELECT_AREA = 12,
        BATTLE_PICKUP_BUBBLE_NULL = 61,
        BATTLE_PICKUP_BUBBLE_SLIDE = 61,
        BATTLE_PICKUP_BUBBLE_SPLASH_BACK = 63,
        BATTLE_PICKUP_BUBBLE_SPLASH_SIDE = 64,
        BATTLE_PICKUP_BUBBLE_CRASH = 65,
        BATTLE_PICKUP_BUBBLE_END = 66,
        /// <summary>
        /// As a wanted place it fits the whole scene: 20000 + 9999 = 29999 matches anywhere in
        /// ARENA, while plain 20000 matches only ARENA with no place set.
        /// </summary>
        ANY = 9999,
    }

    public int CurrentState { get; private set; }

    public eScene MainScene => MainOf(CurrentState);

    public eSubScene SubScene => SubOf(CurrentState);

    public void Update(eScene main, eSubScene sub) => CurrentState = (int)main + (int)sub;

    /// <summary>Understands codes; ANY on either side fits every scene there.</summary>
    public override bool Match(object? input) => input is int code
        && (MainOf(code) == eScene.ANY || MainOf(code) == MainScene)
        && (SubOf(code) == eSubScene.ANY || SubOf(code) == SubScene);

    public override void Reset() => CurrentState = 0;

    public override string ToString() => $"{NameOf(MainScene)}_{NameOf(SubScene)}";

    /// <summary>
    /// Integer division drops the place: 30005 / 10000 * 10000 = 30000, BATTLE.
    /// </summary>
    private static eScene MainOf(int code) => (eScene)(code / MainStep * MainStep);

    /// <summary>
    /// The remainder is the place: 30005 % 10000 = 5, BATTLE_PREPARE. Place values must stay below
    /// 10000.
    /// </summary>
    private static eSubScene SubOf(int code) => (eSubScene)(code % MainStep);

    /// <summary>
    /// A number without a member has no name, hence the fallback.
    /// </summary>
    private static string NameOf<T>(T value)
        where T : struct, Enum => Enum.GetName(value) ?? "UNKNOW";
}
