using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Share.Responses.Chat;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>An invitation to a duel, which leads there for as long as its room is open.</summary>
public sealed class ChatFriendBattleInvitationMessagePresenter : ChatMessagePresenterBase
{
    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public TextElement PowerLimitationText { get; set; } = null!;

    [Stored]
    public Button ClickButton { get; set; } = null!;

    [Stored]
    public UIElement ButtonClosedText { get; set; } = null!;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        var body = Model.Body as FriendBattleInvitationMessageBodyResponse ?? throw new InvalidOperationException("想定されていないメッセージタイプを受信しました");
        var isOver = body.IsClosed || body.IsFilled;
        (InfoText.Text, PowerLimitationText.Text) = (Model.GetText(), body.PowerLimitationText);
        PowerLimitationText.Show(!Model.IsOwnSide);
        ClickButton.Show(!Model.IsOwnSide && !isOver && !IsInBattle);
        ButtonClosedText.Show(!Model.IsOwnSide && isOver);
        Bind(ClickButton, () => NavigationService.Current.NavigateAsync(new ColosseumDeckSelectSceneArgs(ColosseumPlayerBattleFieldType.FriendBattle, battleCode: body.InvitationCode)));
    }
}
