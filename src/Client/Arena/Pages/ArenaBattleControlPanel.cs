/*
 * Shows the sheet for one area and puts the game bus into the battle entrance sub-scene while it
 * is up. SetArg must have stored the area before OnStart runs, since the title, the info sheet and
 * the battle button all read it. A press on the battle button is handled by ArenaBattleEntrance.
 */
using Vantor;

namespace ZOLT;

/// <summary>The area on which the globe rests: the player starts a battle there.</summary>
public sealed class ArenaBattleControlPanel : GlobePopUp
{
    private ExplorationView area = null!;

    public PressWidget infoBtn { get; set; } = null!;

    public Button battleBtn { get; set; } = null!;

    public ArenaLevelTitle arenaTitle { get; set; } = null!;

    /// <summary>Covers the page while an opponent is looked for.</summary>
    public SceneObject searching { get; set; } = null!;

    public override void SetArg(object? argObj) => area = Need<ArenaBattleControlPanelData>(argObj).explorationView;

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // A page that is still valid takes the bus back to the plain arena scene, which ends the
        // sub-scene set in OnStart.
        if (IsValid)
        {
            facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.ARENA);
        }

        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        infoBtn.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIHorizontalOpenOs");
            ArenaLevelInfoPanel.Open(this, area.AreaId, area.Context.GroupState);
        });
        battleBtn.AddButtonClickEvent(new ArenaBattleEntrance(this, searching).Press);
        arenaTitle.Init(area.AreaId);
        battleBtn.SceneObject.Active = area.State == ArenaProxy.AreaState.Current;
        // A grey button still reacts: its press leads to the request for a fuller team instead of
        // a duel.
        battleBtn.Skin = ArenaBattleEntrance.IsOwnEnoughAdultSharkForBattle ? Skin.Coral : Skin.Grey;
        facade.SwitchBusScene(GameplayBusGameplayState_Scene.eScene.ARENA, GameplayBusGameplayState_Scene.eSubScene.ARENA_BATTLE_ENTRANCE);
    }
}
