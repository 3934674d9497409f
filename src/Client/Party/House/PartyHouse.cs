using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.Party.Command;
using ZOLT.UI.Party;
using static ZOLT.PartyStatusProxy;

namespace ZOLT.Party;

/// <summary>The way to parties: to the room in which they are prepared, and into one that is ready.</summary>
public sealed class PartyHouse : View, ILandMarkFeatureView
{
    public int _screenShotWidth { get; set; } = 512;

    public int _screenShotHeight { get; set; } = 1024;

    /// <summary>The height, in cells, that the picture of the reef has in its middle.</summary>
    public float ShotAt { get; set; } = -6;

    public void OnClick()
    {
        PartyData? party = DataManager.PartyStatus!.GetActiveParty();
        switch (GetState(party, TimeUtil.ServerTime))
        {
            case ePartyState.NULL or ePartyState.PREPARE:
                PageManager?.PopUpPage(PageEnum.PARTY_ROOM, single: true);
                break;
            case ePartyState.READY:
                PartyManager.GoToPartyScene(party!);
                break;
        }
    }

    public override void OnMessage(IMessage message)
    {
        DayAndNightManager.Instance?.SetPartyTimeLighting();

        // The village is about to be left; its calls for a tap have no place in the picture.
        foreach (WorldIcon icon in Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<WorldIcon>()).ToArray())
        {
            icon.SceneObject.GetScript<MeshRenderer>()!.Enabled = false;
        }

        RenderTexture picture = new(_screenShotWidth, _screenShotHeight);
        Camera _cMountainShot = VillageView.AddCamera(Engine, ShotAt);
        (_cMountainShot.Enabled, _cMountainShot.Target) = (false, picture);
        _cMountainShot.DrawOnce();
        ((PartyCommand)message.Body!).Party.SetReefShot(picture);
    }

    protected override void OnCreated()
    {
        MessageList.Add(PartyCommandType.ShotReef);
        base.OnCreated();
    }

    /// <summary>A party that the player left in the middle is paid now.</summary>
    protected override void OnStart()
    {
        if (DataManager.PartyStatus?.GetActiveParty() is { isStarted: true } party && PartyManager.FinishParty(party))
        {
            SchedulePageManager.SchedulePopUpPage(
                PageEnum.PARTY_RESULT_VILLAGE,
                new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.VILLAGE)),
                PageAnimationType.SHOW_WITHOUT_ANIM,
                new PartyResultPanelParam(party));
        }
    }
}
