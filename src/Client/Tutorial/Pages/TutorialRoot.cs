using Vantor;

namespace ZOLT;

/// <summary>The page in which the tutorial shows its contents.</summary>
public sealed class TutorialRoot : PopupUIPanel
{
    private bool closeHit;
    private TutorialPageBase? content;

    [NotAuthored]
    public TutorialPanelParam Param { get; private set; } = new();

    public TutorialPageEnum TutorialPage => Param.page;

    /// <exception cref="FileNotFoundException">Nobody has written that content; the page goes again.</exception>
    public override void SetArg(object? argObj)
    {
        Param = argObj as TutorialPanelParam ?? Param;
        Template template = UIPageRegister.GetInstance()?.GetTutorialPageInfo(Param.page)?.Load()
            ?? throw new FileNotFoundException($"cannot find tutorial page {Param.page}");
        content = template.Copy(SceneObject).GetScript<TutorialPageBase>()!;
        content.Init(this);
    }

    /// <summary>Asks for the page to close, which its conditions may refuse.</summary>
    public void Close() => closeHit = true;

    /// <summary>The player's situation has changed.</summary>
    public override void OnMessage(IMessage message) =>
        closeHit |= content is { closesWhenDone: true } && Param.closeConditions.Count > 0;

    public override void ManageLateUpdate()
    {
        if (closeHit)
        {
            closeHit = false;
            if (!Param.closeConditions.Exists(TutorialManager.IsConditionBlock))
            {
                UnRegisterLateUpdateScript();
                CloseSelf();
            }
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.GAMEPLAY_BUS);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        RegisterLateUpdateScript();
    }
}
