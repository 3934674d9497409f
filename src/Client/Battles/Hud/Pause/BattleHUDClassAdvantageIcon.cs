using Vantor;

namespace ZOLT;

/// <summary>One of the three classes in the circle that tells who beats whom. It lights up for the sharks that fight now.</summary>
public sealed class BattleHUDClassAdvantageIcon : Base
{
    public BattleSharkData.eSharkClass UISharkClass { get; set; }

    public IconView Icon { get; set; } = null!;

    public Label Name { get; set; } = null!;

    /// <summary>Blue for the player's shark, red for the foe's.</summary>
    public Panel Light { get; set; } = null!;

    public SceneObject Warning { get; set; } = null!;

    protected override void OnStart()
    {
        Icon.Icon = BattleClassLook.Icon(UISharkClass);
        Name.SetRawText(BattleClassLook.Name(UISharkClass));
        BattleService? battle = BattleManager?.Service;
        IRoundMembers? fighters = battle?.CurrentRound()?.MembersInfo;
        bool isPlayers = fighters?.PlayerInfo.SharkClass == UISharkClass;
        bool isFoes = fighters?.OpponentInfo.SharkClass == UISharkClass;
        Light.Skin = (isPlayers ? Skin.Lagoon : isFoes ? Skin.Coral : Skin.Card) with { Radius = 60, LipHeight = 0 };
        Warning.Active = isPlayers && battle!.Settings.GetSharkClassDamageFactor(fighters!.PlayerInfo, fighters.OpponentInfo) < 1;
    }
}
