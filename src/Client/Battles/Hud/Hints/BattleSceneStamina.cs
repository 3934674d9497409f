using Vantor;

namespace ZOLT;

/// <summary>The life of the shark that fights for one side, in numbers, with a light that warns when little is left.</summary>
public sealed class BattleSceneStamina : Base
{
    private const float Danger = 0.3f;
    private const float SMOOTH_DECREASE_WAITING_TIME = 0.3f;

    /// <summary>Share of its way that the trail goes in a second.</summary>
    private const float TrailPace = 3;

    /// <summary>So near to the life, in units of the page, the trail ends.</summary>
    private const float TrailEnd = 10;

    private (BattleUIData_SHARK? Shark, int Life, int MaxLife) last;
    private float smoothDecreaseWaitedTime;

    /// <summary>What the pale trail behind the life does.</summary>
    public enum eRefreshState
    {
        IDLE = 0,
        SMOOTH_DECREASE_WAITING = 2,
        SMOOTH_DECREASE_ANI = 3,
    }

    public Battle.BattleGroup Group { get; set; }

    public WaterBar Bar { get; set; } = null!;

    public Label staminaText { get; set; } = null!;

    public Label SharkName { get; set; } = null!;

    /// <summary>Marks the player's own bar.</summary>
    public SceneObject PlayerTag { get; set; } = null!;

    public IconView SharkAvatar { get; set; } = null!;

    public IconView SharkType { get; set; } = null!;

    /// <summary>Pulses below three tenths of life.</summary>
    public Glow Light { get; set; } = null!;

    public eRefreshState RefreshState { get; private set; }

    protected override void OnCreated() => PlayerTag.Active = Group == Battle.BattleGroup.PLAYER;

    protected override void OnUpdate()
    {
        BattleUIData_SHARK? shark = Group == Battle.BattleGroup.PLAYER
            ? BattleManager.Display?.SharkSO_PlayerInBattle
            : BattleManager.Display?.SharkSO_OpponentInBattle;
        if (shark is null)
        {
            return;
        }

        if (last != (shark, shark.Life, shark.MaxLife))
        {
            Refresh(shark, smooth: shark == last.Shark);
        }

        MoveTrail();
        Light.Alpha = Bar.Level is > 0 and < Danger ? 0.5f + (0.5f * MathF.Sin((float)(Engine.Time.Now * 7))) : 0;
    }

    private void Refresh(BattleUIData_SHARK shark, bool smooth)
    {
        Bar.Show((float)shark.Life / shark.MaxLife);
        staminaText.Text = $"{Amounts.Write(shark.Life)} / {Amounts.Write(shark.MaxLife)}";
        if (!smooth)
        {
            (RefreshState, Bar.Trail) = (eRefreshState.IDLE, Bar.Level);
            SharkAvatar.Icon = BattleClassLook.Face(shark.Shark.StaticData);
            SharkType.Icon = BattleClassLook.Icon(shark.SharkClass);
            SharkName.SetRawText(BattleClassLook.NameOf(shark.Shark.StaticData));
        }
        else if (shark.Life > last.Life)
        {
            // The trail tells of losses only: a gain leaves it where it is.
            RefreshState = eRefreshState.IDLE;
        }
        else if (shark.Life < last.Life && RefreshState != eRefreshState.SMOOTH_DECREASE_ANI)
        {
            (RefreshState, smoothDecreaseWaitedTime) = (eRefreshState.SMOOTH_DECREASE_WAITING, 0);
        }

        last = (shark, shark.Life, shark.MaxLife);
    }

    private void MoveTrail()
    {
        if (RefreshState == eRefreshState.SMOOTH_DECREASE_WAITING && (smoothDecreaseWaitedTime += Engine.Time.FrameTime) >= SMOOTH_DECREASE_WAITING_TIME)
        {
            RefreshState = eRefreshState.SMOOTH_DECREASE_ANI;
        }
        else if (RefreshState == eRefreshState.SMOOTH_DECREASE_ANI)
        {
            Bar.Trail = float.Lerp(Bar.Trail!.Value, Bar.Level, MathF.Min(1, TrailPace * Engine.Time.FrameTime));
            if (MathF.Abs(Bar.Trail.Value - Bar.Level) * Bar.Placement.Size.X < TrailEnd)
            {
                (RefreshState, Bar.Trail) = (eRefreshState.IDLE, Bar.Level);
            }
        }
    }
}
