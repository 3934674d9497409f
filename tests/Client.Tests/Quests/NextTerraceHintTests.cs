/*
 * Checks when the sign of the next area calls out while its hint flag is set. A tutorial page must
 * silence it, and once that page is gone it calls once more, falls silent and the flag is cleared.
 */
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT.Client.Tests.Quests;

public sealed class NextTerraceHintTests : VillageGame
{
    [Fact]
    public void TheSignThatAQuestPointsOutIsSilentDuringALessonAndCallsAnewAfterwards()
    {
        Enter("exp.add 60");
        AwaitVillage();
        Do(() => Run.Facade.SetBusFlag(eFlag.MOUNTAIN_AREA_UNLOCK_HINT, isOn: true));
        Run.RunUntil(IsCalling);

        Do(() => TutorialPanelParam.Open(Placement, new() { page = TutorialPageEnum.NONTUTORIAL_UI_RATING }));
        // Longer than the 9 in which it calls again below, so the silence is not just a pause
        // between two calls.
        LetPass(12);
        Assert.False(IsCalling());

        Do(Pages.RemoveAllTutorialPages);
        LetPass(9);
        Assert.True(IsCalling());
        LetPass(2);
        Assert.False(IsCalling());
        Assert.False(new GameplayBusConditionData_Flag { Flag = eFlag.MOUNTAIN_AREA_UNLOCK_HINT }.Match(Situation));

        bool IsCalling() => Run.Engine.Part<VillageSignList>().Signs.OfType<AreaSign>().Any(static sign => sign.Hint.Length > 0);
    }
}
