using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Creating;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Chat.Scripts.MenuButton;

public sealed class JoinQuestCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandQuestJoin.GetTerm())
{
    public override void Initialize(TalkRoomMenuSettings settings)
    {
        base.Initialize(settings);
        IconBackgroundImageInternal.Value = settings.QuestIconBackground;
        Menu.HasQuestId.Subscribe(IsSelected.SetValueAndForceNotify).AddTo(LifetimeDisposables);
    }

    public override IObservable<Unit> OnClicked() => Room.NavigateToQuestRooms();

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.QuestJoinSprite;
}

/// <summary>Opens a quest room for the people of the chat room.</summary>
public sealed class GoToQuestCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandQuestDepart.GetTerm())
{
    public override void Initialize(TalkRoomMenuSettings settings)
    {
        base.Initialize(settings);
        IconBackgroundImageInternal.Value = settings.QuestIconBackground;
    }

    public override IObservable<Unit> OnClicked() => LobbyCreating.CreateQuestLobbyFromChatRoom(Room.LobbyName, Room.RoomId);

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.QuestDepartureSprite;
}

public sealed class EditGroupCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandEditGroup.GetTerm())
{
    public override IObservable<Unit> OnClicked() => Navigation.NavigateAsync(new GroupInfoPopupSceneArgs(Menu.Client, isGuildSettings: false), keepCurrentScene: true);

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.EditGroupSprite;
}

public sealed class NoteCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandNote.GetTerm())
{
    public override IObservable<Unit> OnClicked() => Navigation.NavigateAsync(new NoteTopSceneArgs(Menu.Client.RoomId.Value));

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.NoteSprite;
}

public sealed class ToggleSystemMessageCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandToggleSystemMessage.GetTerm())
{
    public override void Initialize(TalkRoomMenuSettings settings) => Room.IsSystemMessagesHidden
        .Subscribe(isHidden => (IconBackgroundImageInternal.Value, IconImageInternal.Value) = isHidden
            ? (settings.SystemMessageOffIconBackground, settings.SystemMessageSpriteOff)
            : (settings.CommonIconBackground, IconOf(settings)))
        .AddTo(LifetimeDisposables);

    public override IObservable<Unit> OnClicked()
    {
        Room.IsSystemMessagesHidden.Value ^= true;
        return Observable.ReturnUnit();
    }

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.SystemMessageSpriteOn;
}

public sealed class LeaveGroupCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandLeaveGroup.GetTerm())
{
    public override IObservable<Unit> OnClicked() => Navigation
        .ShowOkCancelPopUpAsync(
            Term.Chat.CommandLeaveGroupConfirmTitle.GetTerm(),
            Term.Chat.CommandLeaveGroupConfirmMessage.GetTermFormat(SolvaneColor.ConvertColorCode(SolvaneColor.UIFontColor.WarningForLight)))
        .Where(static isSure => isSure)
        .SelectMany(_ => ChatContext.Instance.LeaveGroup(Menu.Client.RoomId.Value))
        .SelectMany(static _ => Navigation.NavigateBackAsync(Unit.Default))
        .ToUnit();

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.LeaveGroupSprite;
}

public sealed class GuildAssociationMissionCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandGuildAssociationMission.GetTerm())
{
    public override IObservable<Unit> OnClicked() => Navigation.NavigateAsync(new MissionSceneArgs { TargetTabIndex = 0 }, SceneStackOperation.Clear);

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.GuildAssociationMissionSprite;
}

public sealed class StampSettingCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, "貼圖設定")
{
    public override IObservable<Unit> OnClicked() => Navigation.NavigateAsync(new StampSettingSceneArgs { HasFooter = false });

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.StampSettingSprite;
}

/// <summary>No room's menu offers it.</summary>
public sealed class PresentCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandPresent.GetTerm())
{
    public override void Initialize(TalkRoomMenuSettings settings)
    {
        base.Initialize(settings);
        IsEnabled.Value = Room.PeerUid is null || PresentSendInfo.CanReceive(Room.GetPeerMember());
    }

    public override IObservable<Unit> OnClicked()
    {
        var present = new PresentSendInfo(Room);
        if (Room.PeerUid is null)
        {
            return present.NavigateToRecipientSelect();
        }

        present.Recipient.Value = Room.GetPeerMember();
        return present.NavigateToObjectSelect();
    }

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.PresentSprite;
}
