/*
 * Checks the training of shark skills: its time, its price, its rewards and the level a skill ends
 * at. The constructor gives a new player one shark, food for training and diamonds. The tests then
 * add a training room, run start, finish or skip actions against it, and compare the shark's skill
 * levels and the player's holdings. Times are counted from TestWorld.Noon, which is when an action
 * runs unless told otherwise.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Training;

public sealed class TrainingTests
{
    private readonly PlayerData player = TestWorld.NewPlayer();
    private readonly FishData shark;
    private readonly long startDiamonds;

    public TrainingTests()
    {
        ItemCommandService.Produce(player.Context(new GLibcRandR(1)), "301005", 1);
        shark = player.GetFishes().GetAll()[0];
        ItemCommandService.Produce(player.Context(), shark.Breed.TrainFood, 1_000);
        // Read before the grant, so that the difference later is 1,000 less what was spent,
        // whatever a new player starts with.
        startDiamonds = player.GetWallet().GetCurrency(ItemTypeConfig.Diamond);
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Diamond, 1_000);
    }

    [Theory]
    [InlineData("3101", 14400 - 1440)]
    [InlineData("3102", 12960 - 1440)]
    public void ASkillRisesWhenItsTimeHasCome(string configId, int duration)
    {
        string room = player.AddBuilding(configId);
        StartTrainingShark start = new() { buildingId = room, fishId = shark.Id };
        FinishTrainingShark finish = new() { buildingId = room };

        player.Run(start);
        FishTrainData training = player.GetTrainingStatuses().Get(room).trainData!;
        Assert.Equal(duration, training.duration);
        // A room that is busy takes no second training, and one second before the end is still too
        // early to finish.
        player.Refuses<ValidationException>(start);
        player.Refuses<ValidationException>(finish, TestWorld.Noon + duration - 1);
        player.Run(new GetTrainingSkillIndex { buildingId = room, isRetry = true });
        // Worked out after the retry, so that it follows the skill which the training holds when
        // it is finished.
        List<int> expected = [.. shark.GetSkillLevel()];
        expected[training.skillData!.skillIndex] += training.skillData.addLevel;
        player.Run(finish, TestWorld.Noon + training.duration);
        Assert.Equal(expected, shark.GetSkillLevel());
        // The first finish has used up the training, so the same action at the same time is
        // refused.
        player.Refuses<ValidationException>(finish, TestWorld.Noon + training.duration);
        // The retry is what cost the 10 diamonds.
        Assert.Equal(1_000 - 10, player.GetWallet().GetCurrency(ItemTypeConfig.Diamond) - startDiamonds);
    }

    /// <summary>A slot opens a level with each hundred that the shark grows, up to the fourth.</summary>
    [Theory]
    [InlineData(99, 1, 1)]
    [InlineData(99, 3, 3)]
    [InlineData(200, 2, 3)]
    [InlineData(200, 4, 4)]
    [InlineData(200, 9, 4)]
    public void ASkillIsAsHighAsTheSharkHasGrownOrWasTrained(int grown, int trained, int expected)
    {
        Breed breed = player.GameConfigCollection.GetBreedRepository().Get<Breed>("300018");
        FishData trainee = new("", "", breed, grown, [trained, 1, 1], isNew: false, skin: 0);

        // The level is the higher of 1 + grown / 100 and the trained level, but at most 4. Grown
        // 200 and trained 2 give 3; trained 9 gives 4.
        Assert.Equal(expected, trainee.GetSkillLevel()[0]);
        Assert.Equal(breed.SkillConfig.slots[0].skills[expected - 1].skill_id, trainee.GetSkills(false)[0].skillId);
        // An upgrade counts from the level in effect, not from the trained one: grown 200 and
        // trained 2 go from 3 to 4.
        trainee.UpgradeSkill(0, 1);
        Assert.Equal(Math.Min(expected + 1, 4), trainee.GetSkillLevel()[0]);
    }

    /// <summary>A shark goes on eating while it trains, and its next star may bring all that the hall would.</summary>
    [Fact]
    public void ATrainingThatItsSharkHasOutgrownCanBeEnded()
    {
        string room = player.AddBuilding("3101");
        player.Run(new StartTrainingShark { buildingId = room, fishId = shark.Id });
        TrainSkillData trained = player.GetTrainingStatuses().Get(room).trainData!.skillData!;
        // Growth alone now opens the last level of the slot in training, so nothing is left for
        // the training to add.
        shark.Level = shark.Breed.SkillConfig.slots[trained.skillIndex].skills[^1].unlock_level;

        player.Run(new SkipTrainingShark { buildingId = room });
        Assert.Equal(shark.GetSkills(true)[trained.skillIndex].maxLevel, shark.GetSkillLevel()[trained.skillIndex]);
    }

    [Fact]
    public void ATrainingCostsAndPaysByTheLevelsThatAreLearnt()
    {
        string room = player.AddBuilding("3101");
        // The row is found by the levels learnt beyond the first, plus one: skills at 2, 1 and 1
        // would ask for progress 2. It is looked up before the start, while the levels are those
        // the price depends on.
        TrainCostConfigItem row = player.GameConfigCollection.GetTrainCostConfig()
            .GetWithProgress(1 + shark.GetSkills(false).Sum(static skill => skill.skillLevel - 1))!;
        long food = Held(shark.Breed.TrainFood);

        player.Run(new StartTrainingShark { buildingId = room, fishId = shark.Id });
        Assert.Equal(food - row.costAmount, Held(shark.Breed.TrainFood));
        // Read after the start, so that what the start costs cannot blur the reward.
        long before = Held(row.rewards[0].id);
        player.Run(new FinishTrainingShark { buildingId = room }, TestWorld.Noon + 14400);
        Assert.Equal(before + row.rewards[0].amount, Held(row.rewards[0].id));

        long Held(string item) => ItemQueryService.Own(player.Context(), item)!.Amount;
    }
}
