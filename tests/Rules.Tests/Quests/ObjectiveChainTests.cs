using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Quests;

/// <summary>Plays the chain of objectives in any order that a player may choose.</summary>
public sealed class ObjectiveChainTests
{
    [Theory]
    [InlineData(1, false, 20, 35)]
    [InlineData(2, false, 20, 35)]
    [InlineData(3, false, 20, 35)]
    [InlineData(4, true, 60, 103)]
    [InlineData(5, true, 60, 103)]
    public void EveryObjectiveComesOnceAndCanBeClaimed(int seed, bool isSent, int lastLevel, int count)
    {
        GLibcRandR random = new(seed);
        PlayerData player = TestWorld.NewPlayer(random, isSent ? TestWorld.SentConfigs : null);
        List<int> opened = [];
        player.DataObserver = new OpenedObjectives(opened);
        MilestoneObjectiveProxy objectives = player.GetMilestoneObjective();
        IReadOnlyList<MilestoneQuestBase> quests = player.GetMilestoneQuest().Quests;

        List<Action> choices;
        do
        {
            choices =
            [
                .. quests.Select(quest => quest.QuestId).Select<int, Action>(id =>
                    () => ClaimMilestoneQuestActionHelper.Claim(player.Context(random), id, checkCanClaim: false)),
                .. objectives.GetObjectiveList().Select(data => data.ObjectiveID).Where(objectives.CanClaim)
                    .Select<int, Action>(id => () => ClaimMilestoneObjectiveActionHelper.Claim(player.Context(random), id)),
            ];
            if (player.GetPlayerStatus().Level < lastLevel)
            {
                choices.Add(() => ItemCommandService.Produce(
                    player.Context(random), ItemTypeConfig.Exp, player.GetPlayerStatus().GetCurrentExpMax()));
            }

            if (choices.Count > 0)
            {
                choices[random.Next(0, choices.Count)]();
            }
        }
        while (choices.Count > 0);

        Assert.Equal(count, opened.Distinct().Count());
        Assert.Equal(count, opened.Count);
        Assert.All(opened, id => Assert.True(objectives.IsDone(id)));
        Assert.Empty(objectives.GetObjectiveList());
    }

    private sealed class OpenedObjectives(List<int> opened) : IPlayerDataObserver
    {
        public void OnPlayerDataUpdated(
            PlayerData playerData, string eventType, PlayerDataUpdateEventParameter? eventParameter)
        {
            if (eventType == PlayerDataUpdateEventConst.CREATE_MILESTONE_OBJECTIVE)
            {
                opened.Add(eventParameter!.IntParameter);
            }
        }

        public void OnPostLoad(PlayerData playerData)
        {
        }
    }
}
