using Solvane.Quorin.Areas.Chat.Scenes;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The free place among the members of a new group. A tap on it lets the player choose them.</summary>
public sealed class PlaceholderMember : ChatMember
{
    private readonly ReactiveProperty<ChatMember[]?> selectResult = new();

    private PlaceholderMember()
    {
    }

    public static PlaceholderMember Instance { get; } = new();

    public IObservable<ChatMember[]> OnMembersSelected => selectResult.Skip(1).OfType<ChatMember[]>();

    public void ClearSelectedMembers() => selectResult.Value = null;

    public IObservable<Unit> RequestMemberSelect() => NavigationService.Current.NavigateAsync(new AddRoomMemberSceneArgs(selectResult) { SelectedMembers = selectResult.Value });
}
