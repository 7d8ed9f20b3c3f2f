namespace Solvane.Quorin.Areas.Character.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

/// <summary>With <paramref name="isEditMode"/> the scene answers whether the character was put into the deck.</summary>
public sealed class CharacterSkillInfoPopupSceneArgs(
    Character character, RoleType roleType, bool canCharacterGrow, bool isEditMode = false, Func<int, IObservable<Unit>>? editObservable = null)
    : SolvaneSceneArgsBase(SceneNames.CharacterSkillInfoPopup)
{
    public Character Character { get; set; } = character;

    public RoleType CurrentRoleType { get; set; } = roleType;

    public bool CanCharacterGrow { get; set; } = canCharacterGrow;

    public bool IsEditMode { get; set; } = isEditMode;

    /// <summary>Puts the character of a group into the deck.</summary>
    public Func<int, IObservable<Unit>>? EditObservable { get; set; } = editObservable;
}
