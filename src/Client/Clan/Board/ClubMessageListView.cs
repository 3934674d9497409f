using Vantor;
using ZOLT.Client;
using ZOLT.Data.ClanNext.Message;

namespace ZOLT;

/// <summary>The clan's board and chat in one column, the newest at the bottom. It follows the end while the player is there.</summary>
public sealed class ClubMessageListView : View
{
    /// <summary>Seconds in which the page comes in before it is filled.</summary>
    private const float Arrival = 0.33f;

    /// <summary>Seconds for which an answered request still shows.</summary>
    private const float Farewell = 0.5f;

    /// <summary>How fast it glides to the end, and how near to it counts as there.</summary>
    private const float Glide = 10;
    private const float AtEnd = 2;

    /// <summary>Every row, in the order in which they show.</summary>
    private readonly List<(SceneObject Row, long Time)> rows = [];
    private readonly Dictionary<string, ClubMessageItemView> requests = [];
    private bool autoSrollToEnd = true;
    private bool inited;
    private bool isPlaced;
    private float lastOffset;

    public Template askBreedPrefab { get; set; } = null!;

    public Template joinRequestPrefab { get; set; } = null!;

    public Template chatItem { get; set; } = null!;

    public Template chatItemMy { get; set; } = null!;

    public ScrollArea scrollRect { get; set; } = null!;

    /// <summary>Shows while there is no row.</summary>
    public SceneObject Empty { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case var _ when !inited:
                break;
            case NotiConst.NEW_CHAT_MSG:
                AddChatItem((ChatMessage)message.Body!);
                break;
            case NotiConst.CLUB_REQUEST_REFRESH:
                UpdateItems();
                break;
            default:
                autoSrollToEnd = true;
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.CLUB_REQUEST_REFRESH, NotiConst.NEW_CHAT_MSG, NotiConst.KEY_BOARD_OPEN]);
        base.OnCreated();
    }

    protected override void OnStart() => StartRoutine(DelayFunc(Arrival, () =>
    {
        inited = true;
        foreach (ChatMessage line in ChatManager.Messages)
        {
            AddChatItem(line);
        }

        UpdateItems();
    }));

    protected override void OnLateUpdate()
    {
        ScrollArea area = scrollRect;
        bool isAtEnd = area.Offset >= area.Most - AtEnd;
        autoSrollToEnd = isAtEnd || (autoSrollToEnd && area.Offset >= lastOffset);
        if (autoSrollToEnd && !isAtEnd && !area.IsMoving)
        {
            area.Offset = isPlaced ? float.Lerp(area.Offset, area.Most, MathF.Min(1, Engine.Time.FrameTime * Glide)) : area.Most;
        }

        isPlaced |= area.Most > 0;
        lastOffset = area.Offset;
        Empty.Active = inited && rows.Count == 0;
    }

    /// <summary>Brings the rows of requests in step with the board.</summary>
    private void UpdateItems()
    {
        List<ClubMessage> board = ClanManager.Messages.GetWithCondition(message => TemplateOf(message) is not null);
        foreach (string id in requests.Keys.Except(board.Select(static message => message.id)).ToList())
        {
            Remove(id);
        }

        foreach (ClubMessage message in board.Order(Comparer<ClubMessage>.Create(static (one, other) => one.CompareTo(other))))
        {
            bool isValid = ClanMessageHelper.ValidateData(message);
            if (!requests.TryGetValue(message.id, out ClubMessageItemView? view) && isValid)
            {
                view = requests[message.id] = AddRow(TemplateOf(message)!, message.createTime).GetScript<ClubMessageItemView>()!;
            }

            view?.SetData(message);
            if (view is not null && message.Dirty && !isValid)
            {
                StartRoutine(DelayFunc(Farewell, () => Remove(message.id)));
            }

            message.Dirty = false;
        }
    }

    /// <summary>Null for a message that the player doesn't get to see.</summary>
    private Template? TemplateOf(ClubMessage message) => message.data switch
    {
        ClubMessageDataBreedingRequest
        {
            state: ClubMessageDataBreedingRequest.State.WAITING or ClubMessageDataBreedingRequest.State.RESPONSED,
        } shark when DataManager.Breeds.Find<Breed>(shark.breedId) is not null => askBreedPrefab,
        ClanRequest when ClanManager.IsMaster => joinRequestPrefab,
        _ => null,
    };

    private void AddChatItem(ChatMessage line) =>
        AddRow(line.from == DataManager.ProfileId ? chatItemMy : chatItem, line.TimeStamp).GetScript<ChatItem>()!.Init(line);

    /// <summary>Makes a row, after all that are not later.</summary>
    private SceneObject AddRow(Template template, long time)
    {
        SceneObject row = template.Copy(SceneObject);
        int later = rows.FindIndex(other => other.Time > time);
        if (later >= 0)
        {
            row.SiblingIndex = rows[later].Row.SiblingIndex;
        }

        rows.Insert(later >= 0 ? later : rows.Count, (row, time));
        return row;
    }

    private void Remove(string requestId)
    {
        if (requests.Remove(requestId, out ClubMessageItemView? view))
        {
            rows.RemoveAll(other => other.Row == view.SceneObject);
            view.SceneObject.Destroy();
        }
    }
}
