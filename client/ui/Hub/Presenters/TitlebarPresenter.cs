using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Draws the title bar.</summary>
public sealed class TitlebarPresenter : CommonPartPresenter<Titlebar>
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    /// <summary>Its place below the mini header.</summary>
    [Stored]
    public Thickness MiniHeaderMargin { get; set; }

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundImage { get; set; } = null!;

    [Stored]
    public Sprite BackgroundDefaultSprite { get; set; } = null!;

    [Stored]
    public ImageElement BackButtonImage { get; set; } = null!;

    [Stored]
    public Sprite BackButtonDefaultSprite { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    protected override string DefaultShowAnimationKey => "CampCommonTitlebarSlideIn";

    protected override string DefaultHideAnimationKey => "CampCommonTitlebarSlideOut";

    public override void Initialize(Titlebar titlebar, SceneSharedParameters sceneShared)
    {
        titlebar.Title.SubscribeToText(Title, static title => title ?? "").AddTo(LifetimeDisposables);
        AnimateOn(CommonPartEventSource.ShowTitlebar, CommonPartEventSource.HideTitlebar);
        titlebar.IsActive.SubscribeToShow(Element).AddTo(LifetimeDisposables);
        var belowHeader = Element.Margin.Value;
        titlebar.IsAtTop
            .CombineLatest(MiniHeader.Instance.IsEnable, (isAtTop, isMini) => isAtTop ? Thickness.RelativeZero : isMini ? MiniHeaderMargin : belowHeader)
            .Subscribe(margin => Element.Margin.Value = margin)
            .AddTo(LifetimeDisposables);
        titlebar.CanBack
            .SubscribeToShow(BackButton)
            .AddTo(LifetimeDisposables);
        titlebar.Background.Select(sprite => sprite ?? BackgroundDefaultSprite).SubscribeToImage(BackgroundImage).AddTo(LifetimeDisposables);
        titlebar.BackButton.Select(sprite => sprite ?? BackButtonDefaultSprite).SubscribeToImage(BackButtonImage).AddTo(LifetimeDisposables);
        BackButton.SubscribeClick(sceneShared.CanUserInput, titlebar.Back).AddTo(LifetimeDisposables);
        titlebar.ArticleId.Subscribe(article => HelpPromptButtonPresenter.Initialize(article, sceneShared)).AddTo(LifetimeDisposables);
        titlebar.TextSize.Subscribe(size =>
        {
            Title.Source!.ResizeTextMaxSize = size;
            Title.InvalidateMeasure();
        }).AddTo(LifetimeDisposables);
    }
}
