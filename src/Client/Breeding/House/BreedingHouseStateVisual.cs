using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>How a nest looks in one state.</summary>
public abstract class BreedingHouseStateVisual(BuildingSign sign)
{
    protected BuildingSign Sign => sign;

    public abstract void Show();

    public virtual void Hide() => sign.Enabled = false;

    /// <summary>Comes in every frame while it shows.</summary>
    public virtual void Update()
    {
    }
}

/// <summary>A sign that counts down, and says what skipping the rest would cost.</summary>
public abstract class BreedingHouseStateVisualBusy(BuildingSign sign) : BreedingHouseStateVisual(sign)
{
    private long shownAt;

    public override void Show() => shownAt = 0;

    public override void Update()
    {
        if (shownAt != TimeUtil.ServerTime)
        {
            shownAt = TimeUtil.ServerTime;
            UpdateBusyImageState();
        }
    }

    protected abstract void UpdateBusyImageState();
}

/// <summary>The nest waits for a parent, from the clan or from anywhere.</summary>
public sealed class BreedingHouseStateVisualWaitingHelp(string room, BuildingSign sign) : BreedingHouseStateVisualBusy(sign)
{
    protected override void UpdateBusyImageState() => Sign.ShowTimer(
        LumentaLocalization.TryGet("SOCIAL_BREED_WAITING_TITLE"),
        (int)Math.Max(0, BreedingHelper.GetBorrowSharkLeftTime(room)),
        BreedingHelper.GetBorrowSharkExpireTime(room));
}

public sealed class BreedingHouseStateVisualSpin(BuildingSign sign) : BreedingHouseStateVisual(sign)
{
    public override void Show() => Sign.ShowDone("wheel");
}

public sealed class BreedingHouseStateVisualInBreeding(string room, BuildingAnimControl rootAnim, ParticleSystem breedingEffect, BuildingSign sign)
    : BreedingHouseStateVisualBusy(sign)
{
    public override void Show()
    {
        base.Show();
        breedingEffect.SceneObject.Active = true;
        breedingEffect.Play();
    }

    public override void Hide()
    {
        base.Hide();
        rootAnim.ToIdle();
        breedingEffect.StopEmitting();
    }

    /// <remarks>An animator that was hidden has forgotten its mood.</remarks>
    protected override void UpdateBusyImageState()
    {
        rootAnim.ToProduce();
        Sign.ShowTimer(SharkNames.Of(BreedingHelper.GetTarget(room)), Math.Max(0, BreedingHelper.GetLeftTime(room)), BreedingHelper.GetNeedTime(room));
    }
}

/// <summary>The egg is ready, and parents that were held are free to go.</summary>
public sealed class BreedingHouseStateVisualPutChild(string room, BuildingAnimControl rootAnim, BuildingSign sign) : BreedingHouseStateVisual(sign)
{
    public override void Show()
    {
        Sign.ShowDone("egg");
        foreach (FishData parent in DataManager.BreedingStatuses!.Find(room)!.parents_uid.Select(DataManager.Fishes!.Get).OfType<FishData>())
        {
            AppFacade.Instance.SendMessageCommand(NotiConst.BREED_RELEASE_PARENT, new SimpleObject<string?, FishData?>(room, parent));
        }
    }

    public override void Update() => rootAnim.ToClaim();

    public override void Hide()
    {
        base.Hide();
        rootAnim.ToIdle();
    }
}
