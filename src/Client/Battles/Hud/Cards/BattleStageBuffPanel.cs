/*
 * Keeps a row of entries in step with the buffs of one shark, and can cover that row with a banner
 * for a while. Each frame compares the shark's buffs with the entries, drops those that have ended
 * and makes new ones, whose names follow after a delay. Battle messages show or hide the panel and
 * bring the banner. Init has to name the shark first: without it, messages and buffs are passed
 * over.
 */
using Vantor;

namespace ZOLT;

/// <summary>What strengthens or ails a shark, as a row of small pictures. Each tells its name when it comes.</summary>
public sealed class BattleStageBuffPanel : View
{
    private const float HintDelay = 1;
    private const float HintSeconds = 1;

    private readonly List<BattleStageBuffUIInstance> entries = [];
    private IBattleSharkDataInfo? data;
    private SceneObject? buffVFXHintUI;
    /// <summary>
    /// Runs down only while a banner stands, and is set anew from the hint's own life time with
    /// each banner.
    /// </summary>
    private float bannerSecondsLeft;

    /// <summary>All that is seen of the panel.</summary>
    public SceneObject UIHolder { get; set; } = null!;

    /// <summary>The row of pictures, which makes room for a banner.</summary>
    public CanvasGroup Row { get; set; } = null!;

    /// <summary>Where a banner tells that buffs have become one.</summary>
    public SceneObject BuffHintVFXHolder { get; set; } = null!;

    /// <summary>Places of the pictures, in order. What has no place is not shown.</summary>
    public List<SceneObject> Anchors { get; } = [];

    public Template BuffUIInstance { get; set; } = null!;

    public Template BuffHintInstance { get; set; } = null!;

    public SceneObject BuffHintAnchor { get; set; } = null!;

    public void Init(IBattleSharkDataInfo shark) => data = shark;

    public void SetVisible(bool isVisible) => UIHolder.Active = isVisible;

    /// <summary>Says what a buff is called, below the names that still show.</summary>
    public void ShowHint(IBattleBuffInfo buff)
    {
        BattleStageHintAnimation hint = BuffHintInstance.Copy<BattleStageHintAnimation>(BuffHintAnchor);
        hint.SetData(LumentaLocalization.TryGet(buff.SO.ShortDesLoc), null);
        hint.SetTextColor(BattleClassLook.ColorOf(buff.SO.Color));
        hint.SceneObject.Destroy(HintSeconds);
    }

    public void ShowBuffVFXHint(BattleHintActionCommand command)
    {
        // The old banner goes first, or its object would stay behind when the field takes the new
        // one.
        ClearBuffVFXHint();
        buffVFXHintUI = Engine.Assets.Load<Template>(command.Hint.UIAsset)?.Copy(BuffHintVFXHolder);
        buffVFXHintUI?.GetScript<BattleHintUI>()?.Init(command);
        (Row.Alpha, bannerSecondsLeft) = (buffVFXHintUI is null ? 1 : 0, command.Hint.UILifeTime);
    }

    public void ClearBuffVFXHint()
    {
        buffVFXHintUI?.Destroy();
        (buffVFXHintUI, Row.Alpha) = (null, 1);
    }

    public override void OnMessage(IMessage message)
    {
        if (data is not null && message.Body is BattleCommand
            { Type: BattleCommand.eType.ACTION_HINT or BattleCommand.eType.ROUND_START or BattleCommand.eType.ROUND_END } command)
        {
            // The end of a round hides the panel. A hint shows it again even if it is meant for
            // another shark, since the shark is only compared below.
            SetVisible(command.Type != BattleCommand.eType.ROUND_END);
            if (command is BattleHintActionCommand { Hint.UIModel: BattleUIHintActionData.eUIModel.HUD_SHARK_BUFF_PANEL, InputSharkList: [{ } shark, ..] } hint
                && shark == data)
            {
                ShowBuffVFXHint(hint);
            }
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        if (buffVFXHintUI is not null && ((bannerSecondsLeft -= Engine.Time.FrameTime) < 0 || data!.IsDead))
        {
            ClearBuffVFXHint();
        }

        // While the panel is hidden the entries stand still. The first frame after it shows again
        // catches up, and a dead shark's empty list clears them all.
        if (data is not null && UIHolder.Active)
        {
            ShowBuffs(data.IsDead ? [] : data.BuffsInfo);
        }
    }

    /// <summary>Buffs keep their order, so entries that stand before the next buff's own have ended.</summary>
    private void ShowBuffs(IReadOnlyList<IBattleBuffInfo> buffs)
    {
        // With entries A, B, C and buffs A, C, D: A matches at place 0, B is removed at place 1 so
        // that C moves up and matches, and D is added at place 2.
        int place = 0;
        for (int i = 0; i < buffs.Count; i++)
        {
            if (buffs[i].Icon.Length == 0)
            {
                continue;
            }

            while (place < entries.Count && entries[place].Buff != buffs[i])
            {
                Remove(place);
            }

            if (place == entries.Count)
            {
                entries.Add(Make(buffs[i]));
            }

            SceneObject entry = entries[place].SceneObject;
            // An entry beyond the last anchor is kept but inactive, so it can move up without
            // being made again once an earlier buff ends.
            entry.Active = place < Anchors.Count;
            if (entry.Active && entry.Parent != Anchors[place])
            {
                entry.Parent = Anchors[place];
            }

            place++;
        }

        while (place < entries.Count)
        {
            Remove(place);
        }
    }

    private void Remove(int place)
    {
        entries[place].SceneObject.Destroy();
        entries.RemoveAt(place);
    }

    private BattleStageBuffUIInstance Make(IBattleBuffInfo buff)
    {
        // The copy starts under the panel itself. ShowBuffs moves it to its anchor in the same
        // pass, if there is one for its place.
        BattleStageBuffUIInstance entry = BuffUIInstance.Copy(SceneObject).GetScript<BattleStageBuffUIInstance>()!;
        entry.LoadBuff(buff);
        StartRoutine(DelayFunc(HintDelay, () => ShowHint(buff)));
        return entry;
    }
}
