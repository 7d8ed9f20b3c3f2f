/*
 * Asks for a new group's name, picture and members, founds it and opens its room. The members are
 * chosen on another page, which reports through the shared PlaceholderMember, and the subscription
 * in InitializeCore refills the list from there.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Founds a group and goes there.</summary>
public sealed class CreateGroupPopupScene : GroupPopupSceneBase
{
    /// <summary>The free place first.</summary>
    private readonly ReactiveCollection<ChatMember> members = [];

    [Stored]
    public ChatMemberListPresenter GroupMemberList { get; set; } = null!;

    protected override void ResetInput()
    {
        // Forgets the choice made for an earlier group. OnMembersSelected doesn't pass this null
        // on, so the list is reset by hand below.
        PlaceholderMember.Instance.ClearSelectedMembers();
        members.ReplaceAll([PlaceholderMember.Instance]);
        GroupNameInput.Text = "";
        StampId.Value = ApplicationContext.Current.User.UserStamps.AllUserStampsOrderByStampId.Value.SampleOne()?.Master.StampId ?? 0;
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        GroupMemberList.Initialize(members, SceneShared);
        PlaceholderMember.Instance.OnMembersSelected.Subscribe(chosen => members.ReplaceAll([PlaceholderMember.Instance, .. chosen])).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Skip(1) leaves out the free place, which has to stay first in the list. A bad name brings a
    /// message and leaves the popup open.
    /// </summary>
    protected override IObservable<Unit> Confirm() => !IsNameValid
        ? NavigationService.Current.TellAsync(Term.Chat.CreateGroup, Term.Chat.CreateGroupErrorGroupName)
        : ChatContext.Instance.CreateGroup(GroupName, StampId.Value, ChatRoomFlags.None, [.. members.Skip(1).Select(static member => member.Uid)])
            .SelectMany(id => CancelDefault().SelectMany(_ => ChatContext.Instance.NavigateToTalkRoom(id)));
}
