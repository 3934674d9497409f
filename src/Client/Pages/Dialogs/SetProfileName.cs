using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player write the name that others see. Who writes nothing gets one.</summary>
public sealed class SetProfileName : PopupUIPanel
{
    private CouroutineTask? task;

    public TextField? iInputArea { get; set; }

    public PressWidget? bConfirm { get; set; }

    private static string NameForTheUndecided
    {
        get
        {
            int hash = BasicFunc.Hash(DataManager.ProfileId ?? "");
            return $"{BasicFunc.GetFirstNameByHash(hash)} {BasicFunc.GetSecondNameByHash(hash)}";
        }
    }

    /// <summary>Takes the task of whoever waits for the name.</summary>
    public override void SetArg(object? argObj) => task = argObj as CouroutineTask;

    protected override void OnStart()
    {
        base.OnStart();
        iInputArea!.Begin();
        bConfirm.AddButtonClickEvent(Confirm);
    }

    private void Confirm()
    {
        string written = iInputArea!.Text.Trim();
        string name = written.Length > 0 ? written : NameForTheUndecided;
        if (!IsValid || !GameActionManager!.TryRunAction(new ChangeProfileName { newName = name }))
        {
            return;
        }

        RemoteManager!.DataContext.ProfileName = name;
        task?.invoke(true, new CouroutineTaskResult("OK"));
        CloseSelf(PageAnimationType.NULL);
    }
}
