using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.GameAction.Party;
using ZOLT.Party;
using ZOLT.Party.Command;

namespace ZOLT;

/// <summary>Carries a party from the village into its own scene, starts it there and finishes it.</summary>
[ManagerKey(ManagerName.Party)]
public sealed class PartyManager : Manager
{
    /// <summary>The name of the party's place in the village.</summary>
    public const string Boat = "0_LandMarkBoat";

    private PartyInstance? running;

    /// <summary>Sets out for a party that is ready. Who has no shark to gain from it is asked first.</summary>
    public void GoToPartyScene(PartyData partyData)
    {
        if (running is not null)
        {
            Engine.Log.Error("already in a party.");
            return;
        }

        if (!GameActionManager.MayRunAction(new StartParty { partyUId = partyData.partyUid }))
        {
            Engine.Log.Warning($"The party \"{partyData.partyUid}\" cannot start.");
            return;
        }

        PartyConfigElement kind = DataManager.ConfigParty.Get(partyData.partyId)!;
        if (DataManager.Fishes!.GetAll().Exists(kind.CanRaise))
        {
            SetOut(partyData, kind);
            return;
        }

        PageManager?.PopUpPage(
            PageEnum.BASIC_CONFIRM,
            PageAnimationType.SHOW_WITHOUT_ANIM,
            new ErrorHandlingUIViewParam(
                LumentaLocalization.TryGet("PARTY_SHARK_UNAVAILABLE_TITLE"),
                LumentaLocalization.TryGet("PARTY_SHARK_UNAVAILABLE", ("LEVEL", kind.shark_level_reward)),
                choice =>
                {
                    if (choice == ErrorHandlingUIView.Choose.YES && running is null)
                    {
                        SetOut(partyData, kind);
                    }
                }),
            single: true);
    }

    /// <summary>The party's scene is there.</summary>
    public void StartParty()
    {
        if (running is not null && GameActionManager.TryRunAction(new StartParty { partyUId = running.PartyData.partyUid }))
        {
            running.StartUp();
            return;
        }

        DropParty();
        GoHome();
    }

    /// <summary>Pays a party that has run to its end, or was cut off.</summary>
    /// <returns>Whether it was paid.</returns>
    public bool FinishParty(PartyData partyData)
    {
        DropParty();
        return GameActionManager.TryRunAction(new FinishParty { partyUId = partyData.partyUid });
    }

    /// <summary>Leads from the party's scene to the village; anywhere else it does nothing.</summary>
    public void GoHome()
    {
        if (SceneSwitchManager.GetCurrentScene() == SceneType.PARTY)
        {
            LoadingPageManager.Of(Engine).ShowLoadingPage(showHint: false);
            SceneSwitchManager.SwitchToScene(SceneType.VILLAGE);
        }
    }

    /// <summary>The picture of the player's reef.</summary>
    public RenderTexture? GetPartySrcShot() => running?.ReefShot;

    /// <summary>A party that had started is paid when the village opens again; one that had not still waits there.</summary>
    public override void Restart()
    {
        if (running is not null)
        {
            StopRoutines();
            DropParty();
            Engine.Time.Scale = 1;
        }
    }

    private void DropParty()
    {
        running?.Destroy();
        running = null;
    }

    private void SetOut(PartyData partyData, PartyConfigElement kind)
    {
        running = SceneObject.AddScript<PartyInstance>(party => party.Init(partyData, kind, DataManager.ConfigParty.GetSettings()));
        StartRoutine(LeaveVillage(running));
    }

    private IEnumerator<Wait?> LeaveVillage(PartyInstance party)
    {
        Task stage = PartyStage.Prepare(Engine);
        facade.SendMessageCommand(NotiConst.LEAVE_FOR_PARTY);
        PageManager?.PopUpPage(PageEnum.PARTY_READY, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        yield return Wait.Seconds(0.3f);
        party.SendCommand(new PartyCommand_ShotReef());
        CameraManager?.VillageFreeController?.MoveTo(
            new VillageFocusCameraData { TargetObj = Engine.Objects.Find(Boat), ZPercent = 0.3f, OffsetX = -2.5f });
        yield return Wait.Seconds(0.5f);

        BlurEffect? blur = CameraManager?.VillageCamera?.SceneObject.AddScript<BlurEffect>();
        for (float grown = 0; grown <= 1 && blur is not null;)
        {
            grown += Engine.Time.FrameTime;
            blur.Downsampling = (int)MathF.Round(grown * 2);
            blur.Iterations = (int)MathF.Round(grown * 3);
            blur.Size = grown * 7;
            yield return Wait.EndOfFrame;
        }

        // No loading page covers this change of scenes, so the stage has to be there in its first frame.
        yield return Wait.Until(() => stage.IsCompleted);
        PageManager?.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_SCENESWITCH_BLOCKER, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        yield return null;
        yield return null;
        SceneSwitchManager.SwitchToScene(SceneType.PARTY);
    }
}
