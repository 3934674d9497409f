using Vantor;

namespace ZOLT;

/// <summary>The page in which the tutorial shows its contents.</summary>
public sealed class TutorialRoot : PopupUIPanel, ITutorialRoot
{
    private bool closeHit;
    private bool isElsewhere;
    private IReadOnlyList<PageEnum> pagesBelow = [];
    private TutorialPageBase? content;

    [NotAuthored]
    public TutorialPanelParam Param { get; private set; } = new();

    public TutorialPageEnum TutorialPage => Param.page;

    private IReadOnlyList<PageEnum> OpenPages =>
        GameplayBusManager.GameplayInfo.StateOf<GameplayBusGameplayState_UI>(GameplayBusGameplayState.eType.UI).GameplayPages;

    /// <exception cref="FileNotFoundException">Nobody has written that content; the page goes again.</exception>
    public override void SetArg(object? argObj)
    {
        Param = argObj as TutorialPanelParam ?? Param;
        pagesBelow = OpenPages;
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
                End();
                return;
            }
        }

        // Where the lesson itself leads to another page, it hears of the touch a moment later.
        bool wasElsewhere = isElsewhere;
        isElsewhere = OpenPages.Except(pagesBelow).Any();
        if (Param.AskAgain is { } askAgain && isElsewhere && wasElsewhere)
        {
            End();
            Engine.Log.Info($"Tutorial page {TutorialPage} gives way to {string.Join(" ", OpenPages)}");
            askAgain();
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

    private void End()
    {
        UnRegisterLateUpdateScript();
        CloseSelf();
    }
}
