/*
 * Carries what a character page needs to open: the entry, the status to show it at and the entries
 * to swipe through. A caller with just a character id can use the second constructor, which builds
 * the entry from the master cache and so needs an id known there.
 */
using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.Book.Scenes;

/// <param name="changeCharacterList">The entries that the player can swipe to.</param>
public sealed class CharacterBookDetailSceneArgs(CharacterBookUnit entry, CharacterBookDetailStatus status, CharacterBookUnit[]? changeCharacterList = null)
    : SceneArgsBase(SceneNames.CharacterBookDetail)
{
    public CharacterBookDetailSceneArgs(int characterId, CharacterBookDetailStatus status, CharacterBookUnit[]? changeCharacterList = null)
        : this(new CharacterBookUnit(CharacterMasterCache.ByCharacterId[characterId]), status, changeCharacterList)
    {
    }

    public CharacterBookUnit CharacterBookUnit => entry;

    public CharacterBookDetailStatus CharacterBookDetailStatus => status;

    /// <summary>
    /// Never null: without a list it is empty, which CharacterBookDetail takes as nothing to swipe
    /// to.
    /// </summary>
    public CharacterBookUnit[] ChangeCharacterList { get; } = changeCharacterList ?? [];
}
