/*
 * Gives an amount of experience to one owned shark and passes on what follows from it. The
 * constructor makes the experience item and looks up the shark; Produce then adds the experience
 * and compares the shark with its state before. A gained level goes through OnLevelUp to the
 * quests, listeners, reef requests and farm, and the player is saved last.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Gives one shark experience.</summary>
public sealed class FishExpAction : ItemAction, IProducable, IQueryable
{
    private readonly FishExpItem delta;
    private readonly FishData? fish;

    public FishExpAction(ItemActionContext context, string itemId, long amount, string? fishUid)
        : base(context)
    {
        // The uid travels inside the item, and the shark is looked up by the item's SharkId. An
        // itemId that yields another kind of item fails at the cast.
        delta = (FishExpItem)Spawn(itemId, amount, new ItemFactory.ItemParam { Data = fishUid });
        fish = context.PlayerData.GetFishes().Get(delta.SharkId);
    }

    public FishExpItem Value() => delta;

    /// <returns>Not granted when the player owns no such shark; then nothing has changed.</returns>
    public ProduceItemNotification Produce()
    {
        if (fish is null)
        {
            return new ProduceItemNotification(delta);
        }

        PlayerData player = Context.PlayerData;
        // Both values are read before IncreaseExp, which changes this same object and may raise it
        // several levels at once.
        int oldLevel = fish.Level;
        bool wasAdult = fish.IsAdult;
        fish.IncreaseExp(delta.Amount);
        Context.Tessel?.NewSigmaGroupWaveBuilder()
            .AddName("shark_exp")
            .AddString("shark_uid", fish.Id)
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("exp_amount", delta.Amount)
            .AddNumber("shark_level", fish.Level)
            .AddString("reason", Context.Reason)
            .Build();

        if (fish.Level > oldLevel)
        {
            OnLevelUp(fish, oldLevel);
        }

        // Only the crossing counts: with an AdultAge of 40, going from 38 to 41 is reported, going
        // from 41 to 42 is not.
        if (!wasAdult && fish.IsAdult)
        {
            player.GetStatisticsProxy().OnNewAdultShark(Context.ActionTime);
        }

        player.Save();
        return new ProduceItemNotification(true, delta);
    }

    public bool Enough() => throw new NotSupportedException();

    public bool Overload() => false;

    /// <summary>
    /// The amount is the experience inside the present level, not all that was ever gained.
    /// </summary>
    public Item? Own() => fish is null
        ? null
        : Spawn(delta.ItemId, fish.Exp, new ItemFactory.ItemParam { Data = fish.Id });

    public Item? Missing() => null;

    public bool Valid() => true;

    private void OnLevelUp(FishData shark, int oldLevel)
    {
        PlayerData player = Context.PlayerData;
        int levels = shark.Level - oldLevel;
        // This list belongs to the shark and is refilled by its next GetSkillLevel call, so it is
        // read at once. A slot that does not exist reports 0, like a locked one.
        List<int> skills = shark.GetSkillLevel();
        Context.Tessel?.NewSigmaGroupWaveBuilder()
            .AddName("shark_level_up")
            .AddString("shark_uid", shark.Id)
            .AddString("breed", shark.BreedName)
            .AddNumber("shark_level", shark.Level)
            .AddNumber("shark_skill_1_level", skills.ElementAtOrDefault(0))
            .AddNumber("shark_skill_2_level", skills.ElementAtOrDefault(1))
            .AddNumber("shark_skill_3_level", skills.ElementAtOrDefault(2))
            .AddString("reason", Context.Reason)
            .Build();

        // One event covers the whole rise: from level 7 to 10 it carries 3.
        QuestLevelUpSharkEvent levelUp = new(levels, shark.BreedId);
        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.LEVEL_UP_SHARK, levelUp);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.LEVEL_UP_SHARK, levelUp);
        player.OnPlayerDataUpdatedWithObject(
            PlayerDataUpdateEventConst.FISH_LEVEL_UP,
            new FishLevelUpEvent(shark.Id, shark.BreedId, oldLevel, shark.Level, levels));
        player.GetReefRequestProxy().OnFishLevelUp(shark.Id);

        FamilyFarmProxy farm = player.GetFamilyFarm();
        farm.ChangeOutput(
            () => farm.UpdateOrderConfigWithBreed(shark.BreedId, Context.ActionTime),
            Context.Tessel, "Shark Level Up", $"{shark.BreedName} level {shark.Level}");
    }
}

/// <summary>A shark has gained levels.</summary>
public sealed record FishLevelUpEvent(string FishId, string FishBreed, int OldFishLevel, int FishLevel, int LevelUpTimes);
