using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Names the coupons that the player holds and that the page's next step spends. Without any it hides.</summary>
public sealed class CouponSign : View
{
    /// <summary>The items that the page spends.</summary>
    public List<string> Coupons { get; } = [];

    public Label Text { get; set; } = null!;

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.BREED_ROTATING_END, NotiConst.BREED_CHANGE_POSSIBILITY]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
    }

    private void Refresh()
    {
        string[] held = [.. Coupons.Where(DataManager.Wallet!.HasPrivilegeItem).Select(static id => LumentaLocalization.TryGet("COUPON_" + id))];
        Text.SceneObject.Parent!.Active = held.Length > 0;
        Text.SetRawText($"[ticket] {string.Join(" + ", held)}");
    }
}
