using Solvane.Quorin.Data.Help;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumHelpScene : ColosseumSceneBase
{
    public const int ArticleId = 1301015;

    [Stored]
    private TextElement _helpTitleText = null!;

    [Stored]
    private WebViewPresenter _webViewPresenter = null!;

    public override bool AutoUnload => true;

    public override IObservable<Unit> Enter(NavigationOptions options) =>
        base.Enter(options).SelectMany(_ => _webViewPresenter.Enter(WebViewUrlType.Help.ToUrl(ArticleId)));

    protected override void InitializeCore()
    {
        _webViewPresenter.Initialize(new(), SceneShared);
        _helpTitleText.Text = ArticleMasterCache.ByArticleId[ArticleId].ArticleSubject;
    }
}
