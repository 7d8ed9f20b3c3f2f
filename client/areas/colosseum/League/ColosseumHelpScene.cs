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

    private static string Address => WebViewUrlType.Help.ToUrl(ArticleId);

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ => _webViewPresenter.Enter(Address));

    protected override void InitializeCore()
    {
        _webViewPresenter.Initialize(new(), SceneShared);
        _helpTitleText.Text = ArticleMasterCache.ByArticleId[ArticleId].ArticleSubject;
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => _webViewPresenter.View.FetchAsync(Address);

    protected override void Fill(Arrival arrival) => _webViewPresenter.View.ShowFetched();
}
