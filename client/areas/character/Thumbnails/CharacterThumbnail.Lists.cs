/*
 * Makes the tiles for decks and for lists of characters to choose from. Methods for a single tile
 * set its properties directly. Those for a list go through Build, which makes a tile per
 * character, lets a callback mark it, and then filters and sorts. The marks are the deck position,
 * the selection and whether the tile can be chosen; a deck position of 0 means not in the deck.
 * Characters are matched to deck positions by group id, so another evolution stage of the same
 * character counts as the same member.
 */
using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Character.Scripts;

using DisplaySwitch = IReactiveProperty<CharacterDisplaySwitchType>;
using TileAction = Func<CharacterThumbnail, IObservable<Unit>>;

public sealed partial class CharacterThumbnail
{
    /// <summary>
    /// Looked up at each use, so the lists follow whoever is the current user.
    /// </summary>
    private static CharacterList Owned => ApplicationContext.Current.User.CharacterList;

    /// <summary>
    /// No display switch is passed, so the tile gets one of its own, set to Character, and doesn't
    /// follow a screen's switch.
    /// </summary>
    public static CharacterThumbnail GetSimpleDeckCharacter(int position, Character character, CharacterThumbnailSize size) =>
        new(character) { DeckPosition = { Value = position }, ThumbnailSize = size };

    /// <summary>The members of deck 0, which the server puts together, can't be chosen.</summary>
    public static CharacterThumbnail GetDeckCharacter(
        int deckId, int position, Character? character, DisplaySwitch displaySwitchType, TileAction? onClickEvent, TileAction? longTapEvent,
        CharacterThumbnailSize size, bool canEdit, RoleType deckRoleType, bool screenShot) => new(character!, displaySwitchType)
    {
        DeckPosition = { Value = position },
        OnClickEvent = onClickEvent,
        LongTapEvent = longTapEvent,
        ThumbnailSize = size,
        CanDeckEdit = canEdit,
        IsImpossibleSelect = deckId == 0,
        CurrentRoleType = deckRoleType,
        IsScreenShot = screenShot,
    };

    public static CharacterThumbnail GetDeckMiniCharacter(
        int position, Character character, DisplaySwitch displaySwitchType, TileAction? onClickEvent, TileAction? longTapEvent, RoleType deckRoleType) =>
        new(character, displaySwitchType)
        {
            DeckPosition = { Value = position },
            ThumbnailSize = CharacterThumbnailSize.Mini,
            OnClickEvent = onClickEvent,
            LongTapEvent = longTapEvent,
            CurrentRoleType = deckRoleType,
        };

    /// <summary>
    /// Has no handlers and can't be chosen; it keeps the shadow type None, as IsImpossibleSelect by
    /// itself doesn't darken a tile.
    /// </summary>
    public static CharacterThumbnail GetColosseumShadowCharacter(int position, Character character) =>
        new(character) { DeckPosition = { Value = position }, ThumbnailSize = CharacterThumbnailSize.Mini, IsImpossibleSelect = true };

    /// <summary>
    /// Nothing is marked, so each tile keeps position 0 and can be chosen, and the order comes from
    /// the sort setting alone.
    /// </summary>
    public static CharacterThumbnail[] GetCharacterListModels(
        IEnumerable<Character> allCharacters, CharacterSortSetting sortSetting, DisplaySwitch displaySwitchType, TileAction? onClickEvent, TileAction? longTapEvent) =>
        Build(allCharacters, sortSetting, displaySwitchType, onClickEvent, longTapEvent, static _ => { });

    /// <summary>Who could stand at a position. If somebody does, the first tile takes them out.</summary>
    public static CharacterThumbnail[] GetDeckChangeCharacterSelectListBySingleEdit(
        PlayerDeck deck, int changePositionId, CharacterSortSetting sortSetting, DisplaySwitch displaySwitchType, TileAction? onClickEvent, TileAction? longTapEvent)
    {
        // Null if nobody stands at the position; then no tile is selected and no tile for removal
        // is added.
        var member = deck.DeckCharacterGroupIds.GetValueOrDefault(changePositionId) is { } groupId ? Owned.GetCharacterByGroupId(groupId) : null;
        var isSummonSlot = DeckConstants.SummonSkillSlots.Contains(changePositionId);
        var tiles = Build(Owned.All, sortSetting, displaySwitchType, onClickEvent, longTapEvent, tile =>
        {
            // Must be set before IsImpossibleSelect, which reads it. Say a special skill holds the
            // summon slot: an ordinary character elsewhere in the deck can't be chosen, as the two
            // would swap, but one with position 0 can, as the member simply leaves.
            tile.DeckPosition.Value = GetPosition(deck, tile.Character);
            tile.IsSelected.Value = tile.Character == member;
            tile.CurrentRoleType = deck.RoleType;

            // A special skill must neither come to an ordinary position nor be swapped to one.
            tile.IsImpossibleSelect = tile.Character.HasSpecialSkill()
                ? !isSummonSlot
                : isSummonSlot && member?.HasSpecialSkill() == true && tile.DeckPosition.Value != 0;
            tile.ShadowType.Value = tile.IsImpossibleSelect ? CharacterThumbnailShadowType.Black : CharacterThumbnailShadowType.None;
        });
        // The removal tile is added after Build, so the sort setting can neither hide it nor move
        // it from the front. The member can also appear among the other tiles, marked as selected.
        return member is null ? tiles :
        [
            new(member, displaySwitchType, sortSetting)
            {
                IsRemove = true,
                ShadowType = { Value = CharacterThumbnailShadowType.Black },
                OnClickEvent = onClickEvent,
                LongTapEvent = longTapEvent,
            },
            .. tiles,
        ];
    }

    /// <param name="selectedCharacters">Who stands where while the deck is edited.</param>
    public static CharacterThumbnail[] GetDeckChangeCharacterSelectListByMultiEdit(
        PlayerDeck deck, (int Position, int? CharacterGroupId)[] selectedCharacters, CharacterSortSetting sortSetting, DisplaySwitch displaySwitchType,
        TileAction? onClickEvent, TileAction? longTapEvent, CharacterThumbnail? selectingCharacter) =>
        Build(Owned.All, sortSetting, displaySwitchType, onClickEvent, longTapEvent, tile =>
        {
            var groupId = tile.Character.CharacterGroupId;
            // With nobody found, FirstOrDefault gives the tuple (0, null), hence position 0. For
            // the places (1, 10) and (2, null), group 10 gets 1 and group 20 gets 0; a free place
            // matches nobody.
            tile.DeckPosition.Value = selectedCharacters.FirstOrDefault(place => place.CharacterGroupId == groupId).Position;
            tile.IsSelected.Value = selectingCharacter?.Character?.CharacterGroupId == groupId;
            tile.CurrentRoleType = deck.RoleType;
        });

    public static CharacterThumbnail[] GetGrowCharacterSelectList(
        PlayerDeck deck, CharacterSortSetting sortSetting, DisplaySwitch displaySwitchType, TileAction? onClickEvent, TileAction? longTapEvent)
    {
        // Collected once, before the tiles are built, so that each tile needs just a set lookup.
        // Decks of another role type don't count, nor does the deck being edited.
        var inOtherDecks = ApplicationContext.Current.User.DeckManager.GetDecks(deck.RoleType)
            .Where(other => other.DeckId != deck.DeckId)
            .SelectMany(static other => other.DeckCharacterGroupIds.Values)
            .ToHashSet();
        return Build(Owned.All, sortSetting, displaySwitchType, onClickEvent, longTapEvent, tile =>
        {
            tile.DeckPosition.Value = GetPosition(deck, tile.Character);
            // Can be true along with a position in this deck; the deck icon then lets the position
            // win.
            tile.IsOtherDeckIn = inOtherDecks.Contains(tile.Character.CharacterGroupId);
        });
    }

    /// <summary>
    /// Each tile is barred and has no handlers, so a tap gives just the sound, and moving barred
    /// tiles to the end changes nothing.
    /// </summary>
    public static CharacterThumbnail[] GetTutorialCharacterSelectList(PlayerDeck deck, CharacterSortSetting sortSetting, DisplaySwitch displaySwitchType) =>
        Build(Owned.All, sortSetting, displaySwitchType, null, null, tile =>
        {
            tile.DeckPosition.Value = GetPosition(deck, tile.Character);
            tile.IsImpossibleSelect = true;
        });

    /// <summary>Those that can't be chosen come last.</summary>
    public static IEnumerable<CharacterThumbnail> GetSortList(IEnumerable<CharacterThumbnail> list, CharacterSortSetting setting) =>
        list.Where(setting.IsView).GetSorted(setting.CharacterSortType).OrderBy(static tile => tile.IsImpossibleSelect);

    /// <summary>
    /// With no match FirstOrDefault gives an empty pair, whose Key is 0. A position without a
    /// character is passed over by the null check.
    /// </summary>
    private static int GetPosition(PlayerDeck deck, Character character) =>
        deck.DeckCharacters.FirstOrDefault(place => place.Value?.CharacterGroupId == character.CharacterGroupId).Key;

    private static CharacterThumbnail[] Build(
        IEnumerable<Character> characters, CharacterSortSetting setting, DisplaySwitch display, TileAction? tap, TileAction? longTap, Action<CharacterThumbnail> mark)
    {
        // Put into an array, so that the tiles marked are the very ones sorted; a lazy query would
        // make new, unmarked tiles when run again.
        CharacterThumbnail[] tiles = [.. characters.Select(one => new CharacterThumbnail(one, display, setting) { OnClickEvent = tap, LongTapEvent = longTap })];
        Array.ForEach(tiles, mark);
        // Sorting has to follow marking, since it reads IsImpossibleSelect. OrderBy is stable, so
        // the chosen order holds within both groups: A, B (barred), C becomes A, C, B.
        return [.. GetSortList(tiles, setting)];
    }
}
