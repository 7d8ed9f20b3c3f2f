namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>What a character is chosen for.</summary>
public enum CharacterGrowCategory
{
    Normal = 1,
    Skill = 2,
    Evolution = 3,
}

/// <summary>For the screens that raise one character.</summary>
public abstract class SingleGrowSceneArgsBase(string sceneName) : SceneArgsBase(sceneName)
{
    /// <summary>Without one the screen shows whom it showed last.</summary>
    public int? CharacterGroupId { get; set; }

    /// <summary>Whether the screen is emptied when there is nobody to show.</summary>
    public bool IsReset { get; set; } = true;
}

public sealed class CharacterGrowSceneArgs() : SingleGrowSceneArgsBase(SceneNames.CharacterGrow);

public sealed class CharacterSkillGrowSceneArgs() : SingleGrowSceneArgsBase(SceneNames.CharacterSkillGrow);

public sealed class CharacterEvolutionSceneArgs() : SingleGrowSceneArgsBase(SceneNames.CharacterEvolution);

public sealed class CharacterGrowBulkSceneArgs() : SceneArgsBase(SceneNames.CharacterGrowBulk);

public sealed class GrowCharacterSelectSceneArgs() : SceneArgsBase(SceneNames.GrowCharacterSelect)
{
    public CharacterGrowCategory GrowCategory { get; set; } = CharacterGrowCategory.Normal;

    public int? SelectedCharacterGroupId { get; set; }
}
