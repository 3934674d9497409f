namespace ZOLT;

public static class SeaAnimalRewards
{
    /// <summary>Lets the sea animals among some rewards move in, as soon as no page hides the village.</summary>
    public static void Welcome(Base page, IEnumerable<Item> rewards)
    {
        if (rewards.OfType<SeaAnimalItem>().Any())
        {
            FrogmanAndSharkManager.Instance?.SeaAnimals.UpdateSeaAnimalsAfterUiClear();
            page.AudioManager.Play("ZOLT_UI_GeneralSwitch_02_Os");
        }
    }
}
