using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows the boss that waits at a point of the globe. A beaten one sinks, and the next one rises.</summary>
public sealed class MapEventIconViewBossFight : MapEventIconView
{
    private const float MoveTime = 1.5f;
    private const float Length = 2.6f;

    private SceneObject? boss;
    private string? currentBossBreed;
    private bool viewAnimationLock;

    /// <summary>Carries the boss's model.</summary>
    public SceneObject _bossView { get; set; } = null!;

    public override void Refresh(MapEventInstance e)
    {
        base.Refresh(e);
        string breedId = ((MapEventInstanceBossFightEvent)e).CurrentBossConfig.breed;
        if (viewAnimationLock || breedId == currentBossBreed)
        {
            return;
        }

        currentBossBreed = breedId;
        boss.OrNull()?.Destroy();
        SharkVisual visual = new(DataManager.Breeds.Get<BossBreed>(breedId).VisualId, SharkQuality.Mid);
        boss = Engine.Assets.Load<Template>(visual.Path)?.Copy(_bossView);
        if (boss?.GetScript<SharkMotion>()?.Recipe is { } recipe)
        {
            boss.Transform.LocalScale = new Vector3(Length / (recipe.Front + recipe.Back));
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.MAP_EVENT_BOSS_START_CHANGE)
        {
            viewAnimationLock = true;
        }
        else
        {
            StartRoutine(Move(from: 1, to: 0));
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.MAP_EVENT_BOSS_LEAVE, NotiConst.MAP_EVENT_BOSS_START_CHANGE]);
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        viewAnimationLock = false;
        StartRoutine(Move(from: 0, to: 1));
    }

    /// <summary>Between under water, 0, and its place, 1. Whoever is under water is gone.</summary>
    private IEnumerator<Wait?> Move(float from, float to)
    {
        yield return Wait.Over(MoveTime, Easing.SineInOut, share =>
            _bossView.Transform.LocalScale = new Vector3(MathF.Max(0.01f, float.Lerp(from, to, share))));
        _bossView.Transform.LocalScale = Vector3.One;
        SceneObject.Active = to > 0;
    }
}
