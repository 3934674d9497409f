/*
 * Checks how a profile is bound to an account, on one device and across several. Arrive starts a
 * game with a profile of its own, BeginBound also ties that profile to an account, and SignIn and
 * Write fill in the sign-in page. What follows depends on the account: one without a profile
 * brings an ErrorHandlingUIView, one with another profile usually brings a
 * SocialBindSelectProfilePanel. Taking a different profile restarts the game, which ConfirmRestart
 * sees through.
 */
using Vantor;

namespace ZOLT.Client.Tests.Profile;

public sealed class BindingTests : ServedGame
{
    private SocialBindManager Binding => Run.Facade.GetManager<SocialBindManager>(ManagerName.SocialBind)!;

    private StandInGamesServices Accounts => Run.Engine.Part<StandInGamesServices>();

    [Fact]
    public void ASecondDeviceTakesOverTheProfileOfTheAccount()
    {
        string first = BeginBound("Ann");

        string second = Arrive();
        // The account was made as "Ann"; the lower-case name must find it too. The wrong password
        // brings a question first, and its no button leads back to the sign-in page.
        SignIn("ann", "seven sees");
        Await<ErrorHandlingUIView>().noButton!.Click();
        Write("ann");
        SocialBindSelectProfilePanel choice = Await<SocialBindSelectProfilePanel>();
        // No gives up the profile of this device for that of the account, so a restart follows.
        // Yes would keep the device's own.
        choice.noButton!.Click();
        ConfirmRestart();

        Assert.NotEqual(second, first);
        Assert.Equal(first, DataManager.ProfileId);

        // The device remembers who is signed in, and has nothing more to ask.
        Binding.StartBindFlow(null, forceAuthenticate: false);
        Run.RunUntil(() => !Binding.IsBinding);
        Assert.True(Binding.IsBound);
        Assert.Empty(Pages.GetPopupPages(PopUpLayer.SYSTEM));
        AssertSessionLives();
    }

    [Fact]
    public void WhoseAccountTheDeviceCannotKeepIsSignedInAllTheSame()
    {
        Arrive();
        // A directory now stands where a file called account would have to be written, so the
        // sign-in cannot be stored there.
        Directory.CreateDirectory(Path.Combine(Run.Engine.Platform.Directories.Persistent, "account"));
        SignIn("Ann");
        Await<ErrorHandlingUIView>().yesButton.Click();
        Run.RunUntil(() => Binding.IsBound);
    }

    [Fact]
    public void AQuestionThatComesWhileTheSceneChangesIsAskedInTheNext()
    {
        BeginBound("Ann");
        Arrive();
        // Counted before the sign-in, so that the wait below ends only with a scene change that
        // came after it.
        int changes = Run.Scenes.Changes;
        // Switches the scene as soon as the answer about the friend's details arrives, which is
        // before the player has been asked which profile to keep. The question must then appear in
        // the new scene.
        Remote.RemoteService.ActionWorker.NetActionLog += answer =>
        {
            if (answer.SendAction.Action is GameAction.GetFriendDetails)
            {
                Run.Scenes.SwitchToScene(SceneType.VILLAGE, force: true);
            }
        };
        SignIn("Ann");
        Run.RunUntil(() => Run.Scenes.Changes > changes && !Run.Scenes.IsSwitching);

        Await<SocialBindSelectProfilePanel>().yesButton.Click();
        Run.RunUntil(() => Binding.IsBound);
    }

    [Fact]
    public void ASecondDeviceThatKeepsItsOwnProfileTakesTheAccountAlong()
    {
        BeginBound("Ann");
        string second = Arrive();
        SignIn("Ann");
        // Yes moves the account to this device's profile, without a restart. The third device
        // proves it: taking the account's profile there yields the second one, not the first.
        Await<SocialBindSelectProfilePanel>().yesButton.Click();
        Run.RunUntil(() => Binding.IsBound);
        Assert.Equal(second, DataManager.ProfileId);

        Arrive();
        SignIn("Ann");
        Await<SocialBindSelectProfilePanel>().noButton!.Click();
        ConfirmRestart();
        Assert.Equal(second, DataManager.ProfileId);
    }

    [Fact]
    public void AnotherAccountGetsANewProfileAndNothingOfTheOldPlayer()
    {
        string ann = BeginBound("Ann");
        SocialManager social = Run.Facade.GetManager<SocialManager>(ManagerName.Social)!;
        // The friend is written straight into the server's table, so the client learns of it only
        // by asking for the list again.
        Commit([new("INSERT INTO friend VALUES ($1, 'somebody', '')", ann)]);
        LetPass(5);
        social.RequestFriendList();
        // Seven are the six that a new player has here, as the count for Bo shows, and the one
        // inserted above.
        Run.RunUntil(() => social.FriendIds.Count == 7);

        Binding.SignOut();
        SignIn("Bo");
        // Bo has no profile yet. Yes would bind the present one, as in BeginBound; no begins a new
        // one after a restart.
        Await<ErrorHandlingUIView>().noButton!.Click();
        ConfirmRestart();
        LetPass(5);
        Assert.NotEqual(ann, DataManager.ProfileId);
        Assert.Equal(6, social.FriendIds.Count);

        Binding.SignOut();
        SignIn("Ann");
        // Ann's account has a profile, and after signing out of Bo's the way back to it asks for
        // no choice, only for the confirmation.
        ConfirmRestart();
        Assert.Equal(ann, DataManager.ProfileId);
        AssertSessionLives();
    }

    [Theory]
    [InlineData("tries again")]
    [InlineData("closes the question")]
    [InlineData("ends the game")]
    public void WhoMistypesHisPasswordKeepsHisVillageAndBeginsNoOther(string reaction)
    {
        string own = BeginBound("Ann");
        Binding.SignOut();
        SignIn("Ann", "seven sees");
        ErrorHandlingUIView question = Await<ErrorHandlingUIView>();
        // "ends the game" has no case of its own: the question is still open when Restart comes.
        switch (reaction)
        {
            case "tries again":
                question.yesButton.Click();
                SignInPanel page = Await<SignInPanel>();
                // The name is kept and the cursor already stands in the password, so only that has
                // to be typed again.
                Assert.Equal(("Ann", true), (page.Account.Text, page.Password.IsEditing));
                Write("Ann");
                Run.RunUntil(() => Binding.IsBound);
                break;
            case "closes the question":
                question.Leave();
                Run.RunUntil(() => !Binding.IsBinding);
                break;
        }

        Restart();
        // Without forced authentication the flow asks nothing. It ends bound only where the second
        // try succeeded; in the other two cases the device must stay unbound with its own profile.
        Binding.StartBindFlow(null, forceAuthenticate: false);
        Run.RunUntil(() => !Binding.IsBinding);
        Assert.Equal((own, reaction == "tries again"), (DataManager.ProfileId, Binding.IsBound));
        Assert.Empty(Pages.GetPopupPages(PopUpLayer.SYSTEM));
        // A further restart shows that the quiet flow has not set another profile for the next
        // start either.
        Restart();
        Assert.Equal(own, DataManager.ProfileId);
    }

    [Fact]
    public void APageThatWaitsOutlivesTheSessionButIsNotForAnotherPlayer()
    {
        BeginBound("Ann");
        SchedulePageManager queue = Run.Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)!;
        // The page waits for the arena, so it stays in the queue while the player is in the
        // village and FindPage can see it.
        queue.SchedulePopUpPage(PageEnum.MAILBOX, new(new ScheduledPageConditionScene(SceneType.ARENA)), PageAnimationType.NULL);
        Run.Facade.SendMessageCommand(NotiConst.SESSION_EXPIRED);
        // The village must be left first, or the next call could take the old scene for the new
        // one.
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() != SceneType.VILLAGE);
        Run.RunIntoVillage();
        Assert.NotNull(queue.FindPage(PageEnum.MAILBOX));

        Binding.SignOut();
        SignIn("Bo");
        Await<ErrorHandlingUIView>().noButton!.Click();
        ConfirmRestart();
        Assert.Null(queue.FindPage(PageEnum.MAILBOX));
    }

    [Theory]
    [InlineData("refused")]
    [InlineData("late and refused")]
    [InlineData("cancelled")]
    [InlineData("undecided")]
    [InlineData("stolen id")]
    public void ASignInThatComesToNothingLeavesTheDeviceWithItsProfile(string way)
    {
        BeginBound("Ann");
        // Kept before Arrive, because Accounts is looked up in the engine of the current run at
        // each use.
        GamesUser ann = Accounts.LocalUser!;
        string own = Arrive();
        (Accounts.Fails, Accounts.Delay) = (way.EndsWith("refused", StringComparison.Ordinal), way == "late and refused" ? 10 : 0);
        // Gives Ann's id in place of her credential. The flow still gets as far as the choice of
        // profiles, but taking her profile must end with an error page.
        if (way == "stolen id")
        {
            AppConfig.Instance.GamesServices = new SignedIn(ann with { Credential = ann.Id });
        }

        int ended = 0;
        // Started twice on purpose: the second call comes while the first is under way, and both
        // callbacks must still run, hence the 2 below.
        Binding.StartBindFlow(() => ended++, forceAuthenticate: true);
        Binding.StartBindFlow(() => ended++, forceAuthenticate: true);
        // The two refused ways have no case, since they end without any action of the player.
        switch (way)
        {
            case "cancelled":
                Await<SignInPanel>().Leave();
                break;
            case "undecided":
                Write("Ann");
                Await<SocialBindSelectProfilePanel>().Leave();
                break;
            case "stolen id":
                Await<SocialBindSelectProfilePanel>().noButton!.Click();
                Run.RunUntil(() => Pages.GetPopupPages(PopUpLayer.SYSTEM).Contains(PageEnum.BASIC_ERROR_HANDLING));
                break;
        }

        Run.RunUntil(() => !Binding.IsBinding);
        Assert.Equal((2, false), (ended, Binding.IsBound));
        AssertSessionLives();
        Restart();
        Assert.Equal(own, DataManager.ProfileId);
    }

    [Fact]
    public void ANameThatTheServerRefusesIsTakenBack()
    {
        Arrive();
        string? given = DataManager.ProfileName;
        Pages.PopUpPage(PageEnum.APP_SET_PROFILE_NAME);
        SetProfileName page = Await<SetProfileName>();
        // The name contains a control character, which the server does not accept.
        page.iInputArea.Text = "No\ari";
        page.bConfirm.Click();
        // The new name is shown at once, before the server has answered. Only after the next check
        // is the old one back.
        Assert.NotEqual(given, DataManager.ProfileName);

        AssertSessionLives();
        Assert.Equal(given, DataManager.ProfileName);
    }

    /// <summary>
    /// Starts a new game and returns the id of its profile. A further call within one test plays
    /// another device: it gets a new profile, while accounts bound earlier are still known.
    /// </summary>
    private string Arrive()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close");
        LetPass(5);
        return DataManager.ProfileId!;
    }

    /// <summary>
    /// Works only for an account that has no profile yet, because it answers the question which
    /// such an account brings.
    /// </summary>
    private string BeginBound(string account)
    {
        string profile = Arrive();
        SignIn(account);
        Await<ErrorHandlingUIView>().yesButton.Click();
        Run.RunUntil(() => Binding.IsBound);
        // The credential must not appear in any log entry written so far.
        Assert.DoesNotContain(Run.Game.Entries, entry => entry.Message.Contains(Accounts.LocalUser!.Credential));
        return profile;
    }

    private void SignIn(string account, string password = "seven seas")
    {
        Binding.StartBindFlow(null, forceAuthenticate: true);
        Write(account, password);
    }

    private void Write(string account, string password = "seven seas")
    {
        SignInPanel page = Await<SignInPanel>();
        page.Account.Text = account;
        // Tab has to carry the cursor from the name to the password, which is checked before the
        // password is set.
        Run.Game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Tab));
        Run.Game.Frames(2);
        Assert.True(page.Password.IsEditing);
        page.Password.Text = password;
        page.Confirm.Click();
    }

    private void ConfirmRestart()
    {
        // Waits for this very page, not just for its script, because other questions use
        // ErrorHandlingUIView as well.
        Run.RunUntil(() => Pages.GetPageObject(PageEnum.SOCIAL_BIND_CONFIRM) is not null);
        Run.Game.Frames(2);
        Pages.GetPageObject(PageEnum.SOCIAL_BIND_CONFIRM)!.GetScriptInTree<ErrorHandlingUIView>()!.yesButton.Click();
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() != SceneType.VILLAGE);
        Run.RunIntoVillage();
    }

    /// <summary>
    /// Games services with a fixed user who counts as signed in at once. SignOut throws, so a test
    /// that reaches it fails.
    /// </summary>
    private sealed class SignedIn(GamesUser user) : IGamesServices
    {
        public GamesUser? LocalUser => user;

        public void Authenticate(bool mayAsk, Action<bool> ended) => ended(true);

        public void SignOut() => throw new NotSupportedException();
    }
}
