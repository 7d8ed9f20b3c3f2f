/*
 * Fills a popup with one row for each member of a deck, showing the member's command skill and the
 * bonuses that the deck's role brings to it. The args carry the deck; Fill writes its name, hands
 * its role and members to CreateList and then resets the scroll position.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

public sealed class DeckCharacterSkillListSceneArgs(PlayerDeck deck) : DialogPageSceneArgsBase(SceneNames.DeckCharacterSkillList)
{
    public PlayerDeck Deck => deck;
}

/// <summary>The command skills of a deck's members, with what the deck's role adds to them.</summary>
public sealed class DeckCharacterSkillListScene : ShowingPopupSceneBase<DeckCharacterSkillListSceneArgs>
{
    [Stored]
    private TextElement deckNameText = null!;

    [Stored]
    private ScrollViewer scrollViewer = null!;

    [Stored]
    private PanelBase skillParent = null!;

    [Stored]
    private PanelBase skillPrefab = null!;

    public void CreateList(RoleType currentRoleType, IEnumerable<Character> characters) => skillParent.Refill(skillPrefab, characters, (row, character) =>
    {
        var detail = row.GetComponentInChildren<CommandSkillDetailPresenter>(true)!;
        // Set before Initialize, so that the role is in place when the presenter gets its skill.
        detail.CurrentRoleType.Value = currentRoleType;
        detail.Initialize(Observable.Return(character.CommandSkill), SceneShared);
        row.GetComponentInChildren<CommandSkillRoleBonusPresenter>(true)!.Initialize(Observable.Return(character.CommandSkill.GetRoleBonuses(currentRoleType)), SceneShared);
    });

    protected override void Fill(DeckCharacterSkillListSceneArgs args)
    {
        deckNameText.Text = args.Deck.Name.ToPlainText();
        // OfType passes over null entries, so a position without a character gets no row.
        CreateList(args.Deck.RoleType, args.Deck.DeckCharacters.Values.OfType<Character>());
        scrollViewer.ResetScrollPosition();
    }
}
