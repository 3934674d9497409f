namespace ZOLT.Party;

/// <summary>One thing that goes on at a party, with all that goes on within it.</summary>
/// <remarks>Children join and leave only at the end of a step, so they may add and end each other while they are walked.</remarks>
public abstract class PartyBehaviour
{
    private readonly List<PartyBehaviour> pendingAddStates = [];
    private readonly List<PartyBehaviour> pendingRemoveStates = [];

    public bool IsActive { get; private set; }

    public float TimeSinceStateStart { get; protected set; }

    public PartyInstance PartyInstance { get; protected set; } = null!;

    protected PartyBehaviour? ParentBehaviour { get; private set; }

    protected List<PartyBehaviour> SubStates { get; } = [];

    public virtual void Enter() => (IsActive, TimeSinceStateStart) = (true, 0);

    /// <summary>Ends the behaviour with its children, also those that were just about to join.</summary>
    public virtual void Exit()
    {
        IsActive = false;
        foreach (PartyBehaviour child in SubStates.Concat(pendingAddStates).Where(static child => child.IsActive))
        {
            child.Exit();
        }

        ParentBehaviour?.RemoveSubState(this);
    }

    public virtual void FixedUpdate(float deltaTime)
    {
        TimeSinceStateStart += deltaTime;
        foreach (PartyBehaviour child in SubStates)
        {
            if (child.IsActive)
            {
                child.FixedUpdate(deltaTime);
            }
        }

        SubStates.AddRange(pendingAddStates);
        pendingAddStates.Clear();
        foreach (PartyBehaviour child in pendingRemoveStates)
        {
            SubStates.Remove(child);
        }

        pendingRemoveStates.Clear();
    }

    /// <summary>The child begins at once.</summary>
    public void AddSubState(PartyBehaviour child)
    {
        (child.PartyInstance, child.ParentBehaviour) = (PartyInstance, this);
        child.Enter();
        pendingAddStates.Add(child);
    }

    /// <summary>Takes over a child that goes on as it was.</summary>
    public void ReParentSubState(PartyBehaviour child)
    {
        child.ParentBehaviour = this;
        pendingAddStates.Add(child);
    }

    public void RemoveSubState(PartyBehaviour child) => pendingRemoveStates.Add(child);

    protected void OpenPage(PageEnum page, object? arg = null) =>
        PartyInstance.PageManager?.PopUpPage(page, PageAnimationType.SHOW_WITHOUT_ANIM, arg, single: true);

    protected void ClosePage(PageEnum page) => PartyInstance.PageManager?.RemovePopupPage(page);
}
