using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Two buttons that turn a globe to the next place on either side, with the number of places that lie there.</summary>
/// <typeparam name="TTarget">What the globe can turn to.</typeparam>
/// <param name="messages">Those of the globe.</param>
/// <param name="focusDirection">Tells the globe which way it is about to turn.</param>
/// <param name="placesChanged">There may be other places to visit now.</param>
public abstract class GlobeToggleBar<TTarget>(GlobeMessages messages, string focusDirection, string placesChanged) : View
    where TTarget : class
{
    private List<TTarget> targets = [];
    private TTarget? current;

    public PressWidget next { get; set; } = null!;

    public PressWidget previous { get; set; } = null!;

    public ITextWidget nextAmount { get; set; } = null!;

    public ITextWidget prevAmount { get; set; } = null!;

    private int PointsIndex => current is null ? -1 : targets.IndexOf(current);

    public override void OnMessage(IMessage message)
    {
        if (message.Name == placesChanged)
        {
            Refresh();
        }
        else if (message.Name == messages.FocusCameraFinish)
        {
            current = message.Body as TTarget;
            UpdateGoToButton();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([placesChanged, messages.FocusCameraFinish]);
        base.OnCreated();
        next.AddButtonClickEvent(() => Step(1));
        previous.AddButtonClickEvent(() => Step(-1));
    }

    protected override void OnStart() => Refresh();

    protected void Refresh()
    {
        targets = FindTargets(ref current);
        current ??= targets.FirstOrDefault();
        UpdateGoToButton();
    }

    /// <summary>The places that are worth a visit, in the order in which the bar visits them.</summary>
    /// <param name="current">Where the globe is, as far as the bar knows; without that it begins with the first place.</param>
    protected abstract List<TTarget> FindTargets(ref TTarget? current);

    private void UpdateGoToButton()
    {
        int index = PointsIndex;
        bool canStep = targets.Count > 1;
        previous.SceneObject.Active = canStep && index > 0;
        next.SceneObject.Active = canStep && index < targets.Count - 1;
        prevAmount.SetRawText(Amounts.Write(index));
        nextAmount.SetRawText(Amounts.Write(targets.Count - 1 - index));
    }

    /// <remarks>From elsewhere both ways lead to the first place.</remarks>
    private void Step(int way)
    {
        if (targets.Count > 1)
        {
            facade.SendMessageCommand(focusDirection, new SimpleObject<Vector3>(Vector3.UnitX * way));
            current = targets[PointsIndex < 0 ? 0 : Math.Clamp(PointsIndex + way, 0, targets.Count - 1)];
            facade.SendMessageCommand(messages.FocusCamera, current);
            UpdateGoToButton();
        }
    }
}
