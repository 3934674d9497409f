using Vantor;

namespace ZOLT;

/// <summary>The page in which the tutorial shows its contents.</summary>
public sealed class TutorialRoot : PopupUIPanel, ITutorialRoot
{
    private bool closeHit;

    [NotAuthored]
    public TutorialPanelParam Param { get; private set; } = new();

    public TutorialPageEnum TutorialPage => Param.page;

    private TutorialManager Tutorial => facade.AddManager<TutorialManager>(ManagerName.Tutorial);

    /// <exception cref="FileNotFoundException">Nobody has written that content; the page goes again.</exception>
    public override void SetArg(object? argObj)
    {
        Param = argObj as TutorialPanelParam ?? Param;
        Template content = UIPageRegister.GetInstance()?.GetTutorialPageInfo(Param.page)?.Load()
            ?? throw new FileNotFoundException($"cannot find tutorial page {Param.page}");
        content.Copy(SceneObject).GetScript<TutorialPageBase>()!.Init(this);
    }

    /// <summary>Asks for the page to close, which its conditions may refuse.</summary>
    public void Close() => closeHit = true;

    public override void ManageLateUpdate()
    {
        if (closeHit)
        {
            closeHit = false;
            if (!Param.closeConditions.Exists(Tutorial.IsConditionBlock))
            {
                CloseSelf();
            }
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        RegisterLateUpdateScript();
    }
}
