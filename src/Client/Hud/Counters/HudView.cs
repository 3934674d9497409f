using System.Numerics;

namespace ZOLT;

/// <summary>Counts something at the top of the village: it tells the present amount, and rolls there when some is gained.</summary>
public abstract class HudView : View
{
    private bool inited;

    /// <summary>Which gains move the counter.</summary>
    public enum ResponseActionType
    {
        /// <summary>All.</summary>
        Normal,

        /// <summary>Only those that are collected on the screen.</summary>
        Collect,
    }

    public ResponseActionType responseActionType { get; set; }

    /// <summary>Seconds until the counter swells: things fly there first.</summary>
    public float UpdateAmountAnimationVisualDelay { get; set; }

    /// <summary>Seconds from then until its number moves.</summary>
    public float UpdateAmountTextVisualDelay { get; set; }

    /// <summary>Where gained things fly to, in pixels of the screen.</summary>
    public abstract Vector2 Target { get; }

    /// <summary>Shows the present amount from now on.</summary>
    public virtual void Init()
    {
        inited = true;
        Refresh();
    }

    /// <summary>The item that is counted.</summary>
    public abstract string GetID();

    /// <summary>Shows the present amount at once.</summary>
    public abstract void Refresh();

    /// <summary>Shows the present amount, after a while and with a movement if it is to roll there.</summary>
    /// <param name="aniDelay">Seconds until the counter swells.</param>
    /// <param name="textDelay">Seconds from then until the number moves.</param>
    /// <param name="rollingText">False shows the amount at once.</param>
    public abstract void Refresh(float aniDelay, float textDelay, bool rollingText);

    public abstract void RefreshWithValue(long current);

    /// <summary>Something has flown here.</summary>
    public virtual void Swell()
    {
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.ON_START_UP_DONE && inited)
        {
            Refresh();
        }
    }

    /// <summary>Losses show at once, gains roll.</summary>
    public void RefreshNormal(long current, long change)
    {
        if (!inited)
        {
            return;
        }

        if (change < 0)
        {
            RefreshWithValue(current);
        }
        else if (change > 0 && responseActionType == ResponseActionType.Normal)
        {
            ForceRefresh();
        }
    }

    public void RefreshCollect(CurrencyGainData gain, string itemId)
    {
        if (responseActionType == ResponseActionType.Collect && gain.Contains(itemId))
        {
            ForceRefresh();
        }
    }

    /// <summary>Moves to the present amount as after a gain.</summary>
    public void ForceRefresh()
    {
        if (inited)
        {
            Refresh(UpdateAmountAnimationVisualDelay, UpdateAmountTextVisualDelay, rollingText: true);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ON_START_UP_DONE);
        base.OnCreated();
    }
}
