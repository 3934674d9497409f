namespace ZOLT;

/// <summary>The sharks for one place of a land. Who is too young or works elsewhere can only be looked at.</summary>
public sealed class FarmCandidateListController : SharkListController
{
    /// <param name="groups">The key of each group's heading, and its sharks.</param>
    public void Show(Farmer farmer, IEnumerable<(string Title, FishData[] Sharks)> groups, Action<FishData> chosen)
    {
        SharkListDatas shown = new();
        foreach ((string title, FishData[] sharks) in groups.Where(static group => group.Sharks.Length > 0))
        {
            shown.shows.Add(new SharkListData
            {
                header = title.Length > 0 ? new SharkListItemHeaderData(LumentaLocalization.TryGet(title)) : null,
                rows =
                [
                    .. Lines(sharks).Select(line => new SharkListItemRowData(
                        [.. line.Select(fish => new SharkCardData(fish)
                        {
                            AutoClickTrigger = false,
                            Callback = _ => Touch(fish),
                            CallbackContext = new FarmCandidate(farmer, IsFree: title.Length == 0),
                        })])),
                ],
            });

            void Touch(FishData fish)
            {
                if (title.Length == 0)
                {
                    chosen(fish);
                }
                else
                {
                    SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(fish).TargetLevel(farmer.Slot.breed_level));
                }
            }
        }

        Init(shown);
    }
}
