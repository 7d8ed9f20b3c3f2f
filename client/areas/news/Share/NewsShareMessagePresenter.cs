using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.News.Presenters;

/// <summary>An article that somebody has put into a chat room.</summary>
public sealed class NewsShareMessagePresenter : ChatMessagePresenterBase
{
    [Stored]
    public TextElement MessageText { get; set; } = null!;

    [Stored]
    public Button OpenNewsButton { get; set; } = null!;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        MessageText.Text = Model.GetText();
        var newsId = NewsMessage.Read(Model.RawText)?.NewsId;
        OpenNewsButton.Show(newsId is not null && NavigateByMessageEnabled);
        Bind(OpenNewsButton, () => Scripts.News.GetTargetUserNews(newsId!.Value).SelectMany(static news => news is null
            ? NavigationService.Current.TellAsync(Term.Chat.ConfirmDialogTitle, "這則公告已經撤下了。")
            : NavigationService.Current.NavigateAsync(new NewsDetailPopupSceneArgs(news))));
    }
}
