/*
 * Paints an invitation to a quest room in the chat and lets the player join from it. ReplaceModel
 * sets the whole row from the message, because a row can be handed one message after another. A
 * tap runs JoinAsync, which checks the quest, asks for a deck, looks at the black lists and then
 * either enters the room or shows an error. The message itself holds what is needed to enter: the
 * room, its password and the offered place.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Offers a place in a quest room. The message comes again when the place is taken or the room has closed.</summary>
public sealed class ChatLobbyInvitationMessagePresenter : ChatMessagePresenterBase
{
    /// <summary>
    /// Grey and partly transparent; it tints the places of the party that this invitation does not
    /// offer.
    /// </summary>
    private static readonly Color notOffered = new(0.5f, 0.5f, 0.5f, 0.6f);

    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public TextElement QuestName { get; set; } = null!;

    [Stored]
    public TextElement LobbyName { get; set; } = null!;

    /// <summary>The role that each of the party's places asks for. The offered one stands out.</summary>
    [Stored]
    public ImageElement[] PositionRoleIcons { get; set; } = [];

    [Stored]
    public RoleIconMiniSpriteSelector RoleIcons { get; set; } = null!;

    [Stored]
    public Button ClickButton { get; set; } = null!;

    [Stored]
    public ImageElement ButtonRoleIcon { get; set; } = null!;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    [Stored]
    public UIElement ButtonClosedText { get; set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        // A body of another type, or none, throws here before any part of the invitation is
        // painted.
        var body = Model.Body as LobbyInvitationMessageBodyResponse ?? throw new InvalidOperationException($"A message of type {Model.Type} is no invitation.");
        // Null when the master data lacks this quest at this difficulty. The name is then left
        // empty and no places are shown, but the rest of the row still works.
        var quest = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty.GetValueOrDefault((body.QuestId, body.Difficulty));
        var mayAct = NavigateByMessageEnabled && !Model.IsOwnSide;
        (InfoText.Text, LobbyName.Text) = (body.Message, Term.Chat.LobbyInvitationLobbyName.GetTermFormat(body.LobbyName));
        QuestName.Text = (body.Difficulty switch
        {
            QuestDifficulty.Normal => Term.Chat.LobbyInvitationNormalQuestName,
            QuestDifficulty.Hard => Term.Chat.LobbyInvitationHardQuestName,
            _ => Term.Chat.LobbyInvitationQuestName,
        }).GetTermFormat(quest?.Name ?? "");
        ShowPlaces(quest, body.PlayerPosition);
        // None stands for all roles and gives the plain button text. A limit to several roles, but
        // not all, shows just the first of them.
        var wanted = FirstOf(body.RoleLimitation);
        ButtonRoleIcon.Sprite = RoleIcons.GetSprite(wanted);
        ButtonText.Text = wanted == RoleType.None
            ? Term.Chat.LobbyInvitationButtonText.GetTerm()
            : Term.Chat.LobbyInvitationButtonTextWithRoleLimitation.GetTermFormat(wanted.ToTermText());
        // The player's own messages, and rows where navigation is off, get neither the button nor
        // the closed text. For the others the two exclude each other.
        ClickButton.Show(mayAct && !body.IsClosed);
        // A filled place leaves the button visible but dead, unlike a closed room, which replaces
        // it with text.
        ClickButton.Interactable = !body.IsFilled;
        ButtonClosedText.Show(mayAct && body.IsClosed);

        // The row may be given another message while the player chooses a deck.
        Bind(ClickButton, () => JoinAsync(body, Model.Uid).DefaultIfEmpty().RunDetached());
    }

    /// <summary>None if all roles are welcome.</summary>
    private static RoleType FirstOf(CharacterRoleTypes roles) => roles == CharacterRoleTypes.All ? RoleType.None : roles.ToRoleTypes().FirstOrDefault();

    /// <summary>
    /// Each step waits for a value from the one before, so backing out of the deck choice ends the
    /// whole chain without entering. The value of the first check is not read; only an empty end or
    /// an error there stops the rest. The second black list lookup is made only if the first finds
    /// nothing, and both lead to the same message.
    /// </summary>
    private static IObservable<Unit> JoinAsync(LobbyInvitationMessageBodyResponse body, uint sender) =>
        from open in ChatMessageEntry.CheckQuestIsOpenAsync(body.QuestId, body.Difficulty)
        from deck in SelectDeckAsync(body.RoleLimitation)
        from isBlocked in BlackList.IsBlackList(sender) ? Observable.Return(true) : BlackList.IsBlackListedByUidAndBlackListUid(sender, ApplicationContext.Current.Uid)
        from done in isBlocked
            ? Navigation.ShowMessagePopUpAsync(Term.Quest.LobbyJoiningErrorTitle.GetTerm(), Term.Quest.LobbyJoiningErrorText.GetTerm()).ToUnit()
            : LobbyRoom.EnterAsync(body.QuestId, body.Difficulty, deck, body.LobbyRoomId, body.LobbyPassword, body.PlayerPosition).ToUnit()
        select Unit.Default;

    /// <summary>Ends empty when the player backs out.</summary>
    private static IObservable<PlayerDeck> SelectDeckAsync(CharacterRoleTypes roles)
    {
        // The current deck is passed as the present choice, even when its role is not among those
        // asked for.
        var current = Decks.CurrentDeck.Value;
        // The role the selection opens with: the current deck's if all are welcome, else the first
        // one asked for. First throws on an empty set, so a limit must name at least one role.
        var first = roles == CharacterRoleTypes.All ? current.RoleType : roles.ToRoleTypes().First();
        // The result is taken as object so that backing out can come as null. OfType drops that
        // null, and the sequence ends without a deck. The third argument lists the roles that do
        // not suit the invitation.
        return Navigation
            .NavigateWithWaitResultAsync<object?>(
                new DeckSelectSceneArgs(first, (current.RoleType, current.DeckId), [.. QuestRoleLimitation.Roles.Where(role => !roles.IsSuitable(role))]), keepCurrentScene: false)
            .OfType<(RoleType Role, int DeckId)>()
            .Select(static chosen => Decks.GetDeck(chosen.Role, chosen.DeckId));
    }

    private void ShowPlaces(IBattleQuestMasterResponse? quest, PlayerPosition offered)
    {
        var places = quest is null ? [] : new QuestRoleLimitation(quest).AvailableRoles.ToArray();
        // With five icons and four places, icons 0 to 3 are shown and icon 4 is hidden. Places
        // beyond the number of icons are not drawn.
        foreach (var (index, icon) in PositionRoleIcons.Index())
        {
            icon.Show(index < places.Length);
            if (index < places.Length)
            {
                icon.Sprite = RoleIcons.GetSprite(FirstOf(places[index].Value.AvailableRole));
                // The key of a place is its position in the party; the one equal to the offered
                // position keeps its full colour.
                icon.GetComponent<Image>()!.Color = places[index].Key == offered ? Color.White : notOffered;
            }
        }
    }
}
