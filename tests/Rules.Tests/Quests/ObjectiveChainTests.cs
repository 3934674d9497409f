using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Quests;

/// <summary>Plays the chain of objectives in any order that a player may choose.</summary>
public sealed class ObjectiveChainTests
{
    private const int LastLevel = 20;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Every_objective_comes_once_and_can_be_claimed(int seed)
    {
        GLibcRandR random = new(seed);
        PlayerData player = TestWorld.NewPlayer(random);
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
            if (player.GetPlayerStatus().Level < LastLevel)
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

        IEnumerable<int> all = Enumerable.Range(301, 35);
        Assert.Equal(all, opened.Order());
        Assert.All(all, id => Assert.True(objectives.IsDone(id)));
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
