namespace ZOLT.Gallery;

public sealed class QuestEntry : PlayedGame
{
    public override string Name => "play-quests";

    public override string Summary => "a fresh village with the first quests, and food to do them";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 60", "food.add 20000", "shark.add 300001 1"];

    protected override void Show(AppFacade facade)
    {
    }
}
