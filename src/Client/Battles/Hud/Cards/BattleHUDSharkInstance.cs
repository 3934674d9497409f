using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A shark's card in a battle: who it is, how much life it has, what ails it, and how far its skill has charged.</summary>
public sealed class BattleHUDSharkInstance : Base, IBattleSharkSkillIconDelegate
{
    private const float LiftSeconds = 0.18f;
    private const float BurstSeconds = 0.5f;

    private IBattleSharkDataInfo? data;
    private BattleHUDSharkInstanceParam param = new();
    private SceneObject? skillReadyVfxObject;
    private float lift;
    private int seenFrame = -1;
    private bool isNext;

    /// <summary>What the shark is at, as far as its card and its skill care.</summary>
    public enum eState
    {
        IDLE = 0,
        DIE = 1,
        STAND_BY = 2,

        /// <summary>On the way into the next fight.</summary>
        DASH = 3,

        /// <summary>On the bench while others dash.</summary>
        DASH_OB = 4,
        FIGHT = 5,
        SKILL_TRIGGERING = 6,

        /// <summary>In the field while another shark's skill is shown.</summary>
        SKILL_TRIGGERING_TARGET = 7,

        /// <summary>On the bench while a skill is shown.</summary>
        SKILL_TRIGGERING_OB = 8,
        ROUND_WIN = 9,
        ROUND_LOSE = 10,
    }

    public Panel Ground { get; set; } = null!;

    /// <summary>Behind the portrait, in the colour of the species' stars.</summary>
    public Panel sharkBgImage { get; set; } = null!;

    public StarRow starListView { get; set; } = null!;

    public IconView SharkAvatarImage { get; set; } = null!;

    public IconView SharkClassImage { get; set; } = null!;

    /// <summary>The portrait in grey, over the share of it that the skill has still to charge.</summary>
    public IconView FillAvatarMask { get; set; } = null!;

    /// <summary>Darkens that share.</summary>
    public IconView FillBlackMask { get; set; } = null!;

    public Label SharkLevelText { get; set; } = null!;

    public WaterBar hpBar { get; set; } = null!;

    /// <summary>The card itself, where it can be tapped.</summary>
    public ClickArea? Button { get; set; }

    public SceneObject DeadMarkImage { get; set; } = null!;

    /// <summary>Marks the shark that follows when the fighting one drops out.</summary>
    public SceneObject? next { get; set; }

    /// <summary>Marks the shark that fights.</summary>
    public SceneObject fightObject { get; set; } = null!;

    /// <summary>Marks a shark that the player has called.</summary>
    public SceneObject? orderSkillObject { get; set; }

    /// <summary>Shows in that mark which skill waits.</summary>
    public BattleSharkSkillIconStateOrder? OrderView { get; set; }

    public BattleSharkSkillIcon SkillIconScript { get; set; } = null!;

    public BattleStageBuffPanel? BuffPanelScript { get; set; }

    public BattleHUDSharkBuffAvatarPanel? BuffAvatarPanel { get; set; }

    /// <summary>The part that rises while the shark fights, and how far.</summary>
    public Placement cardTransform { get; set; } = null!;

    public float FightLift { get; set; }

    /// <summary>Bursts out of the skill's button when the skill is fired.</summary>
    public Template? SkillTriggerVfxPrefab { get; set; }

    /// <summary>Shines on the portrait while the skill could be fired.</summary>
    public Template? SkillReadyVfxPrefab { get; set; }

    public SceneObject? SkillReadyVfxHolder { get; set; }

    /// <summary>Shakes the card when its skill is not to be had.</summary>
    public Animator? UIAnimator { get; set; }

    /// <summary>Null before the card shows a shark.</summary>
    public IBattleSharkDataInfo? Data => data;

    public eState State { get; private set; }

    public void Init(IBattleSharkDataInfo shark, BattleHUDSharkInstanceParam options)
    {
        (data, param) = (shark, options);
        IUnitFightable unit = shark.StaticData;
        SharkAvatarImage.Icon = FillAvatarMask.Icon = FillBlackMask.Icon = BattleClassLook.Face(unit);
        ShowRarity(DataManager.Breeds.Get<Breed>(unit.BreedId), unit.Level);
        SharkClassImage.Icon = BattleClassLook.Icon(shark.SharkClass);
        SharkLevelText.Text = unit.Level.ToString();
        hpBar.Show((float)shark.Life / shark.MaxLife);
        SkillIconScript.SceneObject.Active = param.showSkill && shark.PositiveSkill is not null;
        if (shark.PositiveSkill is { } skill)
        {
            SkillIconScript.InitSkill(skill, this);
        }

        if (param.showBuff)
        {
            BuffPanelScript?.Init(shark);
        }

        BuffAvatarPanel?.Init(shark);
        if (BattleManager.Service?.GameplayMode == BattleService.eGameplayMode.DUEL_SOLO)
        {
            SceneObject.AddScript<BattleHUDSharkInstanceVisibleHelper_DUEL_SOLO>(helper => helper.SharkInfo = shark);
        }
    }

    /// <summary>A tap or a swipe on the card means its skill.</summary>
    public void Select()
    {
        if (param.clickable && SkillIconScript.SceneObject.Active)
        {
            SkillIconScript.TryTriggerSkill();
        }
    }

    void IBattleSharkSkillIconDelegate.OnSkillTriggered() => SkillTriggerVfxPrefab?.Copy(SkillIconScript.SceneObject).Destroy(BurstSeconds);

    void IBattleSharkSkillIconDelegate.OnSkillOrdered()
    {
        orderSkillObject?.Active = true;
        OrderView?.Init(data!.PositiveSkill!);
    }

    void IBattleSharkSkillIconDelegate.OnSkillOrderCanceled() => orderSkillObject?.Active = false;

    void IBattleSharkSkillIconDelegate.OnSkillFailed() => UIAnimator?.SetTrigger("NotReady");

    void IBattleSharkSkillIconDelegate.OnSkillReady() => RefreshReadyEffect();

    protected override void OnCreated()
    {
        Button?.Clicked += Select;
        SceneObject.GetScript<BattleHUDSharkInstanceSwipeHelper>()?.OnSwipeTrigger = Select;
    }

    protected override void OnUpdate()
    {
        if (data is not { } shark || BattleManager is not { Service: { } battle, Display.RoundSO_Current: { Round: { } round } current })
        {
            return;
        }

        // The battle answers questions out of a stock that it only refills with its own frames.
        if (battle.Frame != seenFrame)
        {
            seenFrame = battle.Frame;
            Follow(shark, battle, round, current);
        }

        next?.Active = isNext && orderSkillObject is not { Active: true };
        Rise(fightObject.Active || orderSkillObject is { Active: true } ? FightLift : 0);
    }

    private void Follow(IBattleSharkDataInfo shark, BattleService battle, IBattleRound round, BattleUIData_ROUND current)
    {
        hpBar.Show((float)shark.Life / shark.MaxLife);
        bool isMasked = !shark.IsDead && BattleManager.CurrentMatch?.GetRule().blockUIAvatarVFX != true;
        FillAvatarMask.Fill = FillBlackMask.Fill = isMasked && shark.PositiveSkill is { } skill ? 1 - skill.CoolDownProgress : 0;

        // When the fighter has dropped out, its successor stays marked until the next round begins.
        if (shark.IsDead || State is not (eState.ROUND_WIN or eState.ROUND_LOSE))
        {
            isNext = !shark.IsDead && BattleCardStates.IsNext(shark, battle, round);
        }

        eState now = shark.IsDead ? eState.DIE : BattleCardStates.Of(shark, current, round) ?? State;
        if (now != State)
        {
            State = now;
            Enter(now);
            SkillIconScript.UpdateSharkUIState(now);
            RefreshReadyEffect();
        }
    }

    private void ShowRarity(Breed breed, int level)
    {
        Skin ground = SharkPictures.GroundOf(breed.StarQuality);
        sharkBgImage.Skin = sharkBgImage.Skin with { Top = ground.Top, Bottom = ground.Bottom };
        GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed.Star, breed.StarQuality, level).ShowIn(starListView);
        starListView.Placement.Width = starListView.Of * starListView.Gap * starListView.Placement.Height;
    }

    private void Enter(eState state)
    {
        switch (state)
        {
            case eState.DIE:
                Die();
                break;
            case eState.STAND_BY or eState.SKILL_TRIGGERING_OB or eState.DASH_OB:
                fightObject.Active = false;
                break;
            case eState.DASH:
                fightObject.Active = true;
                break;
            case eState.FIGHT or eState.SKILL_TRIGGERING or eState.SKILL_TRIGGERING_TARGET:
                orderSkillObject?.Active = false;
                fightObject.Active = true;
                break;
        }
    }

    private void RefreshReadyEffect()
    {
        if (data is { IsDead: false, PositiveSkill: { State: BattleSharkSkill.eSkillState.Active } skill }
            && !(data.IsInBattleField && skill.SO.BlockTriggerInBattlefield))
        {
            skillReadyVfxObject ??= SkillReadyVfxPrefab?.Copy(SkillReadyVfxHolder);
        }
        else
        {
            skillReadyVfxObject?.Destroy();
            skillReadyVfxObject = null;
        }
    }

    private void Die()
    {
        AudioManager.Play("ZOLT_BT_KO_Os");
        AudioManager.Play("ZOLTSharkHitRnd");
        AudioManager.Play("ZOLT_Battle_FightSummary_Os");
        fightObject.Active = false;
        orderSkillObject?.Active = false;
        DeadMarkImage.Active = true;
        sharkBgImage.Grey = 1;
        Ground.Skin = Ground.Skin with { Top = Rgba.Hex(0x5F6E7D), Bottom = Rgba.Hex(0x3B4754) };
        (SharkAvatarImage.Grey, SharkClassImage.Grey) = (1, 1);
    }

    private void Rise(float goal)
    {
        if (lift != goal)
        {
            float step = FightLift / LiftSeconds * Engine.Time.RealFrameTime;
            lift = lift < goal ? MathF.Min(goal, lift + step) : MathF.Max(goal, lift - step);
            cardTransform.Top = -lift;
        }
    }
}
