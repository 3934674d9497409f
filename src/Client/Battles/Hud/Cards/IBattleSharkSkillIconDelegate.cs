namespace ZOLT;

/// <summary>Hears what the player has done with a skill.</summary>
public interface IBattleSharkSkillIconDelegate
{
    /// <summary>The battle has been asked to fire the skill.</summary>
    void OnSkillTriggered();

    /// <summary>The skill will be fired as soon as it can.</summary>
    void OnSkillOrdered();

    void OnSkillOrderCanceled();

    /// <summary>The skill was wanted when it could not be had.</summary>
    void OnSkillFailed();

    void OnSkillReady();
}
