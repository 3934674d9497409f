/*
 * Builds an empty and a new player and checks that one starts at level 1 and the other on mountain
 * 1.
 */
using Dorvane.BaseGame.Core.World;
namespace ZOLT.Rules.Tests.Player;
public sealed class SmokeTests
{
    [Fact] public void Empty() { PlayerData p = TestWorld.EmptyPlayer(); Assert.Equal(1, p.GetPlayerStatus().Level); }
    [Fact] public void New() { PlayerData p = TestWorld.NewPlayer(); Assert.Equal(1, p.GetPlayerStatus().MountainId); }
}
