using Dorvane.ClientSDK;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>How many players own each species. A new one asks the server at once and knows nothing until the answer.</summary>
public sealed class BreedHoldingRateData
{
    private const float UnitsPerPercent = 100;

    private Dictionary<string, int> data = [];

    public BreedHoldingRateData() => FetchDataFromServer();

    /// <summary>Asks again; what is known stays until there is an answer.</summary>
    public void FetchDataFromServer() =>
        AppFacade.Instance.GameActions.RunActionWithTask(new GetAllBreedProportions(), Take);

    public bool Exist(string breedID) => data.ContainsKey(breedID);

    /// <summary>The share of players who own a species that <see cref="Exist"/> knows, in percent.</summary>
    public float Get(string breedID) => data[breedID] / UnitsPerPercent;

    /// <remarks>Without a server every action succeeds, but with no answer in it.</remarks>
    private void Take(NetActionCallbackContext answer)
    {
        if (answer is { Success: true, ActionResult: GetBreedProportionDTO shares })
        {
            data = shares.BreedProportion;
        }
    }
}
