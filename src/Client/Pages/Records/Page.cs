using Vantor;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>One shown instance of a page: makes its objects, shows and hides them, and destroys them a moment after closing.</summary>
public sealed class Page
{
    private const float DeactiveDelay = .1f;

    private readonly Handle handle;
    private readonly InitParam init;
    private State state;
    private PopUpLayer layer;
    private PageAnimationType showAnimType;
    private UIBase? script;
    private float waitTime;
    private float unloadDelay;

    public Page(Handle handle, InitParam init)
    {
        this.handle = handle;
        this.init = init;
    }

    public enum State
    {
        /// <summary>Free to be used for the next opening.</summary>
        None,
        PrefabLoaded,

        /// <summary>Made and not shown yet.</summary>
        Fresh,
        Active,

        /// <summary>Still seen for a moment while another page covers it.</summary>
        Deactiving,
        Deactived,

        /// <summary>Closing.</summary>
        ToBeDeleted,
        PrefabUnLoaded,
    }

    /// <summary>The page's own object; null while there is none.</summary>
    public SceneObject? UIRootObject { get; private set; }

    /// <summary>What lies behind the page; null once the scene is clear again.</summary>
    public Texture2DBlur? blur { get; private set; }

    public PageOpenType pageOpenType { get; private set; }

    /// <summary>The script of the page, as its template has it.</summary>
    public UIBase? Script => script.OrNull();

    public Handle GetHandle() => handle;

    public State GetState() => state;

    public bool IsActive() => state == State.Active;

    /// <summary>Made and not closing.</summary>
    public bool IsWorking() => state is >= State.Fresh and <= State.Deactived;

    public bool IsPageInstantiated() => UIRootObject is not null;

    /// <summary>Makes the page's objects.</summary>
    /// <returns>False when there is no template to make them of; nothing has changed then.</returns>
    public bool Open(OpenParam open)
    {
        if (UIPageRegister.GetInstance()?.GetPageInfo(handle.type)?.Load() is not { } template)
        {
            return false;
        }

        showAnimType = open.ShowAnimType;
        pageOpenType = open.PageOpenType;
        layer = open.Layer;
        unloadDelay = init.PageDelay;
        state = State.Fresh;
        SceneObject behind = init.BlurPrefab.Copy(open.Parent);
        behind.Layer = pageOpenType == PageOpenType.COVER ? Layers.TopUI : Layers.UI;
        SceneObject root = init.UIRoot.Copy(open.Parent);
        template.Copy(root);
        UIRootObject = root;
        blur = behind.GetScript<Texture2DBlur>();
        script = root.Children.Count > 0 ? root.Children[0].GetScript<UIBase>() : null;
        blur?.Serve(root, script);
        if (script is not null)
        {
            script.IsValid = true;
        }

        return true;
    }

    public void Active()
    {
        Show(true);
        PlayPageTransitionAnim(
            UIRootObject, state is State.Deactiving or State.Deactived ? PageAnimationType.SHOW_WITHOUT_ANIM : showAnimType);
        state = State.Active;
    }

    public void Deactive()
    {
        if (state == State.Active)
        {
            state = State.Deactiving;
            waitTime = 0;
        }
    }

    /// <summary>Gives the page its argument; false when its script failed.</summary>
    public bool InitData(object? argObj)
    {
        if (Script is { } page)
        {
            page.Page = handle;
            if (!page.Enabled || !init.Manager.Engine.Guard.Run(page, p => p.SetArg(argObj)))
            {
                return false;
            }
        }

        init.Manager.facade.SendMessageCommand(NotiConst.ON_UI_DATA_SET, handle);
        return true;
    }

    /// <summary>Begins to close the page. Without an animation its objects go with the next update.</summary>
    public void Close(PageAnimationType anim)
    {
        if (!IsPageInstantiated())
        {
            return;
        }

        waitTime = 0;
        unloadDelay = anim == PageAnimationType.NULL ? 0 : init.PageDelay;
        state = State.ToBeDeleted;
        if (Script is { } page)
        {
            page.IsValid = false;
        }

        ClearBehind(anim == PageAnimationType.NULL ? 0 : init.BlurDelay);
        if (anim == PageAnimationType.NULL)
        {
            Vanish();
        }
        else
        {
            PlayPageTransitionAnim(UIRootObject, anim);
        }
    }

    /// <summary>Shows the scene again that the page had blurred.</summary>
    public void ClearBehind() => ClearBehind(init.BlurDelay);

    public void Update(float deltaTime)
    {
        waitTime += deltaTime;
        switch (state)
        {
            case State.PrefabUnLoaded:
                state = State.None;
                break;
            case State.ToBeDeleted when waitTime >= unloadDelay:
                Unload();
                break;
            case State.Deactiving when waitTime >= DeactiveDelay:
                Show(false);
                state = State.Deactived;
                break;
        }
    }

    private void ClearBehind(float delay)
    {
        blur.OrNull()?.Leave(delay);
        blur = null;
    }

    private void Unload()
    {
        if (Script is { } page)
        {
            init.Manager.Engine.Guard.Run(page, static p => p.Unload());
        }

        UIRootObject.OrNull()?.Destroy();
        UIRootObject = null;
        script = null;
        state = State.PrefabUnLoaded;
        init.Manager.TiggerUIChanged(
            handle.type, layer == PopUpLayer.TUTORIAL ? eTriggerType.TUTORIAL_UI_CLOSED : eTriggerType.UI_CLOSED);
    }

    private void Show(bool on)
    {
        foreach (SceneObject? part in new[] { blur.OrNull()?.SceneObject, UIRootObject.OrNull() })
        {
            if (part is not null)
            {
                part.Active = on;
            }
        }
    }

    /// <summary>A page that opens in the same frame must not find this one in the picture of what lies behind it.</summary>
    private void Vanish()
    {
        if (UIRootObject.OrNull()?.GetScript<Animator>() is { } animator)
        {
            animator.Enabled = false;
        }

        if (UIRootObject.OrNull()?.GetScript<CanvasGroup>() is { } group)
        {
            (group.Alpha, group.TakesTouches) = (0, false);
        }
    }

    private void PlayPageTransitionAnim(SceneObject? target, PageAnimationType anim)
    {
        if (target.OrNull()?.GetScript<Animator>() is not { } animator || anim == PageAnimationType.NULL)
        {
            return;
        }

        (string trigger, string sound) = anim switch
        {
            PageAnimationType.SHOW_FROM_BOTTOM => ("Open", NotiConst.UI_SHOW_FROM_BOTTOM),
            PageAnimationType.SHOW_FROM_RIGHT => ("Next", NotiConst.UI_SHOW_FROM_RIGHT),
            PageAnimationType.HIDE_FROM_BOTTOM => ("Close", NotiConst.UI_HIDE_FROM_BOTTOM),
            PageAnimationType.HIDE_FROM_LEFT => ("Return", NotiConst.UI_HIDE_FROM_LEFT),
            _ => ("Stay", NotiConst.UI_SHOW_WITHOUT_ANIM),
        };
        init.Manager.Sound(sound);
        animator.SetTrigger(trigger);
        animator.Advance(0);
    }

    /// <summary>Names one record: a page and its number among the records of that page.</summary>
    public sealed record Handle(PageEnum type, int index = Handle.UninitializedIndex)
    {
        /// <summary>The number while the page has not been made.</summary>
        public const int UninitializedIndex = -1;

        public override string ToString() => $"{type}{index}";
    }

    /// <summary>What all pages of a manager share.</summary>
    public sealed record InitParam(PageManager Manager, Template UIRoot, Template BlurPrefab, float PageDelay, float BlurDelay);

    public sealed record OpenParam(PageOpenType PageOpenType, PopUpLayer Layer, SceneObject Parent, PageAnimationType ShowAnimType);
}
