namespace ZOLT.Benchmarks;

/// <summary>Taps one skill after the other, at leisure, whether it is ready or not.</summary>
internal sealed class CasualPlayer(IBattleService service) : BattleSubServiceBase(service, eServiceName.UISource)
{
    private const int SecondsBetweenTaps = 10;

    private float waited;
    private int taps;

    public override void Update(float deltaTime)
    {
        waited += deltaTime;
        if (waited >= SecondsBetweenTaps)
        {
            waited = 0;
            IReadOnlyList<BattleSharkData> own = Data.Members.Players;
            ((BattleService)Service).Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER(own[taps++ % own.Count].Id, 0));
        }
    }
}
