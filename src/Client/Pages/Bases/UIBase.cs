using Vantor;

namespace ZOLT;

/// <summary>The script of a page. It sits on the top object of the page's template.</summary>
public abstract class UIBase : View
{
    /// <summary>How far the scene behind the page is blurred; 0 leaves it as it is.</summary>
    public int blurDensity { get; set; } = 3;

    /// <summary>False lets touches through beside the page.</summary>
    public bool blockScreenRaycast { get; set; } = true;

    /// <summary>Whether the page covers the whole screen, so that nothing behind it needs to be drawn.</summary>
    public bool fullScreen { get; set; }

    public int BlurDesity => blurDensity;

    public bool BlockScreenRaycast => blockScreenRaycast;

    public bool FullScreen => fullScreen;

    /// <summary>True until the page closes: its objects live on for a moment, but it takes no more input.</summary>
    [NotAuthored]
    public bool IsValid { get; set; }

    /// <summary>The page's handle; null when the script was not opened as a page.</summary>
    [NotAuthored]
    public Page.Handle? Page { get; set; }

    /// <summary>Receives what the opener hands to the page. Whatever the page doesn't know counts as nothing, unless it asks <see cref="Need"/>.</summary>
    public virtual void SetArg(object? argObj)
    {
    }

    /// <summary>Does what the page's back buttons do.</summary>
    public virtual void Leave()
    {
    }

    /// <summary>Runs just before the page's objects are destroyed.</summary>
    public virtual void Unload()
    {
    }

    /// <summary>What the page can't do without, by itself or in a <see cref="SimpleObject{T}"/>.</summary>
    /// <exception cref="ArgumentException">It is missing, so the page closes.</exception>
    protected T Need<T>(object? argObj) => argObj switch
    {
        T given => given,
        SimpleObject<T> { val: { } carried } => carried,
        _ => throw new ArgumentException($"{GetType().Name} needs a {typeof(T).Name} and got {argObj ?? "nothing"}", nameof(argObj)),
    };

    /// <summary>Tells lessons and waiting pop-ups what the page shows, where it serves for several things.</summary>
    protected void TellSubState(GameplayBusGameplayState_UI.eUIPageSubState subState) => facade.TellBus(
        GameplayBusMVCCommand_Trigger.eTriggerType.UI_PARAM_UPDATED,
        new GameplayBusTriggerUIChangeSubStateParam { page = Page?.type ?? PageEnum.NULL, subState = subState });

    protected override void OnCreated()
    {
        base.OnCreated();
        facade.SendMessageCommand(NotiConst.DISPLAY_UI, SceneObject.Name);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        facade.SendMessageCommand(NotiConst.HIDE_UI, SceneObject.Name);
    }
}
