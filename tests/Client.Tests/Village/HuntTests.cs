using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Client.Tests.Village;

/// <summary>A shark hunts in the village of the whole game, with a server of its own.</summary>
public sealed class HuntTests : ServedGame
{
    [Fact]
    public void ASubmarineSinksOnceAndItsDiverIsCaught()
    {
        // The first lesson would give a second shark, which may reach the diver first.
        Enter("shark.add 300001 60");
        FrogmanAndSharkManager life = Run.Find<FrogmanAndSharkManager>()!;
        Run.RunUntil(() => life.m_SharkListinScene.Count == 1);
        SharkInScene shark = life.m_SharkListinScene[0];

        SceneObject boat = new("Submarine", life.SceneObject);
        boat.Transform.Position = shark.Transform.Position + (shark.Transform.Forward * 25);
        SubmarineAISmall submarine = boat.AddScript<SubmarineAISmall>(prey => (prey.HP, prey.m_SharkEatDistance, prey.m_swimSpeed) = (2, 10, 1));
        life.m_BalanceList.Add(submarine);
        Assert.False(submarine.DeadMan(), "Whatever has just come cannot be bitten.");
        Run.Game.Frames(20);
        Assert.True(shark.SetBalanceForMe(submarine));
        Run.RunUntil(() => !submarine.Alive());
        Assert.True(submarine.HP == 0 && submarine.Killer == shark);

        // Its only diver is alone now, and the shark goes on hunting.
        FrogmanAI diver = Assert.IsType<FrogmanAI>(Assert.Single(life.m_BalanceList.OfType<FrogmanAI>()));
        diver.OnClick(default);
        Run.RunUntil(() => !diver.Alive());
        Assert.Equal(shark, diver.Killer);
        Assert.Single(DataManager.Fishes!.GetAll());
        Assert.Null(shark.BalanceForMe);
        Assert.DoesNotContain(Run.Game.Entries, static entry => entry.Level >= LogLevel.Error);
    }
}
