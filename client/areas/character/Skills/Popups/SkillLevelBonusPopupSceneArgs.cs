namespace Solvane.Quorin.Areas.Character.Scenes;

/// <param name="characterGroupId">0 for a skill that is no character's.</param>
/// <param name="currentLevel">None for a skill that nobody has.</param>
public sealed class SkillLevelBonusPopupSceneArgs(int characterGroupId, int commandSkillId, float? currentLevel, float? maxLevel)
    : PopupSceneArgsBase(SceneNames.SkillLevelBonusPopup)
{
    /// <summary>For what a job's board adds to a skill.</summary>
    public SkillLevelBonusPopupSceneArgs(int commandSkillId, int extraSkillId, float? currentLevel, float? maxLevel, bool isExtraSkill, string extraSkillName)
        : this(0, commandSkillId, currentLevel, maxLevel) => (ExtraSkillId, IsExtraSkill, ExtraSkillName) = (extraSkillId, isExtraSkill, extraSkillName);

    public int CharacterGroupId => characterGroupId;

    public int CommandSkillId => commandSkillId;

    public float? CurrentLevel => currentLevel;

    public float? MaxLevel => maxLevel;

    public int? ExtraSkillId { get; }

    public bool IsExtraSkill { get; }

    public string? ExtraSkillName { get; }
}
