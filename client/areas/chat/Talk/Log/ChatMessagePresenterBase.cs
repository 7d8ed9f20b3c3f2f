using System.Globalization;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A message in a log: the player's own on the right, those of others on the left beside their portrait.</summary>
public abstract class ChatMessagePresenterBase : RecycledRowPresenter<ChatMessageViewItem>
{
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();

    /// <summary>None in lines that nobody has said.</summary>
    [Stored]
    public AvatarIconPresenter? AvatarIconPresenter { get; set; }

    [Stored]
    public TextElement? UserNameText { get; set; }

    [Stored]
    public TextElement TimestampText { get; set; } = null!;

    /// <summary>The speech bubble, whose tail points to the left.</summary>
    [Stored]
    public Image? TalkBase { get; set; }

    /// <summary>Whether the message may lead to another screen.</summary>
    public bool NavigateByMessageEnabled { get; set; } = true;

    /// <summary>Whether the log stands in a battle or in its room, which no other battle may end.</summary>
    public bool IsInBattle { get; set; }

    public new ChatMessageEntry Model => base.Model.Entry;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        SetTimestampText(Model.Timestamp);
        UserNameText?.Show(!Model.IsOwnSide);
        UserNameText?.Text = Model.UserName;
        TalkBase?.Color = Model.IsOwnSide ? SolvaneColor.TalkPanelBackgroundColor.MySelf : SolvaneColor.TalkPanelBackgroundColor.OtherPlayer;
        TalkBase?.GetComponent<Flip>()?.Horizontal = Model.IsOwnSide;
        if (AvatarIconPresenter is not null)
        {
            TakeSide(AvatarIconPresenter);
            BindHold(AvatarIconPresenter, () => !Model.IsBotMessage && model.State.CanNavigateToProfile.Value
                ? NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(Model.Uid, UserProfileSceneType.Default))
                : Observable.ReturnUnit());
        }
    }

    protected override void InitializeParts(ChatMessageViewItem first) => AvatarIconPresenter?.Initialize(avatarIcon, SceneShared);

    protected void SetTimestampText(DateTime timestamp) =>
        TimestampText.Text = timestamp.ToString(timestamp.Date == SystemClock.Now.Date ? "HH:mm" : "M/d HH:mm", CultureInfo.InvariantCulture);

    private void TakeSide(AvatarIconPresenter portrait)
    {
        GetComponent<UIElement>()!.HorizontalAlignment.Value = Model.IsOwnSide ? HorizontalAlignment.Right : HorizontalAlignment.Left;
        DockPanel.SetDock(TimestampText, Model.IsOwnSide ? Dock.Left : Dock.Right);
        portrait.Show(!Model.IsOwnSide);
        if (!Model.IsOwnSide)
        {
            ChatContext.Instance.Members.OnUpdateMemberUserInfos
                .Where(infos => Array.Exists(infos, info => info.User.Uid == Model.Uid))
                .ToUnit()
                .StartWith(Unit.Default)
                .Subscribe(_ => avatarIcon.Value = Model.GetAvatarIconParameter())
                .AddTo(ModelDependentDisposables);
        }
    }
}
