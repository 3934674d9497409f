using Vantor;

namespace ZOLT;

/// <summary>Lights the village by the clock of the player's machine.</summary>
public sealed class DayAndNightManager : View
{
    private Routine? change;

    public DayCycle Day { get; set; } = null!;

    /// <summary>For trying the sky out: it shows <see cref="m_DayTime"/>, whatever the clock says. The reef keeps the clock's light.</summary>
    public bool m_DebugMode { get; set; }

    public DaySlot m_DayTime { get; set; }

    /// <summary>The one of the present scene. Where there is none, that is a fault.</summary>
    public static DayAndNightManager? Instance
    {
        get
        {
            GameEngine engine = GameEngine.Current;
            if (engine.Objects.FindScript<DayAndNightManager>() is { } found)
            {
                return found;
            }

            engine.Log.Error("_Error : There's no DayAndNightManager in Scene!");
            return null;
        }
    }

    /// <summary>Which part of the day it is, or which one is coming.</summary>
    public DaySlot DAYSLOT { get; private set; } = DaySlot.DAY;

    /// <summary>Seconds that the present change takes.</summary>
    public float TIMELENGTH { get; private set; } = 1;

    /// <summary>Whether it is day.</summary>
    public bool DayorNight { get; private set; } = true;

    /// <summary>The look of this hour, or of the one that is coming.</summary>
    public DaySlotData Look => Day.m_DaySlotMap[(int)DAYSLOT % 4].m_DaySlotData;

    /// <summary>The look that becomes <see cref="Look"/>. While no part of the day is coming, they are the same.</summary>
    public DaySlotData LookBefore => DAYSLOT < DaySlot.TOMORNING ? Look : Day.m_DaySlotMap[((int)DAYSLOT + 3) % 4].m_DaySlotData;

    private VillageLighting Lighting => Engine.Part<VillageLighting>();

    /// <summary>Lights the scene for the party's picture.</summary>
    public void SetPartyTimeLighting() => SetDayLightNow(Day.m_PartyTimeSlot, isNight: false);

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.EDIT_MODE_START:
                Lighting.Hour = Lighting.Hour with { Bloom = Day.EditModeBloom };
                break;
            case NotiConst.SHARK_STAGE_IN:
                change?.Stop();
                break;
            default:
                // What still changes comes to its end by itself.
                if (change is null or { HasEnded: true })
                {
                    SetDayLightRightNow();
                }

                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.EDIT_MODE_START, NotiConst.EDIT_MODE_END, NotiConst.SHARK_STAGE_IN, NotiConst.SHARK_STAGE_OUT]);
        base.OnCreated();
        InitDayAndNight();
        if (m_DebugMode)
        {
            (DAYSLOT, TIMELENGTH) = (m_DayTime, Day.m_transationLength);
        }
    }

    /// <summary>Hours and minutes as clocks write them: 7:05 is 705.</summary>
    private int ConvertDateToIntNow()
    {
        DateTimeOffset now = Engine.Platform.Clock.GetLocalNow();
        return (now.Hour * 100) + now.Minute;
    }

    /// <summary>A player who opens the game at daybreak sees the day break; later visits find it as it is.</summary>
    private void InitDayAndNight()
    {
        VillageMemory memory = Engine.Part<VillageMemory>();
        int now = ConvertDateToIntNow();
        int begun = Day.m_DaySlotMap.FindIndex(slot => slot.TimePointHour * 100 <= now && now <= (slot.TimePointHour * 100) + Day.m_TransitionRange);
        if (memory.HasSeenLight || begun < 0)
        {
            SetDayLightRightNow();
        }
        else
        {
            (DAYSLOT, TIMELENGTH) = (DaySlot.TOMORNING + begun, Day.m_transationLength);
            DayorNight = begun != (int)DaySlot.NIGHT;
            change = StartRoutine(TrasnateDayLight(LookBefore, Look));
        }

        memory.HasSeenLight = true;
    }

    private void SetDayLightRightNow()
    {
        int now = ConvertDateToIntNow();
        int slot = Day.m_DaySlotMap.FindLastIndex(part => part.TimePointHour * 100 <= now);
        DAYSLOT = slot < 0 ? DaySlot.NIGHT : (DaySlot)slot;
        TIMELENGTH = 1;
        SetDayLightNow(Day.m_DaySlotMap[(int)DAYSLOT].m_DaySlotData, DAYSLOT == DaySlot.NIGHT);
    }

    private void SetDayLightNow(DaySlotData look, bool isNight)
    {
        Lighting.Hour = look.ToLight();
        Tell(look.m_EmissiveMask);
        DayorNight = !isNight;
    }

    private IEnumerator<Wait?> TrasnateDayLight(DaySlotData from, DaySlotData to)
    {
        LightSetting before = from.ToLight();
        LightSetting after = to.ToLight();
        yield return Wait.Over(TIMELENGTH, Easing.Linear, share =>
        {
            // Lamps are lit or put out when the change is over.
            Lighting.Hour = share < 1 ? LightSetting.Blend(before, after, share) with { Lamps = before.Lamps } : after;
            Tell(Blend.Lerp(from.m_EmissiveMask, to.m_EmissiveMask, share));
        });
    }

    /// <param name="emissive">0 for the full day look of buildings, 1 for the full night look.</param>
    private void Tell(float emissive) => facade.SendMessageCommand(NotiConst.DAY_LIGHT_EVENT, emissive);
}
