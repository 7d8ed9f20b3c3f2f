using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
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

        // Other ways to a duel begin on the colosseum's top, which has just asked how the player stands.
        Bind(ClickButton, () => ColosseumContextInfo.CreateAsync(isRenewal: true).SelectMany(_ =>
            NavigationService.Current.NavigateAsync(new ColosseumDeckSelectSceneArgs(ColosseumPlayerBattleFieldType.FriendBattle, battleCode: body.InvitationCode))));
    }
}
