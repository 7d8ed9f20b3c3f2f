/*
 * Shows a web page in a popup with a title, a subtitle and, if the arguments name a category, a
 * tag. InitializeCore binds the elements to the model, ArriveAsync copies the arguments into it
 * and fetches the page, and Fill shows what was fetched. Enter and ArriveAsync both read the
 * address from the model, so ResetAsync must have filled it first.
 */
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scripts;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a popup with a page of the game's servers.</summary>
public class CommonWebViewPopupSceneArgs(string title, string subTitle, Uri uri) : PopupSceneArgsBase(SceneNames.CommonWebViewPopup)
{
    /// <summary>With a tag that tells the kind of news.</summary>
    public CommonWebViewPopupSceneArgs(string title, string subTitle, Uri uri, NewsCategory category)
        : this(title, subTitle, uri) => (HasTag, Category) = (true, category);

    public string Title { get; set; } = title;

    public string SubTitle { get; set; } = subTitle;

    public Uri Uri { get; set; } = uri;

    /// <summary>
    /// True just through the constructor that takes a category; otherwise Category keeps its
    /// default and isn't read.
    /// </summary>
    public bool HasTag { get; set; }

    public NewsCategory Category { get; set; }
}

/// <summary>A page of the game's servers in a popup.</summary>
public class CommonWebViewPopupScene : SolvanePopupSceneBase
{
    private readonly CommonWebViewPopup model = new();

    [Stored]
    public ImageElement TagImage { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement SubTitleText { get; set; } = null!;

    [Stored]
    public WebViewPresenter WebViewPresenter { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public NewsSpriteSelector NewsSpriteSelector { get; set; } = null!;

    /// <summary>
    /// The address is read when the base has entered, not when this is called; the presenter then
    /// waits two frames before it loads.
    /// </summary>
    public override IObservable<Unit> Enter(NavigationOptions options) =>
        base.Enter(options).SelectMany(_ => WebViewPresenter.Enter(model.Uri.Value!.AbsoluteUri));

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        // Forgets the address too, so that a return from an application pause doesn't load the
        // page again.
        WebViewPresenter.Leave();
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        model.HasTag.SubscribeToShow(TagImage).AddTo(LifetimeDisposables);
        // Runs at once with the default category, before any arguments have come, so
        // NewsSpriteSelector must be set by then.
        model.Category.Subscribe(category => TagImage.Sprite = NewsSpriteSelector.GetNewsCategorySprite(category)).AddTo(LifetimeDisposables);
        model.Title.SubscribeToText(TitleText).AddTo(LifetimeDisposables);
        model.SubTitle.SubscribeToText(SubTitleText).AddTo(LifetimeDisposables);
        WebViewPresenter.Initialize(model.WebViewArgs, SceneShared);
        RegisterAsDefaultCancelButton(BackButton, model.NavigateBackAsync);
    }

    /// <summary>
    /// Arguments of another type become null here, and ResetAsync throws on them before the model
    /// changes.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => model.ResetAsync(RawArg as CommonWebViewPopupSceneArgs)
        .SelectMany(_ => WebViewPresenter.View.FetchAsync(model.Uri.Value!.AbsoluteUri));

    protected override void Fill(Arrival arrival) => WebViewPresenter.View.ShowFetched();
}
