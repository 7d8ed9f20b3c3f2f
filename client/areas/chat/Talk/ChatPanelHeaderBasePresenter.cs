/*
 * Fits the strip above a conversation to the kind of panel it belongs to. Initialize makes the
 * menu's model, shows the parts that suit a talk room or a guild, and leaves the guild's buttons
 * to BindGuildSwitches. After that the client drives it: a new room closes the menu and brings its
 * title, and a change of room id goes through SetActive. ChatPanelPresenter passes its own calls
 * to UpdateMenuShown, which needs the menu that Initialize makes.
 */
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Logics;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The head of a chat panel: the room's name and the way back, or the guild's two switches, and the menu.</summary>
public sealed class ChatPanelHeaderBasePresenter : SolvanePresenterBase<ChatPanelPresenterArgs>
{
    private TalkRoomMenu menu = null!;

    [Stored]
    public UIElement HeaderBase { get; set; } = null!;

    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button ToggleSystemMessageButton { get; set; } = null!;

    /// <summary>Changes between the guild's room and the union's.</summary>
    [Stored]
    public Button ToggleTalkTypeButton { get; set; } = null!;

    [Stored]
    public TalkRoomMenuPresenter MenuPresenter { get; set; } = null!;

    [Stored]
    public Button QuestListButton { get; set; } = null!;

    /// <summary>Shines while somebody in the room looks for company.</summary>
    [Stored]
    public UIElement QuestListButtonSelectedFrame { get; set; } = null!;

    [Stored]
    public UIElement UnreadCountBadgePanel { get; set; } = null!;

    [Stored]
    public TextElement UnreadCountBadgeText { get; set; } = null!;

    private static ChatContext Chat => ChatContext.Instance;

    /// <summary>The way back from a room: to the list of rooms for a player who didn't come from there but by the footer.</summary>
    public static IObservable<Unit> GoBack(bool isFromFooter) => isFromFooter
        ? NavigationService.Current.NavigateAsync(new FriendTopSceneArgs(), SceneStackOperation.None, behaveAsBack: true)
        : NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();

    public override void Initialize(ChatPanelPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var (client, isTalkRoom) = (argument.Model, argument.ChatPanelType == ChatPanelType.TalkRoom);
        // Has to exist before the room is subscribed below, because a room that is already open
        // closes the menu through UpdateMenuShown at once.
        menu = new TalkRoomMenu(client).AddTo(LifetimeDisposables);
        MenuPresenter.Initialize(menu, sceneShared);
        HeaderBase.Show(!argument.IsBare);
        HeaderText.Show(isTalkRoom);
        BackButton.Show(isTalkRoom);
        ToggleSystemMessageButton.Show(!isTalkRoom);
        // Stays hidden in talk rooms and bare panels. Elsewhere BindGuildSwitches shows it once
        // the guild turns out to belong to a union.
        ToggleTalkTypeButton.Show(false);
        if (isTalkRoom)
        {
            // The footer flag is read at the click, not here, so a later change still counts. A
            // missing flag means that the player goes back the usual way.
            BackButton.SubscribeClick(sceneShared.CanUserInput, () => GoBack(argument.NavigateFromFooter is { Value: true })).AddTo(LifetimeDisposables);
            Chat.UnreadCount.Select(static count => count ?? 0).SubscribeToBadge(UnreadCountBadgePanel, UnreadCountBadgeText).AddTo(LifetimeDisposables);
        }
        else if (!argument.IsBare)
        {
            BindGuildSwitches(client, sceneShared);
        }

        // A null room doesn't get through OfType, so it leaves the last title standing; SetActive
        // replaces that when the room id is cleared. Switch drops the title of the room before.
        client.Room.OfType<ChatRoom>().Do(_ => UpdateMenuShown(false)).Select(static room => room.Title).Switch().SubscribeToText(HeaderText).AddTo(LifetimeDisposables);
        client.RoomId.Subscribe(id => SetActive(id != default)).AddTo(LifetimeDisposables);
        menu.HasQuestId.SubscribeToShowInPlace(QuestListButtonSelectedFrame).AddTo(LifetimeDisposables);
        // The room can be taken as present because SetActive disables the button while there is no
        // room id.
        QuestListButton.SubscribeClick(sceneShared.CanUserInput, () => client.Room.Value!.NavigateToQuestRooms()).AddTo(LifetimeDisposables);
    }

    public void UpdateMenuShown(bool isShown) => menu.IsShown.Value = isShown;

    /// <summary>Without an open room there is no menu, and the name is that of the room to which the player is invited.</summary>
    public void SetActive(bool isActive)
    {
        MenuPresenter.SetActive(isActive);
        QuestListButton.Interactable = isActive;
        if (!isActive)
        {
            HeaderText.Text = Chat.FocusedChatRoom is { IsInactive: true } invitation ? invitation.Name.Value ?? "" : "";
        }
    }

    private void BindGuildSwitches(ChatRoomClient client, SceneSharedParameters sceneShared)
    {
        var guild = GuildModel.Instance().GuildStatus;
        guild.OfType<GuildStatus>().Select(static status => status.Response).Switch()
            .Select(static response => response.GuildUnionId is not null)
            .SubscribeToShow(ToggleTalkTypeButton)
            .AddTo(LifetimeDisposables);
        // The label names the room that a click leads to, not the open one: in the guild's room it
        // reads as the union's. While no room is open it keeps its last text.
        client.RoomId.Where(static id => id != default)
            .Select(static id => (id.RoomType == ChatRoomType.Guild ? Term.Chat.GuildUnionChatRoom : Term.Chat.GuildTalk).GetTerm())
            .SubscribeToText(ToggleTalkTypeButton.GetComponentInChildren<TextElement>(true)!)
            .AddTo(LifetimeDisposables);
        // Follows the setting of whichever room is open, since it belongs to the room and not to
        // the panel. Both the label and the colours of the button hang on it.
        var isHidden = client.Room.OfType<ChatRoom>().Select(static room => room.IsSystemMessagesHidden).Switch();
        isHidden.Select(static isHidden => (isHidden ? Term.Chat.ToggleSystemMessageOff : Term.Chat.ToggleSystemMessageOn).GetTerm())
            .SubscribeToText(ToggleSystemMessageButton.GetComponentInChildren<TextElement>(true)!)
            .AddTo(LifetimeDisposables);
        isHidden.SubscribeToImprexPattern(ToggleSystemMessageButton.GetComponent<ImprexApplier>(), ImprexPattern.Tertiary, ImprexPattern.Primary)
            .AddTo(LifetimeDisposables);
        // Flips the room's own setting, which comes back through isHidden to change the button.
        // Without a room the tap does nothing.
        ToggleSystemMessageButton.SubscribeTap(sceneShared.CanUserInput, () => client.Room.Value?.IsSystemMessagesHidden.Value ^= true).AddTo(LifetimeDisposables);
        ToggleTalkTypeButton.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            var response = GuildModel.Instance().LastStatus.Response.Value;
            var own = ChatRoomId.Guild(response.GuildId);
            // From the guild's own room this goes to the union's, and from any other room to the
            // guild's. The union id can be taken as present because the button shows only while
            // the guild has one.
            return client.SwitchRoomAsync(client.RoomId.Value == own ? ChatRoomId.GuildUnion(response.GuildUnionId!.Value) : own, withMember: false, forceLatest: false).ToUnit();
        }).AddTo(LifetimeDisposables);
    }
}
