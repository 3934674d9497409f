/*
 * Checks how actions find their handlers. An ActionLibrary collects the action classes of two
 * assemblies, and ActionHandlers binds the static handler methods found there by their attributes,
 * if wanted only those of named namespaces. Wave and its two handlers serve as samples: one for
 * the usual version and, in another namespace, one for version 2.
 */
using System.Reflection;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Essential.Accounts;

namespace Dorvane.BaseGame.Tests.Actions
{
    public sealed class ActionHandlersTests
    {
        private static readonly Assembly[] Assemblies = [typeof(ActionHandlersTests).Assembly, typeof(BaseAction).Assembly];

        private readonly ActionLibrary library = new(Assemblies);
        /// <summary>
        /// The 7 is the action time that WaveHandler puts into its answer.
        /// </summary>
        private readonly BaseHandlerContext context = new(7, new GLibcRandR(1));

        [Fact]
        public void HandlersReceiveTheirOwnActionClass()
        {
            ActionHandlers handlers = new(library, Assemblies, "Dorvane.BaseGame.Tests.Actions");
            Assert.Equal("wave 3 at 7", handlers.PreHandle(context, new Wave { Times = 3 }));
            // An action without a pre-handler gives null and does not throw.
            Assert.Null(handlers.PreHandle(context, new HeartBeat()));
            handlers.Check(context, new Wave { Times = 3 });
            GameActionException refusal =
                Assert.Throws<GameActionException>(() => handlers.Check(context, new Wave { Times = -1 }));
            // WaveHandler.PreHandle does not look at the number, so this refusal shows that the
            // check runs before it.
            Assert.Throws<GameActionException>(() => handlers.PreHandle(context, new Wave { Times = -1 }));
            Assert.StartsWith("[0x100002]", refusal.ToString());
        }

        [Fact]
        public void OnlyTheNamedNamespacesAndVersionsAreBound()
        {
            Wave newer = new() { ProtocolVersion = "2" };
            // With no namespace named, handlers from everywhere are bound and the version picks
            // the newer one.
            Assert.Equal("newer wave", new ActionHandlers(library, Assemblies).PreHandle(context, newer));
            // The newer handler lies outside the named namespace, and the lookup fails rather than
            // falling back to WaveHandler.
            Assert.Throws<KeyNotFoundException>(
                () => new ActionHandlers(library, Assemblies, "Dorvane.BaseGame.Tests.Actions").PreHandle(context, newer));
        }

        [Fact]
        public void DeclarationsTellWhatRunsLocally()
        {
            Assert.True(library.GetActionAttributeByType(typeof(Cheat))!.HasPreHandler);
            Assert.False(library.GetActionAttributeByType(typeof(HeartBeat))!.HasPreHandler);
            Assert.False(library.GetActionAttributeByType(typeof(ChangeProfileName))!.HasPreHandler);
            Assert.Null(library.GetActionAttributeByType(typeof(LoginRequest)));
            // Cheat does not belong to the Player channel, so a library limited to that channel
            // does not know it.
            Assert.Null(new ActionLibrary(Assemblies, [ActionChannel.Player]).GetActionAttributeByType(typeof(Cheat)));
            // Two channels can share a wire name: this one does not travel under its own.
            Assert.Equal("OrderPlayer", ActionChannel.PlayerAsyncReplay.ToWireName());
        }
    }

    [Action(ActionChannel.OrderPlayer)]
    public sealed class Wave : ReplayAction
    {
        public int Times { get; init; }
    }

    [ActorActionHandleClass(typeof(Wave))]
    public static class WaveHandler
    {
        [ReplayActionCheck]
        public static void Check(BaseHandlerContext context, Wave action)
        {
            // Zero passes; only negative numbers are refused.
            if (action.Times < 0)
            {
                throw new GameActionException(0x100002, "Nobody waves less than never");
            }
        }

        [ReplayActionPreHandle]
        public static string PreHandle(BaseHandlerContext context, Wave action) =>
            $"wave {action.Times} at {context.ActionTime}";
    }
}

namespace Dorvane.BaseGame.Tests.Elsewhere
{
    [ActorActionHandleClass(typeof(Actions.Wave))]
    [MultiVersionHandle("2")]
    public static class NewerWaveHandler
    {
        /// <summary>
        /// Takes the base class of Wave and returns object, so binding must not insist on the exact
        /// types of the action and the result.
        /// </summary>
        [ReplayActionPreHandle(IsAlwaysAllowed = true)]
        public static object PreHandle(BaseHandlerContext context, ReplayAction action) => "newer wave";
    }
}
