using Vantor;

namespace ZOLT;

/// <summary>One of the three classes in the circle that tells who beats whom. It lights up for the sharks that fight now.</summary>
public sealed class BattleHUDClassAdvantageIcon : Base
{
    /// <summary>Whose fighter is of this class.</summary>
    public enum eState
    {
        IDLE = 0,
        PLAYER = 1,
        OPPONENT = 2,
        TOGETHER = 3,
    }

    public BattleSharkData.eSharkClass UISharkClass { get; set; }

    public IconView Icon { get; set; } = null!;

    public Label Name { get; set; } = null!;

    /// <summary>Blue for the player's shark, red for the foe's, half of each for both.</summary>
    public Panel Light { get; set; } = null!;

    /// <summary>The look while no shark of this class fights.</summary>
    public Skin Resting { get; set; } = Skin.Card;

    public SceneObject Warning { get; set; } = null!;

    public eState State { get; private set; }

    /// <summary>The player's shark is of this class, and the weaker for it.</summary>
    public bool IsWarning => Warning.Active;

    protected override void OnStart()
    {
        Icon.Icon = BattleClassLook.Icon(UISharkClass);
        Name.SetRawText(BattleClassLook.Name(UISharkClass));
        Light.Skin = LightOf(State);
    }

    protected override void OnUpdate()
    {
        if (BattleManager is { Service: { } battle, Display: { SharkSO_PlayerInBattle: { } ally, SharkSO_OpponentInBattle: { } foe } })
        {
            Show((ally.SharkClass == UISharkClass, foe.SharkClass == UISharkClass) switch
            {
                (true, true) => eState.TOGETHER,
                (true, false) => eState.PLAYER,
                (false, true) => eState.OPPONENT,
                _ => eState.IDLE,
            });
            Warning.Active = State == eState.PLAYER && battle.Settings.GetSharkClassDamageFactor(ally.Shark, foe.Shark) < 1;
        }
    }

    private Skin LightOf(eState state)
    {
        Skin light = state switch
        {
            eState.PLAYER => Skin.Lagoon,
            eState.OPPONENT => Skin.Coral,
            eState.TOGETHER => Skin.Lagoon with { Top = Skin.Coral.Bottom },
            _ => Resting,
        };
        return light with { Radius = 60, LipHeight = 0 };
    }

    private void Show(eState state)
    {
        if (state != State)
        {
            State = state;
            Light.Skin = LightOf(state);
        }
    }
}
