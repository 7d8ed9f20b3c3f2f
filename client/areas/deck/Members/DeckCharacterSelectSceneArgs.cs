/*
 * Carries the role, the deck id and the position to change into the character select scene.
 * DeckCharacterThumbnailListPresenter fills it on a tap, with isMultiEdit false and the tapped
 * tile's position.
 */
namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckCharacterSelectSceneArgs(RoleType selectedRoleType, int selectedDeckId, bool isMultiEdit, int? changePositionId, bool isLobbyDeckModifying)
    : SceneArgsBase(SceneNames.DeckCharacterSelect)
{
    public RoleType SelectedRoleType { get; set; } = selectedRoleType;

    public int SelectedDeckId { get; set; } = selectedDeckId;

    public bool IsMultiEdit { get; set; } = isMultiEdit;

    public int? ChangePositionId { get; set; } = changePositionId;

    public bool IsLobbyDeckModifying { get; set; } = isLobbyDeckModifying;
}
