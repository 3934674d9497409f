using ZOLT.Client;

namespace ZOLT;

/// <summary>Two species that could breed, and the three that could come of it.</summary>
public sealed class BreedingCandidate
{
    private Breed[] children = [];

    public Breed[] Parents { get; private set; } = [];

    /// <summary>The session that it was loaded from, or null.</summary>
    public BreedingStatusData? data { get; private set; }

    /// <summary>The player has a shark of each parent species.</summary>
    public bool AreParentsAvailable => Parents.All(static parent => DataManager.Fishes!.OwnsBreed(parent.BreedId));

    public string[] ParentBreedIds => [.. Parents.Select(static parent => parent.BreedId)];

    /// <inheritdoc cref="GenerateCandidates" path="/exception"/>
    public BreedingCandidate Init(IEnumerable<string> parentBreedIdPair, string? breedingEvent)
    {
        Parents = BreedsOf(parentBreedIdPair);
        GenerateCandidates(breedingEvent);
        return this;
    }

    /// <summary>Takes the pair of a session.</summary>
    public BreedingCandidate Load(BreedingStatusData session)
    {
        data = session;
        return Init(session.parents_breed, session.breedingEvent);
    }

    /// <remarks>The outcomes stand in the recipe's order, whoever names the parents: the wheel and the records count them so.</remarks>
    /// <exception cref="BreedRecipeNotExistException">The two have no recipe.</exception>
    public void GenerateCandidates(string? breedingEvent)
    {
        BreedRecipe recipe = DataManager.BreedRecipes.GetRecipe(ParentBreedIds, breedingEvent);
        children = BreedsOf([.. recipe.Parents, recipe.Child]);
    }

    public void Reset() => (Parents, children) = ([], []);

    /// <summary>The same pair, of no session.</summary>
    public BreedingCandidate Clone() => new() { Parents = [.. Parents], children = [.. children] };

    public Breed GetParent(int index) => Parents[index];

    /// <summary>An outcome: 0 and 1 for the parents, 2 for the child.</summary>
    public Breed GetCandidate(int index) => children[index];

    /// <summary>The child.</summary>
    public Breed GetTarget() => children[IncreaseFoalPossibilityHelper.ChildIndex];

    private static Breed[] BreedsOf(IEnumerable<string> ids) => [.. ids.Select(static id => DataManager.Breeds.Get<Breed>(id))];
}

/// <summary>The pairs through which the player leafs.</summary>
public sealed class BreedingCandidates(List<BreedingCandidate> candidates)
{
    public IReadOnlyList<BreedingCandidate> All => candidates;

    public int CurrentIndex { get; private set; }

    /// <summary>Null beyond the list.</summary>
    public BreedingCandidate? Current => candidates.ElementAtOrDefault(CurrentIndex);

    public void Switch(int index) => CurrentIndex = index;

    /// <summary>The child of each pair.</summary>
    public List<IUnitDisplayable> GetDisplayableTargets() => [.. candidates.Select(static pair => new BreedDisplayWrapper(pair.GetTarget()))];
}
