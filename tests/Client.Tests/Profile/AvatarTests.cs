/*
 * Checks the frames and faces of avatars. The first test follows a new frame from its unlock page
 * to the edit page, where a choice is only a preview until it is confirmed. The second compares
 * the player's face with those given to opponents.
 */
using Vantor;

namespace ZOLT.Client.Tests.Profile;

public sealed class AvatarTests : ServedGame
{
    [Fact]
    public void ANewFrameIsPutOnAndOnlyOwnedOnesCanBeChosen()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "item.add 209002 1", "item.add 209005 1");
        AvatarUnlockView.ShowAvatarUnlock("209005");
        Await<AvatarUnlockView>().m_EditButton.Click();
        // The edit button has already put the new frame on: item 209005 is frame 1005.
        Assert.Equal(1005, DataManager.AvatarData!.EquipedFrame);

        AvatarEditPanel page = Await<AvatarEditPanel>();
        Run.Game.Frames(20);
        Choose(1002);
        // No cheat gave frame 1003, so this tap must leave the choice at 1002.
        Choose(1003);
        Assert.Equal("frame-1002", page.m_FramePreview.m_Frame.Icon);
        Assert.Equal(1002, page.SceneObject.GetScriptsInTree<AvatarFrameItemView>().Single(static item => item.m_Select.Active).FrameConfig.id);
        Assert.Equal(1005, DataManager.AvatarData.EquipedFrame);

        page.m_ConfirmButton.Click();
        Assert.Equal(1002, DataManager.AvatarData.EquipedFrame);
        AssertSessionLives();

        void Choose(int frame) => Tap(page.SceneObject.GetScriptsInTree<AvatarFrameItemView>().First(item => item.FrameConfig.id == frame));
    }

    [Fact]
    public void NoOpponentHasThePlayersFace()
    {
        Begin(OnlyPages);
        Template avatar = Run.Engine.Assets.Load<Template>("pages/Avatars/Avatar")!;
        AvatarFrameView own = avatar.Copy<AvatarFrameView>(), opponent = avatar.Copy<AvatarFrameView>();
        own.SetOwn();
        // Forty different names are tried, since a single one could miss the player's face by
        // chance.
        Assert.All(Enumerable.Range(0, 40), number =>
        {
            opponent.SetOpponent($"Rival {number}", 0);
            Assert.NotEqual(own.m_Face.Icon, opponent.m_Face.Icon);
        });
    }
}
