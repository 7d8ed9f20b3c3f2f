using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Gives a group another name or picture.</summary>
public sealed class GroupInfoPopupScene : GroupPopupSceneBase
{
    private ChatRoom room = null!;
    private string shownName = "";

    /// <summary>Says where a guild's room gets its name.</summary>
    [Stored]
    public UIElement EditGuildSettingLabel { get; set; } = null!;

    protected override void ResetInput()
    {
        var args = (GroupInfoPopupSceneArgs)RawArg!;
        room = ChatContext.Instance.ChatRooms[args.ChatRoomClient.RoomId.Value];
        (StampId.Value, GroupNameInput.Interactable) = (room.Icon.Value, !args.IsGuildSettings);
        EditGuildSettingLabel.Show(args.IsGuildSettings);
        room.Name.Subscribe(name =>
        {
            // A name made of members ends in dots, of which the field would keep one.
            GroupNameInput.Text = name is { Length: > LongestName } ? name.CutTo(LongestName).TrimEnd('.', ',') : name ?? "";
            shownName = GroupNameInput.Text;
        }).AddTo(VisitDisposables);
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        GroupNameInput.OnValueChangedAsObservable().Subscribe(_ => OkButton.Interactable = IsNameValid).AddTo(LifetimeDisposables);
    }

    /// <summary>A name that is too long for the field stays whole unless the player changes it.</summary>
    protected override IObservable<Unit> Confirm()
    {
        room.UpdateGroup(GroupNameInput.Text == shownName ? room.Name.Value ?? "" : GroupName, StampId.Value);
        return CancelDefault();
    }
}
