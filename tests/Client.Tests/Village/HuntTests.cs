/*
 * Sets sharks on submarines and divers in the running village and waits for the outcome. Each test
 * enters with a single shark, takes the FrogmanAndSharkManager of the scene, and adds its own prey
 * beneath that manager's object. The manager's lists and the shark's BalanceForMe tell who is
 * hunted, and Alive, HP and Killer tell how it ended. Prey needs at least a frame in the scene
 * before a shark is set on it.
 */
using System.Numerics;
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
        // The boat starts 25 units ahead of the shark, outside its eating distance of 10, so the
        // shark has to swim to it.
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

    [Fact]
    public void WithoutAFreeSharkADiverKeepsItsHeadingAndIsSoonGoneWhereverItWas()
    {
        Enter("shark.add 300001 60");
        FrogmanAndSharkManager life = Run.Find<FrogmanAndSharkManager>()!;
        Run.RunUntil(() => life.m_SharkListinScene.Count == 1);
        List<FrogmanAI> divers = [];
        foreach (int lane in new[] { SwimLanes.Highest, 0, 8 })
        {
            for (int turn = 0; turn < 360; turn += 30)
            {
                SceneObject diver = new("Diver", life.SceneObject);
                // Position and pitch repeat every 90 degrees of turn: -30 goes with -33, 0 with 0,
                // and 30 with 33. Four headings of each on three lanes make 36 divers.
                diver.Transform.Position = SwimLanes.PointOn(lane, (turn % 90) - 30);
                diver.Transform.Rotation = Angles.ToRotation(((turn / 30 % 3) - 1) * 33, turn, 0);
                divers.Add(diver.AddScript<FrogmanAI>(static prey => (prey.m_swimSpeed, prey.m_rotateSpeed) = (4, 0.8f)));
            }
        }

        Run.Game.Frame();
        // The last diver takes up the only shark, so the others have none to wait for.
        Assert.True(life.m_SharkListinScene[0].SetBalanceForMe(divers[^1]));
        divers.ForEach(static diver => diver.OnClick(default));
        Vector3 heading = divers[6].Transform.Forward;
        LetPass(1);
        Assert.True(Vector3.Distance(heading, divers[6].Transform.Forward) < 0.01f, "It looks towards the player: nothing is in its way.");
        LetPass(14);
        Assert.DoesNotContain(divers, static diver => diver.Alive());
    }
}
